import type { KYCMessage } from '@/common/payment/kyc-message'
import { getPaymentSourceType, type PaymentMethod } from '@/common/payment/payment-method'
import { formatCurrencyD } from '@/platform/format/money'
import type { Category } from '../../catalogue/category'

/* What counts for a way to pay on the page where an order is confirmed. */

/** The newer way to pay is called "v3" by the categories. */
export const isNewCheckout = ({ checkoutVersion }: Category): boolean => checkoutVersion === 'v3'

/** The line below the method. */
export function descriptionOf(method: PaymentMethod, category: Category): string {
  if (!isNewCheckout(category)) return method.description ?? ''
  return method.type === 'Credit' ? (method.common?.shortMessage ?? '') : ''
}

/** Why the method can't pay the amount, if it can't. */
export function obstacleTo(amount: number, method: PaymentMethod, category: Category): string | undefined {
  if (method.type === 'Atm' && isNewCheckout(category)) return undefined
  if (method.type === 'Tirsel') {
    const isShort = (method.wallet?.totalAmount ?? 0) < amount
    return isShort ? 'Không đủ thanh toán. Vui lòng chọn phương thức thanh toán khác.' : undefined
  }
  if (getPaymentSourceType(method) !== 'atm_linked') return undefined
  const { minAmount, maxAmount } = method.savedCard ?? {}
  if (minAmount && amount < minAmount)
    return `Số tiền tối thiểu cho một giao dịch là ${formatCurrencyD(minAmount)}`
  if (maxAmount && amount > maxAmount)
    return `Số tiền tối đa cho một giao dịch là ${formatCurrencyD(maxAmount)}`
  return undefined
}

/** Whether the e-wallet wants to know the buyer before it moves a larger amount. */
export function hasWalletLimit(method: PaymentMethod, category: Category): boolean {
  if (method.type === 'Atm') return method.savedCard !== undefined && !isNewCheckout(category)
  return method.type === 'Tirsel' || method.type === 'LinkedBank'
}

/** The limit's message when it stops the payment; one without a code does, too. */
export const stoppedBy = (limit: KYCMessage | undefined): KYCMessage | undefined =>
  limit?.errorCode === 0 ? undefined : limit

/** In the newer checkout the e-wallet asks for the card's code itself. */
export const needsCardCode = ({ type, savedCard }: PaymentMethod, category: Category): boolean =>
  !isNewCheckout(category) && type === 'Credit' && savedCard?.passCVN === false
