import { maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { fail, mapResult, ok, type Result } from '@/platform/result/result'
import type { WalletFailure } from '../base/client/open-answer'
import { deviceId, resetKeys } from '../base/client/wallet-bridge'
import { byUser, walletClient } from '../base/client/wallet-client'

// Nobody is signed in yet.
const mobile = walletClient('mobile', { token: 'none' })
const id = walletClient('id', { token: 'none' })

export interface PhoneOwner {
  hasWallet: boolean
  fullName?: string | undefined
}

/** Whether a phone number has a wallet, and whose it is. */
export async function checkPhone(phoneNumber: string): Promise<Result<PhoneOwner, WalletFailure>> {
  const answer = await mobile.post('/auth/phone_existed', { phoneNumber }, { as: CheckedPhone })
  if (!answer.ok) {
    const { failure } = answer
    return failure.kind === 'refused' && failure.code === '9' ? ok({ hasWallet: false }) : answer
  }
  const { phoneExisted, fullName } = answer.value
  return phoneExisted === undefined ? fail({ kind: 'empty' }) : ok({ hasWallet: phoneExisted, fullName })
}
const CheckedPhone = record({ phoneExisted: strict.bool(), fullName: maybe.text() })

/** Whether a wallet may be used on this device without a code. */
export async function isTrustedHere(phone: string): Promise<Result<boolean, WalletFailure>> {
  const answer = await id.get('/api/auth/whitelist', { query: { deviceId: deviceId(), phone } })
  if (answer.ok) return ok(true)
  const { failure } = answer
  return failure.kind === 'refused' && failure.code === '0' ? ok(false) : answer
}

/** What comes of a sign-in. A flag that is absent asks for nothing: see `needsNewPassword`. */
export const Login = record({
  phone: maybe.text(),
  fullName: maybe.text('fullname'),
  userId: strict.int(),
  token: strict.text(),
  usePincode: maybe.bool(),
  isPincodeExpired: maybe.bool(),
  isSecurePincode: maybe.bool(),
})
export type Login = Of<typeof Login>

export async function logInByPassword(phone: string, pincode: string) {
  // A sign-in agrees on keys of its own.
  await resetKeys()
  return withToken(await mobile.post('/auth/login_pincode', { phone, pincode }, { as: Login }))
}

export const requestDeviceCode = (phoneNumber: string) =>
  id.post('/api/auth/whitelist/request_otp', { phoneNumber })

export async function logInByCode(phoneNumber: string, token: string) {
  const body = { phoneNumber, token, type: 'authentication' }
  return withToken(await id.post('/api/auth/verify_otp_login/', body, { as: Login }))
}

/** From now on the wallet can be used on this device with its password; `token` is the code that was just accepted. */
export const trustDevice = (phoneNumber: string, token: string, type?: 'create_wallet') =>
  walletClient('id', { token: 'TirSel wallet', renews: 'never' }).post('/api/auth/whitelist', {
    deviceId: deviceId(),
    token,
    phoneNumber,
    ...(type && { type }),
  })

export const requestNewWalletCode = (phoneNumber: string) =>
  id.post('/api/auth/request_otp', { phoneNumber, type: '' })

export async function createWallet(phoneNumber: string, token: string) {
  const body = { phoneNumber, token, isAcceptTnC: true }
  return withToken(await id.post('/api/auth/create_wallet', body, { as: NewWallet }))
}

const NewWallet = record({
  phoneNumber: strict.text(),
  displayName: maybe.text(),
  userId: strict.int(),
  token: strict.text(),
})

/** A success without a token lets nobody in. */
const withToken = <T extends { token?: string }>(answer: Result<T, WalletFailure>) =>
  answer.ok && !answer.value.token ? fail({ kind: 'empty' as const }) : answer

export interface UserDetails {
  name: string
  email?: string
  /** Milliseconds since 1970. */
  dob?: number
  address?: string
}

export const saveDetails = ({ name, ...details }: UserDetails) =>
  walletClient('mobile', { renews: 'never' }).post('/account/update_info', {
    display_name: name,
    business_name: name,
    ...details,
  })

export const acceptTerms = () =>
  walletClient('id', { token: 'TirSel wallet' }).post('/api/auth/confirm_tnc_agreement', undefined, {
    headers: byUser,
  })

/** The shops and services that the wallet is linked to. */
export async function fetchLinkedMerchants() {
  const answer = await walletClient('id', { token: 'TirSel wallet', mayBeEmpty: true }).get(
    '/api/users/link_account',
    { as: strict.rows(LinkedMerchant) },
  )
  return mapResult(answer, (merchants = []) => merchants)
}

/** `updatedAt` is in the service's own words. */
const LinkedMerchant = record({ merchantName: maybe.text(), updatedAt: maybe.text() })
export type LinkedMerchant = Of<typeof LinkedMerchant>
