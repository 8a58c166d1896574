/*
 * Fits a withdrawal into the shared `ConfirmMoney` page. `fetchWithdrawalTerms` supplies the fee
 * and the total, `send` passes that fee on to `confirmWithdrawal`, and the end that comes of it
 * becomes the argument of `withdraw_result`. The purpose joins account and amount: 50000 and 60000
 * to account 7 give "withdrawal 7 50000" and "withdrawal 7 60000", two different purposes.
 */
import { formatCurrencyD } from '@/platform/format/money'
import { useBloc } from '@/platform/state/use-bloc'
import { useNetworkNotice } from '../base/kit/use-network-notice'
import { hiddenNumber } from '../base/linked-banks/bank-texts'
import { ConfirmMoney } from '../base/results/confirm-money'
import { walletSession } from '../base/session/wallet-session'
import type { Pages } from '../base/wallet-pages'
import { confirmWithdrawal } from './confirm-withdrawal'
import { fetchWithdrawalTerms } from './withdraw-api'
// Loaded along, as the network may be gone when the result is to be shown.
import './end/result-page'

/** Tells what is about to be withdrawn and what that costs, and withdraws it. */
export default function ConfirmWithdrawalPage({ withdrawal }: Pages['withdraw_confirm']['arguments']) {
  // The amount is taken as it comes; limits and balance aren't checked on this page.
  const { account, amount } = withdrawal
  const phone = useBloc(walletSession, { select: (session) => session.phone })
  useNetworkNotice()
  return (
    <ConfirmMoney
      title="Xác nhận rút tiền"
      action="Rút tiền"
      purpose={`withdrawal ${account.bankListID} ${amount}`}
      amountLabel="Số tiền rút"
      amount={amount}
      feeLabel="Phí giao dịch"
      fetchTerms={() => fetchWithdrawalTerms(withdrawal)}
      rowsAbove={() => [
        { label: 'Ngân hàng', value: account.bankName },
        { label: 'Số tài khoản', value: hiddenNumber(account, phone) },
      ]}
      rowsBelow={(terms) => [{ label: 'Tổng tiền', value: terms ? formatCurrencyD(terms.total) : '...' }]}
      send={({ fee }, flow) => confirmWithdrawal(withdrawal, fee, flow)}
      resultOf={(end) => ({ page: 'withdraw_result', args: { end } })}
    />
  )
}
