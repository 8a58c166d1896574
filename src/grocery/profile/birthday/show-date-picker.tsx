/*
 * Lets the buyer pick a day within a range in a dialog, and settles the promise when the dialog
 * closes. The chosen day, the month on show and the switch between days and years are state of the
 * dialog, so nothing reaches the caller before OK. Tapping a day changes only the choice, turning
 * the page only the month, and picking a year moves both.
 */
import { useLayoutEffect, useRef, useState } from 'react'
import { Icon } from '@/common/ui/media/icon'
import { showOGDialog } from '@/grocery/base/dialogs/show-og-dialog'
import { daysInMonth, daysOfMonth, weekdayNames } from '@/platform/format/calendar'
import { CalendarDay } from '@/platform/format/calendar-day'
import { useClose } from '@/platform/navigation/use-route'

interface DatePickerProps {
  title: string
  /** What the button that leaves everything as it was says. */
  cancel: string
  /**
   * Has to lie between first and last: it is taken as the choice unchecked, and OK hands it back
   * as it is.
   */
  initial: CalendarDay
  /** The days that can be chosen, both included. */
  first: CalendarDay
  last: CalendarDay
}

/** Shows a calendar and completes with the chosen day. */
export const showDatePicker = (props: DatePickerProps): Promise<CalendarDay | undefined> =>
  showOGDialog<CalendarDay>(<DatePicker {...props} />, { label: props.title })

function DatePicker({ title, cancel, initial, first, last }: DatePickerProps) {
  // Called without a day, this completes the promise with undefined, which is how the caller tells
  // cancelling from choosing.
  const close = useClose<CalendarDay>()
  const [chosen, setChosen] = useState(initial)
  // Kept apart from the chosen day, so that turning pages leaves the choice alone. It holds the
  // first day of a month, which the comparisons below count on.
  const [month, setMonth] = useState(monthOf(initial))
  const [isChoosingYear, setIsChoosingYear] = useState(false)

  const chooseYear = (year: number) => {
    // The day is cut to the length of the month in the new year: from 29/2/1992, the year 1969
    // gives min(29, 28), so 28/2/1969.
    const day = Math.min(chosen.day, daysInMonth(new CalendarDay(year, chosen.month, 1)))
    const sameDay = new CalendarDay(year, chosen.month, day)
    // The first and last year may be allowed only in part. With first at 15/6/1950, going from
    // 1/3/2000 to 1950 gives 1/3/1950, which is too early and becomes 15/6/1950.
    const next = sameDay < first ? first : sameDay > last ? last : sameDay
    setChosen(next)
    // Follows the day after it was limited, which may be in another month than before.
    setMonth(monthOf(next))
    setIsChoosingYear(false)
  }
  // December plus one asks for month 13 and January minus one for month 0, so this leans on
  // CalendarDay to carry into the next or previous year.
  const turn = (months: number) => setMonth(new CalendarDay(month.year, month.month + months, 1))
  return (
    <>
      <header className="border-b border-line px-24 py-16">
        <p className="text-12 text-muted">{title}</p>
        <p className="mt-8 text-24 leading-32 font-medium">{chosen.format('d/M/yyyy')}</p>
      </header>
      <div className="flex items-center px-12 pt-8">
        <button
          type="button"
          aria-expanded={isChoosingYear}
          onClick={() => setIsChoosingYear(!isChoosingYear)}
          className="mr-auto flex h-40 items-center gap-4 px-12 font-medium text-body"
        >
          Tháng {month.month}, {month.year}
          <Icon name="chevronDown" className={`size-16 ${isChoosingYear ? 'rotate-180' : ''}`} />
        </button>
        {!isChoosingYear && (
          <>
            <TurnButton label="Tháng trước" isOff={month <= first} onTap={() => turn(-1)} />
            <TurnButton label="Tháng sau" isOff={month >= monthOf(last)} onTap={() => turn(1)} />
          </>
        )}
      </div>
      {/* As high as the longest month. */}
      <div className="h-276 px-16">
        {isChoosingYear ? (
          <Years first={first.year} last={last.year} chosen={chosen.year} onChoose={chooseYear} />
        ) : (
          <Days {...{ month, first, last, chosen }} onChoose={setChosen} />
        )}
      </div>
      <footer className="flex justify-end gap-8 p-8 font-bold text-brand">
        <button type="button" onClick={() => close()} className="h-40 px-16 uppercase">
          {cancel}
        </button>
        <button type="button" onClick={() => close(chosen)} className="h-40 px-16">
          OK
        </button>
      </footer>
    </>
  )
}

/**
 * Gives months a common day to compare by. With last at 15/6, the page 1/6 equals monthOf(last)
 * and the forward button goes off; compared with 15/6 itself it would still be smaller and one
 * month too many could be opened.
 */
const monthOf = ({ year, month }: CalendarDay) => new CalendarDay(year, month, 1)

/**
 * The label also decides which way the arrow points, so a change of the text for the previous
 * month has to be made in the comparison too.
 */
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

interface DaysProps extends Pick<DatePickerProps, 'first' | 'last'> {
  month: CalendarDay
  chosen: CalendarDay
  onChoose: (day: CalendarDay) => void
}

/**
 * Only the 1st is given a column, and the other days flow on after it: with weekday 3 it stands in
 * the third column. The weekday therefore has to count from 1 in the order of weekdayNames. Days
 * are compared as numbers, because two objects for the same day are not equal by ===.
 */
const Days = ({ month, first, last, chosen, onChoose }: DaysProps) => (
  <>
    <div aria-hidden="true" className="grid h-36 grid-cols-7 items-center text-center text-12 text-muted">
      {weekdayNames.map((weekday) => (
        <span key={weekday}>{weekday}</span>
      ))}
    </div>
    <ul className="grid grid-cols-7 justify-items-center">
      {daysOfMonth(month).map((day) => (
        <li key={day.day} style={{ gridColumnStart: day.day === 1 ? month.weekday : undefined }}>
          <button
            type="button"
            aria-label={day.format('d/M/yyyy')}
            aria-pressed={+day === +chosen}
            disabled={day < first || day > last}
            onClick={() => onChoose(day)}
            className="size-40 rounded-full active:bg-surface disabled:text-faint aria-pressed:bg-brand aria-pressed:text-white"
          >
            {day.day}
          </button>
        </li>
      ))}
    </ul>
  </>
)

interface YearsProps {
  first: number
  last: number
  chosen: number
  onChoose: (year: number) => void
}

function Years({ first, last, chosen, onChoose }: YearsProps) {
  const list = useRef<HTMLUListElement>(null)
  // Runs once per opening, as the list is mounted anew each time, and before the browser paints,
  // so the chosen year is in the middle without a visible jump.
  useLayoutEffect(() => {
    list.current?.querySelector('[aria-pressed=true]')?.scrollIntoView({ block: 'center' })
  }, [])
  return (
    <ul
      ref={list}
      className="grid h-full grid-cols-3 gap-8 overflow-y-auto overscroll-contain border-y border-line py-8"
    >
      {Array.from({ length: last - first + 1 }, (_, index) => first + index).map((year) => (
        <li key={year}>
          <button
            type="button"
            aria-pressed={year === chosen}
            onClick={() => onChoose(year)}
            className="h-40 w-full rounded-20 active:bg-surface aria-pressed:bg-brand aria-pressed:text-white"
          >
            {year}
          </button>
        </li>
      ))}
    </ul>
  )
}
