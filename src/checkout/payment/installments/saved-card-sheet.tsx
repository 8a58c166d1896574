/*
 * Shows the saved cards with the terms of the chosen one, and closes with a card and a period, or
 * with a mark that the buyer wants another bank. What is chosen at first is worked out from the
 * order's present payment before the sheet opens; after that the sheet's own state counts. Card
 * and period are kept together, since each card has its own terms. Dismissing the sheet gives
 * undefined, which the caller keeps apart from the wish for another bank.
 */
import { useState } from 'react'
import { checkout } from '@/checkout/base/checkout-session'
import type { PartnerCard, Payment } from '@/checkout/base/payment'
import { SheetHeader } from '@/checkout/base/sheet-header'
import { Radio, RadioGroup } from '@/common/ui/input/radio-group'
import { WideButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { ImageEx } from '@/common/ui/media/image-ex'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { useClose } from '@/platform/navigation/use-route'

/** Lets the buyer choose a saved card and a term. */
export const chooseAmongSaved = (cards: readonly PartnerCard[]): Promise<Choice | 'otherBank' | undefined> =>
  showSheet(<SavedCards cards={cards} first={firstChoice(cards, checkout.state.payment)} />, { label: title })

/**
 * The finished result, with both parts set. While the buyer is choosing, the sheet holds a
 * `Partial` of it, in which the period or both may be missing.
 */
interface Choice {
  card: PartnerCard
  /** In months. */
  period: number
}

/**
 * Serves as both the visible heading and the label of the sheet.
 */
const title = 'Trả góp 0%'

/** The card by which the order is paid already, else the first one. */
export function firstChoice(cards: readonly PartnerCard[], payment: Payment | undefined): Partial<Choice> {
  // Tells apart an order already paid in terms, whose card and period are looked up, from any
  // other, which starts with the first card and its first term.
  const isChosen = payment?.method === 'installment_payment'
  // If the order is paid in terms with a card that isn't in this list, nothing is chosen in its
  // place, and the buyer has to pick one.
  const card = isChosen ? cards.find(({ cardId }) => cardId === payment.cardId) : cards[0]
  if (!card) return {}
  // The payment holds its period as text, so the number is converted first: 6 matches '6'. If the
  // card no longer has that term, the card is returned alone and the button waits for a period.
  const term = isChosen
    ? card.terms.find(({ period }) => String(period) === payment.installmentPeriod)
    : card.terms[0]
  return term ? { card, period: term.period } : { card }
}

function SavedCards({ cards, first }: { cards: readonly PartnerCard[]; first: Partial<Choice> }) {
  // `first` counts only at the first render. A card without a period is a valid state here: its
  // terms are shown, but it can't be confirmed yet.
  const [{ card, period }, setChoice] = useState(first)
  const close = useClose<Choice | 'otherBank'>()
  // Keeps the period where the next card offers it, else takes that card's first term: from 6, a
  // card with 3 and 12 goes to 3. For a card without terms the spread adds nothing, so the old
  // period is dropped and the button is disabled.
  const chooseCard = (next: PartnerCard) => {
    const isOffered = next.terms.some((term) => term.period === period)
    const [term] = next.terms
    setChoice({ card: next, ...(isOffered ? { period } : term && { period: term.period }) })
  }
  return (
    <div className="flex min-h-0 flex-col px-16 pb-16 text-14">
      <SheetHeader title={title} />
      <div className="-mx-16 min-h-0 overflow-y-auto overscroll-contain px-16 py-16">
        <RadioGroup label="Thẻ tín dụng">
          {cards.map((saved) => (
            <Radio key={saved.cardId} isChosen={saved === card} onChoose={() => chooseCard(saved)}>
              <span className="min-w-0 grow">
                <span className="block font-medium">{saved.title}</span>
                <span className="text-12 text-muted">{saved.subTitle || saved.bankName}</span>
              </span>
              <ImageEx url={saved.logo} className="h-24 w-40 shrink-0" />
            </Radio>
          ))}
        </RadioGroup>
        <button type="button" onClick={() => close('otherBank')} className="py-16 text-info">
          Chọn ngân hàng khác
        </button>
        {card && (
          <>
            <h3 className="mb-12 font-bold">Kỳ hạn thanh toán</h3>
            <RadioGroup label="Kỳ hạn thanh toán">
              {card.terms.map((term) => (
                <Radio
                  key={term.period}
                  isChosen={term.period === period}
                  onChoose={() => setChoice({ card, period: term.period })}
                >
                  <HtmlView html={term.label || `${term.period} tháng`} className="min-w-0" />
                </Radio>
              ))}
            </RadioGroup>
          </>
        )}
      </div>
      <WideButton
        style={card && period ? 'Primary' : 'Disable'}
        label="Xác nhận"
        onTap={() => card && period && close({ card, period })}
        className="shrink-0"
      />
    </div>
  )
}
