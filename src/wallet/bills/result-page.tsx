import { useEffect } from 'react'
import { formatCurrency } from '@/platform/format/money'
import { PaymentResult } from '../base/results/payment-result'
import { fetchTransactionStatus } from '../base/results/transaction-status'
import { useSettled } from '../base/results/use-settled'
import { openPage, type Pages } from '../base/wallet-pages'
import { billKinds, feeOf, idsOf, priceOf, totalOf } from './bills'
import { openBills } from './pay-bills'

/** How a payment of bills ended. One that nobody knows of is looked up. */
export default function BillsResultPage({ end, bills }: Pages['billing_payment_result']['arguments']) {
  const { transactionId, orderId, source } = end
  const status = useSettled(end.status, () => fetchTransactionStatus(transactionId, 'checkout'))
  useEffect(() => {
    if (status === 'unknown') return
    for (const sent of openBills.open((bills) => bills.transactionId === transactionId)) sent.settle()
  }, [status, transactionId])
  const { words } = billKinds[bills.kind]
  const fee = feeOf(bills)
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
          Bạn đã thanh toán thành công <b>{formatCurrency(priceOf(bills))}đ </b>cho {words}{' '}
          <b>{idsOf(bills)}</b>
        </>
      }
      amount={totalOf(bills)}
      transactionId={transactionId}
      rows={[
        { label: 'Nguồn tiền', value: source.type === 'wallet' ? 'Ví Tirsel' : source.card.bankName },
        { label: 'Phí', value: fee > 0 ? `${formatCurrency(fee)} đ` : 'Miễn phí' },
      ]}
      onDetails={transactionId && status !== 'failure' ? openDetails : undefined}
    />
  )
}
