/*
 * Shows a transfer's end with its amount and a way to the details. `useSettled` gets the end the
 * page was opened with, together with a request that looks the transaction up; the status it
 * returns picks title and text from two tables with the same keys.
 */
import { formatCurrencyD } from '@/platform/format/money'
import { ResultPage } from '../base/kit/result-page'
import { fetchTransactionStatus } from '../base/results/transaction-status'
import { useSettled } from '../base/results/use-settled'
import { openPage, type Pages, replacePage } from '../base/wallet-pages'

/** How a transfer ended. One that nobody knows of is looked up, and can't be tried again from here. */
export default function TransferResultPage({
  end,
  amount,
  receiver,
  isToGrelby = false,
}: Pages['transfer_result']['arguments']) {
  const { transactionId } = end
  const { status, message } = useSettled(end, () =>
    // The history has money for the grocery's wallets among the payments.
    fetchTransactionStatus({ transType: isToGrelby ? 'checkout' : 'transfer', transId: transactionId }),
  )
  // The details know this transfer by another type than the look-up above: `transfer_grelby` here,
  // `checkout` there.
  const openDetails = () =>
    void openPage('transaction_detail', {
      orderId: '',
      transType: isToGrelby ? 'transfer_grelby' : 'transfer',
      transId: transactionId,
      paymentSourceType: '1',
      flowType: 'debit',
    })
  // Only a failure shows the message that came with the status; the other two have fixed wording.
  const texts = {
    success: `Bạn đã chuyển thành công ${formatCurrencyD(amount)}\nđến ${receiver.toUpperCase()}`,
    failure: message,
    unknown: 'Chưa nhận được kết quả. Vui lòng xem lịch sử giao dịch trước khi chuyển lại.',
  }
  // Trying again goes back to the choice of receiver and carries nothing over from this transfer.
  return (
    <ResultPage
      status={status}
      title={titles[status]}
      message={texts[status]}
      amount={amount}
      transactionId={transactionId}
      onDetails={openDetails}
      onRetry={() => void replacePage('transfer')}
    />
  )
}

const titles = {
  success: 'Chuyển tiền thành công!',
  failure: 'Chuyển tiền thất bại!',
  unknown: 'Giao dịch đang chờ xử lý!',
}
