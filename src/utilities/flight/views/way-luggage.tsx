/*
 * Lists what luggage each passenger takes on one way of a trip. It holds no state: the bags come
 * in through bagOf and ownBagOf, and a tap only hands the passenger to onPick, so the caller has
 * to keep the choice and render again. An offer marked isEmpty shows the name of its first option
 * in place of the list.
 */
import { formatCurrencyD } from '@/platform/format/money'
import type { Baggage } from '../../base/passengers/baggage'
import type { PassengerInfo } from '../../base/passengers/passenger-info'
import type { LuggageOffer } from '../flight-api'
import { titledName } from '../passenger-titles'
import { LuggageRow } from './pick-luggage'

interface WayLuggageProps {
  /** "Chiều đi: HAN-DAD" */
  title: string
  /**
   * An offer that isn't isEmpty but has no options still lists the passengers, with their rows
   * disabled.
   */
  offer: LuggageOffer
  /** All but the babies, who take none. */
  passengers: readonly PassengerInfo[]
  /** What a passenger takes of the offer. */
  bagOf: (passenger: PassengerInfo) => Baggage | undefined
  /** What they have already. */
  ownBagOf?: (passenger: PassengerInfo) => Baggage | undefined
  onPick: (passenger: PassengerInfo) => void
}

/** Who takes how much luggage on one way. */
export function WayLuggage({ title, offer, passengers, bagOf, ownBagOf, onPick }: WayLuggageProps) {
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
          {passengers.map((passenger) => {
            // Bags bought before only become a note; they are not added to the value of the row.
            const own = ownBagOf?.(passenger)
            // Label and index make the key together, so the pair must be unique in the list.
            return (
              <li key={`${passenger.label}${passenger.index}`}>
                <LuggageRow
                  label={titledName(passenger)}
                  note={own && `Đã mua: ${bagText(own)}`}
                  value={bagText(bagOf(passenger))}
                  isEnabled={!!offer.options?.length}
                  onPick={() => onPick(passenger)}
                />
              </li>
            )
          })}
        </ul>
      )}
    </>
  )
}

/**
 * A bag without an amount counts as 0. No bag at all has a text too, so a row is never left
 * without a value.
 */
const bagText = (bag: Baggage | undefined) =>
  bag ? `${bag.name ?? ''} (${formatCurrencyD(bag.amount ?? 0)})` : '0kg(0đ)'
