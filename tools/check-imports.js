import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path/posix'
import { parseSync } from 'vite'

/** The folders of src/ by rank: a file imports from its own folder and from those of later ranks. */
const ranks = [
  ['app'],
  ['grocery', 'checkout', 'events', 'utilities', 'storefront'],
  ['wallet', 'address', 'care'],
  ['common'],
  ['platform'],
]

/** Wings of features: one imports its own files and the wing's base, and the base imports no feature. */
const wings = ranks.slice(1, 3).flat()

/**
 * What is wrong with the imports of one file, each with its place.
 *
 * @param {string} file
 * @param {string} text
 */
export function faultsIn(file, text) {
  const { staticImports, staticExports, dynamicImports } = parseSync(file, text).module
  const imports = [...staticImports, ...dynamicImports].map(({ moduleRequest: { start, end } }) => ({
    start,
    fault: faultOf(file, text.slice(start + 1, end - 1)),
  }))
  const passedOn = staticExports
    .flatMap(({ entries }) => entries)
    .filter(({ moduleRequest }) => /^(\.|@\/)/.test(moduleRequest?.value ?? ''))
    .map(({ start }) => ({ start, fault: 'exports what another file declares: import it from there' }))
  return [...imports, ...passedOn]
    .filter(({ fault }) => fault !== undefined)
    .sort((one, other) => one.start - other.start)
    .map(({ start, fault }) => `${file}:${text.slice(0, start).split('\n').length} ${fault}`)
}

/**
 * @param {string} file
 * @param {string} name
 */
function faultOf(file, name) {
  const isRelative = name.startsWith('.')
  const target = isRelative ? join(dirname(file), name) : name.replace(/^@\//, 'src/')
  if (/^sandbox(\/|$)/.test(target)) {
    return isTest(file) ? undefined : `imports ${name}: only tests may use the sandbox`
  }
  if (!isRelative && !target.startsWith('src/')) return undefined

  const [own, other] = [folderOf(file), folderOf(target)]
  if (own === other) return sidewaysFaultOf(file, name, target)
  if (isRelative) return `imports ${name}: outside src/${own}, write "@/…"`
  const [from, to] = [rankOf(own), rankOf(other)]
  if (from < 0 || to < 0)
    return `imports ${name}: tools/check-imports.js has no rank for src/${from < 0 ? own : other}`
  if (from < to) return undefined
  const allowed = ranks.slice(from + 1).flat()
  return `imports ${name}: ${own} may only import ${allowed.join(', ') || 'from itself'}`
}

/**
 * The wing's own files, as its entry, may import all of it.
 *
 * @param {string} file
 * @param {string} name
 * @param {string} target
 */
function sidewaysFaultOf(file, name, target) {
  const [wing, feature, other] = [folderOf(file), featureOf(file), featureOf(target)]
  if (!wings.includes(wing) || !feature || other === feature || other === 'base') return undefined
  // A test may come in by the wing's door, as the buyer does.
  if (!other && isTest(file)) return undefined
  return `imports ${name}: ${wing}/${feature} may only import ${feature === 'base' ? 'from itself' : `${wing}/base`}`
}

const isTest = (/** @type {string} */ file) => /\.test\.tsx?$/.test(file)

/** The top folder of a path below src/; what lies in none starts the application. */
const folderOf = (/** @type {string} */ path) => /^src\/([^/]+)\//.exec(path)?.[1] ?? 'app'

/** The folder below that; none for a wing's own files. */
const featureOf = (/** @type {string} */ path) => /^src\/[^/]+\/([^/]+)\//.exec(path)?.[1]

const rankOf = (/** @type {string} */ folder) => ranks.findIndex((rank) => rank.includes(folder))

if (process.argv[1] === import.meta.filename) {
  const root = join(import.meta.dirname, '../src')
  const faults = readdirSync(root, { recursive: true, encoding: 'utf8' })
    .filter((name) => /\.tsx?$/.test(name))
    .sort()
    .flatMap((name) => faultsIn(`src/${name}`, readFileSync(join(root, name), 'utf8')))
  for (const fault of faults) console.error(fault)
  process.exitCode = faults.length > 0 ? 1 : 0
}
