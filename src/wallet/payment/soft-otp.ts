import { Domain } from '@/common/services/domain'
import { readText } from '@/platform/json/readers'
import { decimalText } from '@/platform/json/text-form'
import { parseAddress } from '@/platform/navigation/address'
import { flavor } from '@/platform/settings/environment'
import { setting } from '@/platform/settings/setting'
import { askWalletApp, walletScheme } from '../base/launch/ask-wallet-app'
import { confirmations, type Order } from './order'

/** What the wallet's own application gives for a payment. */
export interface SoftOtp {
  /** The transaction password, where it was made there. */
  pin: string
  otp: string
  /** The moment that the code belongs to, in seconds since 1970. */
  timestamp: number
}

/** Lets the wallet's own application give a code for this order; nothing when the buyer comes back without one. */
export async function askForSoftOtp(
  order: Order,
  action: 'create_password_soft_otp_and_verify' | 'soft_otp_verify',
): Promise<SoftOtp | undefined> {
  const answer = await askWalletApp(linkFor(order, action))
  const [otp, timestamp] = [answer?.get('otp'), answer?.get('timestamp')]
  if (!otp || !timestamp) return undefined
  return { pin: answer?.get('password') ?? '', otp, timestamp: Number(timestamp) }
}

function linkFor(order: Order, action: string): string {
  const { buyer, payCheckoutId, orderCode, paymentMethodTitle, totalAmount, confirmationType } = order
  const isAdvanced = confirmationType === confirmations.advancedSoftOtp
  const query = {
    phone: buyer?.phone,
    accountID: buyer?.accountId,
    payCheckoutID: isAdvanced ? payCheckoutId : undefined,
    orderCode,
    environment: flavor.state === 'pilot' ? 'production' : flavor.state,
    paymentMethod: paymentMethodTitle,
    paymentTotal: totalAmount === undefined ? undefined : decimalText(totalAmount),
    partner_scheme: `${setting('app.scheme', 'zorvo')}://`,
  }
  const pairs = Object.entries(query).map(([name, value]) => `${name}=${encodeURIComponent(readText(value))}`)
  const site = setting('walletApp.partnerSite', parseAddress(Domain.WEB_URL())?.host ?? '')
  return `${walletScheme}://${site}/${action}?${pairs.join('&')}`
}
