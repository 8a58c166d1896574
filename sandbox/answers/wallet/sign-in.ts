/*
 * Plays signing in, by password or by code, along with making a wallet, signing out and accepting
 * the terms. A number is first looked up among two known users; both ways of signing in then end
 * in `login`, which builds the answer. `walletUser` carries the outcome to the other handlers, and
 * `triesLeft` counts wrong passwords. The helpers at the end also serve other wallet modules.
 */
import { HttpResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { buyer } from '../../host-state'
import { signIn } from './aged-session'
import { walletAnswer, walletRefusal } from './core'
import { walletUser } from './session'

/**
 * Signs in with a phone number. The buyer's own is known on this device, another one isn't, and the rest have no wallet.
 * The password "sai" is wrong, and the code 000000.
 */
export const otherUser = { phone: '0912345678', name: 'Trần Văn Nam', accountId: 500700 }

/**
 * The constants below are used only inside the handlers, which run after the module has loaded, so
 * they may stand after this list.
 */
export default [
  // A tester's account in the shop.
  http.post('*/login/zorvoid', async ({ request }) =>
    (await bodyOf(request)).password === 'sai'
      ? HttpResponse.json({ result: null })
      : HttpResponse.json({
          result: {
            data: { customer_id: 1, first_name: 'Nguyễn ', last_name: 'Mai', avatar: '' },
            metaData: { token: buyer.access_token },
          },
        }),
  ),
  http.get('*/mob/user/info', () => HttpResponse.json(buyer)),
  http.post('*/auth/logout', () => {
    // Only this flag is cleared, and user_token refuses while it is false. The password, balance
    // and links stay.
    walletUser.isSignedIn = false
    return walletAnswer()
  }),
  http.post('*/auth/phone_existed', async ({ request }) => {
    const { phoneNumber } = await bodyOf(request)
    // A small table from phone to name; any other number gives undefined and is refused as having
    // no account.
    const owner = { [buyer.phone]: buyer.full_name, [otherUser.phone]: otherUser.name }[String(phoneNumber)]
    return owner
      ? walletAnswer({ phoneExisted: true, fullName: owner, authMethod: 1 })
      : walletRefusal(9, 'Tài khoản không tồn tại')
  }),
  http.get('*/api/auth/whitelist', ({ request }) =>
    new URL(request.url).searchParams.get('phone') === buyer.phone
      ? walletAnswer()
      : walletRefusal(0, 'Thiết bị chưa được xác thực'),
  ),
  http.post('*/auth/login_pincode', async ({ request }) => {
    const { phone, pincode } = await bodyOf(request)
    // Any password but this one is right, whatever the number.
    if (pincode !== 'sai') {
      walletUser.isSignedIn = true
      return walletAnswer(login(String(phone)))
    }
    // Starting from 3, the first two wrong passwords are refused with 2 and 1 left, and the third
    // gets the answer for a locked account. Another wrong one starts over at 2. A right password
    // is accepted at any point and doesn't reset the count.
    triesLeft = triesLeft > 0 ? triesLeft - 1 : 2
    return triesLeft > 0
      ? walletRefusal(6, 'Sai mật khẩu', { max: 3, remaining: triesLeft })
      : walletRefusal(26, 'Tài khoản tạm khoá')
  }),
  http.post('*/api/auth/whitelist/request_otp', () => walletAnswer()),
  http.post('*/api/auth/whitelist', () => walletAnswer()),
  http.post('*/api/auth/verify_otp_login/', async ({ request }) => {
    const { phoneNumber, token } = await bodyOf(request)
    // The code comes under the name `token` here.
    return token === wrongCode ? refuseCode() : walletAnswer(login(String(phoneNumber)))
  }),
  http.post('*/api/auth/request_otp', () => walletAnswer()),
  http.post('*/api/auth/create_wallet', async ({ request }) => {
    const { phoneNumber, token } = await bodyOf(request)
    // Must come before signIn, so that a wrong code starts no session.
    if (token === wrongCode) return refuseCode()
    signIn()
    // A new wallet has no name yet, so the phone number is shown in its place.
    return walletAnswer({
      phoneNumber,
      displayName: phoneNumber,
      userId: 500800,
      token: 'sandbox-new-wallet-token',
    })
  }),
  http.put('*/api/users/', () => walletAnswer({})),
  http.get('*/api/users/link_account', () =>
    walletAnswer([
      {
        merchantName: 'Zorvo',
        merchantId: 1,
        linked: true,
        unlinkable: false,
        updatedAt: '03/02/2020 09:15',
      },
      {
        merchantName: 'Grelby',
        merchantId: 2,
        linked: true,
        unlinkable: true,
        updatedAt: '12/12/2025 20:14',
      },
    ]),
  ),
  http.post('*/account/update_info', () => walletAnswer()),
  http.post('*/api/auth/confirm_tnc_agreement', () => {
    // The profile reports this as isTnC.
    walletUser.hasAcceptedTerms = true
    return walletAnswer()
  }),
]

/**
 * Compared strictly, so only this text counts as wrong, not the number 0.
 */
export const wrongCode = '000000'
export const refuseCode = () => walletRefusal(12, 'Mã OTP không đúng')
/**
 * Reads the body, which works only once for a request, so keep the result. The cast checks
 * nothing, and a body that isn't JSON makes it reject.
 */
export const bodyOf = async (request: Request) => (await request.json()) as JsonObject

/**
 * Shared by all phone numbers, not counted for each.
 */
let triesLeft = 3

/**
 * Starts the session and describes its owner. Every number but the buyer's is answered as the
 * other user, with the account id 500700; the buyer gets the id from `walletUser`.
 */
const login = (phone: string) => {
  signIn()
  const isBuyer = phone === buyer.phone
  return {
    phone,
    fullname: isBuyer ? buyer.full_name : otherUser.name,
    userId: isBuyer ? walletUser.accountId : otherUser.accountId,
    token: 'sandbox-wallet-token',
    usePincode: true,
    isPincodeExpired: false,
  }
}
