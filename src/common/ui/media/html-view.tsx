import { type MouseEvent, useLayoutEffect, useRef } from 'react'
import { loadSanitiser, parseHtml, sanitiseHtml } from './sanitise-html'

interface HtmlViewProps {
  html: string
  /** Gets the address of a link that was tapped; nothing else follows links. */
  onLinkTap?: ((address: string) => void) | undefined
  /** Size, colour and weight of the text, `truncate` or `line-clamp-2` for its length. */
  className?: string
}

/** Draws any HTML from a server. What it may hold is decided by the sanitiser. */
export function HtmlView({ html, onLinkTap, className = '' }: HtmlViewProps) {
  const element = useRef<HTMLDivElement>(null)

  useLayoutEffect(() => {
    const { current } = element
    if (!current) return
    if (!/[<&]/.test(html)) {
      current.textContent = html
      return
    }
    if (sanitiseHtml) {
      current.replaceChildren(sanitiseHtml(html))
      return
    }
    // The bare text stands there until the sanitiser has been loaded, and stays if that fails.
    let isLatest = true
    current.textContent = parseHtml(html).textContent
    loadSanitiser().then(
      (sanitise) => isLatest && current.replaceChildren(sanitise(html)),
      () => {},
    )
    return () => {
      isLatest = false
    }
  }, [html])

  // A text would else lie above the button of its card and take its taps.
  const taps = onLinkTap ? '' : 'pointer-events-none'
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: only links in it react, and they hear the keyboard
    <div
      ref={element}
      className={`${contentStyle} ${taps} ${className}`}
      onClick={(event) => openLink(event, onLinkTap)}
    />
  )
}

/** Every link goes to the callback, and to nothing else. */
export function openLink(event: MouseEvent, onLinkTap?: (address: string) => void): void {
  const link = event.target instanceof Element ? event.target.closest('a') : null
  if (!link) return
  event.preventDefault()
  const address = link.getAttribute('href')
  if (address) onLinkTap?.(address)
}

/** What the reset of all styles took from the tags. */
const contentStyle = [
  // Nothing is drawn outside its own place: a text must not cover the screen around it.
  'contain-paint wrap-anywhere [&_a]:text-info',
  '[&_p]:my-8 [&_ul]:my-8 [&_ol]:my-8 [&_ul]:list-disc [&_ol]:list-decimal [&_ul]:pl-20 [&_ol]:pl-20',
  '[&_:is(h1,h2,h3,h4,h5,h6)]:my-8 [&_:is(h1,h2,h3,h4,h5,h6)]:font-bold [&_h1]:text-20 [&_h2]:text-18 [&_h3]:text-16',
  '[&_img]:inline [&_table]:max-w-full [&_:is(td,th)]:border [&_:is(td,th)]:border-line [&_:is(td,th)]:p-4',
  '[&>:first-child]:mt-0 [&>:last-child]:mb-0',
].join(' ')
