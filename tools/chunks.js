/*
 * What opens together comes in one file. "start" takes the host's route and begins the grocery, "shell" draws; every
 * wing stands on both, and none loads another. A wing's first screens bring only what they need: of each feature, the
 * rest is a file of its own that comes with the next page.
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
  walletTooltip: /\/slide-info\/wallet-tooltip\.tsx$/,
  homePopups: /\/grocery\/home\/popups\/home-(popups|prompts|suggest-tooltips)\.tsx?$/,
  noticeBar: /\/grocery\/base\/ui\/notice-bar\.tsx$/,
  assistant: /\/assistant-bubble\.tsx$/,
  voucherSuggestion: /\/payment-bar\/voucher-suggestion\.tsx$/,
  /** Only what orders something needs these. */
  orders: /\/grocery\/base\/orders\//,
  /** Opened by a tap; the home loads what lies beside it. */
  historyFilter: /\/grocery\/base\/history-filter\//,
  groceryBase: /\/grocery\/base\/(?!history-filter\/)/,
  /** For the firm's partners alone; the home loads the rest of the feature. */
  partner: /\/grocery\/referral\/partner\//,
  product: /\/grocery\/product\/page\/product-detail-page\.tsx$/,
  /** Where the app doesn't tell the phone's position, the home asks for one of these early: alone, each is small. */
  location: /\/device\/(browser-location|location-errors)\.ts$/,
}

const ground = /\/src\/(common|platform)\//

/** What the app opens by routes and links, besides the grocery's pages. */
const firstPages = {
  entries: /\/src\/\w+\/(result-)?entry\.tsx$/,
  checkout: /\/checkout\/page\/checkout-page\.tsx$/,
  orderResult: /\/checkout\/success\/order-result-page\.tsx$/,
  repayment: /\/checkout\/repayment\/repayment-page\.tsx$/,
  feedback: /\/care\/feedback\/(help|feedback-page)\.tsx$/,
  claims: /\/care\/complaints\/(claim-link|list\/claims-page)\.tsx$/,
  event: /\/events\/page\/event-page\.tsx$/,
  shop: /\/events\/shop\/page\/shop-page\.tsx$/,
  brands: /\/events\/brands\/list\/brands-page\.tsx$/,
  flashSale: /\/events\/sales\/flash\/flash-sale-page\.tsx$/,
  utilities: /\/utilities\/home\/(landing\/utilities-home|service\/service-home)\.tsx$/,
  services: /\/utilities\/[\w-]+\/[\w-]+-service\.tsx$/,
  storefront: /\/storefront\/home\/(place\/detect-location-page|home-page)\.tsx$/,
  wallet: /\/wallet\/home\/home-page\.tsx$/,
}

const { main, groceryEntry, groceryStarts, home, listing, orders, groceryBase } = landmarks
const {
  homeBlocks,
  homeFeed,
  homeExtras,
  homePopups,
  walletTooltip,
  noticeBar,
  assistant,
  voucherSuggestion,
} = landmarks
const afterHome = [
  homeBlocks,
  homeFeed,
  homeExtras,
  homePopups,
  walletTooltip,
  noticeBar,
  assistant,
  voucherSuggestion,
]
const { historyFilter, partner, product, location } = landmarks

