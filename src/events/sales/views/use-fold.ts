import { type RefObject, useState } from 'react'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { useSignal } from '@/platform/state/use-bloc'

/** Where the header above a page's lists is: in full sight, on its way, or gone. */
export function useFold(scroll: ScrollController, header?: RefObject<HTMLElement | null>) {
  const [fold, setFold] = useState<'open' | 'folding' | 'folded'>('open')
  useSignal(scroll.scrolled, () => {
    const { offset } = scroll
    const height = header?.current?.offsetHeight ?? 0
    setFold(offset <= 0 || height === 0 ? 'open' : offset < height - 1 ? 'folding' : 'folded')
  })
  return fold
}
