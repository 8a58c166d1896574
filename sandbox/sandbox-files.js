/*
 * Gives Vite a plugin that serves the sandbox's worker and pictures during development, and writes
 * them out as files in a sandbox build. The development server draws a picture when it is asked
 * for. A build first gathers possible names while the sources are transformed, then draws those
 * that exist once the bundle is generated. Both ways share `draw`, which reads the icon packages
 * and keeps them parsed.
 */
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'

/**
 * What the sandbox needs beside its own page: the worker that answers requests, and the pictures. Only the
 * development server and builds of the mode "sandbox" have them.
 *
 * @returns {import('vite').Plugin}
 */
export function sandboxFiles() {
  /** @type {Set<string>} */
  const names = new Set()
  return {
    name: 'sandbox-files',
    // A plain build leaves the plugin out; `vite build --mode sandbox` and any development server
    // take it in.
    apply: (_, { command, mode }) => command === 'serve' || mode === 'sandbox',
    config: () => ({
      build: { rolldownOptions: { input: ['sandbox/index.html', 'sandbox/specimens.html'] } },
    }),

    transformIndexHtml: {
      order: 'pre',
      // `server` is there only in development. The script lets the page that frames the module
      // take over its requests; opened by itself, the page is its own parent, and `?.` skips the
      // call if there is no such function.
      handler: (_, { path, server }) =>
        server && path === '/index.html'
          ? [{ tag: 'script', attrs: { type: 'module' }, children: 'parent.answerFetchOf?.(window)' }]
          : [],
    },

    configureServer(server) {
      const { middlewares } = server
      // The mount path is cut off before the handler runs, so `url` is like
      // `/emoji/tomato.svg?width=80`, which `pictureAt` puts behind its own picture host.
      middlewares.use('/sandbox/picture-host', async ({ url, headers }, response, next) => {
        try {
          const { pictureAt } = await server.ssrLoadModule('/sandbox/picture-at.ts')
          const picture = await pictureAt(url, `http://${headers.host}`)
          response.statusCode = picture.status
          response.setHeader('content-type', picture.headers.get('content-type') ?? '')
          response.end(new Uint8Array(await picture.arrayBuffer()))
        } catch (error) {
          // The handler is asynchronous, so a failure has to be handed on here for the server to
          // answer with an error.
          next(error)
        }
      })
      middlewares.use((request, response, next) => {
        const path = request.url?.split('?')[0] ?? ''
        // `/sandbox/pictures/emoji/tomato.svg` gives the set `emoji` and the name `tomato`. Any
        // other path leaves both undefined and goes on to the next middleware, unless it is the
        // worker's.
        const [, set, name] = /^\/sandbox\/pictures\/(\w+)\/([\w-]+)\.svg$/.exec(path) ?? []
        if (path === workerPath) {
          response.setHeader('content-type', 'text/javascript').end(readWorker())
        } else if (set && name) {
          const drawing = draw(set, name)
          response.statusCode = drawing ? 200 : 404
          response.setHeader('content-type', 'image/svg+xml').end(drawing)
        } else next()
      })
    },

    // A built sandbox holds the pictures whose names its sources mention: all of them take 100 MB.
    transform: {
      order: 'pre',
      filter: { id: /\/sandbox\/.*\.tsx?$/ },
      handler(code) {
        // Takes every quoted text of this shape, picture or not: 'tomato' is gathered and so is
        // 'button'. A name put together from parts at run time isn't found.
        for (const [, name] of code.matchAll(/['"`]([a-z0-9][a-z0-9-]+)['"`]/g)) if (name) names.add(name)
      },
    },
    generateBundle() {
      // Names of emitted files are relative to the output folder, hence without the leading slash.
      this.emitFile({ type: 'asset', fileName: workerPath.slice(1), source: readWorker() })
      for (const set of Object.keys(packages)) {
        for (const name of names) {
          // A gathered word that this set doesn't have gives nothing and is passed over; one that
          // both sets have is written for each.
          const source = draw(set, name)
          if (source)
            this.emitFile({ type: 'asset', fileName: `sandbox/pictures/${set}/${name}.svg`, source })
        }
      }
    },
  }
}

const workerPath = '/mockServiceWorker.js'

/** @type {Record<string, string>} */
const packages = { emoji: '@iconify-json/fluent-emoji', icon: '@iconify-json/ph' }

const { resolve } = createRequire(import.meta.url)
const readWorker = () => readFileSync(resolve('msw/mockServiceWorker.js'))

/** @type {Map<string, { icons: Record<string, { body: string }>, width: number, height: number }>} */
const sets = new Map()

/** @param {string} set @param {string} name */
function draw(set, name) {
  const source = packages[set]
  if (!source) return undefined
  const read = sets.get(set) ?? JSON.parse(readFileSync(resolve(`${source}/icons.json`), 'utf8'))
  sets.set(set, read)
  // Only the set's own entries count: a word such as `constructor` would otherwise find what every
  // object inherits.
  const icon = Object.hasOwn(read.icons, name) ? read.icons[name] : undefined
  if (!icon) return undefined
  // An icon's own size goes before the size that its set gives for all.
  const { width = read.width, height = read.height, body } = icon
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${body}</svg>`
}
