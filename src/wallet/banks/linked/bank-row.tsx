/*
 * Shows one linked bank or card and carries out what can be done with it: taking it off, or
 * finishing a check it still needs. Unlinking asks the user first, sends through `useRequest` so
 * that the row looks busy, and then has the list reloaded by `onChanged`. Verifying either opens a
 * page or runs the card check, whose outcome is shown by a `LinkFlow`.
 */
import { showToast } from '@/common/ui/toast/show-toast'
import { useBloc } from '@/platform/state/use-bloc'
import { verifyLinkedCard } from '../../base/card-check/link-card'
import { askToUnlink } from '../../base/kit/show-alert'
import { useRequest } from '../../base/kit/use-request'
import { hiddenNumber, kindOfLink } from '../../base/linked-banks/bank-texts'
import type { LinkedBank, WithdrawableBank } from '../../base/linked-banks/linked-banks'
import { visitBankApp } from '../../base/linked-banks/visit-bank-app'
import { walletSession } from '../../base/session/wallet-session'
import { openPage } from '../../base/wallet-pages'
import { banks } from '../bank-ids'
import { LinkFlow, linkedInternationally } from '../link-flow'
import { LinkRow } from './link-row'
import { unlinkBank } from './unlink'

interface BankRowProps {
  bank: LinkedBank | WithdrawableBank
  /** Something about the links has changed. */
  onChanged: () => void
}

/** A linked bank account or card. */
export function BankRow({ bank, onChanged }: BankRowProps) {
  const { isLoading, send } = useRequest()
  const phone = useBloc(walletSession, { select: (session) => session.phone })

  const unlink = async () => {
    if (!(await askToUnlink())) return
    const answer = await send(() => unlinkBank(bank))
    // A failed unlinking reloads the list too, so the row shows what the service now holds. When
    // `send` gives no answer, nothing more happens.
    if (answer && !answer.ok) onChanged()
    if (!answer?.ok) return
    // Both are absent when the plain removal was used or a lookup found the link gone, as
    // `unlinkBank` then gives an empty record. Such an answer takes the toast branch.
    const { confirmationType, deepLink = '' } = answer.value
    // Until the user has agreed in the bank's application, nothing is taken off.
    if (confirmationType === 2) await visitBankApp(deepLink)
    else if (bank.bankID !== banks.tpBank) showToast('Xóa liên kết thành công')
    onChanged()
  }
  const verifyCard = async () => {
    // Made before the check starts, because it remembers which page is at the root now. If that
    // page is closed by the time the check ends, the result isn't shown.
    const flow = new LinkFlow()
    const card = await verifyLinkedCard(bank.bankListID ?? 0)
    if (card === 'unknown') flow.showPending()
    else if (card) flow.showLinked(linkedInternationally(card))
  }

  // The text must match to the letter, its capital T included. It is tested first, so such a link
  // goes to its page even when `card` is 3. Where neither case fits, `verify` stays undefined and
  // the whole line below the row is left out.
  const verify =
    bank.type === 'Chờ xác Thực'
      ? () => void openPage('verify_bank_link', { bank })
      : bank.card === 3 && bank.status !== 1
        ? () => void verifyCard()
        : undefined
  // The field's presence counts, not its value: with `allowWithdraw: false` the row is still one
  // for withdrawal, only faint.
  const isForWithdrawal = 'allowWithdraw' in bank
  return (
    <LinkRow
      logo={bank.imageUrl}
      owner={bank.bankName}
      kind={isForWithdrawal && bank.card !== 1 ? 'Tài khoản ngân hàng' : kindOfLink(bank)}
      title={hiddenNumber(bank, phone)}
      isBusy={isLoading}
      isFaint={isForWithdrawal && !bank.allowWithdraw}
      onUnlink={() => void unlink()}
    >
      {isForWithdrawal && bank.userMessage && (
        <p
          className={`mr-16 mb-12 ml-70 line-clamp-2 text-12 ${bank.allowWithdraw && bank.isWorkingDay && bank.card === 1 ? 'rounded-8 bg-[#bbd3b9] px-8 py-4 font-medium text-[#1c622a]' : 'text-muted'}`}
        >
          {bank.userMessage}
        </p>
      )}
      {verify && (
        <p className="flex items-center justify-between pb-12 pl-70 text-12 text-muted">
          Chờ xác thực
          <button type="button" onClick={verify} className="-my-12 px-16 py-12 font-medium text-wallet">
            Xác thực ngay
          </button>
        </p>
      )}
    </LinkRow>
  )
}
