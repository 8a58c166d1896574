/*
 * Draws one way of a bought ticket as a card: a header with its direction and day, its flight
 * legs, and a part that opens on a tap. The itinerary comes whole from the parent and nothing is
 * fetched here. The one piece of state is whether the card is open, so the two ways of a ticket
 * open and close independently. When open, the details show passengers and insurance, and hand the
 * fare rules on to showFareRules.
 */
import { Fragment, type ReactNode, useState } from 'react'
import { ActionArrow } from '@/common/ui/kit/action-arrow'
import { AnimatedSize } from '@/common/ui/kit/animated-size'
import { ExpandingButton } from '@/common/ui/kit/expanding-button'
import { DashedLineDivider } from '@/common/ui/media/dividers'
import { ImageEx } from '@/common/ui/media/image-ex'
import { TicketDividePainter } from '@/common/ui/media/ticket-divide-painter'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { weekdayAndDate } from '@/platform/format/date-texts'
import { airportDay } from '../airport-time'
import { type BoughtItinerary, isWayBack, type TicketPassenger } from '../bought-flight'
import { FlightLegView } from '../views/flight-leg-view'
import { PlaneSign } from '../views/selected-flight'
import { showFareRules } from '../views/show-fare-rules'

/** One way of a bought ticket: its flights, and on demand who flies, with what, and by which conditions. */
export function ItineraryCard({ itinerary }: { itinerary: BoughtItinerary }) {
  // Details is mounted only while this is true, so closing the card discards that part and opening
  // it builds it anew from the same itinerary.
  const [isExpanded, setIsExpanded] = useState(false)
  const { routeType, departureTime, legs = [] } = itinerary
  // The title depends on the exact routeType 'Departure'; another value, or none, gives the title
  // of the way back. The button sits in the same AnimatedSize as the legs and the details, below
  // both, so it moves down as the card opens.
  return (
    <section className="mb-16 rounded-8 bg-white">
      <header className="flex items-center gap-8 rounded-t-8 bg-[#1f90e8] px-16 pt-8 pb-11 text-14 text-white">
        <PlaneSign isReturn={isWayBack(itinerary)} />
        <h2 className="grow">{routeType === 'Departure' ? 'Chiều đi' : 'Chiều về'}</h2>
        {weekdayAndDate(airportDay(departureTime), ', ')}
      </header>
      <AnimatedSize>
        {legs.map((leg, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they never change
          <FlightLegView key={place} leg={leg} />
        ))}
        {isExpanded && <Details itinerary={itinerary} />}
        <div className="py-12">
          <ExpandingButton isExpanded={isExpanded} onTap={() => setIsExpanded(!isExpanded)} />
        </div>
      </AnimatedSize>
    </section>
  )
}

function Details({ itinerary }: { itinerary: BoughtItinerary }) {
  // Absent lists become empty here, so the lengths and maps below need no checks of their own. Of
  // the insurances just the first is taken; with an absent or empty list it is undefined, and the
  // text that none was bought appears.
  const { passengers = [], insurances: [insurance] = [], fareRules = [] } = itinerary
  // The passengers' heading and the row of fare rules vanish when their lists are empty, while the
  // insurance part stays. showFareRules takes a list of rule sets, hence the single entry wrapped
  // around the rules of this way.
  return (
    <div className="text-14 text-utility-ink">
      <TicketDividePainter lineColor="#cecece" circleColor="var(--color-line)" className="my-12 h-14" />
      {passengers.length > 0 && <h3 className="px-20 font-bold">Thông tin hành khách</h3>}
      <ol className="divide-y divide-utility-line px-16">
        {passengers.map((passenger, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two may have the same name
          <Passenger key={place} number={place + 1} {...passenger} />
        ))}
      </ol>
      <DashedLineDivider className="mx-16" />
      <div className="p-16">
        <h3 className="flex items-center justify-between font-bold">
          Bảo hiểm
          <span className="font-normal text-12 text-utility-muted">Gói bảo hiểm</span>
        </h3>
        <p className="mt-14 flex justify-between gap-16">
          {insurance ? (
            <>
              {insurance.type}
              <span>
                {insurance.name1} (x{insurance.amount})
              </span>
            </>
          ) : (
            'Chưa đăng ký mua'
          )}
        </p>
      </div>
      <DashedLineDivider className="mx-16" />
      {fareRules.length > 0 && (
        <Fragment>
          <BouncingButton
            onPressed={() => void showFareRules([{ ruleDetails: fareRules }])}
            className="flex w-full items-center justify-between p-16"
          >
            <b>Điều kiện vé</b>
            <span className="flex items-center gap-4 text-12 text-info">
              Xem chi tiết
              <ActionArrow size={14} color="var(--color-info)" />
            </span>
          </BouncingButton>
          <DashedLineDivider className="mx-16" />
        </Fragment>
      )}
    </div>
  )
}

/**
 * The number is the index plus one, so the passenger at index 0 is shown as 1. The membership line
 * depends on there being one; the ssrName line does not.
 */
const Passenger = ({ number, passengerName, membership, ssrName }: TicketPassenger & { number: number }) => (
  <li className="py-12">
    {number}. {passengerName}
    {membership && <Note icon="assets/payment/flight/ic_membership_card.png">{membership}</Note>}
    <Note icon="assets/payment/flight/component.svg">{ssrName}</Note>
  </li>
)

const Note = ({ icon, children }: { icon: string; children: ReactNode }) => (
  <p className="mt-8 flex items-center gap-8 text-12 text-utility-muted">
    <ImageEx url={icon} width={16} height={16} />
    {children}
  </p>
)
