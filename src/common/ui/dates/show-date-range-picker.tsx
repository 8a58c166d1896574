import { useRef, useState } from 'react'
import { CalendarDay } from '@/platform/format/calendar-day'
import { useClose } from '@/platform/navigation/use-route'
import { CloseButton } from '../kit/close-button'
import { showSheet } from '../popup/show-sheet'
import { type ChosenDays, chooseDays } from './choose-days'
import { MonthView } from './month-view'

/** The first and the last day, both included. */
export type DateRange = readonly [first: CalendarDay, last: CalendarDay]

interface DateRangePickerProps {
  /** The days that can be chosen, both included. */
  first: CalendarDay
  last: CalendarDay
  /** What is chosen at first: by default the last day. */
  initial?: DateRange | undefined
  /** The most days, and what says so. */
  longest?: { days: number; note: string }
  title?: string
  confirm?: string
  /** Offers "Xóa lọc" in place of turning back. */
  onClear?: () => void
  /** A CSS colour for what is chosen. */
  color?: string
}

/** Shows a calendar and completes with the days between two taps. */
export const showDateRangePicker = (props: DateRangePickerProps): Promise<DateRange | undefined> =>
  showSheet<DateRange>(<DateRangePicker {...props} />, {
    label: props.title ?? usualTitle,
    enableDrag: false,
  })

const usualTitle = 'Chọn khoảng thời gian'

function DateRangePicker({
  first,
  last,
  initial = [last, last],
  longest,
  title = usualTitle,
  confirm = 'Xác nhận',
  onClear,
  color = 'var(--color-brand)',
}: DateRangePickerProps) {
  const close = useClose<DateRange>()
  const note = useRef<HTMLParagraphElement>(null)
  const [chosen, setChosen] = useState<ChosenDays>(initial)
  const [month, setMonth] = useState(initial[1])
  const [start, end] = chosen

  const tap = (day: CalendarDay) => {
    const next = chooseDays(chosen, day, longest?.days)
    setChosen(next)
    if (chosen.length === 1 && next.length === 1) warn(note.current)
  }
  return (
    <section style={{ '--accent': color }}>
      <header className="flex h-52 items-center pr-56">
        <CloseButton className="mx-16" />
        <h2 className="grow text-center text-16 font-medium">{title}</h2>
      </header>
      <dl className="flex gap-8 px-16 pt-8">
        <ChosenDay label="Ngày bắt đầu" day={start} />
        <ChosenDay label="Ngày kết thúc" day={end} />
      </dl>
      <MonthView {...{ month, first, last }} onShow={setMonth}>
        {(day) => <Day {...{ day, start, end }} isOff={day < first || day > last} onTap={() => tap(day)} />}
      </MonthView>
      {longest && (
        <p ref={note} className="px-16 pb-8 text-13 text-ink/50">
          {longest.note}
        </p>
      )}
      <footer className="flex gap-8 border-t border-line px-16 py-8 font-bold">
        <button
          type="button"
          onClick={() => {
            close()
            onClear?.()
          }}
          className="h-48 flex-1 rounded-4 border border-line text-muted"
        >
          {onClear ? 'Xóa lọc' : 'Huỷ bỏ'}
        </button>
        <button
          type="button"
          onClick={() => close([start, end ?? start])}
          className="h-48 flex-1 rounded-4 bg-(--accent) text-white"
        >
          {confirm}
        </button>
      </footer>
    </section>
  )
}

const ChosenDay = ({ label, day }: { label: string; day: CalendarDay | undefined }) => (
  <div className="flex-1 rounded-8 border border-line px-12 py-8">
    <dt className="text-12 text-muted">{label}</dt>
    <dd className={`mt-4 text-16 ${day ? 'font-medium' : 'text-faint'}`}>
      {day?.format('dd/MM/yyyy') ?? 'Chọn ngày'}
    </dd>
  </div>
)

interface DayProps {
  day: CalendarDay
  start: CalendarDay
  end: CalendarDay | undefined
  isOff: boolean
  onTap: () => void
}

function Day({ day, start, end = start, isOff, onTap }: DayProps) {
  const [isStart, isEnd] = [+day === +start, +day === +end]
  const isWithin = day >= start && day <= end
  const isToday = +day === +CalendarDay.today()
  const look =
    isStart || isEnd ? 'bg-(--accent) font-bold text-white' : isToday ? 'font-bold text-(--accent)' : ''
  return (
    <div
      className={`${isWithin ? 'bg-(--accent)/10' : ''} ${isStart ? 'rounded-l-20' : ''} ${isEnd ? 'rounded-r-20' : ''}`}
    >
      <button
        type="button"
        aria-label={day.format('d/M/yyyy')}
        aria-pressed={isWithin}
        aria-current={isToday ? 'date' : undefined}
        disabled={isOff}
        onClick={onTap}
        className={`mx-auto block size-40 rounded-full disabled:text-faint ${look}`}
      >
        {day.day}
      </button>
    </div>
  )
}

/** Turns a note red for a while. */
const warn = (note: HTMLElement | null): void =>
  void note?.animate({ color: ['', 'var(--color-brand)', 'var(--color-brand)', ''] }, 3000)
