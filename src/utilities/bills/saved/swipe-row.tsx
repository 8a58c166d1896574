import { createContext, type ReactNode, type RefObject, use, useRef } from 'react'
import { useLifecycle } from '@/platform/navigation/use-route'

/** Holds rows that uncover an action when they are pushed aside; one of them at a time. */
export function SwipeRows({ children }: { children: ReactNode }) {
  const open = useRef<HTMLElement>(null)
  const close = () => shut(open)
  useLifecycle({ onPause: close })
  // Any tap closes a row, and does its own work as well.
  return (
    <div className="size-full" onClickCapture={close}>
      <OpenRow value={open}>{children}</OpenRow>
    </div>
  )
}

const OpenRow = createContext<RefObject<HTMLElement | null>>({ current: null })

function shut(open: RefObject<HTMLElement | null>): void {
  open.current?.scrollTo({ left: 0, behavior: 'smooth' })
  open.current = null
}

interface SwipeRowProps {
  action: string
  onAction: () => void
  children: ReactNode
}

/** The browser moves it: what is pushed aside is scrolled, and snaps to either end. */
export function SwipeRow({ action, onAction, children }: SwipeRowProps) {
  const open = use(OpenRow)
  return (
    <div
      onScroll={({ currentTarget: row }) => {
        if (row.scrollLeft < 8 || open.current === row) return
        shut(open)
        open.current = row
      }}
      className="flex snap-x snap-mandatory overflow-x-auto overflow-y-hidden overscroll-x-contain [scrollbar-width:none] [&::-webkit-scrollbar]:hidden"
    >
      <div className="w-full shrink-0 snap-start">{children}</div>
      <button
        type="button"
        onClick={onAction}
        className="w-1/4 shrink-0 snap-end bg-brand font-bold text-14 text-white"
      >
        {action}
      </button>
    </div>
  )
}
