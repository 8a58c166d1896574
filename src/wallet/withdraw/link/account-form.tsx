/*
 * Takes an account number and links it through whichever AccountLinking it is given, which lets
 * one form serve several wallets. The bank and the holder are fixed; only the number is typed.
 * Submitting runs linkAccount through send, and a success shows a toast and closes the page with
 * true. Choosing another bank closes it without a result, so whoever opened it can tell the two
 * apart.
 */
import { useState } from 'react'
import { showToast } from '@/common/ui/toast/show-toast'
import { useClose } from '@/platform/navigation/use-route'
import { Field, FixedField } from '../../base/kit/field'
import { Hint } from '../../base/kit/hint'
import { MainButton } from '../../base/kit/main-button'
import { PageFrame } from '../../base/kit/page-frame'
import { SecurityNote } from '../../base/kit/security-note'
import { useRequest } from '../../base/kit/use-request'
import { BankLogo } from '../../base/linked-banks/bank-logo'
import { type AccountLinking, linkAccount } from './link-account'
import type { BankToAdd } from './linking-api'

interface AccountFormProps {
  bank: BankToAdd
  /** Whose accounts can be linked: the owner of the wallet. */
  holder: string
  /** "Ví Tirsel" */
  walletName: string
  /**
   * Decides where the account is sent; the form itself knows no endpoint.
   */
  linking: AccountLinking
}

/** The page on which an account at a bank is linked by its number. It closes with true. */
export function AccountForm({ bank, holder, walletName, linking }: AccountFormProps) {
  const close = useClose<boolean>()
  const { isLoading, send } = useRequest()
  // Stays text, since a number would lose leading zeros: "0071" would become 71.
  const [number, setNumber] = useState('')

  const submit = async () => {
    // One send spans all that linkAccount does, which can be three calls in a row: add, rename and
    // add again.
    const answer = await send(() => linkAccount(linking, { bankId: bank.id ?? 0, number, holder }))
    // Covers both a failure and no answer at all. The page stays open with the typed number, ready
    // for another attempt.
    if (!answer?.ok) return
    // An empty message also falls back to the fixed text, which ?? would not do.
    showToast(answer.value || 'Liên kết thành công')
    close(true)
  }
  // The button and the field's validation share the limit of two digits: "7" is refused by both,
  // "71" passes both. Change them together.
  return (
    <PageFrame
      title="Thông tin tài khoản"
      isLoading={isLoading}
      footer={<MainButton label="Tiếp tục" isDisabled={number.length < 2} onTap={() => void submit()} />}
    >
      <h2 className="px-16 pt-16 text-16 font-bold">Nhập thông tin</h2>
      <FixedField
        title="Ngân hàng"
        value={bank.name}
        before={<BankLogo url={bank.imageUrl} />}
        after={
          <button type="button" onClick={() => close()} className="h-38 text-14 font-medium text-wallet">
            Đổi ngân hàng
          </button>
        }
      />
      <Field
        title="Số tài khoản"
        placeholder="Nhập số tài khoản của bạn"
        kind="digits"
        maxLength={20}
        value={number}
        onChange={setNumber}
        validate={(text) => (text.length < 2 ? '⚠︎ Vui lòng nhập thông tin số tài khoản' : undefined)}
        after={<Hint>Chỉ nhập số tài khoản, không nhập số thẻ ATM bắt đầu bằng 9704</Hint>}
      />
      <FixedField title="Họ tên chủ tài khoản" value={holder} />
      <section className="m-16 rounded-8 bg-success-tint p-12 text-12 leading-18">
        <h3 className="text-14 font-bold">Điều kiện liên kết</h3>
        <ul className="mt-4 list-disc pl-16">
          <li>Chỉ liên kết với tài khoản của chính bạn</li>
          <li>Tên chủ tài khoản cần trùng với tên chủ {walletName}</li>
          <li>Mỗi tài khoản chỉ được liên kết tối đa 1 {walletName}</li>
        </ul>
      </section>
      <div className="px-16">
        <SecurityNote />
      </div>
    </PageFrame>
  )
}
