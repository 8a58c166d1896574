import type { Payment } from '@/checkout/base/payment'
import { hasChosenPayment } from '@/common/payment/marketplace-payment-groups'
import { readInt } from '@/platform/json/readers'

/** Whether an offered method is the one by which the order is paid. */
export function isSamePayment(offer: Payment, chosen: Payment | undefined): boolean {
  if (!chosen || !hasChosenPayment(chosen.method, chosen.cardType)) return false
  return (
    offer.method === chosen.method &&
    offer.cardType === chosen.cardType &&
    offer.card === chosen.card &&
    offer.cardId === chosen.cardId &&
    (offer.method !== 'paylater_payment' || offer.code === chosen.code)
  )
}

/** What stands under a method: why it can't be had, or what it means. */
export function subTitleOf(
  { method, prePurchaseAmount, isDisable, errorMessage, subTitle }: Payment,
  combinedSubTitle: string,
): string {
  const isCombined = method === 'combined_payment'
  if (errorMessage && (isDisable || (isCombined && readInt(prePurchaseAmount) === 0))) return errorMessage
  return (isCombined && combinedSubTitle) || subTitle
}
