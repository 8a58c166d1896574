import type { CheckoutAnswer } from '@/checkout/base/checkout-model'
import { openPage } from '@/checkout/base/checkout-pages'
import type { Payment } from '@/checkout/base/payment'
import { chooseSavedCard } from '../choose-payment'
import { chooseBankTerm } from './bank-sheet'
import { chooseAmongSaved } from './saved-card-sheet'

/** Pays in terms: with one of the buyer's cards, or with a new one of another bank. */
export async function chooseInstallments(method: Payment): Promise<CheckoutAnswer | undefined> {
  if (method.partnerCards.length > 0) {
    const choice = await chooseAmongSaved(method.partnerCards)
    if (!choice) return undefined
    if (choice !== 'otherBank') return chooseSavedCard(choice.card, choice.period)
  }
  const term = await chooseBankTerm()
  return term && openPage('installmentCard', term)
}
