import type { ReactNode } from 'react'
import type { JsonObject } from '@/platform/json/json-object'
import { ok } from '@/platform/result/result'
import { refreshAccount, refreshProfile } from '@/wallet/base/session/session-api'
import { openPage } from '@/wallet/base/wallet-pages'
import type { WithdrawalEnd } from '@/wallet/withdraw/end/withdrawal-end'
import { walletUser } from '../../answers/wallet/session'
import { connectPhone } from '../../connect-phone'
import { SpecimenButton } from '../../specimen-button'

const slip = {
  ...{ transactionId: '5001', amount: 250_000, fee: 0, bankName: 'Techcombank' },
  ...{ accountNumber: '**** 1004', accountId: 9004, isDirect: true },
}

const endOf = (status: WithdrawalEnd['status'], message = ''): WithdrawalEnd => ({
  ...{ status, message, slip, transactionId: slip.transactionId },
  ...{ errorCode: status === 'success' ? 1 : 334, at: Date.now() },
})

const open =
  (show: () => unknown, account: JsonObject = {}) =>
  async () => {
    connectPhone()
    walletUser.account = account
    await Promise.all([refreshAccount(), refreshProfile()])
    show()
  }

const row = (specimens: readonly (readonly [name: string, show: () => unknown, account?: JsonObject])[]) => (
  <div className="flex flex-wrap gap-8">
    {specimens.map(([name, show, account]) => (
      <SpecimenButton key={name} onTap={() => void open(show, account)()}>
        {name}
      </SpecimenButton>
    ))}
  </div>
)

export default {
  'Verifying who somebody is': row([
    ['Giới thiệu', () => openPage('kyc_introduction'), { isAuthentication: 2 }],
    ['Cá nhân', () => openPage('kyc_personal_screen'), { isAuthentication: 2, isVerifyAccount: true }],
    ['Doanh nghiệp', () => openPage('kyc_enterprise_screen'), { accountType: 2, isAuthentication: 2 }],
    ['Đang tải lên', () => openPage('kyc_upload', { upload: new Promise(() => {}) })],
    ['Đã gửi', () => openPage('kyc_upload', { upload: Promise.resolve(ok(undefined)) })],
  ]),
  'The account': row([
    ['Thông tin cá nhân', () => openPage('kyc_info_screen')],
    ['Thông tin doanh nghiệp', () => openPage('kyc_info_screen'), { accountType: 2 }],
    ['Được chuyển loại', () => openPage('kyc_account_type'), { isChangeAccountType: true }],
    ['Còn liên kết ngân hàng', () => openPage('kyc_account_type'), { isAuthentication: 2 }],
    ['Đang chờ duyệt', () => openPage('kyc_account_type'), { isAuthentication: 0 }],
  ]),
  Withdrawals: row([
    ['Rút tiền', () => openPage('withdraw')],
    ['Thêm tài khoản', () => openPage('withdraw_choose_bank')],
    ['Thành công', () => openPage('withdraw_result', { end: endOf('success') })],
    ['Thất bại', () => openPage('withdraw_result', { end: endOf('failure', 'Số dư không đủ') })],
    ['Chưa rõ', () => openPage('withdraw_result', { end: endOf('unknown') })],
  ]),
} satisfies Record<string, ReactNode>
