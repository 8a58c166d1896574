import { useEffect, useEffectEvent, useRef } from 'react'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import type { Category } from '../base/catalogue/category'
import type { TelcoOrder } from './order/telco-order'
import { trackLinkedProduct, trackPage } from './track-telco'

interface Shop {
  readonly category: Category
  readonly chosen: TelcoOrder | undefined
  load(): Promise<unknown>
}

/** Loads a service's home, and again when the buyer is another one. The trackers hear how they came. */
export function useVisit(shop: Shop, link: URL): void {
  const { userStatus } = useTirselUser()
  const isFirst = useRef(true)
  const visit = useEffectEvent(async () => {
    const isLinked = isFirst.current && link.searchParams.has('gia')
    if (isFirst.current) trackPage(shop.category, link)
    isFirst.current = false
    await shop.load()
    if (isLinked && shop.chosen) void trackLinkedProduct(shop.chosen, link)
  })
  const isKnown = userStatus !== 'Empty' && userStatus !== 'Wait'
  useEffect(() => {
    if (isKnown && userStatus) void visit()
  }, [isKnown, userStatus])
}
