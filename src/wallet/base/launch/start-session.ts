import { joinAddress } from '@/platform/http/address'
import { fail, ok, type Result } from '@/platform/result/result'
import { pause } from '@/platform/time/timer'
import type { WalletFailure } from '../client/open-answer'
import { bridgeReady, deviceId } from '../client/wallet-bridge'
import { walletClient } from '../client/wallet-client'
import { walletServices } from '../client/wallet-services'
import { fetchSessionMerchantToken, fetchWalletToken } from '../client/wallet-tokens'
import { answerHost } from '../session/leave-wallet'
import { thisLaunch } from '../session/of-launch'
import { refreshAccount, refreshProfile } from '../session/session-api'
import { walletLaunch } from '../session/wallet-launch'
import { updateSession, walletSession } from '../session/wallet-session'
import { trackAnswer, trackStartCall } from '../session/wallet-tracking'
import { type PageType, push } from '../wallet-pages'
import { fetchUpdate, offerUpdate, type Update } from './offer-update'

export type StartFailure =
  | WalletFailure
  /** The buyer turned back from a step that can't be left out. */
  | { kind: 'left' }

/**
 * All that has to be there before the wallet's first page: the tokens, the wallet linked to the buyer's account, and the
 * steps that the buyer still owes. After a failure it can be run again.
 */
export async function startSession(): Promise<Result<undefined, StartFailure>> {
  if (!(await bridgeReady())) return fail({ kind: 'notSent' })
  trackStartCall('openId', '/api/mobile/login/aia', 'java')
  const newest = fetchUpdate()
  const [update, merchant] = await Promise.all([inTime(newest), fetchSessionMerchantToken()])
  if (!update) void newest.then(offerLate(thisLaunch()))
  else if (!(await offerUpdate(update))) return left
  if (!merchant.ok) return merchant
  updateSession({ merchantToken: merchant.value.token })

  const look = () => {
    trackStartCall('id', '/api/m_auth/user_token', 'tirsel_id')
    return Promise.all([refreshProfile(), fetchWalletToken(merchant.value.token), isTrustedDevice()])
  }
  let [profile, user, device] = await look()
  if (profile.ok && !profile.value.linked) {
    if (!(await asks('aia_create_wallet_link'))) return left
    ;[profile, user, device] = await look()
  }
  if (!profile.ok) return profile
  if (profile.value.profile?.user?.usePincode === false && !(await asks('create_login_password'))) return left

  if (user.ok) updateSession({ walletToken: user.value.token })
  else if (user.failure.kind !== 'sessionOver') return user
  // It may have come with the new password.
  else if (!walletSession.state.walletToken && !(await asks('sign_in'))) return left

  if (!device.ok) return device
  if (!device.value && !(await asks('trust_device'))) return left
  if (!profile.value.isTnC && !(await asks('accept_terms'))) return left
  await inTime(refreshAccount())
  return ok(undefined)
}

/** What the wallet can begin without is waited for a while, and taken over when it comes later. */
const inTime = <T>(answer: Promise<T>): Promise<T | undefined> => Promise.race([answer, pause(2000)])

const offerLate = (isSameLaunch: () => boolean) => async (update: Update | undefined) => {
  if (update && isSameLaunch() && !(await offerUpdate(update))) await answerHost({ error_code: '2' })
}

/** Whether the buyer has done what a page asks of them. The app's route, sent again, leads there too. */
const asks = async (page: PageType): Promise<boolean> =>
  (await push<boolean>({ page, args: { phone: walletSession.state.phone ?? '' } }, { lasting: true })) ===
  true

const left = fail({ kind: 'left' as const })

/** Whether the wallet may be used on this device without a code. */
async function isTrustedDevice(): Promise<Result<boolean, WalletFailure>> {
  const path = '/api/m_auth/whitelist'
  trackStartCall('id', path, 'tirsel_id')
  const answer = await walletClient('id').get(path, {
    query: { deviceId: deviceId(), phone: walletSession.state.phone ?? '' },
  })
  trackAnswer('tirsel_splash_api', answer, {
    endpoint: joinAddress(walletServices.id(), path),
    domain: 'tirsel_id',
    deep_link: walletLaunch.state.deepLink,
    payment_version: '1',
  })
  if (!answer.ok && answer.failure.kind === 'refused') return ok(false)
  return answer.ok ? ok(true) : answer
}
