import { CalendarDay } from '@/platform/format/calendar-day'
import { DateTime } from '@/platform/format/date-time'
import { type Span, turnWheels } from './turn-wheels'
import { twoDigits, Wheel } from './wheel'

export interface TimeRange {
  first: DateTime
  last: DateTime
  /** There is a wheel for the day as well. Without it, the moment is one of today, and only the times count. */
  hasDay?: boolean
}

interface TimeWheelsProps {
  value: DateTime
  range: TimeRange
  /** Hears of every moment that comes to the middle. */
  onChange: (moment: DateTime) => void
}

/** Wheels for hour, minute and second, on which stands only what can be chosen. */
export function TimeWheels({ value, range, onChange }: TimeWheelsProps) {
  const wanted = partsIn(range, value)
  return (
    <div className="flex justify-between bg-white p-8">
      {wheelsFor(range, wanted).map((wheel, place) => {
        const label = ['Ngày', 'Giờ', 'Phút', 'Giây'][place] ?? ''
        const isDay = place === 0
        if (isDay && !range.hasDay) return null
        return (
          <Wheel
            key={label}
            label={label}
            {...wheel}
            textOf={isDay ? (days) => startOf(range).plus(days).format("dd-'tháng' M-yyyy") : twoDigits}
            onChange={(next) => onChange(momentAt(range, wanted.with(place, next)))}
          />
        )
      })}
    </div>
  )
}

/** The moment itself, or the nearest that can be chosen. */
export const timeWithin = (moment: DateTime, range: TimeRange): DateTime =>
  momentAt(range, partsIn(range, moment))

function momentAt(range: TimeRange, wanted: readonly number[]): DateTime {
  const [days, hour, minute, second] = wheelsFor(range, wanted)
  const { year, month, day } = startOf(range).plus(days.value)
  return DateTime.local(year, month, day, hour.value, minute.value, second.value)
}

const wheelsFor = (range: TimeRange, wanted: readonly number[]) =>
  turnWheels(timeSpans, [wanted, partsIn(range, range.first), partsIn(range, range.last)])

export const timeSpans: [Span, Span, Span, Span] = [() => [0, 0], () => [0, 23], () => [0, 59], () => [0, 59]]

/** The days since the first one, and the time. */
const partsIn = (range: TimeRange, moment: DateTime): readonly number[] => [
  range.hasDay ? dayOf(moment).daysSince(startOf(range)) : 0,
  moment.hour,
  moment.minute,
  moment.second,
]

const startOf = ({ first, hasDay }: TimeRange) => (hasDay ? dayOf(first) : CalendarDay.today())

const dayOf = ({ year, month, day }: DateTime) => new CalendarDay(year, month, day)
