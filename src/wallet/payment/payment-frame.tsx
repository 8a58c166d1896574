import type { ComponentProps } from 'react'
import { PageFrame } from '../base/kit/page-frame'
import type { Payment } from './payment'

interface PaymentFrameProps extends Omit<ComponentProps<typeof PageFrame>, 'bar'> {
  payment: Payment
}

/** The frame of a payment's steps, in the shop's red. Whoever goes back leaves the payment. */
export const PaymentFrame = ({ payment, title = 'Thanh toán', ...frame }: PaymentFrameProps) => (
  <PageFrame
    bar="blue"
    band="var(--color-primary)"
    className="bg-white"
    title={title}
    onBack={payment.leave}
    {...frame}
  />
)
