import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

/**
 * The firm's own settings as JSON. A name that the module doesn't read is refused: it is most likely misspelt.
 *
 * @param {string | undefined} file
 */
export function readSettings(file) {
  if (!file) return '{}'
  const text = readFileSync(file, 'utf8')
  const unknown = unknownSettings(Object.keys(JSON.parse(text)))
  if (unknown.length > 0)
    throw new Error(`${file} has settings that the module doesn't know: ${unknown.join(', ')}`)
  return text
}

/** @param {readonly string[]} names */
export function unknownSettings(names) {
  const known = new Set(knownSettings())
  // Each of the firm's pictures can have an address of its own.
  return names.filter((name) => !known.has(name) && !name.startsWith('packages/'))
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
      ...find(text, /\bsetting\(\s*'([^']+)'/g),
      ...find(text, /\bbaseAddress\(\s*'([^']+)'/g).flatMap((address) => [
        address,
        ...environments.map((environment) => `${address}.${environment}`),
      ]),
      // A channel is declared with its calls: '/native actionShare'(…).
      ...find(text, /^\s*'(\S+) \w+'\(/gm).map((channel) => `channel ${channel}`),
    ]
  })
}

const environments = ['production', 'staging', 'pilot', 'test']

/**
 * @param {string} text
 * @param {RegExp} pattern
 */
const find = (text, pattern) => [...text.matchAll(pattern)].map(([, name = '']) => name)