/** @type {import('rolldown').CodeSplittingGroup[]} */
export const chunks = [
  // Two wings draw codes with it, and would else bring each other.
  { name: 'uqr', test: /\/node_modules\/uqr\// },
  {
    debugName: 'start',
    name: (id, modules) => (isNeededBy(id, modules, [main, groceryEntry]) ? 'start' : null),
  },
  {
    debugName: 'shell',
    name: (id, modules) => (/\/src\/app\//.test(id) || isGround(id, modules, [home]) ? 'shell' : null),
  },
  { name: 'home', test: home },
  { debugName: 'location', name: (id) => location.exec(id)?.[1] ?? null },
  // The grocery waits for the end of payments from its start; most first screens need none of that.
  {
    debugName: 'awaited payments',
    name: (id, modules) =>
      /\/src\/common\/payment\//.test(id) && isGround(id, modules, [groceryStarts]) ? 'common-payment' : null,
  },
  // By rank, as they import each other.
  {
    debugName: 'kit',
    name: (id, modules) =>
      isGround(id, modules, [listing, product, groceryStarts, ...afterHome]) ? 'kit' : null,
  },
  // What first screens need, from the bottom up: files of several wings, of one wing, of one page.
  { debugName: 'common', name: (id, modules) => (firstWings(id, modules).length > 1 ? 'common' : null) },
  {
    debugName: 'common, for one wing',
    name: (id, modules) => {
      const [wing] = firstWings(id, modules)
      return wing && !id.includes(`/src/${wing}/`) ? `common-${wing}` : null
    },
  },
  {
    debugName: 'first screens of a wing',
    name: (id, modules) => {
      const [page, other] = firstFeatures(id, modules)
      return other || !page?.includes('-') ? (firstWings(id, modules)[0] ?? null) : null
    },
  },
  {
    debugName: 'first screens',
    name: (id, modules) => firstFeatures(id, modules).map((feature) => `${feature}-first`)[0] ?? null,
  },
  { name: 'starts', test: /\/src\/(?!grocery\/).+\/start\.ts$/ },
  { name: 'common-more', test: ground },
  { debugName: 'lower wings', name: (id) => featureOf(id, 'address|wallet|care') },
  {
    debugName: 'grocery-product-base',
    name: (id, modules) =>
      groceryBase.test(id) && isNeededBy(id, modules, [product]) ? 'grocery-product-base' : null,
  },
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
    const lost = Object.entries({ ...landmarks, ...firstPages }).filter(
      ([, pattern]) => !ids.some((id) => pattern.test(id)),
    )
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
 * The features whose first screens can't run without a file; the wing's name for its entry. None for the grocery's own
 * files, which are grouped by what its home needs.
 *
 * @param {string} id
 * @param {import('rolldown').ChunkingContext} modules
 * @returns {readonly string[]}
 */
function firstFeatures(id, modules) {
  if (!/\/src\/(?!grocery\/)/.test(id)) return []
  const known = features.get(id)
  if (known) return known
  const pages = [...usersOf(id, modules)].filter((user) => first.some((page) => page.test(user)))
  const found = [...new Set(pages.map((page) => featureOf(page, '\\w+') ?? ''))]
  features.set(id, found)
  return found
}

const first = [...Object.values(firstPages), product]
/** @type {Map<string, readonly string[]>} */
const features = new Map()

/**
 * @param {string} id
 * @param {import('rolldown').ChunkingContext} modules
 */
const firstWings = (id, modules) => [
  ...new Set(firstFeatures(id, modules).map((feature) => feature.replace(/-.*/, ''))),
]

/**
 * Whether a file is that part of the common ground which some pages stand on.
 *
 * @param {string} id
 * @param {import('rolldown').ChunkingContext} modules
 * @param {readonly RegExp[]} pages
 */
const isGround = (id, modules, pages) => ground.test(id) && isNeededBy(id, modules, pages)

/**
 * Whether some files can't run without another one.
 *
 * @param {string} id
 * @param {import('rolldown').ChunkingContext} modules
 * @param {readonly RegExp[]} pages
 */
const isNeededBy = (id, modules, pages) =>
  [...usersOf(id, modules)].some((user) => pages.some((page) => page.test(user)))

/**
 * A file, and all that can't run without it.
 *
 * @param {string} id
 * @param {import('rolldown').ChunkingContext} modules
 */
function usersOf(id, modules) {
  const users = new Set([id])
  for (const user of users) {
    for (const importer of modules.getModuleInfo(user)?.importers ?? []) users.add(importer)
  }
  return users
}
