import {
  type Key,
  type ReactNode,
  type Ref,
  startTransition,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import type { TabController } from './tab-controller'
import { useSwipe } from './use-swipe'

interface TabBarViewCloneProps {
  controller: TabController
  /** One page for each tab. */
  children: readonly ReactNode[]
  /** By which the pages are known where their places may change. */
  keys?: readonly Key[] | undefined
  isSwipeable?: boolean
  /** By default the pages fill the place they are given, and each brings its own scroller. */
  className?: string
  ref?: Ref<HTMLDivElement>
}

/**
 * The pages of a bar of tabs, side by side. A page is drawn when it is first about to be seen, and keeps its state
 * and its scroll position from then on. Quite other pages want another `key`.
 */
export function TabBarViewClone({
  controller,
  children,
  keys = children.map((_, at) => at),
  isSwipeable = true,
  className = 'size-full *:h-full',
  ref,
}: TabBarViewCloneProps) {
  const strip = useRef<HTMLDivElement>(null)
  useImperativeHandle(ref, () => strip.current as HTMLDivElement)
  const { index } = useBloc(controller)
  const [seen, setSeen] = useState<readonly (Key | undefined)[]>([keys[index]])
  const asked = useRef(new Set(seen))
  useSwipe(strip, controller, isSwipeable)

  const placePages = () => {
    const position = controller.pagePosition
    const pages = [...(strip.current?.children ?? [])].filter((page) => page instanceof HTMLElement)
    pages.forEach((page, at) => {
      const place = at - position
      const isHidden = Math.abs(place) >= 1
      // Well aside: a list that touches the visible part takes itself to be seen.
      const aside = isHidden ? Math.sign(place) * 110 : place * 100
      page.style.transform = place === 0 ? '' : `translateX(${aside}%)`
      page.style.visibility = isHidden ? 'hidden' : ''
      const key = keys[at]
      if (isHidden || asked.current.has(key)) return
      asked.current.add(key)
      // The finger goes first: a heavy page may come some frames later.
      startTransition(() => setSeen((known) => [...known, key]))
    })
  }
  useSignal(controller.moved, placePages)
  useLayoutEffect(placePages)

  return (
    <div
      ref={strip}
      className={`relative z-0 overflow-clip ${isSwipeable ? 'touch-pan-y touch-pinch-zoom' : ''} ${className}`}
    >
      {children.map((page, at) => (
        <div key={keys[at]} role="tabpanel" inert={at !== index} className="absolute inset-x-0 top-0">
          {seen.includes(keys[at]) && page}
        </div>
      ))}
    </div>
  )
}
