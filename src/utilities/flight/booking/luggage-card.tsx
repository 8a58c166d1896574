import { formatCurrencyD } from '@/platform/format/money'
import type { PassengerInfo } from '../../base/passengers/passenger-info'
import type { LuggageOffer } from '../flight-api'
import type { FlightOrder } from '../flight-order'
import { LuggageRow } from '../views/pick-luggage'
import type { Way } from './chosen-extras'
import { titledName } from './passenger-titles'

interface LuggageCardProps {
  order: FlightOrder
  /** One for each way. */
  offers: readonly LuggageOffer[]
  onPick: (passenger: PassengerInfo, way: Way, offer: LuggageOffer) => void
}

/** Who takes how much luggage. Babies take none. */
export function LuggageCard({ order, offers, onPick }: LuggageCardProps) {
  const { from, to, isRoundTrip } = order.search
  const [there, back] = offers
  return (
    <section
      aria-label="Hành lý ký gửi"
      className="overflow-hidden rounded-4 bg-white text-14 text-utility-ink"
    >
      <h2 className="border-utility-line border-b p-12 font-bold">Hành lý ký gửi</h2>
      {there && (
        <WayRows
          title={`Chiều đi: ${from}-${to}`}
          order={order}
          offer={there}
          way="departureLuggage"
          onPick={onPick}
        />
      )}
      {isRoundTrip && back && (
        <WayRows
          title={`Chiều về: ${to}-${from}`}
          order={order}
          offer={back}
          way="returnLuggage"
          onPick={onPick}
        />
      )}
    </section>
  )
}

interface WayRowsProps extends Pick<LuggageCardProps, 'order' | 'onPick'> {
  title: string
  offer: LuggageOffer
  way: Way
}

function WayRows({ title, order, offer, way, onPick }: WayRowsProps) {
  const { adults = [], children = [] } = order
  return (
    <>
      <div className="bg-surface px-12 py-10 text-muted">
        {title}
        {offer.note && <p className="mt-6 text-12 italic">{offer.note}</p>}
      </div>
      {offer.isEmpty ? (
        <p className="p-12">{offer.options?.[0]?.name}</p>
      ) : (
        <ul className="divide-y divide-dashed divide-line-strong">
          {[...adults, ...children].map((passenger) => (
            <li key={`${passenger.label}${passenger.index}`}>
              <LuggageRow
                label={titledName(passenger)}
                value={luggageText(passenger[way])}
                isEnabled={!!offer.options?.length}
                onPick={() => onPick(passenger, way, offer)}
              />
            </li>
          ))}
        </ul>
      )}
    </>
  )
}

const luggageText = (luggage: PassengerInfo[Way]) =>
  luggage ? `${luggage.name ?? ''} (${formatCurrencyD(luggage.amount ?? 0)})` : '0kg(0đ)'
