import { WalletLoading } from '../../base/kit/loading-marks'
import type { Payment } from '../payment'
import { tell } from '../payment-failure'
import { PaymentFrame } from '../payment-frame'
import { useStart } from '../use-start'

/** Stands there for an order whose way to confirm this version doesn't have. */
export function UnknownConfirmation({ payment }: { payment: Payment }) {
  useStart(async () => {
    const failure = { code: 11, message: 'Thông tin thanh toán không hợp lệ' }
    await tell(failure)
    payment.fail(failure.message)
  })
  return (
    <PaymentFrame payment={payment} isStill>
      <WalletLoading />
    </PaymentFrame>
  )
}
