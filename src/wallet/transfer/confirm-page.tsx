/*
 * Fills the shared confirmation with what is particular to a transfer: its terms, its rows, how it
 * is sent, and what the result page gets. The flag picks one of two ways that offer the same
 * `fetchTerms` and `send`, so both kinds of transfer share this page.
 */
import { Picture } from '../base/kit/picture'
import { ConfirmMoney } from '../base/results/confirm-money'
import type { Pages } from '../base/wallet-pages'
import { toGrelby } from './to-grelby'
import { toWallet } from './to-wallet'
// Loaded along, as the network may be gone when the result is to be shown.
import './result-page'

/** Tells what is about to be sent and what that costs, and sends it. */
export default function ConfirmTransferPage({
  transfer,
  isToGrelby = false,
}: Pages['transfer_confirm']['arguments']) {
  const { receiver, amount, message } = transfer
  const way = isToGrelby ? toGrelby : toWallet
  // The purpose is built from kind, account and amount, as in `transfer 7 50000`, so another
  // receiver or amount gives another text, while a changed message doesn't. The result page is
  // given `received`, not the typed amount.
  return (
    <ConfirmMoney
      title="Xác nhận chuyển tiền"
      action="Chuyển tiền"
      purpose={`${isToGrelby ? 'grelby' : 'transfer'} ${receiver.accountId} ${amount}`}
      amountLabel="Tổng tiền"
      amount={amount}
      feeLabel="Phí chuyển tiền"
      fetchTerms={() => way.fetchTerms(transfer)}
      rowsAbove={(terms) => [
        { label: 'Chuyển đến', value: isToGrelby ? receiver.name : receiver.name.toUpperCase() },
        { label: 'Số điện thoại', value: receiver.phone },
        ...(terms?.rows ?? []),
      ]}
      rowsBelow={() => [{ label: 'Lời nhắn', value: message }]}
      protection={
        <p className="flex items-center justify-center gap-4 text-12 text-muted">
          <Picture url="assets/images/privacy.png" width={16} height={16} />
          Mọi thông tin giao dịch đều được mã hoá an toàn
        </p>
      }
      send={(_, flow) => way.send(transfer, flow)}
      resultOf={(end, { received }) => ({
        page: 'transfer_result',
        args: { end, amount: received, receiver: receiver.name || receiver.phone, isToGrelby },
      })}
    />
  )
}
