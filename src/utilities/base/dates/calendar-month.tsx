/*
 * Draws one month of the booking calendar: a heading that can unfold the holidays, the names of
 * the weekdays and a grid of whole weeks. For each day of the month it looks up what the calendar
 * knows, picks a fare or a lunar date as the note, and derives the colours from the trip. Taps go
 * to the caller through onPick, and the trip comes back as a prop; the only state kept here is
 * whether the holidays are unfolded.
 */
import { memo, useMemo, useState } from 'react'
import { daysOfMonth, weekdayNames } from '@/platform/format/calendar'
import type { CalendarDay } from '@/platform/format/calendar-day'
import { convertPriceToString } from '@/platform/format/money'
import { type BookingCalendar, type DateInfo, dateInfoOf } from './booking-calendar'
import type { TripDates } from './trip-dates'

interface CalendarMonthProps {
  /** Its first day. */
  month: CalendarDay
  trip: TripDates
  today: CalendarDay
  /**
   * The last day that can be picked; it counts itself, as today does.
   */
  lastDay: CalendarDay
  calendar: BookingCalendar | undefined
  /** Below the days stand fares, else lunar dates. */
  showsFares: boolean
  /**
   * Read only for the first render; afterwards the button in the heading decides.
   */
  opensHolidays: boolean
  onPick: (day: CalendarDay) => void
}

export function CalendarMonth(props: CalendarMonthProps) {
  const { month, trip, today, lastDay, calendar, showsFares, opensHolidays, onPick } = props
  const [hasOpenHolidays, setHasOpenHolidays] = useState(opensHolidays)
  // Keeps the same day objects between renders, without which the memoized Day would be drawn anew
  // each time. For the same reason the month and onPick should keep their identity.
  const days = useMemo(() => daysOfMonth(month), [month])
  const title = `Tháng ${month.format('M/yyyy')}`
  // A name needs at least two characters after trimming, so a lone dash isn't listed. A day
  // without one adds an empty list, which flatMap drops.
  const holidays = days.flatMap((day) => {
    const name = dateInfoOf(calendar, day)?.holiday?.trim() ?? ''
    return name.length > 1 ? [`${day.format('d/M')}: ${name}`] : []
  })

  return (
    <section
      aria-label={title}
      className="mb-8 rounded-8 bg-white py-12 [contain-intrinsic-size:auto_380px] [content-visibility:auto]"
    >
      <header className="flex items-center justify-between px-12 pb-8 text-14">
        <h2 className="font-bold text-utility-ink">{title}</h2>
        {holidays.length > 0 && (
          <button
            type="button"
            aria-expanded={hasOpenHolidays}
            className="text-primary"
            onClick={() => setHasOpenHolidays((isOpen) => !isOpen)}
          >
            {holidays.length} ngày lễ
          </button>
        )}
      </header>
      {hasOpenHolidays && holidays.length > 0 && (
        <ul className="list-inside list-disc px-12 pb-8 text-12 text-utility-ink">
          {holidays.map((text) => (
            <li key={text}>{text}</li>
          ))}
        </ul>
      )}
      <div className="grid grid-cols-7 border-utility-line border-y py-8 text-center text-12 text-utility-muted">
        {weekdayNames.map((name) => (
          <span key={name}>{name}</span>
        ))}
      </div>
      <div className="grid grid-cols-7">
        {daysAround(month, days).map((day) => {
          // Comparing the month's number without the year is enough, since the grid reaches at
          // most six days into a neighbouring month.
          if (day.month !== month.month) return <OtherMonthDay key={String(day)} day={day.day} />
          const info = dateInfoOf(calendar, day)
          const note = showsFares ? fareOf(info) : lunarOf(info)
          const isFree = day >= today && day <= lastDay
          return (
            <Day
              key={String(day)}
              day={day}
              note={note}
              isFirstOfLunarMonth={!showsFares && info?.lunar?.day === 1}
              isHoliday={!!info?.holiday}
              isFree={isFree}
              color={colorOf(day, trip, { today, isFree })}
              ground={isFree ? groundOf(day, trip, today) : ''}
              onPick={onPick}
            />
          )
        })}
      </div>
    </section>
  )
}

