import { authenticate, type Biometric, enrolledBiometrics } from '@/platform/device/biometrics'
import { secrets } from '@/platform/storage/secrets'
import { tellFailure } from '../kit/tell-failure'
import { walletSession } from '../session/wallet-session'
import { askToConfirm } from './ask-to-confirm'
import {
  confirmBiometricCode,
  fetchBiometricStatus,
  requestBiometricCode,
  setBiometricStatus,
} from './biometrics-api'
import type { CodeAnswer } from './code-answer'
import { biometricName, offerBiometrics } from './offer-biometrics'

/** Whose transactions are confirmed: the session's user, unless an order names somebody else. */
export interface BiometricUser {
  accountId: number
  phone: string
}

/**
 * `token` takes the place of the code or password. `declined`: the user would rather not, or wasn't recognised, and may
 * still be offered it beside the other way. `unavailable`: this phone can't.
 */
export type BiometricAnswer = { token: string } | 'declined' | 'unavailable'

/**
 * Lets the user confirm a transaction with their finger or face. Who hasn't done so on this phone is first asked whether
 * they want to, and then for a code by SMS.
 */
export async function confirmByBiometrics(
  user = sessionUser(),
  /** The user has signed in again since: what was set up before holds no longer. */
  isNewLogin = false,
): Promise<BiometricAnswer> {
  const kind = await usableBiometric()
  // Tokens lie under the account's number: without one, somebody else's would be found.
  if (!kind || !user.accountId) return 'unavailable'
  const saved = await secrets.read(keyOf(user))
  if (saved && isNewLogin) await setBiometricStatus(false, saved, kind)
  else if (saved) {
    const isOn = await fetchBiometricStatus(user.phone)
    if (!isOn.ok) return 'declined'
    if (isOn.value) return recognize(kind, saved)
  }
  const token = (await offerBiometrics(kind)) && (await registerBiometrics(kind, user))
  if (!token) return 'declined'
  const answer = await setBiometricStatus(true, token, kind)
  if (answer.ok) return recognize(kind, token)
  await tellFailure(answer.failure)
  return 'declined'
}

async function recognize(kind: Biometric, token: string): Promise<BiometricAnswer> {
  return (await isOwner(kind)) === 'recognized' ? { token } : 'declined'
}

/** The one that the user is asked for. */
export const usableBiometric = async (): Promise<Biometric | undefined> => (await enrolledBiometrics())[0]

/** Lets the phone look who holds it. */
export const isOwner = (kind: Biometric | undefined) =>
  authenticate({
    title: `Nhận diện ${biometricName(kind)}`,
    hint: 'Sử dụng vân tay hoặc khuôn mặt để xác nhận thanh toán.',
    notRecognized: 'Xác thực thất bại. Vui lòng thử lại',
    success: 'Xác thực thành công',
    cancel: 'Hủy',
    settingsButton: 'Tới cài đặt',
    settingsText: 'Vui lòng thiết lập sinh trắc học',
  })

/** Asks for a code by SMS, and keeps the token that comes for it. */
export async function registerBiometrics(kind: Biometric, user = sessionUser()): Promise<string | undefined> {
  const key = keyOf(user)
  const token = await askToConfirm({
    by: 'code',
    phone: user.phone,
    sendCode: requestBiometricCode,
    wait: 60,
    before: locks.get(key),
    confirm: async (code) => {
      const answer = await confirmBiometricCode(kind, code)
      if ('lockedUntil' in answer) locks.set(key, answer)
      return answer
    },
  })
  if (token) await secrets.write(key, token)
  return token
}

/** Who typed too many wrong codes waits, also when they open the sheet anew. */
const locks = new Map<string, Exclude<CodeAnswer<string>, { end: string }>>()

export const savedBiometricToken = (user = sessionUser()) => secrets.read(keyOf(user))
export const forgetBiometrics = (user = sessionUser()) => secrets.remove(keyOf(user))

const keyOf = ({ accountId }: BiometricUser): string => String(accountId)

function sessionUser(): BiometricUser {
  const { accountId = 0, phone = '' } = walletSession.state
  return { accountId, phone }
}
