// Reads the firm's settings for a build; run by itself, it lists all that there are with their built-in values.
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

/**
 * The firm's own settings as JSON. What the module wouldn't understand is refused: it is most likely misspelt.
 *
 * @param {string | undefined} file
 */
export function readSettings(file) {
  if (!file) return '{}'
  const text = readFileSync(file, 'utf8')
  const faults = faultsIn(parse(text, file))
  if (faults.length > 0) throw new Error(`${file} can't be used:\n${faults.join('\n')}`)
  return text
}

/**
 * What is wrong with settings, a line each.
 *
 * @param {Readonly<Record<string, unknown>>} settings
 */
export function faultsIn(settings) {
  const known = new Map(knownSettings().map(({ name, builtIn }) => [name, kindIn(builtIn)]))
  return Object.entries(settings).flatMap(([name, value]) => {
    // Each of the firm's pictures can have an address of its own.
    const kind = known.get(name) ?? (name.startsWith('packages/') ? 'a text' : undefined)
    if (!kind) return [`${name}: the module knows no such setting`]
    if (kindOf(value) !== kind) return [`${name}: has to be ${kind}, not ${kindOf(value)}`]
    // Without an address for reports there are none.
    const isAddress = name.startsWith('addresses.') || (name === 'errorReportUrl' && value !== '')
    if (isAddress && !/^https?:\/\/[^/]/.test(String(value)))
      return [`${name}: has to be a whole address, such as "https://shop.example.com/"`]
    if (name === 'ownDomains' && ![value].flat().every((one) => /^[\w-]+(\.[\w-]+)*$/.test(String(one))))
      return [`${name}: has to hold domains alone, such as "example.com"`]
    if (name === 'care.app' && !/^(buyer|station)$/i.test(String(value)))
      return [`${name}: has to be "buyer" or "station"`]
    return []
  })
}

/**
 * Says at a build for buyers which of the firm's own values are missing.
 *
 * @param {string | undefined} file
 * @returns {import('vite').Plugin}
 */
export const tellMissingSettings = (file) => ({
  name: 'missing-settings',
  apply: (_, { command, mode }) => command === 'build' && mode === 'production',
  closeBundle() {
    const { length } = missingIn(JSON.parse(readSettings(file)))
    if (length === 0) return
    const { logger } = this.environment
    logger.info(`\nNot for buyers yet: ${length} settings are missing. node tools/settings.js lists them.`)
  },
})

/**
 * The settings that have only a stand-in: a release needs the firm's own.
 *
 * @param {Readonly<Record<string, unknown>>} settings
 */
export const missingIn = (settings) =>
  knownSettings()
    .filter(({ name, builtIn }) => standIns.includes(name) || builtIn.includes('.example'))
    .map(({ name }) => name)
    // The demo shop is the sandbox's, and one address serves all environments that have none of their own.
    .filter((name) => !/^demoShop\.|\.(production|staging|pilot|test)$/.test(name))
    .filter((name) => !(name in settings || `${name}.production` in settings))

/** Beside all that name an address at ".example". */
const standIns = [
  'applePay.merchantIdentifier',
  'errorReportUrl',
  'googlePay.environment',
  'googlePay.gatewayMerchantId',
  'wallet.passwordPrefix',
]

/**
 * @param {string} text
 * @param {string} file
 */
function parse(text, file) {
  let settings
  try {
    settings = JSON.parse(text)
  } catch (cause) {
    throw new Error(`${file} isn't JSON: ${cause instanceof Error ? cause.message : cause}`, { cause })
  }
  if (settings === null || kindOf(settings) !== 'an object') throw new Error(`${file} has to hold an object`)
  return settings
}

function knownSettings() {
  const root = join(import.meta.dirname, '..')
  const files = ['src', 'sandbox'].flatMap((folder) =>
    readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' }).map((name) => join(folder, name)),
  )
  const sources = files.filter((name) => /(?<!\.test)\.tsx?$/.test(name))
  return sources.flatMap((name) => {
    const text = readFileSync(join(root, name), 'utf8')
    return [
      ...find(text, /\bsetting\(\s*'([^']+)',\s*(\[[^\]]*\]|'[^']*'|[^\s,)]+)/g),
      ...find(text, /\bbaseAddress\(\s*'([^']+)',\s*('[^']*')/g).flatMap((address) => [
        address,
        ...environments.map((environment) => ({ ...address, name: `${address.name}.${environment}` })),
      ]),
      // A channel is declared with its calls: '/native actionShare'(…).
      ...find(text, /^\s*'(\S+) \w+'\(/gm).map(({ name }) => ({
        name: `channel ${name}`,
        builtIn: `'${name}'`,
      })),
    ]
  })
}

const environments = ['production', 'staging', 'pilot', 'test']

/**
 * @param {string} text
 * @param {RegExp} pattern
 */
const find = (text, pattern) =>
  [...text.matchAll(pattern)].map(([, name = '', builtIn = '']) => ({
    name,
    // Some are worked out from others.
    builtIn: /^(['[\d-]|true$|false$)/.test(builtIn) ? builtIn : '',
  }))

/**
 * The kind of a value as the source writes it.
 *
 * @param {string} source
 */
function kindIn(source) {
  if (source.startsWith('[')) return 'a list'
  if (source === 'true' || source === 'false') return 'a flag'
  return /^[\d-]/.test(source) ? 'a number' : 'a text'
}

const kindOf = (/** @type {unknown} */ value) =>
  Array.isArray(value) ? 'a list' : (kinds.get(typeof value) ?? 'an object')

const kinds = new Map([
  ['string', 'a text'],
  ['number', 'a number'],
  ['boolean', 'a flag'],
])

if (process.argv[1] === import.meta.filename) {
  const missing = new Set(missingIn(JSON.parse(readSettings(process.env.SETTINGS_FILE))))
  const lines = new Set(
    knownSettings()
      // An address has one of its own for each environment.
      .filter(({ name }) => !/^addresses\..+\.(production|staging|pilot|test)$/.test(name))
      .map(({ name, builtIn }) => `${missing.has(name) ? '!' : ' '} ${name} ${builtIn.replace(/\s+/g, ' ')}`),
  )
  console.log('! needs a value of the firm’s own before buyers use the module\n')
  console.log([...lines].sort((one, other) => one.slice(2).localeCompare(other.slice(2))).join('\n'))
}
