/*
 * Draws a train as one button: its sign with the code, the stop it leaves from, the running time
 * and the stop it arrives at. The clocks under the stations are the railway's own texts, cut to
 * hours and minutes, and also go into the button's label. The days come from the full moments
 * instead, turned into Vietnam's calendar.
 */
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { CalendarDay } from '@/platform/format/calendar-day'
import { dateText } from '@/platform/format/date-texts'
import type { DateTime } from '@/platform/format/date-time'
import { runningTime, type Train } from './train'

interface TrainRowProps {
  train: Train
  /**
   * The number also has to be known: undefined shows nothing, while 0 shows as (0).
   */
  showsFreeSeats?: boolean
  /**
   * Without it the row has no arrow at its right end, though it is still drawn as a button.
   */
  onTap?: () => void
}

/** A train with its stations and times in one row. */
export function TrainRow({ train, showsFreeSeats = false, onTap }: TrainRowProps) {
  const { code, freeSeats } = train
  return (
    <BouncingButton
      onPressed={onTap}
      className="block w-full rounded-4 text-left"
      label={`Tàu ${code ?? ''}, ${clock(train.departureClock)} - ${clock(train.arrivalClock)}`}
    >
      <span className="flex items-center gap-6 px-8 py-12 text-utility-ink">
        <span className="relative w-64 shrink-0 text-center">
          <TrainSign />
          <b className="absolute inset-x-0 top-14 text-18 leading-20">{code}</b>
          {showsFreeSeats && freeSeats !== undefined && (
            <span className="absolute -top-6 -right-4 text-11 text-utility-muted">({freeSeats})</span>
          )}
        </span>
        <Stop name={train.fromName} time={train.departureClock} date={train.departure} />
        <span className="flex min-w-36 grow flex-col items-center gap-4 text-11 text-utility-muted">
          <span className="flex w-full items-center">
            <span className="size-6 rounded-full border border-current" />
            <span className="h-1 grow bg-line" />
            <span className="size-6 rounded-full bg-line" />
          </span>
          <span className="line-clamp-2 text-center">{runningTime(train)}</span>
        </span>
        <Stop name={train.toName} time={train.arrivalClock} date={train.arrival} />
        {onTap && (
          <svg
            viewBox="0 0 16 16"
            className="size-16 shrink-0 text-utility-muted"
            fill="none"
            stroke="currentColor"
            strokeWidth="1.5"
            aria-hidden="true"
          >
            <path d="M6 3l5 5-5 5" />
          </svg>
        )}
      </span>
    </BouncingButton>
  )
}

/**
 * The fields of a train can be missing, so each of these has to be passed but may be undefined.
 */
interface StopProps {
  name: string | undefined
  time: string | undefined
  date: DateTime | undefined
}

/**
 * Time and date are independent here: a missing time leaves the clock empty even when the date is
 * known. A train made by trainOf has "00:00:00" for an unknown time, so it shows 00:00.
 */
const Stop = ({ name, time, date }: StopProps) => (
  <span className="w-68 shrink-0 text-center text-14">
    {name}
    <b className="mb-6 block text-18">{clock(time)}</b>
    <span className="block text-11 text-utility-muted">{dateText(date && CalendarDay.inVietnam(date))}</span>
  </span>
)

/** "06:00" of "06:00:00" */
const clock = (time = '') => time.slice(0, 5)

/**
 * Hidden from screen readers, as the button's label already names the train. The middle of the
 * sign is left free for the code that the row lays over it.
 */
const TrainSign = () => (
  <svg viewBox="0 0 60 60" className="mx-auto size-60" fill="none" aria-hidden="true">
    <rect x="7" y="4" width="46" height="42" rx="9" fill="#eef5fd" stroke="#4a90e2" strokeWidth="2" />
    <path d="M7 36h46" stroke="#4a90e2" strokeWidth="2" />
    <circle cx="16" cy="41" r="2" fill="#4a90e2" />
    <circle cx="44" cy="41" r="2" fill="#4a90e2" />
    <path d="M17 47l-6 9M43 47l6 9M13 53h34" stroke="#9cc3f0" strokeWidth="2" strokeLinecap="round" />
  </svg>
)
