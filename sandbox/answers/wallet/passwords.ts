/*
 * Plays the setting, changing and recovery of passwords, and the switch for biometrics. Most steps
 * come in pairs made by two helpers: `sends` accepts a request for a code, and `confirms` checks
 * the code and then runs what follows from it. Nothing links the two, so a confirmation works
 * without an earlier request. Results go to `walletUser`, which other handlers read, and to the
 * two variables at the end.
 */
import { http, type RequestHandler } from 'msw'
import { walletAnswer, walletRefusal } from './core'
import { walletUser } from './session'
import { bodyOf, refuseCode, wrongCode } from './sign-in'

/** Sets passwords, and confirms with them. The code 000000 is wrong, and so are "sai" and 000000 as old passwords. */
const isWrongPassword = (password: unknown) => password === 'sai' || password === wrongCode

/**
 * Accepts whatever is sent without reading the body.
 */
const sends = (path: string): RequestHandler => http.post(path, () => walletAnswer({}))

/** Takes a code under one of these names, and then answers. */
const confirms = (path: string, then: () => object | undefined = () => undefined): RequestHandler =>
  http.all(path, async ({ request }) => {
    // `otp` stands in only when ConfirmCode is absent; a ConfirmCode of null is used as it is. The
    // handler takes any HTTP method, but the body must be JSON.
    const { otp, ConfirmCode = otp } = await bodyOf(request)
    // `then` runs only after the code has passed, so a wrong one changes nothing. When it returns
    // undefined, the answer is an empty object.
    return ConfirmCode === wrongCode ? refuseCode() : walletAnswer(then() ?? {})
  })

/**
 * The helpers are called while this list is built, so they must be defined above it. The variables
 * below are touched only once a request comes.
 */
export default [
  sends('*/api/auth/v2/request_recovery_password'),
  confirms('*/api/auth/v2/verify_recovery_password', () => ({ forgotToken: 'sandbox-forgot-token' })),
  sends('*/api/auth/v2/recovery_password'),

  sends('*/api/m_auth/request_create_secure_pin'),
  confirms('*/api/m_auth/create_secure_pin', () => {
    // From here on the profile reports usePincode, and user_token no longer refuses for want of a
    // password.
    walletUser.hasPassword = true
    return { token: 'sandbox-wallet-token' }
  }),

  http.post('*/api/users/v2/request_change_password', async ({ request }) =>
    isWrongPassword((await bodyOf(request)).old_pincode)
      ? walletRefusal(5, 'Mật khẩu cũ không đúng')
      : walletAnswer({ forceRecoveryPassword: false }),
  ),
  sends('*/api/users/v2/request_force_change_password'),
  confirms('*/api/users/v2/change_password'),
  confirms('*/api/users/v2/force_change_password'),

  sends('*/api/mobile/user-auth/set-password-level-2-send-otp'),
  confirms('*/api/mobile/user-auth/set-password-level-2-confirm-otp', () => {
    // Makes a new object but keeps earlier changes, such as the account type.
    walletUser.account = { ...walletUser.account, isActivePwd2: true }
    return undefined
  }),
  http.post('*/api/mobile/user-auth/change-password-level-2-send-otp', async ({ request }) =>
    isWrongPassword((await bodyOf(request)).OldPassword)
      ? walletRefusal(1102, 'Mật khẩu giao dịch cũ không đúng')
      : walletAnswer({}),
  ),
  confirms('*/api/mobile/user-auth/change-password-level-2-confirm-otp'),

  http.post('*/api/auth/check_pincode_auth', async ({ request }) => {
    if (!isWrongPassword((await bodyOf(request)).pincode)) return walletAnswer()
    // Wrong passwords report 2, 1 and 0 tries left, and the next one starts over at 2.
    triesLeft = triesLeft > 0 ? triesLeft - 1 : 2
    return walletRefusal(6, 'Sai mật khẩu', { max: 3, remaining: triesLeft })
  }),

  http.get('*/api/m_auth/biometric/status', () => walletAnswer({ status: hasBiometrics })),
  http.post('*/api/m_auth/biometric/status', async ({ request }) => {
    // Only a literal true turns it on; any other value turns it off.
    hasBiometrics = (await bodyOf(request)).status === true
    return walletAnswer()
  }),
  http.post('*/api/m_auth/biometric/request_otp', () => walletAnswer()),
  http.post('*/api/m_auth/biometric/verify_otp', async ({ request }) =>
    (await bodyOf(request)).token === wrongCode
      ? walletRefusal(12, 'Mã OTP không đúng', { max: 3, remaining: 2 })
      : walletAnswer({ token: 'sandbox-biometric-token' }),
  ),
]

/**
 * Counts apart from the variable of the same name in the sign-in handlers.
 */
let triesLeft = 3
let hasBiometrics = false
