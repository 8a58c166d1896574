/*
 * Lays a chosen flight out in one row: plane sign, logo with flight code, date, then the two
 * airports with a chevron turned to point right between them. The date comes from departureTime
 * alone, so a flight that lands on the next day still shows the day it leaves. Each airport
 * appears only if its code is there, while the chevron stays either way. PlaneSign draws both
 * directions from one path, mirrored for a return.
 */
import { Icon } from '@/common/ui/media/icon'
import { ImageEx } from '@/common/ui/media/image-ex'
import { weekdayAndDate } from '@/platform/format/date-texts'
import { airportClock, airportDay } from '../airport-time'
import { type Flight, flightCode } from '../flight'

/** A flight that the buyer has chosen, in one row. */
export function SelectedFlight({ flight, isReturn = false }: { flight: Flight; isReturn?: boolean }) {
  const { logo, from, to, departureTime, arrivalTime } = flight
  // The row is a size container of its own: the plane sign hides by the width of the row, not of
  // the screen, and leaves that room to the date and times.
  return (
    <div className="@container flex items-center gap-5 py-10 text-utility-ink">
      <PlaneSign isReturn={isReturn} className="size-28 text-info @max-[255px]:hidden" />
      <div className="shrink-0">
        <ImageEx url={logo} width={26} height={16} fit="contain" />
        <p className="text-14 text-utility-muted">{flightCode(flight)}</p>
      </div>
      <p className="min-w-74 grow whitespace-pre-line text-center text-14">
        {weekdayAndDate(airportDay(departureTime))}
      </p>
      {from && <CodeAndTime code={from} time={departureTime} />}
      <Icon name="chevronDown" className="size-13 -rotate-90 text-utility-muted" />
      {to && <CodeAndTime code={to} time={arrivalTime} />}
    </div>
  )
}

/** An airport with the time at which a flight is there. */
const CodeAndTime = ({ code, time }: { code: string; time: string | undefined }) => (
  <p className="min-w-38 basis-50 text-12">
    {code}
    <b className="mt-2 block text-14">{airportClock(time)}</b>
  </p>
)

/** A plane that leaves, or one that comes back. */
export const PlaneSign = ({ isReturn, className = 'size-28' }: { isReturn: boolean; className?: string }) => (
  <svg
    viewBox="0 0 24 24"
    aria-hidden="true"
    fill="currentColor"
    className={`shrink-0 ${isReturn ? '-scale-x-100' : ''} ${className}`}
  >
    <path d="M2.5 19h19v2h-19zM22.07 9.64c-.21-.8-1.04-1.28-1.84-1.06L14.92 10l-6.9-6.43-1.93.51 4.14 7.17-4.97 1.33-1.97-1.54-1.45.39 2.59 4.49 16.57-4.44c.81-.23 1.28-1.05 1.07-1.84z" />
  </svg>
)
