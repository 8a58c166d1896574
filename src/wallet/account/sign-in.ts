import { buyerPreferences } from '@/common/session/buyer'
import { ok, type Result } from '@/platform/result/result'
import type { WalletFailure } from '../base/client/open-answer'
import { updateSession, walletSession } from '../base/session/wallet-session'
import { openPage } from '../base/wallet-pages'
import { checkPhone, isTrustedHere, type Login, logInByPassword } from './account-api'

/** The phone number of the last sign-in. */
export const lastPhone = {
  read: () => buyerPreferences.text('tirsel_phone_login'),
  keep: (phone: string) => buyerPreferences.set('tirsel_phone_login', phone),
}

/** Which page leads into the wallet of a phone number. */
export async function findWayIn(phone: string): Promise<Result<WayIn, WalletFailure>> {
  const owner = await checkPhone(phone)
  if (!owner.ok) return owner
  const { hasWallet, fullName } = owner.value
  if (!hasWallet) return ok({ page: 'register_wallet', fullName })
  const isTrusted = await isTrustedHere(phone)
  if (!isTrusted.ok) return isTrusted
  return ok({ page: isTrusted.value ? 'sign_in' : 'sign_in_by_code', fullName })
}

export interface WayIn {
  page: 'register_wallet' | 'sign_in' | 'sign_in_by_code'
  fullName: string | undefined
}

/** Signs in, with all that the wallet then still wants. False when the user turned back from that. */
export async function signInByPassword(
  phone: string,
  password: string,
): Promise<Result<boolean, WalletFailure>> {
  const login = await logInByPassword(phone, password)
  if (!login.ok) return login
  if (!needsNewPassword(login.value)) return ok(await finishSignIn(login.value, phone))
  const next = await replacePassword(login.value, phone)
  return next === undefined ? ok(false) : signInByPassword(phone, next)
}

/** Only what the wallet says counts: a flag that is absent asks for nothing. */
export const needsNewPassword = ({ isPincodeExpired, isSecurePincode }: Login): boolean =>
  isPincodeExpired === true || isSecurePincode === false

/** Lets the user set another password, which the wallet wants before it lets them in. */
export function replacePassword({ token }: Login, phone: string): Promise<string | undefined> {
  updateSession({ walletToken: token })
  return openPage('change_login_password', { phone, isForced: true })
}

/** Makes the session the user's who has just signed in, and asks for their name if the wallet doesn't know it. */
export async function finishSignIn(login: Login, phone: string): Promise<true> {
  const { token, userId, fullName } = login
  walletSession.update(({ account: _, fullName: __, ...session }) => ({ ...session, phone }))
  updateSession({ walletToken: token, accountId: userId, fullName })
  lastPhone.keep(phone)
  if (!fullName || fullName === phone) await openPage('complete_details')
  return true
}

/**
 * The shop's token speaks for the wallet that is linked to the buyer's account. Who has signed in to another one links
 * that, lest money moves in one while the other is shown. False when they don't.
 */
export async function linkToShop(): Promise<boolean> {
  const { accountId, profile } = walletSession.state
  if (accountId !== undefined && accountId === profile?.profile?.walletAccount?.accountId) return true
  return (await openPage('aia_create_wallet_link')) === true
}
