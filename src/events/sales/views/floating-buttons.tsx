import { type ReactNode, type RefObject, useRef } from 'react'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { useStyleVariables } from '@/common/ui/scroll/use-style-variables'
import { ToTopButton } from '../../base/ui/to-top-button'
import { useFold } from './use-fold'

interface FloatingButtonsProps {
  scroll: ScrollController
  header: RefObject<HTMLElement | null>
  /** Stands there until the header has gone. */
  children: ReactNode
}

/** The way to the top appears as the header goes, and what else floats over the lists gives way to it. */
export function FloatingButtons({ scroll, header, children }: FloatingButtonsProps) {
  const buttons = useRef<HTMLDivElement>(null)
  const fold = useFold(scroll, header)
  useStyleVariables(buttons, scroll.scrolled, () => {
    const height = header.current?.offsetHeight ?? 0
    return { '--folded': height > 0 ? Math.min(scroll.offset / height, 1) : 0 }
  })
  return (
    <div ref={buttons} className="pointer-events-none absolute inset-0 z-2 *:pointer-events-auto">
      <div className="opacity-(--folded)">
        <ToTopButton scroll={scroll} isShown={fold !== 'open'} />
      </div>
      {fold !== 'folded' && children}
    </div>
  )
}
