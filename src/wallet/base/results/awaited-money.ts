import { awaitedPayment } from '@/common/payment/awaited-payment'
import type { Codec } from '@/platform/json/record'
import { thisVisit } from '../session/of-launch'

/**
 * Keeps in mind money that has been sent and not yet heard of, over a reload of the module too. `show` opens its result,
 * which looks up how it ended.
 */
export function awaitedMoney<T>(key: string, of: Codec<T>, show: (money: T) => unknown) {
  const { remember, forget, leftOpen } = awaitedPayment(key, of)
  /** Stands for the money whose answer this very module awaits, and tells whether that was sent in this visit. */
  let underWay: (() => boolean) | undefined
  return {
    /** Keeps it until its end has come. */
    async during<A>(money: T, end: Promise<A>): Promise<A> {
      const isSameVisit = thisVisit()
      underWay = isSameVisit
      remember(money)
      try {
        return await end
      } finally {
        if (underWay === isSameVisit) {
          underWay = undefined
          // An end that comes to another visit reaches nobody: it is still to be shown.
          if (isSameVisit()) forget()
        }
      }
    },
    /** Whether its answer may still come. A service that is asked before then may call it failed. */
    isUnderWay: (): boolean => underWay !== undefined,
    /**
     * Shows what was left open, before any more is sent: lest it is sent once more. False when there is nothing. That is
     * done once, or until its answer has come.
     */
    showLate(): boolean {
      const money = leftOpen()
      if (money === undefined) return false
      if (!underWay?.()) forget()
      show(money)
      return true
    },
  }
}
