/*
 * Lets a passenger change the seat of one way and choose a promotion for it. The choices are all
 * the held seats of that way, in the fixed order of `forms.seats`, while the seat shown is the
 * passenger's current one. Both choices go to `forms`, which drops known offers when seats are
 * swapped and then looks for new ones.
 */
import { withSpinner } from '@/common/ui/state/with-spinner'
import { formatCurrencyD, normalizePrice } from '@/platform/format/money'
import { seatLabel } from '../seat'
import type { SeatPromotion } from '../seat-promotion'
import type { TrainPassenger } from '../train-order'
import { ChoiceField } from './choice-field'
import type { PassengerForms } from './passenger-forms'
import type { Way } from './promotions-api'

interface SeatFieldsProps {
  forms: PassengerForms
  passenger: TrainPassenger
  place: number
  way: Way
  isFinding: boolean
}

/** A passenger's seat of one way, and what is offered on it. */
export function SeatFields({ forms, passenger, place, way, isFinding }: SeatFieldsProps) {
  const seat = passenger[way]
  // A passenger has no return seat when the order has no return trip.
  if (!seat) return null
  // Undefined `promotions` means not known, which brings up the retry button once a type is chosen
  // and no search runs; an empty list shows nothing. The first choice stands for no promotion, so
  // indexes are shifted by one: 0 reads `promotions[-1]`, which is undefined, and 2 reads
  // `promotions[1]`.
  const { promotions, promotion } = seat
  const name = way === 'departure' ? 'chiều đi' : 'chiều về'
  const held = forms.seats[way]
  const wait = (task: Promise<void>) => void withSpinner(task, { isShowBackground: true })
  return (
    <>
      <ChoiceField
        label={way === 'departure' ? 'Chiều đi' : 'Chiều về'}
        value={`${seatLabel(seat)} (${seat.description})`}
        title={`Chọn ghế ${name}`}
        choices={held.map((taken) => ({ title: seatLabel(taken), subtitle: taken.description }))}
        chosen={seatLabel(seat)}
        onChoose={(index) => {
          const wanted = held[index]
          // Must be an entry of `forms.seats`, because `chooseSeat` finds the holder by comparing
          // seat objects and not their contents.
          if (wanted) wait(forms.chooseSeat(place, way, wanted))
        }}
      />
      {promotions && promotions.length > 0 && (
        <ChoiceField
          label={`Chính sách khuyến mãi ${name}`}
          value={promotionText(promotion)}
          title="Chính sách khuyến mãi"
          choices={[
            { title: promotionText(undefined) },
            ...promotions.map((offer) => ({ title: promotionText(offer), subtitle: offer.name })),
          ]}
          chosen={promotionText(promotion)}
          onChoose={(index) => forms.choosePromotion(place, way, promotions[index - 1])}
        />
      )}
      {passenger.type && !promotions && !isFinding && (
        <button type="button" className="text-left text-muted" onClick={() => wait(forms.findPromotions())}>
          Không tải được khuyến mãi {name}. <span className="text-info">Thử lại</span>
        </button>
      )}
    </>
  )
}

/**
 * Serves as title, value and chosen mark alike, so the chosen offer has to be written just as in
 * the list.
 */
const promotionText = (promotion: SeatPromotion | undefined): string =>
  promotion ? `Giảm ${formatCurrencyD(normalizePrice(promotion.fare?.discount ?? 0))}` : 'Không sử dụng'
