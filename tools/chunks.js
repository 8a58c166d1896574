/*
 * What opens together comes in one file. Every wing stands on the shell, and none loads another; each feature of a
 * wing is a file of its own.
 */

/** Files that the groups below are built around. The build fails when one of them is gone: it has got another name. */
const landmarks = {
  /** What the host opens most: all that these need of the common ground belongs to the shell. */
  firstPages: /\/grocery\/(entry\.tsx|(\w+\/)+start\.ts|home\/grocery-home\.tsx)$/,
  groceryEntry: /\/grocery\/entry\.tsx$/,
  home: /\/grocery\/home\/grocery-home\.tsx$/,
  listing: /\/grocery\/base\/listing\/product-listing\.tsx$/,
  groceryStarts: /\/grocery\/(\w+\/)+start\.ts$/,
  /** What the home brings by itself once its first screen stands. */
  homeBlocks: /\/grocery\/home\/blocks\/.+\.block\.tsx$/,
  homeFeed: /\/grocery\/home\/blocks\/feed\/home-feed\.tsx$/,
  homeExtras: /\/grocery\/home\/structure\/home-(fall-animation|refresh)\.tsx$/,
  homePopups: /\/grocery\/home\/popups\/home-(popups|prompts|suggest-tooltips)\.tsx?$/,
  assistant: /\/assistant-bubble\.tsx$/,
  voucherSuggestion: /\/payment-bar\/voucher-suggestion\.tsx$/,
  /** Only what orders something needs these. */
  orders: /\/grocery\/base\/orders\//,
  /** Opened by a tap; the home loads what lies beside it. */
  historyFilter: /\/grocery\/base\/history-filter\//,
  groceryBase: /\/grocery\/base\/(?!history-filter\/)/,
  /** For the firm's partners alone; the home loads the rest of the feature. */
  partner: /\/grocery\/referral\/partner\//,
}

const { firstPages, groceryEntry, groceryStarts, home, listing, orders, groceryBase } = landmarks
const { homeBlocks, homeFeed, homeExtras, homePopups, assistant, voucherSuggestion } = landmarks
const afterHome = [homeBlocks, homeFeed, homeExtras, homePopups, assistant, voucherSuggestion]
const { historyFilter, partner } = landmarks

/** @type {import('rolldown').CodeSplittingGroup[]} */
export const chunks = [
  {
    debugName: 'shell',
    name: (id, modules) => (/\/src\/app\//.test(id) || isGround(id, modules, [firstPages]) ? 'shell' : null),
  },
  { name: 'grocery', test: groceryEntry },
  { name: 'home', test: home },
  // By rank, as they import each other.
  {
    debugName: 'kit',
    name: (id, modules) => (isGround(id, modules, [listing, ...afterHome]) ? 'kit' : null),
  },
  { name: 'common', test: /\/src\/(common|platform)\// },
  { debugName: 'lower wings', name: (id) => featureOf(id, 'address|wallet|care') },
  { name: 'grocery-start', test: groceryStarts },
  { name: 'listing', test: listing },
  { name: 'after-home', test: (id) => afterHome.some((part) => part.test(id)) },
  { name: 'grocery-ordering', test: orders },
  { name: 'grocery-base', test: groceryBase },
  { name: 'grocery-history-filter', test: historyFilter },
  { debugName: 'wings', name: (id) => (partner.test(id) ? null : featureOf(id, '\\w+')) },
  { name: 'grocery-partner', test: partner },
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
    // The measurements build other pages.
    if (!ids.some((id) => id.endsWith('/src/main.tsx'))) return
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
 * Whether a file is that part of the common ground which some pages stand on.
 *
 * @param {string} id
 * @param {import('rolldown').ChunkingContext} modules
 * @param {readonly RegExp[]} pages
 */
function isGround(id, modules, pages) {
  if (!/\/src\/(common|platform)\//.test(id)) return false
  const users = new Set([id])
  for (const user of users) {
    if (pages.some((page) => page.test(user))) return true
    for (const importer of modules.getModuleInfo(user)?.importers ?? []) users.add(importer)
  }
  return false
}
