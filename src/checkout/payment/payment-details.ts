/*
 * Asks the service for the payment methods of the current order and folds the answer back into the
 * checkout session. The request is built from the session's state, plus a card the buyer may have
 * just entered. What the answer says about added cards, the token and the linked wallet is written
 * into that same state, so the next request starts from it.
 */
import { type AddedCard, writeAddedCard } from '@/checkout/base/card/add-card'
import { checkoutClient } from '@/checkout/base/checkout-client'
import { type CheckoutState, checkout } from '@/checkout/base/checkout-session'
import { PaymentMethods } from '@/checkout/base/payment'
import { list, one, raw } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'

/**
 * Added cards are taken raw, because they are sent back under the same name, `list_card_added`, in
 * the next request.
 */
const PaymentDetails = record({ ...PaymentMethods.fields, addedCards: list(raw(), 'list_card_added') })
type PaymentDetails = Of<typeof PaymentDetails>

/** By which methods the order can be paid now; `card` is one that the buyer has just entered. */
export function fetchPaymentDetails(card?: AddedCard) {
  const ask = async () => {
    // The state is read when `ask` runs, not when it is created, so the body holds what the
    // session knows at that moment.
    const body = detailsRequest(checkout.state, card)
    const answer = await checkoutClient.post('get-ecom-payment-details', body, { as: Answer })
    return mapResult(answer, ({ data }) => data)
  }
  return checkout.ask(ask, keep)
}

/**
 * Stands below the function that uses it; that works because it is read only once `ask` runs,
 * after the module has been evaluated.
 */
const Answer = record({ data: one(PaymentDetails) })

function detailsRequest({ launch, model, payment, addedCards }: CheckoutState, card?: AddedCard): JsonObject {
  // Without a model the total is '' and the installment list is empty, so both fields are left out
  // of the body instead of being sent blank.
  const { grandTotal = '' } = model?.total ?? {}
  const { forInstallment = [] } = model?.products ?? {}
  // Builds a new array, so the session's own list stays as it is; the new card goes last.
  const cards = card ? [...addedCards, writeAddedCard(card)] : addedCards
  return {
    ...(grandTotal && { amount: readInt(grandTotal) }),
    version: 5.1,
    shop_id: readInt(launch.shopId),
    platform: 'app',
    ...(payment?.prePurchaseAmount && { pre_purchase_amount: readInt(payment.prePurchaseAmount) }),
    ...(model && { grouped_payment_methods: model.payment.methodsAsSent }),
    ...(cards.length > 0 && { list_card_added: cards }),
    ...(forInstallment.length > 0 && { product_installment: forInstallment }),
  }
}

/** The answer also tells what the next requests need. */
const keep = ({ token, isWalletLinked, addedCards }: PaymentDetails) =>
  checkout.update(({ model, ...state }) => ({
    ...state,
    addedCards: addedCards.length > 0 ? addedCards : state.addedCards,
    model: model && {
      ...model,
      token: token.randomString ? token : model.token,
      payment: { ...model.payment, methods: { ...model.payment.methods, isWalletLinked } },
    },
  }))
