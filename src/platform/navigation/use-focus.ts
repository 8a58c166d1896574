import { type RefObject, useEffect, useRef } from 'react'
import { typedIn } from './use-route'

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
      // A field that one types in would bring up the phone's keyboard again.
      const isField = before?.matches(typedIn)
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

/** Tells the text of a view's title each time the view comes to the top, and when it comes late or changes. */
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
    const titles = isPage ? 'h1:not(:empty)' : ':is(h1, h2):not(:empty)'
    let told = ''
    let shown: Element | null | undefined
    const look = (selector = titles) => {
      const title = element.querySelector(selector)
      // Games draw theirs.
      const text = title?.textContent?.trim() || title?.querySelector('img')?.alt
      if (text && text !== told) {
        told = text
        tell.current(text)
      }
      if (title === shown) return
      shown = title
      observer.disconnect()
      if (!title) return observer.observe(element, watched)
      // Lists that grow below it cost nothing.
      const place = title.parentElement ?? element
      observer.observe(place, watched)
      // Another view may take its place, as a page does after its loading view.
      for (let above = place; above !== element && above.parentElement; ) {
        above = above.parentElement
        observer.observe(above, { childList: true })
      }
    }
    const observer = new MutationObserver(() => look())
    look()
    // A page without a title is called by what its content begins with.
    const timer = setTimeout(() => {
      if (told !== '') return
      look('h2:not(:empty)')
      observer.disconnect()
    }, 5000)
    return () => {
      clearTimeout(timer)
      observer.disconnect()
    }
  }, [layer, isTop, isPage])
}

const watched: MutationObserverInit = { childList: true, characterData: true, subtree: true }
