import { joinAddress } from '@/platform/http/address'
import { clientIp } from '../client/wallet-bridge'
import { byUser, walletClient } from '../client/wallet-client'
import { walletServices } from '../client/wallet-services'
import { AccountInfo, nameOf } from './account-info'
import { tellUser } from './tell-app'
import { walletEvents } from './wallet-events'
import { walletLaunch } from './wallet-launch'
import { WalletProfile } from './wallet-profile'
import { updateSession, walletSession } from './wallet-session'
import { trackAnswer, trackStartCall } from './wallet-tracking'

/** Asks for the wallet and its balance, and puts them into the session. */
export async function refreshProfile() {
  const isNewest = profileAsked.next()
  const path = '/api/m_auth/profile'
  trackStartCall('id', path, 'tirsel_id')
  // Who has no wallet yet may get an answer that tells nothing at all.
  const answer = await walletClient('id', { mayBeEmpty: true }).get(path, {
    query: { checkLinkedBank: 1, checkBiometric: 1 },
    as: WalletProfile,
  })
  if (answer.ok && isNewest()) takeProfile(answer.value)
  return answer
}

function takeProfile(profile: WalletProfile): void {
  const { displayName, phoneNumber, email, walletAccount } = profile.profile ?? {}
  updateSession({
    profile,
    accountId: walletAccount?.accountId,
    // The verified name is the account's.
    fullName: walletSession.state.account ? undefined : displayName,
    phone: phoneNumber,
    email,
  })
}

/** Asks for the account and how far it is verified, and puts that into the session. */
export async function refreshAccount() {
  const isNewest = accountAsked.next()
  const path = '/api/mobile/account/get-full-account-info-v2'
  trackStartCall('services', path, 'tirsel_service')
  const answer = await walletClient('services', { token: 'wallet' }).post(
    path,
    { AccountID: walletSession.state.accountId, IP: await clientIp() },
    { headers: byUser, as: AccountInfo },
  )
  trackAnswer('tirsel_splash_api', answer, {
    endpoint: joinAddress(walletServices.services(), path),
    domain: 'tirsel_service',
    deep_link: walletLaunch.state.deepLink,
  })
  if (answer.ok && isNewest()) takeAccount(answer.value)
  return answer
}

/** Puts what is known of the account into the session, and tells the app. */
export function takeAccount(account: AccountInfo): void {
  updateSession({ account, fullName: nameOf(account) || undefined })
  tellUser()
}

walletEvents.balanceChanged.listen(() => void refreshProfile())
walletEvents.kycChanged.listen(() => void refreshAccount())

/** Of answers that cross each other, only the one that was asked for last counts. */
class Newest {
  #count = 0

  next(): () => boolean {
    const own = ++this.#count
    return () => own === this.#count
  }
}

const profileAsked = new Newest()
const accountAsked = new Newest()
