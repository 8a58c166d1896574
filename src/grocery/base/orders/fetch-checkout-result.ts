import { segment } from '@/platform/http/address'
import { asciiJson, writeJson } from '@/platform/json/json'
import type { JsonObject } from '@/platform/json/json-object'
import { mapResult } from '@/platform/result/result'
import { checkoutClient } from './checkout-client'
import { CheckoutResultEntity } from './checkout-result-entity'

export interface ReqCheckoutResult {
  orderNumber: string
  /** How the payment ended: 200, 2 when the buyer called it off, or the wallet's own code. */
  code?: number | undefined
  message?: string
  /** What the e-wallet was last opened with. */
  tirselParams?: JsonObject
}

/** How a payment ended, in the form in which the order's result is asked for. */
export type ReportedPayment = Omit<ReqCheckoutResult, 'orderNumber'> & {
  /** Nobody has told whether the money was taken. */
  isUndecided?: boolean
}

/** Asks how an order stands. Only the first payment tells analytics of its voucher. */
export async function fetchCheckoutResult(
  { orderNumber, code = -1, message = '', tirselParams = {} }: ReqCheckoutResult,
  { isRepayment = false } = {},
) {
  const hasWalletData = Object.keys(tirselParams).length > 0
  const answer = await checkoutClient.get(`/checkout/success/${segment(orderNumber)}`, {
    query: { code, message, version: 8 },
    headers: hasWalletData ? { 'tirsel-param': asciiJson(writeJson(tirselParams)) } : {},
    as: CheckoutResultEntity,
  })
  return isRepayment ? mapResult(answer, (result) => ({ ...result, trackingInfo: undefined })) : answer
}
