import { CalendarDay } from '@/platform/format/calendar-day'
import { daysIn } from '@/platform/format/date-pattern'
import { type Span, turnWheels } from './turn-wheels'
import { twoDigits, Wheel } from './wheel'

interface DateWheelsProps {
  value: CalendarDay
  first?: CalendarDay | undefined
  last?: CalendarDay | undefined
  /** How the month begins. */
  monthWord?: string
  /** Hears of every day that comes to the middle. */
  onChange: (day: CalendarDay) => void
}

/** Wheels for day, month and year, on which stands only what can be chosen. */
export function DateWheels({
  value,
  first = new CalendarDay(1900, 1, 1),
  last = new CalendarDay(2100, 12, 31),
  monthWord = 'tháng',
  onChange,
}: DateWheelsProps) {
  const wheelsAt = (wanted: readonly number[]) =>
    turnWheels(dateSpans, [wanted, partsOf(first), partsOf(last)])
  const [years, months, days] = wheelsAt(partsOf(dayWithin(value, first, last)))
  const turn = (...wanted: number[]) => {
    const [year, month, day] = wheelsAt(wanted)
    onChange(new CalendarDay(year.value, month.value, day.value))
  }
  return (
    <div className="flex justify-between bg-white p-8">
      <Wheel
        label="Ngày"
        {...days}
        loops={days.values.length >= 28}
        textOf={twoDigits}
        onChange={(day) => turn(years.value, months.value, day)}
      />
      <Wheel
        label="Tháng"
        {...months}
        loops={months.values.length === 12}
        textOf={(month) => `${monthWord} ${month}`}
        onChange={(month) => turn(years.value, month, days.value)}
      />
      <Wheel
        label="Năm"
        {...years}
        textOf={String}
        onChange={(year) => turn(year, months.value, days.value)}
      />
    </div>
  )
}

/** The day itself, or the nearest that can be chosen. */
export function dayWithin(day: CalendarDay, first: CalendarDay, last: CalendarDay): CalendarDay {
  return day < first ? first : day > last ? last : day
}

export const dateSpans: [Span, Span, Span] = [
  () => [1, 9999],
  () => [1, 12],
  ([year = 0, month = 0]) => [1, daysIn(year, month)],
]

const partsOf = ({ year, month, day }: CalendarDay) => [year, month, day]
