// Measures the built module on a slow phone's terms, beside React alone and, if a commit is named, beside the module as
// it was then: `npm run bench -- 805615d`.
import { execFileSync } from 'node:child_process'
import { mkdirSync, mkdtempSync, readdirSync, rmSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium } from 'playwright'
import { build, createServer, loadConfigFromFile, preview } from 'vite'
import { measureFling, measureHeap, measureOpening, measureTap } from './bench/measure.js'
import { withPhotographs } from './bench/photographs.js'
import { surround } from './bench/surround.js'
import { findChromium } from './chromium.js'

const rounds = Number(process.env.ROUNDS ?? 3)
/** The most compressed JavaScript, in kilobytes: what the shell adds to React's own, and the whole home. */
const most = { shell: 60, home: 150 }

/** What the buyer opens from the home, by the elements that lead there and that tell it has come. */
const ways = {
  product: { tap: 'main article button', shows: 'h1[data-testid=product_name_label]' },
  cart: { tap: '[data-testid=cart_label]', shows: '[data-testid=cart_select]' },
  checkout: {
    // Only what was chosen can be ordered.
    first: '[data-testid=increase_quantity_label]',
    tap: '[data-testid=make_payment_label]',
    shows: '[data-testid=grand_total_label]',
  },
}

const root = join(import.meta.dirname, '..')
const folder = mkdtempSync(join(tmpdir(), 'bench-'))
const [commit] = process.argv.slice(2)
const before = commit && (await serve(await buildModule(checkOut(commit), 'before')))
const now = await serve(await buildModule(root, 'now'))
const scenePage = await serve(await buildPage('module'))
const reactAlone = await serve(await buildPage('react-alone'))

const studio = await chromium.launch({ executablePath: findChromium() })
const phone = await samplePhone()

/** @typedef {Record<string, number>} Figures */
/** @typedef {{ page: import('playwright').Page, session: import('playwright').CDPSession }} Visit */
/**
 * What is opened, with the app's route if it's the module itself; and what is measured once it stands.
 *
 * @typedef {{ address: string, route?: string, measure: (visit: Visit, opening: Figures) => Promise<Figures> }} Column
 */

/** @type {Record<string, Column>} */
const columns = {}
for (const [name, address] of Object.entries({ ...(before && { [commit]: before }), now })) {
  const { route } = phone
  columns[`home, ${name}`] = {
    address,
    route,
    measure: async ({ page, session }, opening) => ({ ...opening, ...(await measureFling(page, session)) }),
  }
  for (const [what, way] of Object.entries(ways)) {
    columns[`${what}, ${name}`] = { address, route, measure: ({ session }) => measureTap(session, way) }
  }
}
const scenes = readdirSync(join(import.meta.dirname, 'bench/scenes')).map((name) => name.replace('.tsx', ''))
const lists = {
  'React alone': `${reactAlone}tools/bench/react-alone.html`,
  ...Object.fromEntries(scenes.map((name) => [name, `${scenePage}tools/bench/module.html#${name}`])),
}
for (const [name, address] of Object.entries(lists)) {
  columns[name] = {
    address,
    measure: async ({ page, session }, opening) => ({
      ...opening,
      ...(await measureFling(page, session)),
      ...(await measureHeap(page, session)),
    }),
  }
}

/** @type {Record<string, Record<string, number[]>>} */
const figures = {}
// The sandbox takes its time for the first answers: nobody counts the visit that waits for them.
await visit({ address: now, route: phone.route, measure: async () => ({}) })
for (let round = 1; round <= rounds; round++) {
  for (const [name, column] of Object.entries(columns)) {
    console.error(`Round ${round} of ${rounds}: ${name}`)
    for (const [label, value] of Object.entries(await visit(column))) {
      figures[label] ??= {}
      figures[label][name] = [...(figures[label][name] ?? []), value]
    }
  }
}
rmSync(folder, { recursive: true })

printTable()
const script = (/** @type {string} */ name) => median('JavaScript until first paint, KB', name) ?? 0
const shell = script('products') - script('React alone')
const home = script('home, now')
console.log(`\nThe shell adds ${shell.toFixed(1)} KB of JavaScript to React's own, of at most ${most.shell}.`)
console.log(`The home loads ${home.toFixed(1)} KB in all, of at most ${most.home}.`)
process.exit(shell > most.shell || home > most.home ? 1 : 0)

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

/** The sandbox's answers, given by this process, and the route that its phone sends. */
async function samplePhone() {
  const server = await createServer({ logLevel: 'error', server: { port: 0 } })
  await server.listen()
  const { fetch } = globalThis
  // They fetch their pictures from the sandbox.
  globalThis.fetch = (input, init) =>
    fetch(typeof input === 'string' ? new URL(input, server.resolvedUrls?.local[0]) : input, init)
  const { answer, groceryRoute } = await server.ssrLoadModule('/tools/bench/answers.ts')
  return { answer: await withPhotographs(studio, answer), route: groceryRoute() }
}

/** @param {Column} column */
async function visit({ address, route = '', measure }) {
  const browser = await chromium.launch({ executablePath: findChromium() })
  const screen = { viewport: { width: 375, height: 812 }, deviceScaleFactor: 2, hasTouch: true }
  const context = await browser.newContext({ ...screen, locale: 'vi-VN', timezoneId: 'Asia/Ho_Chi_Minh' })
  const page = await context.newPage()
  const session = await context.newCDPSession(page)
  await surround(page, session, { answer: phone.answer, route })
  const result = await measure({ page, session }, await measureOpening(page, session, address))
  await browser.close()
  return result
}

/**
 * @param {string} label
 * @param {string} name
 */
function median(label, name) {
  return figures[label]?.[name]?.toSorted((one, other) => one - other)[Math.floor(rounds / 2)]
}

function printTable() {
  const labels = Object.keys(figures)
  const width = Math.max(...labels.map(({ length }) => length)) + 2
  console.log(''.padEnd(22) + labels.map((label) => label.padStart(width)).join(''))
  for (const name of Object.keys(columns)) {
    const cells = labels.map((label) => (median(label, name)?.toFixed(1) ?? '').padStart(width))
    console.log(name.padEnd(22) + cells.join(''))
  }
}
