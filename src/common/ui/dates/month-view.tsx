import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { daysOfMonth, weekdayNames } from '@/platform/format/calendar'
import { CalendarDay } from '@/platform/format/calendar-day'
import { Icon } from '../media/icon'

interface MonthViewProps {
  /** Any day of the month that is shown. */
  month: CalendarDay
  /** The days that can be chosen, both included. */
  first: CalendarDay
  last: CalendarDay
  onShow: (month: CalendarDay) => void
  /** Takes the place of showing the same month of a year that was chosen. */
  onYear?: (year: number) => void
  /** Draws one day. */
  children: (day: CalendarDay) => ReactNode
}

/** A month of a calendar, with ways to the next ones and, by its title, to any year and month. */
export function MonthView({ month, first, last, onShow, onYear, children }: MonthViewProps) {
  const [choice, setChoice] = useState<'year' | 'month'>()
  const show = (year: number, number: number) => {
    const next = new CalendarDay(year, number, 1)
    onShow(next < monthOf(first) ? monthOf(first) : next > last ? monthOf(last) : next)
  }
  const chooseYear = (year: number) => {
    if (onYear) onYear(year)
    else show(year, month.month)
    setChoice(onYear ? undefined : 'month')
  }
  const chooseMonth = (number: number) => {
    show(month.year, number)
    setChoice(undefined)
  }
  return (
    <>
      <div className="flex items-center px-12 pt-8">
        <button
          type="button"
          aria-expanded={choice !== undefined}
          onClick={() => setChoice(choice ? undefined : 'year')}
          className="mr-auto flex h-40 items-center gap-4 px-12 font-medium text-body"
        >
          Tháng {month.month}, {month.year}
          <Icon name="chevronDown" className={`size-16 ${choice ? 'rotate-180' : ''}`} />
        </button>
        {!choice && (
          <>
            <TurnButton
              label="Tháng trước"
              isOff={monthOf(month) <= first}
              onTap={() => show(month.year, month.month - 1)}
            />
            <TurnButton
              label="Tháng sau"
              isOff={monthOf(month) >= monthOf(last)}
              onTap={() => show(month.year, month.month + 1)}
            />
          </>
        )}
      </div>
      {/* As high as the longest month. */}
      <div className="h-276 px-16">
        {choice === 'year' && (
          <Choice from={first.year} to={last.year} chosen={month.year} onChoose={chooseYear} />
        )}
        {choice === 'month' && (
          <Choice
            from={month.year === first.year ? first.month : 1}
            to={month.year === last.year ? last.month : 12}
            chosen={month.month}
            textOf={(number) => `Tháng ${number}`}
            onChoose={chooseMonth}
          />
        )}
        {!choice && (
          <>
            <div
              aria-hidden="true"
              className="grid h-36 grid-cols-7 items-center text-center text-12 text-muted"
            >
              {weekdayNames.map((weekday) => (
                <span key={weekday}>{weekday}</span>
              ))}
            </div>
            <ul className="grid grid-cols-7">
              {daysOfMonth(monthOf(month)).map((day) => (
                <li key={day.day} style={{ gridColumnStart: day.day === 1 ? day.weekday : undefined }}>
                  {children(day)}
                </li>
              ))}
            </ul>
          </>
        )}
      </div>
    </>
  )
}

export const monthOf = ({ year, month }: CalendarDay) => new CalendarDay(year, month, 1)

const TurnButton = ({ label, isOff, onTap }: { label: string; isOff: boolean; onTap: () => void }) => (
  <button
    type="button"
    aria-label={label}
    disabled={isOff}
    onClick={onTap}
    className="grid size-40 place-items-center text-body disabled:text-faint"
  >
    <Icon name="chevronDown" className={`size-20 ${label === 'Tháng trước' ? 'rotate-90' : '-rotate-90'}`} />
  </button>
)

interface ChoiceProps {
  from: number
  to: number
  chosen: number
  textOf?: (value: number) => string
  onChoose: (value: number) => void
}

function Choice({ from, to, chosen, textOf = String, onChoose }: ChoiceProps) {
  const list = useRef<HTMLUListElement>(null)
  useLayoutEffect(() => {
    list.current?.querySelector('[aria-pressed=true]')?.scrollIntoView({ block: 'center' })
  }, [])
  return (
    <ul
      ref={list}
      className="grid h-full grid-cols-3 content-start gap-8 overflow-y-auto overscroll-contain border-y border-line py-8"
    >
      {Array.from({ length: to - from + 1 }, (_, index) => from + index).map((value) => (
        <li key={value}>
          <button
            type="button"
            aria-pressed={value === chosen}
            onClick={() => onChoose(value)}
            className="h-40 w-full rounded-20 active:bg-surface aria-pressed:bg-(--accent) aria-pressed:text-white"
          >
            {textOf(value)}
          </button>
        </li>
      ))}
    </ul>
  )
}
