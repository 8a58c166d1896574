/*
 * Shows the source, amount and fee of a top-up and starts the payment that suits the source.
 * `ConfirmMoney` is handed the steps as functions: one fetches the fee, one pays, and one turns
 * the end of the payment into the arguments of the result page. The amount goes along to that
 * page, as the end alone doesn't serve for showing it.
 */
import { mapResult } from '@/platform/result/result'
import { topUpByCard } from '../base/card-check/top-up-by-card'
import { hiddenNumber } from '../base/linked-banks/bank-texts'
import { ConfirmMoney } from '../base/results/confirm-money'
import type { MoneyEnd } from '../base/results/money-end'
import type { MoneyFlow } from '../base/results/sent-money'
import { walletSession } from '../base/session/wallet-session'
import type { Pages } from '../base/wallet-pages'
import { fetchTopupFee, isInternational, isLocal, isUnlinked, type Topup } from './top-up-api'
import { topUpByBank, topUpByLocalCard } from './top-up-by-bank'
import { topUpByNewCard } from './top-up-by-new-card'
// Loaded along, as the network may be gone when the result is to be shown.
import './result-page'

/** Tells what is about to come into the wallet and what that costs, and lets the bank or the card pay. */
export default function ConfirmTopupPage({ topup }: Pages['topup_confirm']['arguments']) {
  const { source, amount } = topup
  return (
    <ConfirmMoney
      title="Xác nhận nạp tiền"
      action="Nạp tiền"
      purpose={`topup ${amount}`}
      amountLabel="Số tiền nạp"
      amount={amount}
      feeLabel="Phí nạp tiền"
      fetchTerms={async () => mapResult(await fetchTopupFee(topup), (fee) => ({ fee }))}
      rowsAbove={() => [
        { label: 'Nguồn tiền', value: source.bankName },
        {
          label: 'Số tài khoản',
          value: isUnlinked(source) ? '' : hiddenNumber(source, walletSession.state.phone),
        },
      ]}
      send={(_, flow) => topUp(topup, flow)}
      resultOf={(end) => ({ page: 'topup_result', args: { end, amount } })}
    />
  )
}

/**
 * The order matters. Local cards leave first, linked or not, and whatever isn't international then
 * goes to the bank, so the last choice sees international cards only. There a source with
 * `bankListID` -1 counts as unlinked and needs its card typed in, while one with 12 is charged by
 * that id.
 */
function topUp(topup: Topup, flow: MoneyFlow<MoneyEnd>) {
  const { source, amount } = topup
  if (isLocal(source)) return topUpByLocalCard(topup, flow)
  if (!isInternational(source)) return topUpByBank(topup, flow)
  return isUnlinked(source)
    ? topUpByNewCard(amount, flow)
    : topUpByCard({ cardOneClickId: source.bankListID ?? 0, amount }, flow)
}
