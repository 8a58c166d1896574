import { mapResult } from '@/platform/result/result'
import { topUpByCard } from '../base/card-check/top-up-by-card'
import { hiddenNumber } from '../base/linked-banks/bank-texts'
import { ConfirmMoney } from '../base/results/confirm-money'
import { walletSession } from '../base/session/wallet-session'
import type { Pages } from '../base/wallet-pages'
import { fetchTopupFee, isInternational, isUnlinked, type Topup } from './top-up-api'
import { topUpByBank, topUpByUnlinkedCard } from './top-up-by-bank'
// Loaded along, as the network may be gone when the result is to be shown.
import './result-page'

/** Tells what is about to come into the wallet and what that costs, and lets the bank or the card pay. */
export default function ConfirmTopupPage({ topup }: Pages['topup_confirm']['arguments']) {
  const { source, amount } = topup
  return (
    <ConfirmMoney
      title="Xác nhận nạp tiền"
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
      send={(_, isLeft) => topUp(topup, isLeft)}
      resultOf={(end) => ({ page: 'topup_result', args: { end, amount } })}
    />
  )
}

function topUp(topup: Topup, isLeft: () => boolean) {
  const { source, amount } = topup
  if (isUnlinked(source)) return topUpByUnlinkedCard(amount, isLeft)
  if (isInternational(source)) return topUpByCard({ cardOneClickId: source.bankListID ?? 0, amount })
  return topUpByBank(topup, isLeft)
}
