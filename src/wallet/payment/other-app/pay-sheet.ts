import { channel, inPassing } from '@/platform/host/host'
import { isJsonObject, type JsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { decimalText } from '@/platform/json/text-form'
import { flavor } from '@/platform/settings/environment'
import { setting } from '@/platform/settings/setting'
import type { Order } from '../order'

export type PaySheet = 'google_pay' | 'apple_pay'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** Which of the two this phone has; null for none. */
    '/pay-sheet available'(): PaySheet | null
    /** Shows the sheet for an amount in đồng, and answers what it gives for it as it is; null when the buyer closes it. */
    '/pay-sheet pay'(
      argument: [{ configuration: JsonObject; label: string; amount: string }],
    ): JsonObject | null
  }
}

const native = channel('/pay-sheet')

export async function availablePaySheet(): Promise<PaySheet | undefined> {
  const answer = await native.call('available', null, inPassing)
  const sheet = answer.ok ? answer.value : undefined
  return sheet === 'google_pay' || sheet === 'apple_pay' ? sheet : undefined
}

/** Lets the phone's own wallet pay; answers the token that stands for the money, or nothing. */
export async function payBySheet(sheet: PaySheet, order: Order): Promise<string> {
  const { totalAmount } = order
  const configuration = sheet === 'google_pay' ? googlePay(order) : applePay(order)
  const amount = totalAmount === undefined ? '' : decimalText(totalAmount)
  const answer = await native.call('pay', [{ configuration, label: shopName(), amount }])
  const result = answer.ok && isJsonObject(answer.value) ? answer.value : {}
  if (sheet === 'apple_pay') return readText(result.token)
  const { paymentMethodData: method } = result
  const data = isJsonObject(method) ? method.tokenizationData : undefined
  return isJsonObject(data) ? readText(data.token) : ''
}

const shopName = () => setting('googlePay.merchantName', 'Zorvo')

const googlePay = ({ googlePayMerchantId }: Order) => ({
  provider: 'google_pay',
  data: {
    environment: flavor.state === 'production' ? 'PRODUCTION' : 'TEST',
    apiVersion: 2,
    apiVersionMinor: 0,
    allowedPaymentMethods: [
      {
        type: 'CARD',
        tokenizationSpecification: {
          type: 'PAYMENT_GATEWAY',
          parameters: {
            gateway: setting('googlePay.gateway', 'cybersource'),
            gatewayMerchantId: googlePayMerchantId,
          },
        },
        parameters: {
          allowedCardNetworks: ['JCB', 'VISA', 'MASTERCARD'],
          allowedAuthMethods: ['CRYPTOGRAM_3DS'],
          billingAddressRequired: true,
          billingAddressParameters: { format: 'FULL', phoneNumberRequired: true },
        },
      },
    ],
    merchantInfo: { merchantName: shopName() },
    transactionInfo: { countryCode: 'VN', currencyCode: 'VND' },
  },
})

const applePay = ({ orderCode, payCheckoutId, totalAmount }: Order) => ({
  provider: 'apple_pay',
  data: {
    merchantIdentifier: setting('applePay.merchantIdentifier', ''),
    displayName: shopName(),
    merchantCapabilities: ['3DS', 'debit', 'credit'],
    supportedNetworks: ['jcb', 'visa', 'masterCard'],
    countryCode: 'VN',
    currencyCode: 'VND',
    requiredBillingContactFields: ['emailAddress', 'name', 'phoneNumber'],
    requiredShippingContactFields: [],
    shippingMethods: [
      {
        amount: totalAmount === undefined ? '' : decimalText(totalAmount),
        detail: readText(orderCode),
        identifier: readText(payCheckoutId),
        label: readText(orderCode),
      },
    ],
  },
})
