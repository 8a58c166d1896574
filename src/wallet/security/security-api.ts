import { maybe, strict } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { byUser, walletClient } from '../base/client/wallet-client'
import { tryPin } from '../base/confirm/login-password'
import { walletSession } from '../base/session/wallet-session'

// Codes and old passwords count each time they are sent.
const anyone = walletClient('id', { token: 'none' })
const shop = walletClient('id', { renews: 'expired' })
const user = walletClient('id', { token: 'TirSel wallet', renews: 'expired' })
/** Who has just signed in, perhaps to another wallet than the shop's. */
const newUser = walletClient('id', { token: 'TirSel wallet', renews: 'never' })

export const requestRecoveryCode = (phoneNumber: string) =>
  anyone.post('/api/auth/v2/request_recovery_password', { phoneNumber })

/** Gives the token with which a new password can be set, once. */
export const checkRecoveryCode = (phoneNumber: string, otp: string) =>
  anyone.post(
    '/api/auth/v2/verify_recovery_password',
    { phoneNumber, otp },
    { as: record({ forgotToken: strict.text() }) },
  )

export const recoverPassword = (forgotToken: string, pincode: string) =>
  anyone.post('/api/auth/v2/recovery_password', { forgotToken, pincode })

export const requestLoginPassword = (pincode: string) =>
  shop.post('/api/m_auth/request_create_secure_pin', { pincode })

/** The first password of a wallet that the shop has linked. The user's token may come with it. */
export async function createLoginPassword(pincode: string, otp: string) {
  const answer = await shop.put('/api/m_auth/create_secure_pin', { pincode, otp })
  return mapResult(answer, (data) => record({ token: maybe.text() }).read(data).token)
}

/** The first password of a wallet whose user has just proved their phone number. */
export const setFirstPassword = (pincode: string) => newUser.put('/api/users/', { pincode })

/**
 * Sends a code for a new password; without the old one where the wallet itself wants it changed. True when the password
 * has to be recovered instead.
 */
export async function requestPasswordChange(pincode: string, old_pincode?: string) {
  const answer =
    old_pincode === undefined
      ? await newUser.post('/api/users/v2/request_force_change_password', { pincode })
      : await user.post('/api/users/v2/request_change_password', { old_pincode, pincode })
  return mapResult(answer, (data) => ChangeRequested.read(data).forceRecoveryPassword === true)
}
const ChangeRequested = record({ forceRecoveryPassword: maybe.bool() })

export const changePassword = (pincode: string, otp: string, old_pincode?: string) =>
  old_pincode === undefined
    ? newUser.put('/api/users/v2/force_change_password', { pincode, otp })
    : user.put('/api/users/v2/change_password', { old_pincode, pincode, otp })

/** Whether this is the password to sign in with by now; nothing when that can't be found out. */
export async function holdsPin(phone: string, pincode: string): Promise<boolean | undefined> {
  const answer = await tryPin(phone, pincode)
  return answer.ok || (answer.failure.kind === 'refused' ? false : undefined)
}

export interface PasswordOwner {
  accountId: number
  phone: string
  /** The shop's token speaks for them. */
  isMerchant?: boolean
}

/** Sends a code; with that code, sets the password for transactions. */
export function createTransactionPassword(owner: PasswordOwner, Password: string, code?: string) {
  const path = `/api/mobile/user-auth/set-password-level-2-${stepOf(code)}`
  const body = { ...aboutOwner(owner), Password, ...signed(code) }
  return owner.isMerchant
    ? walletClient('open', { token: 'merchant', renews: 'expired' }).post(path, body)
    : walletClient('open', { renews: 'expired' }).post(path, body, { headers: byUser })
}

export function changeTransactionPassword(OldPassword: string, NewPassword: string, code?: string) {
  const { accountId = 0, phone = '' } = walletSession.state
  return walletClient('open', { renews: 'expired' }).post(
    `/api/mobile/user-auth/change-password-level-2-${stepOf(code)}`,
    { ...aboutOwner({ accountId, phone }), OldPassword, NewPassword, ...signed(code) },
    { headers: byUser },
  )
}

const stepOf = (code: string | undefined) => (code === undefined ? 'send-otp' : 'confirm-otp')
const aboutOwner = ({ accountId, phone }: PasswordOwner) => ({ AccountId: accountId, Mobile: phone })
const signed = (code: string | undefined) => ({
  Timestamp: Math.floor(Date.now() / 1000),
  ...(code !== undefined && { ConfirmCode: code }),
})
