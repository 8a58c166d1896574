/*
 * Asks for the fee, shows what will be left in the wallet, and passes the confirmed request on to
 * `sendRequest`. `ConfirmMoney` runs the flow; this page gives it the rows, the way to fetch
 * terms, the way to send and the page for the result. The fee from the terms goes into both the
 * remaining balance and the sending.
 */
import { formatCurrencyD } from '@/platform/format/money'
import { useClose, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { fail } from '@/platform/result/result'
import { useBloc } from '@/platform/state/use-bloc'
import { showAlert } from '../../../base/kit/show-alert'
import { hiddenNumber } from '../../../base/linked-banks/bank-texts'
import { ConfirmMoney } from '../../../base/results/confirm-money'
import type { Pages } from '../../../base/wallet-pages'
import { partner } from '../partner'
import { StationColors } from '../station-colors'
import { fetchRequestTerms } from './request-api'
import { sendRequest } from './send-request'
// Loaded along, as the network may be gone when the result is to be shown.
import './result-page'

/** Tells what a station's money will cost on its way to the bank, and asks for it. */
export default function ConfirmRequestPage({ request }: Pages['station_confirm']['arguments']) {
  const { account, amount, expected } = request
  const { fullName, phone, balance = 0 } = useBloc(partner)
  const close = useClose()
  const navigator = useNavigator()
  const route = useRoute()
  // Drops the fraction of the balance before subtracting. A balance of 500000.7, an amount of
  // 450000 and a fee of 5500 leave 44500.
  const leftAfter = (fee: number) => Math.trunc(balance) - amount - fee

  const fetchTerms = async () => {
    const terms = await fetchRequestTerms(request)
    // A failed fetch is handed on unchanged, and so are terms that leave exactly 0. Below that,
    // the balance covers the amount but not the fee as well, or not even the amount.
    if (!terms.ok || leftAfter(terms.value.fee) >= 0) return terms
    // The page may have been left while the terms were on their way; then neither the alert nor
    // `close` may touch what is open now.
    if (navigator.isOpen(route)) {
      await showAlert({ message: 'Tài khoản của quý khách không đủ tiền để thực hiện giao dịch này.' })
      close()
    }
    // Terms that can't be paid must not be returned as a success, even though the alert has
    // already told why.
    return fail({ kind: 'cancelled' as const })
  }
  return (
    <StationColors>
      <ConfirmMoney
        title="Thông tin rút tiền"
        action="Rút tiền"
        purpose={`station ${account.bankListID} ${amount}`}
        amountLabel="Số tiền rút"
        amount={amount}
        feeLabel="Phí rút tiền"
        fetchTerms={fetchTerms}
        rowsAbove={() => [
          { label: 'Tên chủ thẻ', value: fullName },
          { label: 'Số tài khoản', value: hiddenNumber(account, phone) },
          { label: 'Ngân hàng', value: account.bankName },
        ]}
        rowsBelow={(terms) => [
          { label: 'Số dư còn lại', value: terms ? formatCurrencyD(leftAfter(terms.fee)) : '...' },
          {
            label: 'Dự kiến nhận tiền',
            value: expected && <span className="text-wallet">{expected}</span>,
          },
        ]}
        send={({ fee }, flow) => sendRequest(request, fee, flow)}
        resultOf={(end) => ({ page: 'station_result', args: { end } })}
        start="station_withdraw"
      />
    </StationColors>
  )
}
