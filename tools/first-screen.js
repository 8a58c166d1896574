/*
 * Lets the grocery's first screen stand sooner: it is what the host opens most. "start" asks for its content, "shell"
 * and "home" draw it; chunks.js says what is in them.
 */
import { createHash } from 'node:crypto'
import { transform } from 'lightningcss'

/** @typedef {import('rolldown').OutputBundle} Bundle */
/** @typedef {import('rolldown').OutputChunk} Chunk */

const ahead = ['shell']
const firstScreen = ['start', 'shell', 'home']

/**
 * What wings begin in: their first requests leave before a style has been read, which takes a slow phone a fifth of a
 * second. What is drawn comes with files of their pages, "common-more" among them.
 */
const withoutStyles = /^(kit|common(-(?!more)\w+)?|events|utilities|storefront|care)$/

/**
 * Gives the first screen those styles alone that its files name. All the others come with the next file.
 *
 * @returns {import('vite').Plugin}
 */
export const firstScreenStyles = () => ({
  name: 'first-screen-styles',
  apply: 'build',
  generateBundle(_, bundle) {
    const ofShell = chunksOf(bundle, ['shell'])[0]?.viteMetadata?.importedCss
    const [sheet = ''] = ofShell ?? []
    const whole = bundle[sheet]
    if (!ofShell || whole?.type !== 'asset') return
    const first = chunksOf(bundle, firstScreen)
    const source = stylesFor(first.map(({ code }) => code).join('\n'), whole.source)
    const fileName = `assets/first-screen-${hashOf(source)}.css`
    this.emitFile({ type: 'asset', fileName, source })
    ofShell.delete(sheet)
    ofShell.add(fileName)
    const ofFirst = new Set(first.flatMap((chunk) => [chunk.fileName, ...chunk.imports]))
    for (const chunk of Object.values(bundle)) {
      if (chunk.type === 'asset' || chunk.isEntry || ofFirst.has(chunk.fileName)) continue
      const sheets = chunk.viteMetadata?.importedCss
      if (!sheets) continue
      if (withoutStyles.test(chunk.name)) {
        const bare = chunk.moduleIds.find(
          (id) =>
            /(?<!entry)\.tsx$/.test(id) &&
            this.getModuleInfo(id)?.dynamicImporters.some((user) => user.includes('/src/')),
        )
        if (bare) this.error(`${bare} would be drawn without styles: import() it by a file of its own`)
        continue
      }
      const own = [...sheets]
      sheets.clear()
      // The whole one has the last word: it holds all rules in their order.
      for (const next of [fileName, sheet, ...own]) sheets.add(next)
    }
  },
})

/**
 * The rules of a style sheet that can match what a script draws.
 *
 * @param {string} script
 * @param {string | Uint8Array} sheet
 */
function stylesFor(script, sheet) {
  /** @type {(selector: import('lightningcss').Selector) => boolean} */
  const canMatch = (selector) =>
    selector.every((part) => {
      if (part.type === 'class') return script.includes(part.name)
      const isChoice = part.type === 'pseudo-class' && (part.kind === 'is' || part.kind === 'where')
      return !isChoice || part.selectors.some(canMatch)
    })
  const { code } = transform({
    filename: 'first-screen.css',
    code: Buffer.from(sheet),
    minify: true,
    visitor: {
      Rule: { style: ({ value }) => (value.selectors.some(canMatch) ? undefined : []) },
    },
  })
  return Buffer.from(code).toString()
}

/**
 * Fetches what draws right behind "start", before the host has told its route. Together, each would get a share of the
 * line, and "start" be there last. Chromium compiles these files beside the page's thread: others function by function,
 * when called.
 *
 * @returns {import('vite').Plugin}
 */
export function firstScreenAhead() {
  let base = '/'
  return {
    name: 'first-screen-ahead',
    apply: 'build',
    configResolved(config) {
      base = config.base
    },
    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle = {} }) {
        if (!chunksOf(bundle, ['start']).some(({ fileName }) => html.includes(fileName))) return []
        const attrs = { async: true, src: base + fetcher(base, bundle).fileName }
        return [{ tag: 'script', attrs, injectTo: 'head-prepend' }]
      },
    },
    generateBundle: {
      // "allFunctionsCalledOnLoad" counts as the first line only.
      order: 'post',
      handler(_, bundle) {
        this.emitFile({ type: 'asset', ...fetcher(base, bundle) })
        for (const file of chunksOf(bundle, firstScreen))
          file.code = `//# allFunctionsCalledOnLoad\n${file.code}`
      },
    },
  }
}

/**
 * The script that fetches what draws.
 *
 * @param {string} base
 * @param {Bundle} bundle
 */
function fetcher(base, bundle) {
  const files = chunksOf(bundle, ahead).flatMap(({ fileName, viteMetadata }) => [
    fileName,
    ...(viteMetadata?.importedCss ?? []),
  ])
  const source = `(${fetchAhead})(${JSON.stringify(files.map((file) => base + file))})`
  return { fileName: `assets/ahead-${hashOf(source)}.js`, source }
}

/**
 * Runs in the page.
 *
 * @param {readonly string[]} files
 */
function fetchAhead(files) {
  for (const href of files) {
    const kind = href.endsWith('.css') ? { rel: 'preload', as: 'style' } : { rel: 'modulepreload' }
    document.head.append(Object.assign(document.createElement('link'), kind, { crossOrigin: '', href }))
  }
}

/**
 * @param {Bundle} bundle
 * @param {readonly string[]} names
 * @returns {Chunk[]}
 */
const chunksOf = (bundle, names) =>
  names.flatMap((name) =>
    Object.values(bundle)
      .filter((file) => file.type === 'chunk')
      .filter((chunk) => chunk.name === name),
  )

/** @param {string} text */
const hashOf = (text) => createHash('sha256').update(text).digest('hex').slice(0, 8)
