// Measures the built module on a slow phone's terms, each scene beside the same with React alone.
import { mkdtempSync, readdirSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium } from 'playwright'
import { build, createServer, loadConfigFromFile, preview } from 'vite'
import { measure } from './bench/measure.js'
import { surround } from './bench/surround.js'
import { findChromium } from './chromium.js'

const rounds = Number(process.env.ROUNDS ?? 3)
/** The most compressed JavaScript, in kilobytes: what the shell adds to React's own, and the whole home. */
const most = { shell: 60, home: 150 }

const folder = mkdtempSync(join(tmpdir(), 'bench-'))
const reactAlone = await serve('react-alone')
const module = await serve('module')
const scenes = readdirSync(join(import.meta.dirname, 'bench/scenes')).map((name) => name.replace('.tsx', ''))
const pages = [
  { name: 'React alone', address: reactAlone },
  ...scenes.map((name) => ({ name, address: `${module}#${name}` })),
]
const answer = await sampleAnswers()

/** @type {Record<string, Record<string, number[]>>} */
const figures = {}
for (let round = 1; round <= rounds; round++) {
  for (const { name, address } of pages) {
    console.error(`Round ${round} of ${rounds}: ${name}`)
    for (const [label, value] of Object.entries(await visit(address))) {
      figures[label] ??= {}
      figures[label][name] = [...(figures[label][name] ?? []), value]
    }
  }
}
rmSync(folder, { recursive: true })

printTable()
const script = (/** @type {string} */ name) => median('JavaScript until then, KB', name)
const shell = script('products') - script('React alone')
const home = script('home')
console.log(`\nThe shell adds ${shell.toFixed(1)} KB of JavaScript to React's own, of at most ${most.shell}.`)
console.log(`The home loads ${home.toFixed(1)} KB in all, of at most ${most.home}.`)
process.exit(shell > most.shell || home > most.home ? 1 : 0)

/**
 * Builds one page as the module is built, and serves it compressed.
 *
 * @param {string} name
 */
async function serve(name) {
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
  const server = await preview({ configFile: false, build: { outDir }, preview: { port: 0 } })
  return `${server.resolvedUrls?.local[0]}tools/bench/${name}.html`
}

/** The sandbox's answers, given by this process. */
async function sampleAnswers() {
  const server = await createServer({ logLevel: 'error', server: { port: 0 } })
  await server.listen()
  const { fetch } = globalThis
  // They fetch their pictures from the sandbox.
  globalThis.fetch = (input, init) =>
    fetch(typeof input === 'string' ? new URL(input, server.resolvedUrls?.local[0]) : input, init)
  return (await server.ssrLoadModule('/tools/bench/answers.ts')).answer
}

/** @param {string} address */
async function visit(address) {
  const browser = await chromium.launch({ executablePath: findChromium() })
  const context = await browser.newContext({ viewport: { width: 375, height: 812 }, deviceScaleFactor: 2 })
  const page = await context.newPage()
  const session = await context.newCDPSession(page)
  await surround(page, session, answer)
  const result = await measure(page, session, address)
  await browser.close()
  return result
}

/**
 * @param {string} label
 * @param {string} name
 */
function median(label, name) {
  return figures[label]?.[name]?.toSorted((one, other) => one - other)[Math.floor(rounds / 2)] ?? 0
}

function printTable() {
  const cell = (/** @type {string} */ text) => text.padStart(18)
  console.log(''.padEnd(34) + pages.map(({ name }) => cell(name)).join(''))
  for (const label of Object.keys(figures)) {
    const alone = median(label, 'React alone')
    const cells = pages.map(({ name }) => {
      const value = median(label, name)
      const ratio = name === 'React alone' || alone === 0 ? '' : ` (×${(value / alone).toFixed(2)})`
      return cell(value.toFixed(1) + ratio)
    })
    console.log(label.padEnd(34) + cells.join(''))
  }
}
