import { createContext, type ReactNode, use, useEffect, useEffectEvent, useState } from 'react'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { showToast } from '@/common/ui/toast/show-toast'
import { useProvided } from '@/platform/state/provide'
import { Shop } from '../base/shop'

/** Answers whether it went well. */
type Load = () => Promise<boolean>

/** Lets the buyer pull a tab down: the shop is loaded anew, and then all that the tab shows from services. */
export function RefreshableTab({ children }: { children: ReactNode }) {
  const shop = useProvided(Shop)
  const [loads] = useState(() => new Set<Load>())
  const refresh = async () => {
    const hasMenu = await shop.reload()
    const answers = await Promise.all([...loads].map((load) => load()))
    if (!shop.isDisposed && (!hasMenu || answers.includes(false)))
      showToast('Không tải được dữ liệu. Bạn vui lòng thử lại', { status: 'warning' })
  }
  return (
    <Loads value={loads}>
      <RefreshIndicator onRefresh={refresh} />
      {children}
    </Loads>
  )
}

/** Loads a part of the tab anew when the buyer has pulled that down. */
export function useTabRefresh(load: Load): void {
  const loads = use(Loads)
  const latest = useEffectEvent(load)
  useEffect(() => {
    const own = () => latest()
    loads.add(own)
    return () => void loads.delete(own)
  }, [loads])
}

const Loads = createContext(new Set<Load>())
