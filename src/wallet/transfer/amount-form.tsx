/*
 * Takes an amount and a message for a known receiver, and opens the confirmation page with them;
 * nothing is sent from here. The balance comes from the shared session, which is refreshed on the
 * first frame and on each resume. On every render the amount is held against the balance and both
 * sides' limits, and a fault both disables the button and is shown at the amount, with a way out
 * where there is one.
 */
import { useState } from 'react'
import { formatCurrencyD } from '@/platform/format/money'
import { useLifecycle } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { AmountEntry } from '../base/kit/amount-entry'
import { Field } from '../base/kit/field'
import { MainButton } from '../base/kit/main-button'
import { PageFrame } from '../base/kit/page-frame'
import type { LimitRow } from '../base/limits/limits'
import { RaiseLimits } from '../base/limits/raise-limits'
import { refreshProfile } from '../base/session/session-api'
import { walletSession } from '../base/session/wallet-session'
import { openPage } from '../base/wallet-pages'
import { type AmountFault, faultInAmount } from './amount-rules'
import type { Receiver } from './receiver'

export interface AmountFormProps {
  receiver: Receiver
  sender: LimitRow & { kycLevel?: number | undefined }
  isToGrelby?: boolean
}

/** Asks how much money goes to somebody, and for a message to them. */
export function AmountForm({ receiver, sender, isToGrelby = false }: AmountFormProps) {
  const [amount, setAmount] = useState(0)
  const [message, setMessage] = useState('')
  const account = useBloc(walletSession, { select: ({ profile }) => profile?.profile?.walletAccount })
  // Undefined means not known yet, which isn't the same as an empty wallet: the button stays
  // disabled, and the note says that the balance is being fetched.
  const balance = account?.amount
  // What was in the wallet may have been spent, or topped up, meanwhile.
  useLifecycle({ onFirstFrame: () => void refreshProfile(), onResume: () => void refreshProfile() })

  // Nothing typed or no known balance gives no fault. With `isToGrelby` these rules aren't
  // applied, and the button depends on the minimum and on a known balance.
  const fault =
    amount === 0 || balance === undefined || isToGrelby
      ? undefined
      : faultInAmount({ amount, balance, sender, receiver: receiver.limits })
  // The minimum is 1 where none is given. Zero is ruled out separately, as a minimum of 0 would
  // let it through. With a minimum of 10,000, an amount of 9,999 keeps the button disabled.
  const canSend = amount >= (sender.minLimit ?? 1) && amount > 0 && balance !== undefined && !fault
  // Spaces around the message are dropped only here, so that they don't vanish while it is typed.
  const next = () =>
    void openPage('transfer_confirm', { transfer: { receiver, amount, message: message.trim() }, isToGrelby })
  return (
    <PageFrame
      title="Chuyển tiền"
      footer={<MainButton label="Chuyển tiền" isDisabled={!canSend} onTap={next} />}
    >
      <p className="border-surface border-b-8 px-16 pt-8 pb-16 text-14">
        <span className="text-muted">Chuyển đến</span>
        <b className="mt-4 block text-16">{receiver.name || receiver.phone}</b>
        {receiver.name && <span className="text-muted">{receiver.phone}</span>}
      </p>
      <AmountEntry
        title={isToGrelby ? 'Số tiền chuyển Ví Grelby' : 'Số tiền chuyển (VNĐ)'}
        amount={amount}
        onChange={setAmount}
        error={fault && <FaultText fault={fault} kycLevel={sender.kycLevel} />}
        note={
          balance === undefined ? 'Đang lấy số dư ví...' : `Số dư ví hiện tại: ${formatCurrencyD(balance)}`
        }
        autoFocus
      />
      <Field
        title="Lời nhắn"
        placeholder="Nhập lời nhắn"
        value={message}
        onChange={setMessage}
        maxLength={160}
      />
    </PageFrame>
  )
}

/**
 * The kind of fault picks the way out: raising the limits, or topping up. The other kinds,
 * `minimum` and `receiver`, get the text alone.
 */
const FaultText = ({ fault, kycLevel }: { fault: AmountFault; kycLevel: number | undefined }) => (
  <>
    {fault.message} {formatCurrencyD(fault.amount)}
    {fault.kind === 'limit' && <RaiseLimits kycLevel={kycLevel} />}
    {fault.kind === 'balance' && (
      <button
        type="button"
        onClick={() => void openPage('topup')}
        className="-my-8 block py-8 font-medium text-wallet"
      >
        Nạp tiền ngay
      </button>
    )}
  </>
)
