/*
 * What opens together comes in one file. Every wing stands on the shell, and none loads another; each feature of a
 * wing is a file of its own.
 */

/** Files that the groups below are built around. The build fails when one of them is gone: it has got another name. */
const landmarks = {
  /** What the host opens most: all that these need of the common ground belongs to the shell. */
  firstPages: /\/grocery\/(entry\.tsx|(\w+\/)+start\.ts|home\/grocery-home\.tsx)$/,
  groceryEntry: /\/grocery\/entry\.tsx$/,
  groceryStarts: /\/grocery\/(\w+\/)+start\.ts$/,
  home: /\/grocery\/home\/grocery-home\.tsx$/,
  homePopups: /\/grocery\/home\/popups\/home-popups\.ts$/,
  assistant: /\/assistant-bubble\.tsx$/,
  listing: /\/grocery\/base\/listing\/product-listing\.tsx$/,
  /** Only what orders something needs these. */
  orders: /\/grocery\/base\/orders\//,
  groceryBase: /\/grocery\/base\//,
}

const { firstPages, groceryEntry, groceryStarts, home, homePopups, assistant, listing, orders, groceryBase } =
  landmarks

/** @type {import('rolldown').CodeSplittingGroup[]} */
export const chunks = [
  { debugName: 'shell', name: (id, modules) => (isInShell(id, modules) ? 'shell' : null) },
  { name: 'grocery', test: (id) => groceryEntry.test(id) || groceryStarts.test(id) },
  { name: 'home', test: home },
  // By rank, as they import each other.
  { name: 'common', test: /\/src\/(common|platform)\// },
  { debugName: 'lower wings', name: (id) => featureOf(id, 'address|wallet|care') },
  { name: 'above-home', test: (id) => homePopups.test(id) || assistant.test(id) },
  { name: 'listing', test: listing },
  { name: 'grocery-ordering', test: orders },
  { name: 'grocery-base', test: groceryBase },
  { debugName: 'wings', name: (id) => featureOf(id, '\\w+') },
]

/**
 * Sees to it that the groups still find what they are made of.
 *
 * @returns {import('vite').Plugin}
 */
export const checkChunks = () => ({
  name: 'check-chunks',
  apply: 'build',
  buildEnd(error) {
    if (error) return
    const ids = [...this.getModuleIds()]
    const lost = Object.entries(landmarks).filter(([, pattern]) => !ids.some((id) => pattern.test(id)))
    if (lost.length > 0) {
      this.error(`tools/chunks.js finds nothing for: ${lost.map(([name]) => name).join(', ')}`)
    }
  },
})

/** What the grocery's first screen runs, in the order in which it does. */
const firstScreen = ['shell', 'grocery', 'home']

/**
 * Lets the grocery's first screen stand sooner. Its files come with the page, before the host has told its route, and
 * Chromium compiles them meanwhile, beside the page's thread: others are compiled function by function, when called.
 *
 * @returns {import('vite').Plugin}
 */
export const firstScreenAhead = () => ({
  name: 'first-screen-ahead',
  apply: 'build',
  generateBundle: {
    // It counts as the first line only.
    order: 'post',
    handler(_, bundle) {
      for (const file of Object.values(bundle)) {
        if (isOfFirstScreen(file)) file.code = `//# allFunctionsCalledOnLoad\n${file.code}`
      }
    },
  },
  transformIndexHtml: {
    order: 'post',
    handler: (html, { bundle = {} }) =>
      Object.values(bundle)
        .filter((file) => isOfFirstScreen(file) && !html.includes(file.fileName))
        .map(({ fileName }) => ({
          tag: 'link',
          attrs: { rel: 'modulepreload', crossorigin: true, href: `/${fileName}`, fetchpriority: 'low' },
          injectTo: 'head',
        })),
  },
})

/**
 * @param {import('rolldown').OutputAsset | import('rolldown').OutputChunk} file
 * @returns {file is import('rolldown').OutputChunk}
 */
const isOfFirstScreen = (file) => file.type === 'chunk' && firstScreen.includes(file.name)

/**
 * "utilities-flights" for a file of that feature, "utilities" for what lies in the wing's own folder.
 *
 * @param {string} id
 * @param {string} wings
 */
function featureOf(id, wings) {
  const [, wing, feature] = new RegExp(`/src/(${wings})/(?:(\\w[\\w-]*)/)?`).exec(id) ?? []
  return wing ? [wing, feature].filter(Boolean).join('-') : null
}

/**
 * @param {string} id
 * @param {import('rolldown').ChunkingContext} modules
 */
function isInShell(id, modules) {
  if (!/\/src\/(common|platform)\//.test(id)) return /\/src\/app\//.test(id)
  const users = new Set([id])
  for (const user of users) {
    if (firstPages.test(user)) return true
    for (const importer of modules.getModuleInfo(user)?.importers ?? []) users.add(importer)
  }
  return false
}