/** The month's days with those that fill its first and last week. */
function daysAround(month: CalendarDay, days: readonly CalendarDay[]): readonly CalendarDay[] {
  // If the first day's weekday is 5 and the month has 31 days, 4 cells come before it and (4 + 31)
  // / 7 gives 5 weeks, thus 35 cells. Places 0 to 3 find nothing in the days and are counted back
  // from the first; places after the last day are counted on from it in the same way.
  const before = month.weekday - 1
  const count = Math.ceil((before + days.length) / 7) * 7
  return Array.from({ length: count }, (_, place) => days[place - before] ?? month.plus(place - before))
}

const cell = 'flex aspect-square flex-col items-center justify-center text-14 font-bold'

const OtherMonthDay = ({ day }: { day: number }) => (
  <span aria-hidden="true" className={`${cell} text-[#e9e9e9]`}>
    {day}
  </span>
)

interface DayProps {
  day: CalendarDay
  note: string
  isFirstOfLunarMonth: boolean
  isHoliday: boolean
  isFree: boolean
  color: string
  /**
   * Classes behind the number. They also decide aria-pressed, which looks for the class of a
   * chosen day among them.
   */
  ground: string
  onPick: (day: CalendarDay) => void
}

/** Most days look the same after a tap on another one. */
const Day = memo(({ day, note, isFirstOfLunarMonth, isHoliday, isFree, color, ground, onPick }: DayProps) => (
  <button
    type="button"
    aria-label={`${day.format('dd/MM/yyyy')}${note && ` ${note}`}`}
    aria-pressed={ground.includes(chosen)}
    disabled={!isFree}
    className={`${cell} ${color}`}
    onClick={() => onPick(day)}
  >
    <span className={`relative flex w-full grow items-center justify-center ${ground}`}>
      {day.day}
      {isHoliday && <span className="absolute top-4 right-8 size-5 rounded-full bg-primary" />}
    </span>
    <span
      className={`h-14 font-normal text-10 ${isFirstOfLunarMonth ? 'text-primary' : 'text-utility-muted'}`}
    >
      {note}
    </span>
  </button>
))

/**
 * The fraction of a đồng is cut off before formatting, so 1000000.5 is shown like 1000000. An
 * unknown price gives an empty note, but a price of 0 is still formatted.
 */
const fareOf = (info: DateInfo | undefined) =>
  info?.lowestPrice === undefined ? '' : convertPriceToString(Math.trunc(info.lowestPrice))

function lunarOf(info: DateInfo | undefined): string {
  const { day, month } = info?.lunar ?? {}
  // The first day of a lunar month names the month too, as in "1/2"; the 28th is just "28". An
  // unknown day gives an empty note.
  return day === 1 ? `${day}/${month}` : `${day ?? ''}`
}

function colorOf(
  day: CalendarDay,
  { departure, return: wayBack, isRoundTrip, picking }: TripDates,
  { today, isFree }: { today: CalendarDay; isFree: boolean },
): string {
  // The order matters: a past day stays grey even if it is the departure. While the return is
  // being picked, days before the departure turn pale as well, but that is only their look, as the
  // button is disabled by isFree alone.
  if (day < today) return 'text-black/12'
  if (!isFree || (picking === 'return' && departure && day < departure)) return 'text-[#e9e9e9]'
  const isChosen = isSame(day, departure) || (isRoundTrip && isSame(day, wayBack))
  return isChosen ? 'text-white' : 'text-utility-ink'
}

/**
 * Day searches its ground for this class to set aria-pressed, so the ground of the days in between
 * must not contain it.
 */
const chosen = 'bg-utility-red'

function groundOf(
  day: CalendarDay,
  { departure, return: wayBack, isRoundTrip }: TripDates,
  today: CalendarDay,
): string {
  // A return day left in the trip has no effect unless it is a round trip.
  const end = isRoundTrip ? wayBack : undefined
  if (departure && end && day > departure && day < end) return 'bg-[#ffedef]'
  const [isFirst, isLast] = [isSame(day, departure), isSame(day, end)]
  if (isFirst || isLast) {
    // From the 8th to the 10th, the 8th is rounded on the left and the 10th on the right, so that
    // they join the band of the 9th. A one-way day, or a return on the day of departure, is
    // rounded on both sides.
    return `${chosen} ${isFirst || !isRoundTrip ? 'rounded-l-12' : ''} ${isLast || !isRoundTrip ? 'rounded-r-12' : ''}`
  }
  return isSame(day, today) ? 'rounded-12 border border-[#979797]' : ''
}

/**
 * Two objects for the same day aren't identical, so their values are compared. An absent day
 * equals none.
 */
const isSame = (day: CalendarDay, other: CalendarDay | undefined) => day.valueOf() === other?.valueOf()
