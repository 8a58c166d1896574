/*
 * Renders a form with one money field and posts the typed amount for a linked bank. The typed text
 * and the error under it are the component's own state, while the request and its loading flag
 * come from `useRequest`. On success it shows a toast, sends the KYC event and closes the page; on
 * a refusal the page stays open with the reason under the field, ready for another try.
 */
import { useState } from 'react'
import { showToast } from '@/common/ui/toast/show-toast'
import { useClose } from '@/platform/navigation/use-route'
import { walletClient } from '../../base/client/wallet-client'
import { Field } from '../../base/kit/field'
import { MainButton } from '../../base/kit/main-button'
import { PageFrame } from '../../base/kit/page-frame'
import { useRequest } from '../../base/kit/use-request'
import { hiddenNumber } from '../../base/linked-banks/bank-texts'
import type { LinkedBank } from '../../base/linked-banks/linked-banks'
import { walletEvents } from '../../base/session/wallet-events'

/** Proves that a linked account is the user's: they tell the small amount that it was sent. */
export default function VerifyLinkPage({ bank }: { bank: LinkedBank }) {
  const close = useClose()
  const { isLoading, send } = useRequest()
  const [amount, setAmount] = useState('')
  const [error, setError] = useState<string>()

  const verify = async () => {
    const answer = await send(() => verifyLink(bank, amount), {
      // True just for a refusal that brings words of its own, which the last branch puts under the
      // field. A refusal with an empty message, or a failure of another kind, gives false.
      isTold: (failure) => failure.kind === 'refused' && failure.message !== '',
    })
    // Without an answer neither branch runs, and the page keeps the typed amount.
    if (answer?.ok) {
      showToast('Liên kết thành công!')
      walletEvents.kycChanged.send()
      close()
    } else if (answer?.failure.kind === 'refused') setError(answer.failure.message)
  }
  return (
    <PageFrame
      title="Xác thực tài khoản"
      isLoading={isLoading}
      footer={<MainButton label="Xác thực" isDisabled={amount === ''} onTap={() => void verify()} />}
    >
      <ul className="list-disc p-16 pl-32 text-14 leading-21">
        <li>
          Tirsel đã chuyển một số tiền nhỏ vào tài khoản {bank.bankName} {hiddenNumber(bank)}.
        </li>
        <li className="mt-8">Vui lòng kiểm tra tài khoản và nhập đúng số tiền đã nhận.</li>
      </ul>
      <Field
        title="Số tiền đã nhận"
        kind="money"
        maxLength={7}
        value={amount}
        onChange={(text) => {
          setAmount(text)
          // The old error was about the old amount, so it goes as soon as the text changes.
          setError(undefined)
        }}
        error={error}
        autoFocus
      />
    </PageFrame>
  )
}

/**
 * The amount travels as the text held in the state, not as a number, and of the bank just its
 * `bankListID` is sent.
 */
const verifyLink = ({ bankListID }: LinkedBank, txtNumberAmount: string) =>
  walletClient('mobile', { renews: 'expired' }).post('/payment/verify/link-bank', {
    bankListID,
    txtNumberAmount,
  })
