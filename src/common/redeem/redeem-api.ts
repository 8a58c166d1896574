import { SuggestBannerModel } from '@/common/help/suggest-banner-model'
import { goodsClient } from '@/common/services/goods-client'
import { type FinalUser, tirselTokenForApiDomain, zorvoToken } from '@/common/session/final-user'
import { getRemoteConfig } from '@/common/session/get-remote-config'
import { missingToken, payingUser } from '@/common/session/goods-authorization'
import { bool, maybe, strict } from '@/platform/json/fields'
import { readBool } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { RedeemCode, RedeemList, RedeemResult } from './redeem-code'

/** The codes with which the buyer can pay now; `isPrivate` for the personal ones alone. */
export async function getRedeemCodes({ isPrivate = false } = {}) {
  const headers = headersFor(await payingUser())
  if (!headers) return missingToken('Tirsel')
  return goodsClient.get('cashback/actions/1.2/list-cashback-checkout', {
    as: RedeemList,
    query: { rule: isPrivate ? 0 : undefined },
    headers,
  })
}

/** The payment that a code is redeemed for, as the service wants to know it. */
export interface RedeemPayment {
  productId?: string | undefined
  totalAmount?: number | undefined
  bankId?: unknown
  /** The kind of the payment source; none until the buyer has chosen one. */
  paymentMethod?: string | undefined
  originalAmount?: number | undefined
  directDiscount?: number | undefined
  paymentMethodId?: unknown
  productAliasId?: number | undefined
  supplierFee?: number | undefined
  netAmount?: number | undefined
  dataPack?: unknown
}

/** Checks a code for a payment, and keeps it for the buyer until it is paid or released. */
export async function redeemCashback(voucherCode: string, payment: RedeemPayment) {
  const headers = headersFor(await payingUser())
  if (!headers) return missingToken('Tirsel')
  const body = {
    voucherCode,
    productId: payment.productId,
    totalAmount: payment.totalAmount,
    bankId: payment.bankId,
    source: 'zorvo-buyer-android-app',
    version,
    userTimezone: -420,
    paymentMethod: payment.paymentMethod,
    originalAmount: payment.originalAmount ?? 0,
    directDiscount: payment.directDiscount ?? 0,
    paymentMethodId: payment.paymentMethodId,
    productAliasId: payment.productAliasId,
    supplierFee: payment.supplierFee,
    netAmount: payment.netAmount,
    dataPack: payment.dataPack,
  }
  return goodsClient.post('cashback/v2/actions/redeem', body, {
    as: RedeemResult,
    headers,
  })
}

/** Gives back all codes that are kept for the buyer. */
export async function unholdCashback() {
  const Authorization = tirselTokenForApiDomain(await payingUser())
  if (!Authorization) return missingToken('Tirsel')
  return goodsClient.post(
    'cashback/actions/1.2/unhold_locking_vouchers',
    { version },
    { headers: { Authorization } },
  )
}

/** What the marketplace offers after an order: codes, or banners. */
export const Preferential = record({
  type: maybe.text(),
  title: maybe.text(),
  isActive: bool(),
  banners: strict.rows(SuggestBannerModel),
  promotions: strict.rows(RedeemCode),
  readMoreLink: maybe.text(),
})
export type Preferential = Of<typeof Preferential>

export const getPreferential = () =>
  goodsClient.get('cashback/v2/actions/vouchers', { query: { fallback: 'suggestion' }, as: Preferential })

/** Whether the services' pages offer codes at their top; the app tries out what sells better. */
export async function isCashbackTopVisible(): Promise<boolean> {
  const { value } = await getRemoteConfig('IsCashbackTop')
  return value === undefined || readBool(value)
}

const version = '102'

function headersFor(user: FinalUser) {
  const Authorization = tirselTokenForApiDomain(user)
  return Authorization && { Authorization, authdata: zorvoToken(user) }
}
