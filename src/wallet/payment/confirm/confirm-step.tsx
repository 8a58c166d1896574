import { useState } from 'react'
import { textFromBase64 } from '@/platform/format/base64'
import { confirmations, type Order } from '../order'
import type { Payment } from '../payment'
import { trackView } from '../payment-events'
import { useStart } from '../use-start'
import { ConfirmByCard } from './confirm-by-card'
import { ConfirmByCode } from './confirm-by-code'
import { ConfirmByPassword } from './confirm-by-password'
import { ConfirmByPin, type GivenProof } from './confirm-by-pin'
import { type PageToOpen, PartnerPage } from './partner-page'
import { QeltPay } from './qelt-pay'
import { UnknownConfirmation } from './unknown-confirmation'

interface ConfirmStepProps {
  payment: Payment
  /** What the buyer has made on the way here. */
  given?: GivenProof | undefined
}

/** Lets the buyer confirm the payment as the order asks for it. */
export function ConfirmStep({ payment, given }: ConfirmStepProps) {
  const [page, setPage] = useState(() => pageOf(payment.order))
  useStart(() => trackView(payment))

  if (page) return <PartnerPage payment={payment} page={page} />
  switch (payment.order.confirmationType) {
    case confirmations.otp:
    case confirmations.biometric:
    case confirmations.partnerOtp:
      return <ConfirmByCode payment={payment} />
    case confirmations.password:
      return <ConfirmByPassword payment={payment} />
    case confirmations.cardCode:
    case confirmations.card:
      return <ConfirmByCard payment={payment} onPage={setPage} />
    case confirmations.pin:
    case confirmations.softOtp:
    case confirmations.advancedSoftOtp:
      return <ConfirmByPin payment={payment} given={given} />
    case confirmations.qeltPay:
      return <QeltPay payment={payment} onPage={setPage} />
    default:
      return <UnknownConfirmation payment={payment} />
  }
}

/** Some orders come with the page on which they are confirmed. */
function pageOf({ confirmationType, redirectUrl = '', formData = '' }: Order): PageToOpen | undefined {
  if (confirmationType === confirmations.webPage && /^https?:/i.test(redirectUrl)) return { url: redirectUrl }
  if (confirmationType !== confirmations.form || !formData) return undefined
  try {
    return { html: textFromBase64(formData) }
  } catch {
    return undefined
  }
}
