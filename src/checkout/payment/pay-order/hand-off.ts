import { showWebPage } from '@/checkout/base/checkout-channel'
import { renewOrder } from '@/checkout/base/open-orders'
import { beginPayment, paymentsOf } from '@/checkout/base/open-payments'
import type { SavedOrder } from '@/checkout/base/saved-order'
import { payInTirsel } from '@/common/payment/open-tirsel'
import { paymentMomo } from '@/common/payment/partner-wallets'
import { payByZaloPay } from '@/common/payment/pay-by-zalo-pay'
import { endOfPayment, type TirselResult } from '@/common/payment/tirsel-result'
import { isPaidByZaloPay, type ZaloPayEnd } from '@/common/payment/zalo-pay-payment'
import { readText } from '@/platform/json/readers'

/** What the partner who took the money tells of it. The service knows best: it is asked in any case. */
export interface PartnerAnswer {
  /** Nothing has been paid, for certain. */
  isUnpaid?: boolean
  /** The partner's own result code, transaction and token. */
  code?: string
  transactionId?: string
  token?: string
  /** Brings the word that the order is paid all the same. */
  late?: Promise<PartnerAnswer>
}

/** Who takes the money for an order; nobody when it is paid later, or when the service has given up on it. */
export function payerOf(order: SavedOrder, grandTotal: string): Payer | undefined {
  const isFree = grandTotal !== '' && Number(grandTotal) === 0
  if (order.isPaymentFailed || isFree || paidLater.includes(order.paymentType)) return undefined
  const payer = payers.get(order.paymentType)
  if (payer) return payer
  if (order.redirectionType === 'app_to_app') return 'tirsel'
  return order.paymentUrl ? 'webPage' : undefined
}

export type Payer = 'zaloPay' | 'momo' | 'tirsel' | 'webPage'

const paidLater = ['cod_payment', 'bank_transfer']

/** Cards, instalments and partners are paid on the page that comes with the order. */
const payers = new Map<string, Payer>([
  ['zalopay_payment', 'zaloPay'],
  ['momo_wallet', 'momo'],
  ['wallet', 'tirsel'],
  ['linked_atm', 'tirsel'],
  ['combined_payment', 'tirsel'],
])

/** Opens where the order is paid, and completes when the buyer has ended there. */
export async function handOff(order: SavedOrder, grandTotal: string, payer: Payer): Promise<PartnerAnswer> {
  const { orderNumber, paymentId, transactionId } = order
  const id = { zaloPay: paymentId, tirsel: transactionId, momo: '', webPage: '' }[payer]
  // Whoever pays again though an earlier payment may have been made has been asked here: the wallet needn't.
  const isAgreed = paymentsOf(orderNumber).length > 0
  renewOrder(orderNumber)
  beginPayment({ orderNumber, id, isOnPage: payer === 'webPage' })
  switch (payer) {
    case 'zaloPay': {
      const { ended, paidLate } = payByZaloPay(order, Number(grandTotal))
      return { ...endOfZaloPay(await ended), late: paidLate.then(endOfZaloPay) }
    }
    case 'momo':
      return endOfMomo(await paymentMomo(order.paymentUrl))
    case 'tirsel': {
      const answer = await payInTirsel({
        merchant_token: order.merchantToken,
        deep_link: order.deepLink,
        TransactionId: order.transactionId,
        TransactionData: order.transactionData,
        FormData: order.formData,
        ...(isAgreed && { is_repayment: true }),
      })
      if (answer.ok) return endOfTirsel(answer.value)
      return { isUnpaid: answer.failure.kind === 'notImplemented' }
    }
    case 'webPage':
      await showWebPage(order.paymentUrl)
      return {}
  }
}

export function endOfZaloPay(end: ZaloPayEnd): PartnerAnswer {
  // Also who calls it off here may have paid there: ZaloPay hasn't answered.
  if (typeof end === 'string') return {}
  const { errorCode, transactionId, zpTranstoken } = end
  return { isUnpaid: !isPaidByZaloPay(end), code: String(errorCode), transactionId, token: zpTranstoken }
}

/** Reads the link by which MoMo leads back. */
export function endOfMomo(link: string): PartnerAnswer {
  const query = new URLSearchParams(link.slice(link.indexOf('?') + 1))
  return { code: query.get('resultCode') ?? '', transactionId: query.get('transId') ?? '' }
}

export const endOfTirsel = (result: TirselResult): PartnerAnswer => ({
  isUnpaid: endOfPayment(result) === 'unpaid',
  code: readText(result.errorCode),
  transactionId: readText(result.transactionId),
  token: readText(result.merchantToken),
})
