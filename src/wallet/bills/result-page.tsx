import { formatCurrency } from '@/platform/format/money'
import { PaymentResult } from '../base/results/payment-result'
import { fetchTransactionStatus } from '../base/results/transaction-status'
import { useSettled } from '../base/results/use-settled'
import { openPage, type Pages } from '../base/wallet-pages'
import { billKinds } from './bills'

/** How a payment of bills ended. One that nobody knows of is looked up. */
export default function BillsResultPage({ end, slip }: Pages['billing_payment_result']['arguments']) {
  const { transactionId, orderId } = end
  const { price, fee, source } = slip
  const { status } = useSettled(end, () =>
    fetchTransactionStatus({ transType: 'checkout', transId: transactionId, orderId }),
  )
  const { words } = billKinds[slip.kind]
  const openDetails = () =>
    void openPage('transaction_detail', {
      ...{ orderId, transId: transactionId, transType: 'checkout' },
      ...{ paymentSourceType: '1', flowType: 'debit' },
    })
  return (
    <PaymentResult
      status={status}
      action={`thanh toán ${words}`}
      paid={
        <>
          Bạn đã thanh toán thành công <b>{formatCurrency(price)}đ </b>cho {words} <b>{slip.ids}</b>
        </>
      }
      amount={price + fee}
      transactionId={transactionId}
      rows={[
        { label: 'Nguồn tiền', value: source },
        { label: 'Phí', value: fee > 0 ? `${formatCurrency(fee)} đ` : 'Miễn phí' },
      ]}
      onDetails={transactionId && status !== 'failure' ? openDetails : undefined}
    />
  )
}
