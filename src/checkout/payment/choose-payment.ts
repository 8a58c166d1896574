import { askCheckout, untilAnswered } from '@/checkout/base/ask-checkout'
import { type AddedCard, tellCardFailure } from '@/checkout/base/card/add-card'
import type { CheckoutAnswer } from '@/checkout/base/checkout-model'
import { checkout } from '@/checkout/base/checkout-session'
import {
  CardTerm,
  type PartnerCard,
  type PayLater,
  type PayLaterPartner,
  type PayLaterTerm,
  Payment,
} from '@/checkout/base/payment'
import { fetchPaymentDetails } from './payment-details'

/*
 * What a choice of the buyer's makes of the order. Each answers what the service says to it; nothing when the service
 * couldn't be asked: the order is then paid as before.
 */

export function choosePayment(payment: Payment): Promise<CheckoutAnswer | undefined> {
  const { payment: before, model } = checkout.state
  const previousPayment = Payment.make({
    method: before?.method ?? '',
    cardType: before?.cardType ?? '',
    grandTotal: model?.total.grandTotal ?? '',
  })
  const combinedSubTitle = payment.method === 'combined_payment' ? payment.subTitle : ''
  return askCheckout({ payment, previousPayment, combinedSubTitle }, anew)
}

const anew = { withPaymentVouchers: true, onlyChosenPayment: true }

export interface PayLaterChoice {
  partner: PayLaterPartner
  /** Partners without terms want everything at once. */
  term?: PayLaterTerm
}

export const choosePayLater = (offer: PayLater, { partner, term }: PayLaterChoice) =>
  chooseInDetail(
    Payment.make({
      method: offer.paymentCode,
      cardType: offer.paymentType,
      code: partner.code,
      bankName: partner.title,
      titlePayment: offer.label,
      subTitle: offer.subTitle,
      isSelected: true,
      installmentPeriod: term ? String(term.period) : '',
    }),
  )

/** Pays in terms with a card that is saved; the period is in months. */
export const chooseSavedCard = (card: PartnerCard, period: number) =>
  chooseInDetail(Payment.make({ method: 'installment_payment', ...paidWith(card, period) }))

/** The same with a card that was just added. */
export async function chooseAddedCard(added: AddedCard, period: number): Promise<CheckoutAnswer | undefined> {
  const details = await fetchPaymentDetails(added)
  const offers = details.ok ? details.value.shown : []
  for (const offer of offers.filter(({ method }) => method === 'installment_payment')) {
    const card = offer.partnerCards.find(({ cardId }) => cardId === String(added.id))
    if (!card) continue
    const payment = {
      ...offer,
      ...paidWith(card, period),
      expireDate: String(added.expireDate),
      periods: card.terms.map(CardTerm.write),
    }
    return askCheckout({ payment, combinedSubTitle: '' }, { onlyChosenPayment: true })
  }
  tellCardFailure()
  return undefined
}

const paidWith = (card: PartnerCard, period: number): Partial<Payment> => ({
  cardType: card.type,
  installmentPeriod: String(period),
  bankId: card.bankId,
  bankName: card.bankName,
  cardId: card.cardId,
  card: card.card,
  cardMaskInfo: card.maskInfo,
  expireDate: card.expireDate,
  titlePayment: card.title,
  subTitle: card.subTitle,
  logo: card.logo,
  isSelected: true,
})

/** The service wants to be asked for the details of such a method before it is chosen. */
const chooseInDetail = (payment: Payment) =>
  untilAnswered(async () => {
    const details = await fetchPaymentDetails()
    if (!details.ok) return details
    return checkout.reload({ payment: described(payment, details.value.shown), combinedSubTitle: '' }, anew)
  })

/** The choice stays the buyer's; texts and logo are those of the present offer. */
function described(payment: Payment, offers: readonly Payment[]): Payment {
  const offer = offers.findLast(({ method }) => method === payment.method)
  const card = offer?.partnerCards.find((card) =>
    payment.cardId ? card.cardId === payment.cardId : card.code === payment.code,
  )
  return {
    ...payment,
    titlePayment: card?.title || payment.titlePayment,
    subTitle: card?.subTitle || payment.subTitle,
    logo: card?.logo || offer?.logo || payment.logo,
  }
}
