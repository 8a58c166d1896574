import { type ReactNode, useState } from 'react'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { useSignal } from '@/platform/state/use-bloc'

interface BaseListProps {
  onRefresh: () => Promise<unknown>
  children: ReactNode
  /** To follow and move the list from outside. */
  controller?: ScrollController
  hasToTop?: boolean
}

/** A page's list that can be pulled to load it anew, with a way back to the top. */
export function BaseList({ onRefresh, children, controller, hasToTop = true }: BaseListProps) {
  const [own] = useState(() => new ScrollController())
  const scroll = controller ?? own
  return (
    <div className="relative size-full">
      <Scroller controller={scroll}>
        <RefreshIndicator onRefresh={onRefresh} />
        {children}
      </Scroller>
      {hasToTop && <ToTopButton scroll={scroll} />}
    </div>
  )
}

function ToTopButton({ scroll }: { scroll: ScrollController }) {
  const [isShown, setIsShown] = useState(false)
  useSignal(scroll.scrolled, () => setIsShown(scroll.offset >= 700))

  const rise = () => {
    if (scroll.offset > 1500) scroll.jumpTo(0)
    else void scroll.animateTo(0, { duration: 400, easing: 'ease-in' })
  }
  return (
    <button
      type="button"
      aria-label="Lên đầu trang"
      onClick={rise}
      className={`absolute right-12 bottom-47 flex size-45 items-center justify-center rounded-full bg-white text-body shadow-[0_2px_6px_#00000040] transition-[opacity,visibility] duration-200 ${isShown ? '' : 'invisible opacity-0'}`}
    >
      <svg
        viewBox="0 0 24 24"
        className="size-24"
        fill="none"
        stroke="currentColor"
        strokeWidth="2"
        aria-hidden="true"
      >
        <path d="M5 4h14M12 20V8M6.5 13.5L12 8l5.5 5.5" />
      </svg>
    </button>
  )
}
