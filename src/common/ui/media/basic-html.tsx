import { useMemo } from 'react'
import { mayOpen } from '@/platform/navigation/address'
import { openLink } from './html-view'
import { parseHtml } from './sanitise-html'

interface BasicHtmlProps {
  /** A short fragment. Links, bold texts and paragraphs count at its top level; all else is text. */
  data: string
  /** Look of the text, its alignment, and `truncate` or `line-clamp-2` for its length. */
  className?: string
  linkClassName?: string
  onLinkTap?: ((address: string) => void) | undefined
}

/** One paragraph from a short HTML text of a server, such as an error or a notice. */
export function BasicHtml({ data, className = '', linkClassName = '', onLinkTap }: BasicHtmlProps) {
  const spans = useMemo(() => readSpans(data), [data])
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: only links in it react, and they hear the keyboard
    <div className={`whitespace-pre-line ${className}`} onClick={(event) => openLink(event, onLinkTap)}>
      {spans.map(({ tag, text, href }, index) => {
        // biome-ignore-start lint/suspicious/noArrayIndexKey: spans have nothing else that tells them apart
        if (tag === 'A')
          return (
            <a key={index} href={href} className={linkClassName}>
              {text}
            </a>
          )
        return tag === 'B' ? <b key={index}>{text}</b> : <span key={index}>{text}</span>
        // biome-ignore-end lint/suspicious/noArrayIndexKey: as above
      })}
    </div>
  )
}

interface Span {
  tag?: 'A' | 'B'
  text: string
  href?: string
}

function readSpans(data: string): Span[] {
  return [...parseHtml(data).childNodes].flatMap((node): Span[] => {
    const text = node.nodeType === Node.COMMENT_NODE ? '' : (node.textContent ?? '')
    if (text.trim() === '') return []
    switch (node.nodeName) {
      case 'A': {
        const href = node instanceof Element ? node.getAttribute('href') : null
        return href !== null && mayOpen(href) ? [{ tag: 'A', text, href }] : []
      }
      case 'B':
      case 'STRONG':
        return [{ tag: 'B', text }]
      case 'P':
        return [{ text: `${text}\n` }]
      default:
        return [{ text: text.endsWith(' ') ? text : `${text} ` }]
    }
  })
}
