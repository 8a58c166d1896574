import {
  createContext,
  type HTMLAttributes,
  type Ref,
  use,
  useCallback,
  useImperativeHandle,
  useState,
} from 'react'
import { ScrollController } from './scroll-controller'

interface ScrollerProps extends HTMLAttributes<HTMLDivElement> {
  ref?: Ref<HTMLDivElement>
  /** To follow and move it from outside. */
  controller?: ScrollController | undefined
}

/** A page's own scroller: what stands inside finds it through `useScroller`. */
export function Scroller({ ref, controller, className = '', ...props }: ScrollerProps) {
  const [own] = useState(() => new ScrollController())
  const used = controller ?? own
  const attach = useCallback((element: HTMLDivElement) => used.attach(element), [used])
  useImperativeHandle(ref, () => used.current as HTMLDivElement, [used])
  return (
    <ScrollerContext value={used}>
      <div
        ref={attach}
        className={`relative size-full touch-pan-y touch-pinch-zoom overflow-y-auto overscroll-contain ${className}`}
        {...props}
      />
    </ScrollerContext>
  )
}

/** The nearest scroller around a view; its `current` is the element. */
export function useScroller(): ScrollController {
  return use(ScrollerContext) ?? none
}

/** Whether a view stands in a scroller already. */
export function useHasScroller(): boolean {
  return use(ScrollerContext) !== undefined
}

const ScrollerContext = createContext<ScrollController | undefined>(undefined)
const none = new ScrollController()
