import { endOfLateAnswer, firstLateEnd } from '@/common/payment/late-answer'
import { underWay } from '@/common/payment/under-way'
import { bool, maybe, text } from '@/platform/json/fields'
import { type Codec, type Of, record } from '@/platform/json/record'
import type { ReportedPayment } from './fetch-checkout-result'
import { endOfTirsel } from './tirsel-payment'
import { endOfZaloPay } from './zalo-pay'

/**
 * Payments whose end the buyer hasn't seen: another application takes the money meanwhile. The phone may end the module:
 * the answer then comes to the next one, which knows nothing but what is kept here.
 */
export function awaitedPayments<T extends { paymentId: string }>(key: string, as: Codec<T>) {
  const payments = underWay(key, as)
  return {
    ...payments,
    async during<A>(payment: T, pay: () => Promise<A>): Promise<A> {
      const awaited = payments.begin(payment)
      try {
        return await pay()
      } finally {
        awaited.settle()
      }
    },
  }
}

/** What the application tells of a payment that was begun before the module was loaded anew. */
export function lateEnd(paymentId: string): Promise<ReportedPayment> {
  // An answer that doesn't name the payment may be about any other.
  const isMeant = (told: unknown) => paymentId !== '' && String(told) === paymentId
  return firstLateEnd((answer) =>
    endOfLateAnswer<ReportedPayment | undefined>(answer, {
      zaloPay: (told) => (isMeant(told.zpTranstoken) ? endOfZaloPay(told) : undefined),
      tirsel: (told) => (isMeant(told.transactionId) ? endOfTirsel(told) : undefined),
    }),
  )
}

const AwaitedOrder = record({
  orderNumber: text(),
  /** Empty where no application takes the money. */
  paymentId: text(),
  isRepayment: bool(),
  /** What the application has told, or that it told nothing. */
  end: maybe.one(record({ code: maybe.int(), message: text(), isUndecided: maybe.bool() })),
  /** The application says that it has taken the money, now or in an earlier payment of the order. */
  isCalledPaid: maybe.bool(),
  /** The buyer has seen how the order stands, though its payment isn't settled. */
  isShown: maybe.bool(),
})
export type AwaitedOrder = Of<typeof AwaitedOrder>

export const awaitedOrders = awaitedPayments('grocery/awaited_orders', AwaitedOrder)

/** An application was to take the money, and nobody has told whether it has. */
export const isUnresolved = ({ paymentId, end }: AwaitedOrder): boolean =>
  paymentId !== '' && (!end || end.isUndecided === true)
