import { Domain } from '@/common/services/domain'
import { goodsClient, wholeGoodsClient } from '@/common/services/goods-client'
import {
  merchantTokenForIdDomain,
  tirselMerchantTokenForPayment,
  tirselTokenForApiDomain,
  tirselUserTokenForApiDomain,
  tirselUserTokenForIdDomain,
} from '@/common/session/final-user'
import { missingToken, payingUser } from '@/common/session/goods-authorization'
import type { RecordOf } from '@/platform/json/record'
import { decimalText } from '@/platform/json/text-form'
import { ProductFee } from './fees'
import { KYCMessage } from './kyc-message'
import { OrderHistory } from './order-history'
import { PaymentMethodsData } from './payment-sources'
import type { TirselResult } from './tirsel-result'

/** The buyer's latest orders of one category. */
export async function getRecentOrders(category: string) {
  const Authorization = tirselUserTokenForApiDomain(await payingUser())
  if (!Authorization) return missingToken('Tirsel user')
  const body = { categories: [category], page: '1', perPage: '20' }
  return goodsClient.post('sales/v1/orders/get_history', body, {
    as: OrderHistory,
    isReading: true,
    headers: { Authorization },
  })
}

interface PaidOrder<T> {
  /** Reads the details, which differ from category to category; without any they are empty. */
  as: RecordOf<T>
  /** What ZaloPay calls the payment. */
  zToken?: string | undefined
  /** What the e-wallet told at its end. */
  walletResult?: TirselResult | undefined
}

/** What has become of an order after its payment. */
export async function getOrderDetail<T>(orderId: string, { as, zToken, walletResult }: PaidOrder<T>) {
  const Authorization = tirselTokenForApiDomain(await payingUser())
  if (!Authorization) return missingToken('Tirsel')
  const body = {
    ...(zToken && { zToken }),
    orderId,
    errorCode: walletResult?.errorCode,
    errorMessage: walletResult?.errorMessage,
    merchantToken: walletResult?.merchantToken,
    transactionId: walletResult?.transactionId,
    cardOneClickId: walletResult?.cardOneClickId,
    paymentMethod: walletResult?.paymentMethod,
    type: 'checkout_app',
  }
  return goodsClient.post('payment/v3/checkouts/order', body, {
    as,
    isReading: true,
    headers: { Authorization },
  })
}

/** All ways to pay an amount for goods of one category. */
export async function getPaymentSourceV3(amount: number, category: string) {
  const user = await payingUser()
  if (!tirselMerchantTokenForPayment(user)) return missingToken('Tirsel merchant')
  return goodsClient.get('payment/v3/checkouts/methods', {
    as: PaymentMethodsData,
    query: { type: 'group', category, amount },
    headers: { Authorization: tirselUserTokenForIdDomain(user) },
  })
}

/** Whether the e-wallet pays this amount without further proof of identity. */
export async function checkLimitKYC(amount: number) {
  const Authorization = merchantTokenForIdDomain(await payingUser())
  if (!Authorization) return missingToken('Tirsel user')
  return wholeGoodsClient.get('api/checkout/check-kyc', {
    base: Domain.TIRSEL_SERVICES_URL(),
    as: KYCMessage,
    query: { amount: decimalText(amount) },
    headers: { Authorization },
  })
}

interface PricedOrder {
  /** What the payment services call the method. */
  paymentMethod: string | undefined
  category: string
  totalAmount: number | undefined
  productIds?: readonly unknown[] | undefined
  /** What the category's service wants to know of the goods. */
  productInfo?: unknown
  supplierFee?: number | undefined
  detailSupplierFee?: unknown
  categoryGroupId?: unknown
  originalAmount?: number | undefined
  voucherValue?: number | undefined
  productAliasId?: number | undefined
}

/** What a payment costs beside its product. */
export async function getPaymentFees({
  totalAmount,
  supplierFee = 0,
  detailSupplierFee,
  ...order
}: PricedOrder) {
  const body = {
    paymentMethod: order.paymentMethod,
    productIds: order.productIds,
    category: order.category,
    totalAmount: totalAmount === undefined ? undefined : Math.trunc(totalAmount),
    productInfo: order.productInfo,
    supplierFee: Math.trunc(supplierFee),
    groupId: order.categoryGroupId,
    originalAmount: order.originalAmount,
    voucherValue: order.voucherValue,
    product_alias_id: order.productAliasId ?? 0,
    ...(detailSupplierFee !== undefined && { detailSupplierFee }),
  }
  const answer = await goodsClient.post('product/v2/product/get_fees', body, {
    as: ProductFee,
    isReading: true,
    timeout: feeTimeout,
  })
  if (!answer.ok && answer.failure.kind === 'timeout') feeTimeout = 15_000
  return answer
}

/** On a slow line, another try would end like the first, and nothing could be paid: there it may take longer. */
let feeTimeout = 3000
