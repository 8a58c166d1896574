import {
  createContext,
  type HTMLAttributes,
  type Ref,
  type RefObject,
  use,
  useImperativeHandle,
  useRef,
} from 'react'

interface ScrollerProps extends HTMLAttributes<HTMLDivElement> {
  ref?: Ref<HTMLDivElement>
}

/** A page's own scroller: what stands inside finds it through `useScroller`. */
export function Scroller({ ref, className = '', ...props }: ScrollerProps) {
  const element = useRef<HTMLDivElement>(null)
  useImperativeHandle(ref, () => element.current as HTMLDivElement)
  return (
    <ScrollerContext value={element}>
      <div
        ref={element}
        className={`relative size-full overflow-y-auto overscroll-contain ${className}`}
        {...props}
      />
    </ScrollerContext>
  )
}

/** The nearest scroller around a view. */
export function useScroller(): RefObject<HTMLElement | null> {
  return use(ScrollerContext)
}

const ScrollerContext = createContext<RefObject<HTMLElement | null>>({ current: null })
