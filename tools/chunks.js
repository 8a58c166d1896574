/*
 * What opens together comes in one file. "start" takes the host's route and begins the grocery, "shell" draws; every
 * wing stands on both, and none loads another. Each feature of a wing is a file of its own.
 */

/** Files that the groups below are built around. The build fails when one of them is gone: it has got another name. */
const landmarks = {
  main: /\/src\/main\.tsx$/,
  groceryEntry: /\/grocery\/entry\.tsx$/,
  /** What the host opens most: all that it needs of the common ground belongs to the shell. */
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

const { main, groceryEntry, groceryStarts, home, listing, orders, groceryBase } = landmarks
const { homeBlocks, homeFeed, homeExtras, homePopups, assistant, voucherSuggestion } = landmarks
const afterHome = [homeBlocks, homeFeed, homeExtras, homePopups, assistant, voucherSuggestion]
const { historyFilter, partner } = landmarks

/** @type {import('rolldown').CodeSplittingGroup[]} */
export const chunks = [
  {
    debugName: 'start',
    name: (id, modules) => (isNeededBy(id, modules, [main, groceryEntry]) ? 'start' : null),
  },
  {
    debugName: 'shell',
    name: (id, modules) => (/\/src\/app\//.test(id) || isGround(id, modules, [home]) ? 'shell' : null),
  },
  { name: 'home', test: home },
  // By rank, as they import each other.
  {
    debugName: 'kit',
    name: (id, modules) => (isGround(id, modules, [listing, groceryStarts, ...afterHome]) ? 'kit' : null),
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
const isGround = (id, modules, pages) =>
  /\/src\/(common|platform)\//.test(id) && isNeededBy(id, modules, pages)

/**
 * Whether some files can't run without another one.
 *
 * @param {string} id
 * @param {import('rolldown').ChunkingContext} modules
 * @param {readonly RegExp[]} pages
 */
function isNeededBy(id, modules, pages) {
  const users = new Set([id])
  for (const user of users) {
    if (pages.some((page) => page.test(user))) return true
    for (const importer of modules.getModuleInfo(user)?.importers ?? []) users.add(importer)
  }
  return false
}
