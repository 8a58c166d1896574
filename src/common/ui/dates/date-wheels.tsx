import { daysInMonth } from '@/platform/format/calendar'
import { CalendarDay } from '@/platform/format/calendar-day'
import { Wheel } from './wheel'

interface DateWheelsProps {
  value: CalendarDay
  first?: CalendarDay | undefined
  last?: CalendarDay | undefined
  /** Hears of every day that comes to the middle. */
  onChange: (day: CalendarDay) => void
}

/** Wheels for day, month and year, on which stands only what can be chosen. */
export function DateWheels({
  value,
  first = new CalendarDay(1900, 1, 1),
  last = new CalendarDay(2100, 12, 31),
  onChange,
}: DateWheelsProps) {
  const { day, month, year } = dayWithin(value, first, last)
  const { days, months, years } = wheelsFor({ month, year }, first, last)
  const turn = (change: Partial<Parts>) => onChange(turned({ day, month, year, ...change }, first, last))
  return (
    <div className="flex justify-between bg-white p-8">
      <Wheel
        label="Ngày"
        values={days}
        value={day}
        loops={days.length >= 28}
        textOf={twoDigits}
        onChange={(day) => turn({ day })}
      />
      <Wheel
        label="Tháng"
        values={months}
        value={month}
        loops={months.length === 12}
        textOf={(month) => `tháng ${month}`}
        onChange={(month) => turn({ month })}
      />
      <Wheel label="Năm" values={years} value={year} textOf={String} onChange={(year) => turn({ year })} />
    </div>
  )
}

interface Parts {
  day: number
  month: number
  year: number
}

/** The day itself, or the nearest that can be chosen. */
export function dayWithin(day: CalendarDay, first: CalendarDay, last: CalendarDay): CalendarDay {
  return day < first ? first : day > last ? last : day
}

/** What the wheels hold: the months of the year, and the days of the month, that lie between two days. */
export function wheelsFor({ month, year }: Omit<Parts, 'day'>, first: CalendarDay, last: CalendarDay) {
  const isFirst = year === first.year
  const isLast = year === last.year
  return {
    years: span(first.year, last.year),
    months: span(isFirst ? first.month : 1, isLast ? last.month : 12),
    days: span(
      isFirst && month === first.month ? first.day : 1,
      isLast && month === last.month ? last.day : daysInMonth(new CalendarDay(year, month, 1)),
    ),
  }
}

/** The day after a wheel was turned; where the others have no such month or day, they go to the nearest. */
export function turned({ day, month, year }: Parts, first: CalendarDay, last: CalendarDay): CalendarDay {
  const { months } = wheelsFor({ month, year }, first, last)
  const nextMonth = nearest(month, months)
  const { days } = wheelsFor({ month: nextMonth, year }, first, last)
  return new CalendarDay(year, nextMonth, nearest(day, days))
}

const span = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index)

const nearest = (value: number, values: readonly number[]) =>
  Math.min(Math.max(value, values[0] ?? value), values.at(-1) ?? value)

const twoDigits = (value: number) => String(value).padStart(2, '0')
