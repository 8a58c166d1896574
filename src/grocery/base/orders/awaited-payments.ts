import { endOfLateAnswer } from '@/common/payment/late-answer'
import { underWay } from '@/common/payment/under-way'
import { unclaimedAnswers } from '@/platform/host/host'
import { bool, text } from '@/platform/json/fields'
import { type Codec, record } from '@/platform/json/record'
import type { ReportedPayment } from './fetch-checkout-result'
import { endOfTirsel } from './tirsel-payment'
import { endOfZaloPay } from './zalo-pay'

/**
 * Payments that another application is taking. The phone may end the module meanwhile: the answer then comes to the next
 * one, which knows nothing but what is kept here.
 */
export function awaitedPayments<T extends { paymentId: string }>(key: string, as: Codec<T>) {
  const payments = underWay(key, as)
  return {
    async during<A>(payment: T, pay: () => Promise<A>): Promise<A> {
      const awaited = payments.begin(payment)
      try {
        return await pay()
      } finally {
        awaited.settle()
      }
    },

    /** Hears how those ended that were begun before the module was loaded anew. */
    listen(show: (payment: T, end: ReportedPayment) => Promise<void>): void {
      for (const awaited of payments.open(({ paymentId }) => paymentId !== '')) {
        const { paymentId } = awaited.what
        unclaimedAnswers.listen(async (answer) => {
          // An answer that doesn't name the payment may be about any other.
          const end = endOfLateAnswer<ReportedPayment | undefined>(answer, {
            zaloPay: (told) => (told.zpTranstoken === paymentId ? endOfZaloPay(told) : undefined),
            tirsel: (told) => (String(told.transactionId) === paymentId ? endOfTirsel(told) : undefined),
          })
          if (!end || !awaited.isOpen()) return
          awaited.settle()
          await show(awaited.what, end)
        })
      }
    },
  }
}

export const awaitedOrders = awaitedPayments(
  'grocery/awaited_orders',
  record({ orderNumber: text(), paymentId: text(), isRepayment: bool() }),
)
