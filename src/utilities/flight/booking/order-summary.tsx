/*
 * Builds a read-only summary of an order out of titled cards: the passengers, their luggage with
 * the insurance, the flights and, where the order has one, the contact. The parts read straight
 * from the order and keep no state. Pairs of a name and a value go through `Rows`, which sets them
 * out as a description list.
 */
import type { ReactNode } from 'react'
import { DashedLineDivider } from '@/common/ui/media/dividers'
import { dateText } from '@/platform/format/date-texts'
import { type Baggage, hasLuggage } from '../../base/passengers/baggage'
import { fullName, isFilledMembership, type PassengerInfo } from '../../base/passengers/passenger-info'
import { addsLuggage, type FlightOrder, passengersOf } from '../flight-order'
import { titledName, titleOf } from '../passenger-titles'
import type { Way } from './chosen-extras'
import { ChosenFlights } from './chosen-flights'
import { FareRulesLink } from './fare-rules-link'

/** What the buyer sees once more before they pay: who flies with what and when, and who is told. */
export function OrderSummary({ order }: { order: FlightOrder }) {
  const { contact } = order
  return (
    <div className="flex flex-col gap-8 text-14 text-utility-ink">
      <Card title="Thông tin hành khách">
        <Rows
          rows={passengersOf(order).map((passenger) => [
            titleOf(passenger) ?? '',
            <Name key="name" passenger={passenger} />,
          ])}
        />
      </Card>
      <LuggageAndInsurance order={order} />
      <Card title="Thông tin chuyến bay" aside={<FareRulesLink order={order} />}>
        <div className="px-16">
          <ChosenFlights order={order} />
        </div>
      </Card>
      {contact && (
        <Card title="Thông tin liên hệ">
          <Rows
            rows={[
              [titleOf(contact) ?? '', fullName(contact)],
              ['Số điện thoại', contact.phone],
              ['Email', contact.email],
            ]}
          />
        </Card>
      )}
    </div>
  )
}

/**
 * Birthday and membership are left out together with their brackets or dash, so a passenger
 * without them is a bare name.
 */
const Name = ({ passenger }: { passenger: PassengerInfo }) => {
  const { birthday, membership } = passenger
  return (
    <>
      {fullName(passenger)}
      {birthday && ` (${dateText(birthday)})`}
      {isFilledMembership(passenger) && (
        <span className="block">
          {membership?.name} - {membership?.code}
        </span>
      )}
    </>
  )
}

function LuggageAndInsurance({ order }: { order: FlightOrder }) {
  // Babies aren't read here, so they get no luggage row. The empty defaults let an order without
  // one of the lists still be drawn.
  const { search, adults = [], children = [], insurance, departureFlight, returnFlight } = order
  // What a ticket has already isn't bought again.
  const isBought = (bag: Baggage | undefined) => !addsLuggage(order) || hasLuggage(bag)
  // Gives one row for each adult, then each child, for a single way. A bag's name shows only if
  // `isBought` holds and the name isn't empty; any other case falls through to '0kg'. So where
  // `addsLuggage` holds and a bag fails `hasLuggage`, the row says '0kg' although the bag has a
  // name.
  const rowsOf = (way: Way) =>
    [...adults, ...children].map(
      (one) => [titledName(one), (isBought(one[way]) && one[way]?.name) || '0kg'] as const,
    )
  // A one-way order shows the departure rows without a strip, as there is no second list to tell
  // them from. A round trip has a strip with the route above each of its two lists.
  return (
    <Card title="Kí gửi mua thêm - Bảo hiểm">
      {search.isRoundTrip && (
        <Strip>
          Chiều đi: {departureFlight?.from}-{departureFlight?.to}
        </Strip>
      )}
      <Rows rows={rowsOf('departureLuggage')} />
      {search.isRoundTrip && (
        <>
          <Strip>
            Chiều về: {returnFlight?.from}-{returnFlight?.to}
          </Strip>
          <Rows rows={rowsOf('returnLuggage')} />
        </>
      )}
      {insurance && (
        <>
          <DashedLineDivider className="mx-16" />
          <Rows rows={[['Gói bảo hiểm', insurance.name]]} />
        </>
      )}
    </Card>
  )
}

interface CardProps {
  title: string
  /**
   * Stands in the header at the far end from the title.
   */
  aside?: ReactNode
  children: ReactNode
}

const Card = ({ title, aside, children }: CardProps) => (
  <section aria-label={title} className="bg-white pb-4">
    <header className="flex items-center justify-between px-16 pt-16 pb-8">
      <h2 className="font-extrabold text-16">{title}</h2>
      {aside}
    </header>
    {children}
  </section>
)

const Strip = ({ children }: { children: ReactNode }) => (
  <p className="bg-surface px-16 py-8 text-muted">{children}</p>
)

/**
 * Rows are keyed by place because names may repeat: two passengers can share a title, and a
 * missing title becomes an empty text. The line is drawn above each row but the first, so three
 * rows have two lines and none at the edges.
 */
const Rows = ({ rows }: { rows: readonly (readonly [name: string, value: ReactNode])[] }) => (
  <dl className="px-16">
    {rows.map(([name, value], place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they stay as they are
      <div key={place}>
        {place > 0 && <DashedLineDivider />}
        <div className="flex justify-between gap-16 py-10">
          <dt>{name}</dt>
          <dd className="min-w-0 text-right wrap-anywhere">{value}</dd>
        </div>
      </div>
    ))}
  </dl>
)
