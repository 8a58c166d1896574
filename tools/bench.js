// Measures the built module on a slow phone's terms, beside React alone or, if a commit is named, beside the home as it
// was then: `npm run bench -- 805615d`.
import { execFileSync } from 'node:child_process'
import { mkdirSync, mkdtempSync, readdirSync, rmSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium } from 'playwright'
import { build, createServer, loadConfigFromFile, preview } from 'vite'
import { measureFling, measureHeap, measureOpening, measureTap, measureWork } from './bench/measure.js'
import { withPhotographs } from './bench/photographs.js'
import { surround } from './bench/surround.js'
import { within } from './bench/within.js'
import { findChromium } from './chromium.js'

const rounds = Number(process.env.ROUNDS ?? 3)
/** The most compressed JavaScript, in kilobytes: what the shell adds to React's own, the home, any other first screen. */
const most = { shell: 65, home: 152, screen: 200 }

/** What the buyer opens from the home, by the elements that lead there and that tell it has come. */
const ways = {
  'product, tapped': { tap: 'main article button', shows: 'h1[data-testid=product_name_label]' },
  'cart, tapped': { tap: '[data-testid=cart_label]', shows: '[data-testid=cart_select]' },
  'checkout, tapped': {
    // Only what was chosen can be ordered.
    first: '[data-testid=increase_quantity_label]',
    tap: '[data-testid=make_payment_label]',
    shows: '[data-testid=grand_total_label]',
  },
}

const web = 'https://zorvo.example/'

/** What the app opens by a route of its own: its name, and the link that it carries. */
const screens = {
  result: ['payment_result'],
  checkout: ['checkout'],
  repayment: ['repayment'],
  product: ['online_grocery', `${web}grelby/san-pham/10111`],
  storefront: ['shop-tavix'],
  feedback: ['brevix'],
  claims: ['claim'],
  'event page': ['event', `${web}su-kien/sieu-sale`],
  shop: ['event', `${web}shop/lumo`],
  brands: ['event', `${web}thuong-hieu`],
  utilities: ['bilvo'],
  'top-up': ['bilvo', `${web}tien-ich/nap-tien`],
  flights: ['bilvo', `${web}tien-ich/ve-may-bay`],
  cinemas: ['bilvo', `${web}tien-ich/ve-xem-phim`],
}

const root = join(import.meta.dirname, '..')
const folder = mkdtempSync(join(tmpdir(), 'bench-'))
process.on('exit', () => rmSync(folder, { recursive: true, force: true }))
const [commit] = process.argv.slice(2)
const before = commit && (await serve(await buildModule(checkOut(commit), 'before')))
const now = await serve(await buildModule(root, 'now'))

/** Makes and looks at pictures. */
const studio = await (await chromium.launch({ executablePath: findChromium() })).newPage()
const phone = await samplePhone()

/** @typedef {Record<string, number>} Figures */
/** @typedef {{ page: import('playwright').Page, session: import('playwright').CDPSession }} Visitor */
/**
 * What is measured in a browser of its own, and the line of the table that it belongs to.
 *
 * @typedef {{ line: string, route?: string, measure: (visitor: Visitor) => Promise<Figures> }} Visit
 */

/** @type {Visit[]} Old and new take turns: a busy machine slows both. */
const visits = [
  ...Object.entries({ ...(before && { [commit]: before }), now }).flatMap(([name, address]) => [
    visitTo(`home, ${name}`, async ({ page, session }) => ({
      ...(await measureOpening(page, session, address)),
      ...(await measureFling(studio, session)),
    })),
    visitTo(`home, ${name}`, ({ page, session }) => measureWork(page, session, address)),
  ]),
  ...Object.entries(ways).map(([what, way]) =>
    visitTo(what, async ({ page, session }) => {
      await measureOpening(page, session, now)
      return measureTap(session, way)
    }),
  ),
  ...Object.entries(screens).map(([line, [name, link]]) =>
    visitTo(line, ({ page, session }) => measureOpening(page, session, now), phone.routeTo(name, link)),
  ),
  ...(commit ? [] : await visitsToLists()),
].filter(({ line }) => !process.env.ONLY || new RegExp(process.env.ONLY).test(line))

/** @type {Record<string, Record<string, number[]>>} */
const figures = {}
/** @type {string[]} */
const failures = []
// The sandbox takes its time for the first answers: nobody counts the visit that waits for them.
await visit(visitTo('', ({ page, session }) => measureWork(page, session, now)))
for (let round = 1; round <= rounds; round++) {
  for (const next of visits) {
    console.error(`Round ${round} of ${rounds}: ${next.line}`)
    for (const [label, value] of Object.entries(await visit(next))) {
      figures[label] ??= {}
      figures[label][next.line] = [...(figures[label][next.line] ?? []), value]
    }
  }
}

printTable()
for (const fault of [...tooMuchScript(), ...failures]) console.log(fault)
process.exit(tooMuchScript().length > 0 || failures.length > 0 ? 1 : 0)

/** What loads more than it may before its first paint. */
function tooMuchScript() {
  const script = (/** @type {string} */ line) => median('JavaScript until first paint, KB', line) ?? 0
  const shell = { 'The shell': [script('products') - script('React alone'), most.shell] }
  const home = { 'The home': [script('home, now'), most.home] }
  const others = Object.fromEntries(Object.keys(screens).map((line) => [line, [script(line), most.screen]]))
  return Object.entries({ ...(!commit && shell), ...home, ...others }).flatMap(
    ([name, [size = 0, limit = 0]]) =>
      size > limit ? [`${name}: ${size.toFixed(1)} KB of JavaScript, of at most ${limit}`] : [],
  )
}

