import type { Config } from 'dompurify'

/** Turns HTML from a server into a piece of document that can do no harm wherever it is put. */
export type SanitiseHtml = (html: string) => DocumentFragment

/** The sanitiser, once it has been loaded. */
export let sanitiseHtml: SanitiseHtml | undefined

export function loadSanitiser(): Promise<SanitiseHtml> {
  loading ??= load().catch((error) => {
    loading = undefined
    throw error
  })
  return loading
}

/** The body of a document that runs and loads nothing: to read texts from it, never to show it. */
export function parseHtml(html: string): HTMLElement {
  const { body } = new DOMParser().parseFromString(html, 'text/html')
  for (const element of body.querySelectorAll('script, style, template, noscript')) element.remove()
  return body
}

let loading: Promise<SanitiseHtml> | undefined

async function load(): Promise<SanitiseHtml> {
  const purifier = (await import('dompurify')).default(window)
  purifier.addHook('afterSanitizeAttributes', (element) => {
    if (element instanceof HTMLImageElement) element.loading = 'lazy'
    if (element instanceof HTMLElement && element.hasAttribute('style')) keepHarmlessStyle(element)
  })
  const sanitise: SanitiseHtml = (html) =>
    purifier.sanitize(html, { ...allowed, RETURN_DOM_FRAGMENT: true }) ?? new DocumentFragment()
  sanitiseHtml = sanitise
  return sanitise
}

const words = (text: string) => text.trim().split(/\s+/)

const allowed: Config = {
  ALLOWED_TAGS: words(`
    a b strong i em u s strike del ins mark small big sub sup span font label code br p div center section article
    blockquote pre h1 h2 h3 h4 h5 h6 hr ul ol li dl dt dd img figure figcaption table caption colgroup col thead
    tbody tfoot tr th td #text`),
  // No classes or ids: they would mean something to our own styles and code.
  ALLOWED_ATTR: words(`
    href src alt title width height style color size align valign dir start colspan rowspan`),
  ALLOW_DATA_ATTR: false,
  ALLOW_ARIA_ATTR: false,
  // Links lead into the app by schemes of its own; those with script are refused all the same.
  ALLOW_UNKNOWN_PROTOCOLS: true,
}

/** Keeps what colours and sets a text; nothing that could cover or imitate the screen around it. */
function keepHarmlessStyle({ style }: HTMLElement): void {
  for (const property of [...style]) {
    const isHarmless =
      harmlessProperties.test(property) && !/url\(|-\d/i.test(style.getPropertyValue(property))
    if (!isHarmless) style.removeProperty(property)
  }
}

const harmlessProperties =
  /^(color|background-(color|image)|(font|text|list-style|border|padding|margin)-.+|line-height|letter-spacing|white-space|vertical-align|width|height|(max|min)-(width|height))$/
