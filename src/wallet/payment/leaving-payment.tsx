import { WaitingDots } from '../base/kit/loading-marks'
import { leaveUnlessPaid } from './find-out'
import { type Payment, undecided } from './payment'
import { PaymentFrame } from './payment-frame'
import { useStart } from './use-start'

/** Stands there while the wallet is asked about a payment that the buyer leaves. Who doesn't wait leaves it undecided. */
export function LeavingPayment({ payment, isAtWork = false }: { payment: Payment; isAtWork?: boolean }) {
  useStart(() => void leaveUnlessPaid(payment, isAtWork))
  return (
    <PaymentFrame payment={payment} onBack={() => payment.end(undecided)} isStill>
      <div role="status" className="flex size-full flex-col items-center justify-center gap-16 text-14">
        <WaitingDots />
        <b>Giao dịch đang được xử lý</b>
      </div>
    </PaymentFrame>
  )
}
