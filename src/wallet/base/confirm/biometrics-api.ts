import { amendUser } from '@/common/session/take-user'
import type { Biometric } from '@/platform/device/biometrics'
import { channel } from '@/platform/host/host'
import { strict } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { deviceId } from '../client/wallet-bridge'
import { walletClient } from '../client/wallet-client'
import { type CodeAnswer, codeAnswer } from './code-answer'
import { triesOf } from './login-password'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** What came with the buyer's last login is set up now. */
    '/channel/main actionUpdateLoginState'(argument: [{ deeplink: string }]): void
  }
}

const path = '/api/m_auth/biometric'

/** Whether transactions of this phone number can be confirmed by biometrics on this device. */
export async function fetchBiometricStatus(phone: string) {
  const answer = await walletClient('id').get(`${path}/status`, {
    query: { deviceId: deviceId(), phone },
    as: record({ status: strict.bool() }),
  })
  return mapResult(answer, ({ status = false }) => status)
}

export async function setBiometricStatus(status: boolean, token: string, type: Biometric) {
  const answer = await codes.post(`${path}/status`, { deviceId: deviceId(), status, token, type })
  // From here on the app no longer calls it a new login.
  if (answer.ok) {
    amendUser({ loginState: '' })
    void channel('/channel/main').call('actionUpdateLoginState', [
      { deeplink: 'Hiện chưa có bên nào sử dụng' },
    ])
  }
  return answer
}

export const requestBiometricCode = () => walletClient('id').post(`${path}/request_otp`)

/** Gives the token that stands for the user's finger or face, in return for a code. */
export async function confirmBiometricCode(type: Biometric, code: string): Promise<CodeAnswer<string>> {
  const answer = await codes.post(
    `${path}/verify_otp`,
    { deviceId: deviceId(), type, token: code },
    { as: record({ token: strict.text() }) },
  )
  if (answer.ok) return answer.value.token ? { end: answer.value.token } : {}
  const { failure } = answer
  const tries = failure.kind === 'refused' ? triesOf(failure.answer) : undefined
  if (!tries) return codeAnswer(answer) as Promise<CodeAnswer<string>>
  const { remaining = 0 } = tries
  return remaining > 0
    ? { error: `Mã xác thực không chính xác, bạn còn ${remaining} lần nhập` }
    : {
        error: 'Bạn đã nhập mã xác nhận quá số lần quy định, hãy thử lại sau 10 phút',
        lockedUntil: Date.now() + 600_000,
      }
}

// A code counts once, and a wrong one is refused with a status that elsewhere means an old token.
const codes = walletClient('id', { renews: 'expired' })
