import { WalletLoading } from '../../base/kit/loading-marks'
import type { Payment } from '../payment'
import { nextPage, setUpQeltPay } from '../payment-api'
import { PaymentFrame } from '../payment-frame'
import { settle } from '../settle'
import { useStart } from '../use-start'
import type { PageToOpen } from './partner-page'

interface QeltPayProps {
  payment: Payment
  /** The partner wants the buyer on a page of its own. */
  onPage: (page: PageToOpen) => void
}

/** Pays at the partner Qelt Pay. */
export function QeltPay({ payment, onPage }: QeltPayProps) {
  useStart(async () => {
    const answer = await setUpQeltPay(payment)
    const url = nextPage(answer)?.url
    if (url) onPage({ url })
    else await settle(payment, answer, { isLast: true })
  })
  return (
    <PaymentFrame payment={payment} isStill>
      <WalletLoading />
    </PaymentFrame>
  )
}
