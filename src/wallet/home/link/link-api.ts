import { trackingFirebaseEvent } from '@/common/tracking/tracking-manager'
import type { Result } from '@/platform/result/result'
import type { WalletFailure } from '../../base/client/open-answer'
import { deviceId } from '../../base/client/wallet-bridge'
import { walletClient } from '../../base/client/wallet-client'
import { walletServices } from '../../base/client/wallet-services'
import { walletLaunch } from '../../base/session/wallet-launch'
import { eventContext, trackAnswer } from '../../base/session/wallet-tracking'

type Answer = Promise<Result<unknown, WalletFailure>>

// A code counts once, and a wrong one is refused with a status that elsewhere means an old token.
const codes = walletClient('id', { renews: 'expired' })
const endpointOf = (path: string) => walletServices.id().replace(/\/$/, '') + path

/** Sends a code with which the wallet of this phone number can be linked. */
export async function requestLinkCode(phoneNumber: string): Answer {
  const path = '/api/m_auth/request_otp'
  const answer = await walletClient('id').post(path, { phoneNumber })
  const { deepLink } = walletLaunch.state
  trackAnswer('tirsel_splash_api', answer, {
    endpoint: endpointOf(path),
    domain: 'tirsel_id',
    deep_link: deepLink,
  })
  return answer
}

export async function linkWallet(phoneNumber: string, token: string): Answer {
  const path = '/api/m_auth/link_account'
  const answer = await codes.post(path, { phoneNumber, token })
  const { entryPage } = walletLaunch.state
  trackAnswer('main_link_tirsel_action', answer, {
    endpoint: endpointOf(path),
    domain: 'tirsel_id',
    source: entryPage,
  })
  return answer
}

/** Sends a code with which this device can be trusted. */
export const requestDeviceCode = (): Answer => walletClient('id').post('/api/m_auth/whitelist/request_otp')

export async function trustDevice(token: string): Answer {
  const answer = await codes.post('/api/m_auth/whitelist', { deviceId: deviceId(), token })
  if (answer.ok || answer.failure.kind === 'refused')
    trackingFirebaseEvent('otp_confirm', { ...eventContext(), result: answer.ok ? 'success' : 'fail' })
  return answer
}
