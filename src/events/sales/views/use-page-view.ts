import { useEffect, useState } from 'react'
import { sendEventToFireBase } from '@/common/tracking/tracking-manager'
import { useBloc } from '@/platform/state/use-bloc'
import type { SaleLanding } from '../sale-landing'
import { sourceOf } from '../sale-link'
import { slotOf } from '../sale-state'

/** Tells analytics once that a sale has been seen, as soon as it is there. Both sales have the same event. */
export function usePageView(landing: SaleLanding, url: string): void {
  const isLoaded = useBloc(landing, { select: (state) => state.loadedAt > 0 })
  const [view] = useState({ isTold: false })
  useEffect(() => {
    if (!isLoaded || view.isTold) return
    view.isTold = true
    const { sort_type } = slotOf(landing.state)?.parameters ?? {}
    sendEventToFireBase({ ...sourceOf(url), sort_type }, 'flash_sale_page_view')
  }, [isLoaded, landing, url, view])
}
