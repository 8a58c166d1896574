/*
 * Holds the one wallet user that the handlers share, and answers who that is, what they own and
 * whether the device is known. `profile` and `accountInfo` are built from `walletUser` on each
 * request, so a change made elsewhere shows in the next answer. Other modules change its fields in
 * place and must not expect copies. It starts out linked, signed in and on a trusted device, and
 * keeps its changes until the module is loaded again.
 */
import { http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { buyer } from '../../host-state'
import { signIn } from './aged-session'
import { walletAnswer, walletRefusal } from './core'

/** The wallet's user, who has some money in it. Features change it as the user does things. */
export const walletUser = {
  isLinked: true,
  isDeviceTrusted: true,
  /** Has a password to sign in with. */
  hasPassword: true,
  /** Gets the wallet's token without that. */
  isSignedIn: true,
  hasAcceptedTerms: true,
  balance: 1_250_000,
  cashback: 35_000,
  accountId: 500600,
  /** What the account differs in from the usual one. */
  account: {} as JsonObject,
}

/** Takes money out of the wallet, or puts some in; false when there isn't enough. */
export function moveMoney(amount: number): boolean {
  // A negative amount takes money out. From 1,250,000, taking 1,300,000 returns false and leaves
  // the balance alone, while taking exactly 1,250,000 succeeds and leaves 0. Cashback doesn't
  // count.
  if (walletUser.balance + amount < 0) return false
  walletUser.balance += amount
  return true
}

/** Who the user is and what is in the wallet. */
export default [
  http.post('*/api/mobile/login/aia', ({ request }) => {
    // Asks only that the header is there; its value isn't looked at. Without it, signIn isn't
    // called.
    if (!request.headers.get('authorization')) return walletRefusal(0, 'no auth token')
    signIn()
    return walletAnswer({ token: 'sandbox-merchant-token', refreshToken: '', walletId: 1 })
  }),
  http.get('*/api/m_auth/user_token', () =>
    walletUser.isSignedIn && walletUser.hasPassword
      ? walletAnswer({ token: 'sandbox-wallet-token' })
      : walletRefusal(51, 'Vui lòng đăng nhập'),
  ),
  http.get('*/api/m_auth/profile', () => walletAnswer(profile())),
  http.get('*/api/m_auth/whitelist', () =>
    walletUser.isDeviceTrusted ? walletAnswer() : walletRefusal(51, 'Thiết bị chưa được xác thực'),
  ),
  http.post('*/api/m_auth/whitelist/request_otp', () => walletAnswer()),
  http.post('*/api/m_auth/whitelist', async ({ request }) => {
    const { token } = (await request.json()) as JsonObject
    // The same value as `wrongCode` in the sign-in handlers, written out here because that module
    // already imports this one. Change both together.
    if (token === '000000') return walletRefusal(12, 'Mã OTP không đúng')
    // Lets the GET on the same path succeed from now on.
    walletUser.isDeviceTrusted = true
    return walletAnswer()
  }),
  http.post('*/version', () =>
    walletAnswer({ deviceType: 'AIA', enviroment: 'PRODUCT', isForceUpgrade: false, version: '1.7.8' }),
  ),
  http.post('*/api/mobile/account/get-full-account-info-v2', () => walletAnswer(accountInfo())),
]

/**
 * Describes the wallet as the shop's side sees it. The frozen 50,000 come on top of the balance,
 * so 1,250,000 gives a total of 1,300,000. The cashback's expTime is in seconds, not milliseconds,
 * and always lies 12 days ahead.
 */
function profile(): JsonObject {
  const { isLinked, hasPassword, hasAcceptedTerms, balance, cashback, accountId } = walletUser
  // An unlinked user gets no `profile` at all, so readers must check `linked` first.
  if (!isLinked) return { linked: false, unlinkable: false, isTnC: false }
  return {
    linked: true,
    unlinkable: false,
    isTnC: hasAcceptedTerms,
    profile: {
      _id: 'wallet-user-1',
      phoneNumber: buyer.phone,
      displayName: buyer.full_name,
      email: buyer.email,
      status: '0',
      user: { usePincode: hasPassword },
      walletAccount: {
        accountId,
        accountType: 1,
        amount: balance,
        freeze_amount: 50_000,
        total_amount: balance + 50_000,
        cashback_wallet: {
          balance: cashback,
          available_balance: cashback,
          freezeBalance: 5_000,
          expiredAmount: 20_000,
          expTime: Math.round(Date.now() / 1000) + 12 * 86_400,
          expired_count: 1,
          status: 'ACTIVE',
        },
        isAuthentication: 'Đã chứng thực',
        accountBankAuthentication: '1',
        passportNo: '012345678901',
        kycLevel: 3,
      },
    },
  }
}

/**
 * Gives the full account, with `walletUser.account` spread last in moreInfo so that it wins over
 * the defaults; placed earlier, a changed type or verification would be hidden. The business part
 * appears only for accountType 2; otherwise the condition is false, and spreading false adds
 * nothing.
 */
export const accountInfo = (): JsonObject => ({
  personalInfo: {
    fullName: buyer.full_name,
    email: buyer.email,
    birthDay: '15-08-1992 00:00:00',
    passportNo: '012345678901',
    passportCreateDate: '20-05-2021 00:00:00',
    passportPlace: 'Cục Cảnh sát QLHC về TTXH',
    address: '214 Kim Mã, Ba Đình, Hà Nội',
  },
  ...(walletUser.account.accountType === 2 && {
    businessInfo: {
      name: 'Công ty TNHH Tạp hoá Kim Mã',
      createDate: '12-03-2019 00:00:00',
      passportNo: '0108123456',
      passportCreateDate: '12-03-2019 00:00:00',
      passportPlace: 'Sở KH&ĐT Hà Nội',
      taxCode: '0108123456',
      address: '214 Kim Mã, Ba Đình, Hà Nội',
    },
  }),
  moreInfo: {
    accountId: walletUser.accountId,
    status: 'Hoạt động',
    statusID: 1,
    createDate: '03-02-2020 09:15:00',
    accountType: 1,
    isAuthentication: 1,
    isBankLink: true,
    isActivePwd2: true,
    isChangeAccountType: true,
    isVerifyAccount: false,
    canTopupGrelby: true,
    kycLevel: 3,
    statusEkycC06: 1,
    ...walletUser.account,
  },
  IsEKYC: true,
})
