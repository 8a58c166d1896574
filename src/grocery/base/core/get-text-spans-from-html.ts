import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { parseHtml } from '@/common/ui/media/sanitise-html'

/** A run of text in one look. */
export interface HtmlTextSpan {
  /** Its line breaks count. */
  text: string
  isBold: boolean
  /** A CSS colour; without one, that of the text around it. */
  color?: string
}

/**
 * A server's short snippet as runs of text, for places where a whole HTML view would be too much. It knows bold runs,
 * line breaks, and the colour of the outermost element.
 */
export function getTextSpansFromHtml(html: string): readonly HtmlTextSpan[] {
  const body = parseHtml(html)
  const color = colorOf(body.firstElementChild)
  const spans: HtmlTextSpan[] = []
  const add = (text: string, isBold: boolean) => {
    const last = spans.at(-1)
    if (last?.isBold === isBold) last.text += text
    else if (text) spans.push({ text, isBold, ...(color && { color }) })
  }
  const read = (node: Node, isBold: boolean) => {
    const isBlock = /^(P|DIV|LI)$/.test(node.nodeName)
    if (isBlock && spans.length > 0) add('\n', isBold)
    if (node.nodeName === 'BR') add('\n', isBold)
    else if (node instanceof Text) add(node.data, isBold)
    for (const child of node.childNodes) read(child, isBold || /^(B|STRONG)$/.test(node.nodeName))
  }
  read(body, false)
  return spans
}

/** Servers write colours as digits, of which the first two of eight say how opaque they are, or as functions. */
function colorOf(element: Element | null): string | undefined {
  const styles = element?.getAttribute('style')?.split(';') ?? []
  const color =
    styles
      .findLast((style) => /^\s*color\s*:/i.test(style))
      ?.split(':')[1]
      ?.trim() ?? ''
  if (/^rgba?\([\d\s.,%/]+\)$/i.test(color)) return color
  return color.startsWith('#') ? hexToColor(color, '') || undefined : undefined
}
