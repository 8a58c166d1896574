import { checkAndDo } from '@/common/session/check-and-do'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { confirm } from '../base/frame/checkout'
import { telcoCheckout } from './order/telco-checkout'
import type { TelcoOrder } from './order/telco-order'
import { trackOrder } from './track-telco'

interface Shop {
  readonly isDisposed: boolean
  /** What the buyer has chosen; nothing when something is missing, which the page then shows. */
  order(): TelcoOrder | undefined
  load(): Promise<unknown>
}

/** Leads the buyer from their choice to its payment, by way of signing in and linking the wallet. */
export function usePurchase(shop: Shop, prepare: () => Promise<boolean> = async () => true): () => void {
  return useOneAtATime(async () => {
    if (!(await prepare())) return
    const chosen = shop.order()
    if (!chosen) return
    let isLinked = false
    await checkAndDo(() => {
      isLinked = true
    }, chosen.category.id)
    if (!isLinked) return
    // Another buyer may have other prices.
    const order = shop.order()
    if (!order) return
    trackOrder(order)
    await confirm(telcoCheckout(order))
    // However long that takes, the buyer can go on.
    if (!shop.isDisposed) void shop.load()
  })
}
