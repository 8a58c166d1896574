import { deepLinkBloc } from '@/common/session/deep-link-bloc'
import type { JsonObject } from '@/platform/json/json-object'
import { getBankId, type PaymentMethod } from './payment-method'

/** A payment that the buyer is about to confirm, or has made. */
export interface BasePayment {
  category?: { id?: string | undefined } | undefined
  paymentMethod?: PaymentMethod | undefined
  amount: number
  orderDetail?: { status?: string | undefined } | undefined
}

/** Where the money comes from, for the body of a payment request. */
export function bankInfoParams(payment: BasePayment | undefined): JsonObject {
  const bankKey = spelledApart.has(payment?.category?.id ?? '') ? 'bank_id' : 'bankId'
  const method = payment?.paymentMethod
  const bankId = method?.bank?.bankId
  const card = method?.savedCard
  switch (method?.type) {
    case 'Atm':
    case 'LinkedBank':
      return card ? { oneclickId: card.id, [bankKey]: card.bankId } : { [bankKey]: textOf(bankId) }
    case 'Credit':
      return card
        ? { oneclickId: card.id, [bankKey]: card.bankId, cvn: card.cvn }
        : { [bankKey]: textOf(getBankId(method)) }
    case 'ZaloPay':
      return { [bankKey]: textOf(bankId) }
    case 'Momo':
      return { oneclickId: card?.id, [bankKey]: textOf(bankId ?? 0) }
    default:
      return { oneclickId: card ? card.id : 0, [bankKey]: '0' }
  }
}

/** The same for the fourth version of the checkout, which also wants back what the method came with. */
export const bankInfoParamsV4 = (payment: BasePayment | undefined): JsonObject => ({
  ...bankInfoParams(payment),
  paymentMethod: payment?.paymentMethod?.paymentMethodForPutPayProcess,
  datapack: payment?.paymentMethod?.dataPack,
})

/** By which link the buyer came, and the code that lowers the price. */
export function extrasInfo(couponCode: string | undefined): JsonObject {
  return {
    orderRef: deepLinkBloc.state.queryParams.orderRef ?? '',
    ...(couponCode && {
      voucherCode: couponCode,
      voucherInfo: { code: couponCode, cid: '', v: '1.2' },
    }),
  }
}

export const isOrderStatusSuccess = (payment: BasePayment | undefined): boolean =>
  payment?.orderDetail?.status === 'success'

/** Whether the result offers to buy more; otherwise it offers to buy again. */
export const haveBuyMoreButton = (payment: BasePayment | undefined): boolean =>
  isOrderStatusSuccess(payment) || payment?.orderDetail?.status === 'inprogress'

// The services of these goods spell the key their own way.
const spelledApart = new Set(['topup', 'topup-data', 'scratch-card', 'data-card'])

/** The services know a missing bank as "null". */
const textOf = (bankId: number | undefined) => String(bankId ?? null)
