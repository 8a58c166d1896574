/*
 * Shows the end of a top-up under a title that fits its status. The status and message come from
 * `useSettled`, which is given the end and a way to look it up by its transaction id.
 */
import { fetchTopupResult } from '../base/card-check/top-up-result'
import { ResultPage } from '../base/kit/result-page'
import type { MoneyEnd } from '../base/results/money-end'
import { useSettled } from '../base/results/use-settled'
import { openPage, replacePage } from '../base/wallet-pages'

export interface TopupResult {
  end: MoneyEnd
  amount: number
}

/** How a top-up ended. One that nobody knows of is looked up, and can't be tried again from here. */
export default function TopupResultPage({ end, amount }: TopupResult) {
  const { transactionId } = end
  const { status, message } = useSettled(end, () => fetchTopupResult(transactionId))
  // Offered only with a transaction id, as an empty one would name no transaction to open.
  const openDetails = () =>
    void openPage('transaction_detail', {
      orderId: '',
      transType: 'topup',
      transId: transactionId,
      paymentSourceType: '1',
      flowType: 'credit',
    })
  // Stands in only when the status is unknown and no message came; a message from the service goes
  // first.
  const waiting = 'Chưa nhận được kết quả. Vui lòng xem lịch sử giao dịch trước khi nạp lại.'
  return (
    <ResultPage
      status={status}
      title={titles[status]}
      message={message || (status === 'unknown' && waiting)}
      amount={amount}
      transactionId={transactionId}
      onDetails={transactionId ? openDetails : undefined}
      onRetry={() => void replacePage('topup')}
    />
  )
}

const titles = {
  success: 'Nạp tiền thành công!',
  failure: 'Nạp tiền thất bại!',
  unknown: 'Giao dịch đang chờ xử lý!',
}
