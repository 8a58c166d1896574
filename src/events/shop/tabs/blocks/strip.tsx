import type { ReactNode } from 'react'
import { ScrollStrip } from '@/common/ui/scroll/scroll-strip'

/** A block's items side by side. */
export const Strip = ({ children }: { children: ReactNode }) => (
  <ScrollStrip hasThumb={false} className="flex gap-8 px-16">
    {children}
  </ScrollStrip>
)
