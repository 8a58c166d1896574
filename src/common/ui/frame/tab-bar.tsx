import { type ReactNode, useEffect, useReducer, useRef } from 'react'
import { useStyleVariables } from '@/common/ui/scroll/use-style-variables'
import { useBloc } from '@/platform/state/use-bloc'
import type { TabController } from './tab-controller'

interface TabBarProps {
  controller: TabController
  /** The labels, one for each tab. */
  children: readonly ReactNode[]
  /** Tabs as wide as their labels, that scroll sideways; otherwise they share the width. */
  isScrollable?: boolean
  /** Drawn in a box as large as a tab, which moves with the pages. */
  indicator?: ReactNode
  /** Of the bar: its height, ground and lines. */
  className?: string
  /** Of each tab; the chosen one matches `aria-selected:`. */
  tabClassName?: string
  label?: string
  onTap?: (index: number) => void
}

/** A bar of tabs in step with their pages. Its own style variable `--tab` is their position on every frame. */
export function TabBar({
  controller,
  children,
  isScrollable = false,
  indicator,
  className = 'h-48',
  tabClassName = 'px-16',
  label,
  onTap,
}: TabBarProps) {
  const bar = useRef<HTMLDivElement>(null)
  const { index } = useBloc(controller)
  const [, drawAgain] = useReducer((times: number) => times + 1, 0)

  // A font that comes late, larger letters or another width move the tabs under their indicator.
  // biome-ignore lint/correctness/useExhaustiveDependencies: other tabs are other elements
  useEffect(() => {
    const observer = new ResizeObserver(drawAgain)
    for (const tab of bar.current?.querySelectorAll(':scope > [role=tab]') ?? []) observer.observe(tab)
    return () => observer.disconnect()
  }, [children.length])

  useStyleVariables(bar, controller.moved, () => {
    const { position } = controller
    const placeOf = (tab: number) => {
      const element = bar.current?.querySelectorAll<HTMLElement>(':scope > [role=tab]')[tab]
      return { left: element?.offsetLeft ?? 0, width: element?.offsetWidth ?? 0 }
    }
    const [from, to] = [placeOf(Math.floor(position)), placeOf(Math.ceil(position))]
    const between = (start: number, end: number) => start + (end - start) * (position % 1)
    const [left, width] = [between(from.left, to.left), between(from.width, to.width)]
    if (bar.current && isScrollable) bar.current.scrollLeft = left + width / 2 - bar.current.clientWidth / 2
    return { '--tab': position, '--tab-left': `${left}px`, '--tab-width': `${width}px` }
  })

  return (
    <div
      ref={bar}
      role="tablist"
      aria-label={label}
      className={`relative flex ${isScrollable ? 'overflow-x-auto overscroll-x-contain [scrollbar-width:none] [&::-webkit-scrollbar]:hidden' : ''} ${className}`}
    >
      {children.map((tab, at) => (
        <button
          // biome-ignore lint/suspicious/noArrayIndexKey: a tab is known by its place
          key={at}
          type="button"
          role="tab"
          aria-selected={at === index}
          className={`h-full ${isScrollable ? 'shrink-0' : 'min-w-0 flex-1'} ${tabClassName}`}
          onClick={() => {
            controller.animateTo(at)
            onTap?.(at)
          }}
        >
          {tab}
        </button>
      ))}
      {indicator && (
        <div className="pointer-events-none absolute inset-y-0 left-0 w-(--tab-width) translate-x-(--tab-left)">
          {indicator}
        </div>
      )}
    </div>
  )
}
