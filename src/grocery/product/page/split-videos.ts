/*
 * Cuts a description into HTML pieces and video ids, in document order. The HTML is parsed only if
 * it mentions a frame; the nodes are then walked, frames become ids or vanish, and neighbouring
 * HTML pieces are merged.
 */
import { parseHtml } from '@/common/ui/media/sanitise-html'

export type DescriptionPart = { readonly html: string } | { readonly videoId: string }

/** Takes the players of known video services out of HTML, in which no other frame may stand. */
export function splitVideos(html: string): readonly DescriptionPart[] {
  const isPlain = !/<iframe/i.test(html)
  return isPlain ? [{ html }] : joined([...parseHtml(html).childNodes].flatMap(partsOf))
}

function partsOf(node: Node): readonly DescriptionPart[] {
  // The parser has decoded the text, so `1 < 2` must become `1 &lt; 2` to be HTML again.
  if (!(node instanceof Element)) return [{ html: escaped(node.textContent ?? '') }]
  if (node.localName === 'iframe') {
    const videoId = videoIdOf(node.getAttribute('src') ?? '')
    return videoId === undefined ? [] : [{ videoId }]
  }
  // What stands around a player opens up for it.
  return node.querySelector('iframe') ? [...node.childNodes].flatMap(partsOf) : [{ html: node.outerHTML }]
}

function videoIdOf(address: string): string | undefined {
  // The id must end at `?`, `#` or the end of the address: `/embed/first-video/../../login` gives
  // undefined.
  const [, id] =
    /^(?:https?:)?\/\/(?:www\.)?youtube(?:-nocookie)?\.com\/embed\/([\w-]{6,20})(?:[?#]|$)/.exec(address) ??
    []
  return id
}

function joined(parts: readonly DescriptionPart[]): readonly DescriptionPart[] {
  const result: DescriptionPart[] = []
  for (const part of parts) {
    const last = result.at(-1)
    if (last && 'html' in last && 'html' in part) result[result.length - 1] = { html: last.html + part.html }
    else result.push(part)
  }
  // Blank pieces are dropped only after joining, so that a space between two elements survives.
  return result.filter((part) => 'videoId' in part || part.html.trim() !== '')
}

/**
 * `&` goes first, or the `&lt;` made here would turn into `&amp;lt;`.
 */
const escaped = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;')
