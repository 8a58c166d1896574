import { buyerPreferences } from '@/common/session/buyer'
import { readInt, readMap } from '@/platform/json/readers'
import type { Codec } from '@/platform/json/record'

/**
 * Keeps in mind whose payment another application is taking. The phone may end the module meanwhile: the answer then
 * comes to the next one, which knows nothing but what is kept here. Each wing has a key of its own.
 */
export function awaitedPayment<T>(key: string, of: Codec<T>) {
  const since = () => readInt(readMap(buyerPreferences.json(key)).since)
  const forget = () => buyerPreferences.remove(key)
  const remember = (payment: T, now = Date.now()) =>
    buyerPreferences.set(key, { payment: of.write(payment), since: now })

  return {
    /** Keeps it until it is forgotten. */
    remember: (payment: T) => remember(payment),
    forget,

    /** Keeps it until the payment has ended. */
    async during<A>(payment: T, end: Promise<A>): Promise<A> {
      const now = Date.now()
      remember(payment, now)
      try {
        return await end
      } finally {
        // Another payment may have begun since.
        if (since() === now) forget()
      }
    },

    /** What the module was waiting for when it was ended, within the last hour. */
    leftOpen(): T | undefined {
      const isRecent = Date.now() - since() < 3_600_000
      return isRecent ? of.read(readMap(buyerPreferences.json(key)).payment) : undefined
    },
  }
}