/**
 * The sources of another commit, with the packages of this one.
 *
 * @param {string} commit
 */
function checkOut(commit) {
  const sources = join(folder, 'sources')
  mkdirSync(sources)
  const archive = execFileSync('git', ['archive', commit], { cwd: root, maxBuffer: 2 ** 30 })
  execFileSync('tar', ['x', '-C', sources], { input: archive })
  symlinkSync(join(root, 'node_modules'), join(sources, 'node_modules'))
  return sources
}

/**
 * Builds the module as it is released.
 *
 * @param {string} sources
 * @param {string} name
 */
async function buildModule(sources, name) {
  const outDir = join(folder, name)
  const configFile = join(sources, 'vite.config.ts')
  await build({ root: sources, configFile, logLevel: 'warn', build: { outDir, emptyOutDir: true } })
  return outDir
}

/**
 * Builds one of the bench's own pages as the module is built.
 *
 * @param {string} name
 */
async function buildPage(name) {
  const config = (await loadConfigFromFile({ command: 'build', mode: 'production' }))?.config
  const outDir = join(folder, name)
  await build({
    ...config,
    configFile: false,
    logLevel: 'warn',
    build: {
      ...config?.build,
      outDir,
      emptyOutDir: true,
      rolldownOptions: { ...config?.build?.rolldownOptions, input: `tools/bench/${name}.html` },
    },
  })
  return outDir
}

/**
 * Serves a build compressed.
 *
 * @param {string} outDir
 */
async function serve(outDir) {
  const server = await preview({ configFile: false, build: { outDir }, preview: { port: 0 } })
  return server.resolvedUrls?.local[0] ?? ''
}

/** The sandbox's answers, given by this process, and the routes that its phone sends. */
async function samplePhone() {
  const server = await createServer({ logLevel: 'error', server: { port: 0, watch: null } })
  await server.listen()
  const { fetch } = globalThis
  // They fetch their pictures from the sandbox.
  globalThis.fetch = (input, init) =>
    fetch(typeof input === 'string' ? new URL(input, server.resolvedUrls?.local[0]) : input, init)
  const { answer, routeTo } = await server.ssrLoadModule('/tools/bench/answers.ts')
  return { answer: await withPhotographs(studio, answer), routeTo }
}

/** @param {string} line @param {Visit['measure']} measure @returns {Visit} */
function visitTo(line, measure, route = phone.routeTo('online_grocery')) {
  return { line, route, measure }
}

/** Long lists drawn by React alone and by the module. */
async function visitsToLists() {
  const scenePage = await serve(await buildPage('module'))
  const reactAlone = await serve(await buildPage('react-alone'))
  const scenes = readdirSync(join(import.meta.dirname, 'bench/scenes')).map((name) =>
    name.replace('.tsx', ''),
  )
  const lists = {
    'React alone': `${reactAlone}tools/bench/react-alone.html`,
    ...Object.fromEntries(scenes.map((name) => [name, `${scenePage}tools/bench/module.html#${name}`])),
  }
  return Object.entries(lists).map(
    /** @returns {Visit} */ ([line, address]) => ({
      line,
      measure: async ({ page, session }) => ({
        ...(await measureOpening(page, session, address)),
        ...(await measureFling(studio, session)),
        ...(await measureHeap(page, session)),
      }),
    }),
  )
}

/**
 * Answers nothing where something has hung or is missing; the others are measured all the same.
 *
 * @param {Visit} visit
 * @returns {Promise<Figures>}
 */
async function visit({ line, route = '', measure }) {
  // While a browser is watched, the first error that a file makes, and React makes some as it loads, has the whole file
  // read again for its lines: half a second on this phone, which no buyer waits for. So they are kept from the start.
  const args = ['--js-flags=--no-enable-lazy-source-positions']
  const browser = await chromium.launch({ executablePath: findChromium(), args })
  try {
    const screen = { viewport: { width: 375, height: 812 }, deviceScaleFactor: 2, hasTouch: true }
    const context = await browser.newContext({ ...screen, locale: 'vi-VN', timezoneId: 'Asia/Ho_Chi_Minh' })
    const page = await context.newPage()
    const session = await context.newCDPSession(page)
    await surround(page, session, { answer: phone.answer, route })
    return await within(120, 'The visit', measure({ page, session }))
  } catch (error) {
    const failure = `${line} failed: ${error instanceof Error ? error.message : error}`
    console.error(failure)
    failures.push(failure)
    return {}
  } finally {
    // What is stuck can't be closed; it ends with this process.
    await within(10, 'Closing', browser.close()).catch(() => {})
  }
}

/**
 * @param {string} label
 * @param {string} line
 */
function median(label, line) {
  const values = figures[label]?.[line]?.toSorted((one, other) => one - other)
  return values?.[Math.floor(values.length / 2)]
}

function printTable() {
  const labels = Object.keys(figures)
  console.log(''.padEnd(20) + [...labels, 'Times the home'].map((label) => `  ${label}`).join(''))
  const home = median('Largest paint, ms', 'home, now')
  for (const line of new Set(visits.map(({ line }) => line))) {
    const cells = labels.map((label) => (median(label, line)?.toFixed(1) ?? '').padStart(label.length + 2))
    const times = home && (median('Largest paint, ms', line) ?? Number.NaN) / home
    console.log(line.padEnd(20) + cells.join('') + (times ? times.toFixed(2).padStart(16) : ''))
  }
}
