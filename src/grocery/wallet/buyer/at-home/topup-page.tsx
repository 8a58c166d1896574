import { useEffect, useEffectEvent, useState } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { Scroller } from '@/common/ui/scroll/scroller'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { reasonOf } from '@/grocery/base/core/grocery-client'
import { groceryMayHaveActed } from '@/grocery/base/core/lost-answer'
import { showActionDialog } from '@/grocery/base/dialogs/show-action-dialog'
import type { Topup } from '@/grocery/base/grelby-wallet/topup'
import { topup } from '@/grocery/base/grelby-wallet/topup'
import { TopupRefusal } from '@/grocery/base/grelby-wallet/topup-refusal'
import { type ArgumentsOf, openPage } from '@/grocery/base/grocery-pages'
import {
  trackWalletHomeRechargeSubmit,
  trackWalletHomeRechargeView,
} from '@/grocery/base/tracking/grelby-wallet-events'
import { InputRow, isValidInput } from '@/grocery/base/ui/input-row'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { formatCurrencyD } from '@/platform/format/money'
import { filterPhone } from '@/platform/format/text'
import { rootNavigator } from '@/platform/navigation/navigator'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { AmountField } from './amount-field'
import { NoteField } from './note-field'
import { TopupResultPage } from './topup-result-page'

/** Asks for somebody who collects cash at the buyer's home and puts it into the wallet. */
export default function TopupPage({ minAmount, maxAmount, limitNote, ...args }: ArgumentsOf<'TopupPage'>) {
  const [amount, setAmount] = useState(0)
  const [phone, setPhone] = useState(() => filterPhone(args.phoneNumber))
  const [note, setNote] = useState('')
  const [isAmountFocused, setIsAmountFocused] = useState(false)
  const [refusal, setRefusal] = useState<Topup>()
  const isAmountValid = amount > 0 && amount >= minAmount && amount <= maxAmount
  const isValid = isAmountValid && isValidInput(phone, 'phone') && note.length <= limitNote

  const start = useEffectEvent(() => trackWalletHomeRechargeView())
  useEffect(() => start(), [])

  const send = async () => {
    hideKeyboard()
    setRefusal(undefined)
    const answer = await withSpinner(topup({ amount, note, phone }))
    // Another buyer is here now.
    if (!answer.ok && answer.failure.kind === 'cancelled') return
    const isAccepted = answer.ok && !answer.value.isValidateError
    const status = isAccepted ? 'Pass' : 'Fail'
    trackWalletHomeRechargeSubmit({ rechargeAmount: amount, comment: note, phoneNumber: phone, status })
    if (!answer.ok) {
      if (groceryMayHaveActed(answer.failure)) return sayUnknown()
      const message = reasonOf(answer.failure) || 'Unexpected error'
      return showSnackBar({ type: 'warning', message, bottomPadding: 78 })
    }
    if (!isAccepted && answer.value.actions.length === 0) return setRefusal(answer.value)
    void rootNavigator.push(<TopupResultPage topup={answer.value} />)
  }

  return (
    <main className="relative flex size-full flex-col bg-white">
      <PageBar title="Nhờ nạp tiền mặt tận nơi" showBottomBorder />
      <Scroller className="min-h-0 grow px-16 pb-16">
        <AmountField
          {...{ amount, minAmount, maxAmount }}
          isValid={isAmountValid}
          isFocused={isAmountFocused}
          onFocusChanged={setIsAmountFocused}
          onChange={setAmount}
        />
        <InputRow
          label="Số điện thoại liên hệ"
          kind="phone"
          value={phone}
          errorText="Số điện thoại chưa đúng"
          onChange={setPhone}
        />
        <NoteField note={note} limit={limitNote} onChange={setNote} />
      </Scroller>
      <footer className="shrink-0 border-t border-line bg-white pb-[env(safe-area-inset-bottom)]">
        {(isAmountFocused || !isAmountValid) && (
          <ul className="flex gap-8 overflow-x-auto px-16 pt-12 [scrollbar-width:none] [&::-webkit-scrollbar]:hidden">
            {suggestions.map((suggested) => (
              <li key={suggested}>
                <button
                  type="button"
                  onClick={() => setAmount(suggested)}
                  className="h-32 rounded-full border border-line-strong px-12 whitespace-nowrap active:bg-surface"
                >
                  {formatCurrencyD(suggested)}
                </button>
              </li>
            ))}
          </ul>
        )}
        <WideButton
          style={isValid ? 'Primary' : 'Disable'}
          label="Gửi yêu cầu"
          onTap={() => void send()}
          className="m-16 w-[calc(100%-32px)]!"
        />
      </footer>
      {refusal && <TopupRefusal refusal={refusal} onClose={() => setRefusal(undefined)} />}
    </main>
  )
}

/** Somebody may come already: a second request would send another. */
async function sayUnknown(): Promise<void> {
  const choice = await showActionDialog({
    title: 'Chưa nhận được phản hồi',
    message: 'Yêu cầu có thể đã được gửi. Bạn kiểm tra lịch sử giao dịch trước khi gửi lần nữa nhé.',
    labelNegative: 'Đóng',
    labelPositive: 'Xem lịch sử',
    barrierDismissible: false,
  })
  if (choice === 'positive') await openPage('ogListTransactionGrelbyWallet')
}

const suggestions = [500_000, 700_000, 1_000_000, 2_000_000, 3_000_000, 5_000_000]
