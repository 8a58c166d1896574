import { trackingFirebaseEvent } from '@/common/tracking/tracking-manager'
import { joinAddress } from '@/platform/http/address'
import { readText } from '@/platform/json/readers'
import type { Result } from '@/platform/result/result'
import type { WalletFailure } from '../client/open-answer'
import { type WalletService, walletServices } from '../client/wallet-services'
import { readTransaction } from '../launch/read-launch'
import { walletLaunch } from './wallet-launch'
import { walletSession } from './wallet-session'

/** What most of the wallet's events tell: whose wallet it is, and which order it was opened to pay. */
export function eventContext() {
  const { OrderInfoID, PaymentMethod } = readTransaction(walletLaunch.state.payment)
  return {
    user_id: walletSession.state.accountId,
    order_number: readText(OrderInfoID),
    payment_method: readText(PaymentMethod),
  }
}

/** Reports that one of the calls goes out with which the wallet begins. */
export function trackStartCall(
  service: WalletService,
  path: string,
  domain: 'java' | 'tirsel_id' | 'tirsel_service',
): void {
  trackingFirebaseEvent('tirsel_splash_api_request', {
    endpoint: joinAddress(walletServices[service](), path),
    domain,
    ...eventContext(),
    user_id: walletSession.state.accountId ?? 0,
    deep_link: walletLaunch.state.deepLink,
  })
}

/**
 * Reports how a service answered. What never came isn't reported, as nobody knows how it ended. The address is told
 * without its query, which may name the buyer.
 */
export function trackAnswer(
  event: string,
  answer: Result<unknown, WalletFailure>,
  {
    endpoint,
    domain,
    ...more
  }: { endpoint: string; domain: 'tirsel_id' | 'tirsel_service'; [key: string]: unknown },
): void {
  if (!answer.ok && answer.failure.kind !== 'refused' && answer.failure.kind !== 'empty') return
  const message = !answer.ok && answer.failure.kind === 'refused' ? answer.failure.message : ''
  trackingFirebaseEvent(event, {
    endpoint,
    domain,
    status_code: answer.ok ? 'success' : 'fail',
    error_mess: message,
    ...eventContext(),
    ...more,
  })
}
