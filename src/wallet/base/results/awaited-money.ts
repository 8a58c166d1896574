import { awaitedPayment } from '@/common/payment/awaited-payment'
import type { Codec } from '@/platform/json/record'

/**
 * Keeps in mind money that has been sent and not yet heard of, over a reload of the module too. `show` opens its result,
 * which looks up how it ended.
 */
export function awaitedMoney<T>(key: string, of: Codec<T>, show: (money: T) => unknown) {
  const { during, forget, leftOpen } = awaitedPayment(key, of)
  return {
    /** Keeps it until its end has come. */
    during,
    /** Shows what was left open, before any more is sent: lest it is sent once more. False when there is nothing. */
    showLate(): boolean {
      const money = leftOpen()
      if (money === undefined) return false
      forget()
      show(money)
      return true
    },
  }
}
