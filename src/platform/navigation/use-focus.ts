import { type RefObject, useEffect, useRef } from 'react'

interface FocusOptions {
  /** Whether the keyboard belongs to the view now. */
  isTop: boolean
  onEscape?: (() => void) | undefined
}

/** Gives a page or popup the keyboard's focus when it comes to the top, and back to where it was when it returns. */
export function useFocus(layer: RefObject<HTMLElement | null>, { isTop, onEscape }: FocusOptions): void {
  const last = useRef<Element | null>(null)
  const leave = useRef(onEscape)
  useEffect(() => {
    leave.current = onEscape
  })

  useEffect(() => {
    const element = layer.current
    if (!element) return
    const remember = ({ target }: FocusEvent) => {
      last.current = target as Element
    }
    element.addEventListener('focusin', remember)
    return () => element.removeEventListener('focusin', remember)
  }, [layer])

  useEffect(() => {
    const element = layer.current
    if (!isTop || !element) return
    if (!element.contains(document.activeElement)) {
      const before = last.current
      // A field would bring up the phone's keyboard again.
      const isField = before?.matches('input, textarea, select, [contenteditable]')
      const own = element.querySelector<HTMLElement>(':scope > [role=dialog]') ?? element
      const target = before instanceof HTMLElement && before.isConnected && !isField ? before : own
      target.focus({ preventScroll: true })
    }
    const listen = (event: KeyboardEvent) => {
      if (event.key === 'Escape' && !event.defaultPrevented) leave.current?.()
    }
    addEventListener('keydown', listen)
    return () => removeEventListener('keydown', listen)
  }, [layer, isTop])
}

interface HeadingOptions {
  isTop: boolean
  /** The headings of a page's content may come before its title. */
  isPage: boolean
}

/** Tells the text of a view's title each time the view comes to the top, also when the title comes late. */
export function useHeading(
  layer: RefObject<HTMLElement | null>,
  { isTop, isPage }: HeadingOptions,
  onHeading: (text: string) => void,
): void {
  const tell = useRef(onHeading)
  useEffect(() => {
    tell.current = onHeading
  })
  useEffect(() => {
    const element = layer.current
    if (!isTop || !element) return
    const look = (titles = isPage ? 'h1' : 'h1, h2') => {
      const text = element.querySelector(titles)?.textContent?.trim()
      if (!text) return
      stop()
      tell.current(text)
    }
    const observer = new MutationObserver(() => look())
    // A page without one isn't watched for ever.
    const timer = setTimeout(() => {
      look('h2')
      stop()
    }, 5000)
    function stop() {
      clearTimeout(timer)
      observer.disconnect()
    }
    observer.observe(element, { childList: true, subtree: true })
    look()
    return stop
  }, [layer, isTop, isPage])
}
