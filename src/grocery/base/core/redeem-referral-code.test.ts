import { beforeEach, expect, test, vi } from 'vitest'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fail, ok } from '@/platform/result/result'
import { type ReferralService, redeemReferralCode, referralService } from './redeem-referral-code'
import { ReferralProgramInfo, referralProgramInfo } from './referral-program'

beforeEach(() => {
  session.user.update(UserInfo.make({ accessToken: 'token' }))
  referralProgramInfo.update(ReferralProgramInfo.make({ referral: 'BAN' }))
})

const texts: Record<number, string> = { 0: 'Có lỗi', [-402]: 'Đã nhập mã khác' }

test.each<[string, Partial<ReferralService>, string]>([
  ['all goes well', {}, 'redeemed'],
  ['no answer', { checkCondition: async () => fail('Mất mạng') }, 'Có lỗi'],
  [
    'another code was redeemed',
    { checkCondition: async () => ok({ code: -402, message: 'x' }) },
    'Đã nhập mã khác',
  ],
  ['the buyer may not', { checkCondition: async () => ok({ code: 5, message: 'Chưa đủ' }) }, 'Chưa đủ'],
  ['the code brings nothing', { verifyRedemption: async () => ok('Không có quà') }, 'dropped'],
  ['nobody can tell what it brings', { verifyRedemption: async () => fail('x') }, 'redeemed'],
  ['it was redeemed before', { isUsed: () => true }, 'nothing'],
  ['it is refused', { redeem: async () => ok({ isRedeemed: false, code: 7, message: 'Sai mã' }) }, 'Có lỗi'],
])('%s', async (_, changes, outcome) => {
  let happened = 'nothing'
  referralService.update({
    fetchConfig: vi.fn(),
    checkCondition: async () => ok({ code: 1, message: '' }),
    verifyRedemption: async () => ok(''),
    redeem: async () => ok({ isRedeemed: true }),
    errorMessage: (code = 0) => texts[code] ?? '',
    isUsed: () => false,
    handleAutoRedeemSuccessful: () => {
      happened = 'redeemed'
    },
    handleAutoRedeemFailed: (message) => {
      happened = message
    },
    ...changes,
  })
  await redeemReferralCode()
  expect(referralProgramInfo.state ? happened : 'dropped').toBe(outcome)
})
