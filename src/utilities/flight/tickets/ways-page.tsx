/*
 * Shows each itinerary of a ticket as a card with a button for the chosen service. The server
 * check passed in decides which buttons work, and a tap joins the itinerary to the rest of the
 * change and hands both to `openChange`. The small components below draw the two ends of a way and
 * the time between them.
 */
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { WideButton } from '@/common/ui/kit/buttons'
import { ImageEx } from '@/common/ui/media/image-ex'
import { TicketDividePainter } from '@/common/ui/media/ticket-divide-painter'
import { Scroller } from '@/common/ui/scroll/scroller'
import { hoursText } from '@/platform/format/time-texts'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { airportTime } from '../airport-time'
import type { BoughtItinerary } from '../bought-flight'
import type { TicketChange } from '../flight-order'
import { trackWay } from '../track-flights'
import { openChange } from './open-change'
import { ownServices, type ServiceCheck } from './ticket-services'

/**
 * All of a change except its itinerary, which is the one part the buyer supplies here. The check
 * travels beside it rather than inside it, because `openChange` takes it as a separate argument.
 */
export interface WaysPageProps extends Omit<TicketChange, 'itinerary'> {
  check: ServiceCheck
}

/** The buyer picks the way of a round trip for which they want a service. */
export default function WaysPage({ check, ...change }: WaysPageProps) {
  const { ticket, service } = change
  // Serves both the heading, in lower case, and the button of each card. `useServiceOf` sends a
  // service to the choice of ways only when its id is in `ownServices`, so the fallback is not met
  // on that route.
  const label = ownServices.get(service.id) ?? ''
  const pick = useOneAtATime((itinerary: BoughtItinerary) => {
    trackWay(service, ticket)
    return openChange({ ...change, itinerary }, check)
  })
  return (
    <BannerPage title={service.name} isLeftTitle leading={<BackButton />}>
      <div className="flex size-full flex-col bg-line text-14 text-body">
        <p className="flex h-50 shrink-0 items-center justify-center bg-white">
          Chọn hành trình muốn {label.toLowerCase()}
        </p>
        <Scroller className="min-h-0 grow">
          <ul className="flex flex-col gap-16 p-16 pb-[max(16px,env(safe-area-inset-bottom))]">
            {ticket.itineraries.map((itinerary) => {
              // A way that the check doesn't list keeps its card, so the buyer still sees the
              // whole trip, but its button is styled as disabled and gets no handler.
              const isAllowed = check.allowedItineraries.includes(itinerary.id ?? '')
              return (
                <li key={itinerary.id} className="overflow-hidden rounded-8 bg-white py-16">
                  <p className="flex items-center gap-8 px-24 font-medium">
                    <ImageEx url={itinerary.logo} width={24} height={24} />
                    <span className="truncate">{ticket.supplier}</span>
                  </p>
                  <Way itinerary={itinerary} />
                  <TicketDividePainter
                    lineColor="#cecece"
                    circleColor="var(--color-line)"
                    className="mb-12 h-14"
                  />
                  <div className="px-24">
                    <WideButton
                      style={isAllowed ? 'Primary' : 'Disable'}
                      label={label}
                      onTap={isAllowed ? () => pick(itinerary) : undefined}
                    />
                  </div>
                </li>
              )
            })}
          </ul>
        </Scroller>
      </div>
    </BannerPage>
  )
}

function Way({ itinerary }: { itinerary: BoughtItinerary }) {
  const { from, fromCity, to, toCity, departureTime, arrivalTime } = itinerary
  return (
    <div className="grid grid-cols-[2fr_1fr_2fr] gap-8 px-24 py-16">
      <End city={fromCity} code={from} time={departureTime} />
      <div className="flex flex-col justify-center gap-8 text-center text-12 text-muted">
        <span className="flex items-center">
          <span className="size-9 rounded-full border border-brand-line bg-brand-tint" />
          <span className="h-1 grow bg-error" />
          <span className="size-9 rounded-full bg-error" />
        </span>
        {durationText(itinerary)}
      </div>
      <End city={toCity} code={to} time={arrivalTime} isArrival />
    </div>
  )
}

interface EndProps {
  city: string | undefined
  code: string | undefined
  time: string | undefined
  isArrival?: boolean
}

/**
 * A missing time leaves the first line blank while the city and code still show. The arrival is
 * aligned right, to mirror the departure across the line between them.
 */
const End = ({ city, code, time, isArrival = false }: EndProps) => (
  <p className={isArrival ? 'text-right' : ''}>
    <span className="block text-12 text-muted">{airportTime(time)?.format('dd/MM/yyyy HH:mm')}</span>
    <span className="my-8 block font-medium text-16">{city}</span>({code})
  </p>
)

/** The time in the air and between the hops: the clocks at both ends may differ. */
export function durationText({ legs = [] }: BoughtItinerary): string {
  // Absent durations count as 0. Legs of 120 and 90 minutes with a stop of 60 between them give
  // 120 + 60 + 90 = 270. Subtracting the departure clock from the arrival clock would be off by
  // the difference of the time zones.
  const minutes = legs.reduce(
    (sum, { duration = 0, transitDuration = 0 }) => sum + duration + transitDuration,
    0,
  )
  // Without legs, or with legs that carry no durations, the sum is 0 and the text is left out
  // instead of claiming a flight of no length.
  return minutes > 0 ? `${hoursText(minutes)} bay` : ''
}
