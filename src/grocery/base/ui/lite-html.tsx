import { useMemo } from 'react'
import { getTextSpansFromHtml } from '../core/get-text-spans-from-html'

interface LiteHtmlProps {
  html: string
  /** Look of the text, and `truncate` or `line-clamp-2` for its length. */
  className?: string
}

/** A server's short snippet, for places that are drawn many times. Links need an `HtmlView`. */
export function LiteHtml({ html, className = '' }: LiteHtmlProps) {
  const spans = useMemo(() => getTextSpansFromHtml(html), [html])
  return (
    <p className={className.includes('truncate') ? className : `whitespace-pre-line ${className}`}>
      {spans.map(({ text, isBold, color }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: spans have nothing else that tells them apart
        <span key={place} className={isBold ? 'font-bold' : ''} style={{ color }}>
          {text}
        </span>
      ))}
    </p>
  )
}
