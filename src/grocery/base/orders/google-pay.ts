import { setting } from '@/platform/settings/setting'
import { after } from '@/platform/time/timer'

/** Whether the buyer could pay with Google Pay. A browser that takes its time to tell doesn't hold up the checkout. */
export function isGooglePayAvailable(): Promise<boolean> {
  available ??= askBrowser()
  return Promise.race([available, new Promise<false>((resolve) => after(1000, () => resolve(false)))])
}

let available: Promise<boolean> | undefined

/** Most web views lack the interface: then it throws. */
async function askBrowser(): Promise<boolean> {
  try {
    const method = { supportedMethods: 'https://google.com/pay', data: configuration() }
    const total = { label: '', amount: { currency: 'VND', value: '0' } }
    return await new PaymentRequest([method], { total }).canMakePayment()
  } catch {
    return false
  }
}

const configuration = () => ({
  environment: setting('googlePay.environment', 'TEST'),
  apiVersion: 2,
  apiVersionMinor: 0,
  allowedPaymentMethods: [
    {
      type: 'CARD',
      tokenizationSpecification: {
        type: 'PAYMENT_GATEWAY',
        parameters: {
          gateway: setting('googlePay.gateway', 'cybersource'),
          gatewayMerchantId: setting('googlePay.gatewayMerchantId', ''),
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
  merchantInfo: { merchantName: setting('googlePay.merchantName', 'Zorvo') },
  transactionInfo: { countryCode: 'VN', currencyCode: 'VND', totalPriceStatus: 'ESTIMATED', totalPrice: '0' },
})
