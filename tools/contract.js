// Prints what the native app has to answer and may call: the contract of `src/platform/host/contract.ts`.
import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { parseSync } from 'vite'

const root = join(import.meta.dirname, '../src')

/** The contract as text: first what matters first, then by channel, and the types that are named there. */
export function contract() {
  const files = readdirSync(root, { recursive: true, encoding: 'utf8' }).filter((name) =>
    /(?<!\.test)\.tsx?$/.test(name),
  )
  const calls = files.flatMap((name) => callsIn(join(root, name)))
  const types = new Map()
  for (const { file, references } of calls) for (const name of references) addType(types, file, name)
  const list = (/** @type {string} */ contract) => {
    const own = calls.filter((call) => call.contract === contract)
    const channels = [...new Set(own.map(({ channel }) => channel))].sort()
    return channels.map((channel) =>
      [channel, ...own.filter((call) => call.channel === channel).map(lineOf)].join('\n'),
    )
  }
  const first = calls.filter(({ comment }) => comment.startsWith('First:'))
  const routes = new Map()
  addType(routes, join(root, 'app/app-routes.ts'), 'AppRoutes')
  return [
    `Contract ${/contractNumber = (\d+)/.exec(textOf(join(root, 'platform/host/contract.ts')))?.[1]}`,
    'WHAT MATTERS FIRST',
    withoutAnswer,
    // What every wing needs comes before the channels of each.
    first
      .map(({ channel, method }) => `  ${channel} ${method}`)
      .sort()
      .reverse()
      .join('\n'),
    'HOW THE APP OPENS THE MODULE',
    ...routes.values(),
    'THE MODULE ASKS THE APP',
    ...list('HostCalls'),
    'THE APP TELLS THE MODULE',
    ...list('ModuleCalls'),
    'TYPES',
    ...types.values(),
  ].join('\n\n')
}

const oneLine = (/** @type {string} */ text) => text.replace(/\s+/g, ' ').trim()

const withoutAnswer = oneLine(`Without these, buyers can't go on. Of the others each answer is wanted, if only
  "notImplemented": where the module shows nothing meanwhile, silence costs three seconds; where the app shows a page,
  the module waits until the buyer comes back to it.`)

/** @param {{ method: string, signature: string, comment: string }} call */
const lineOf = ({ method, signature, comment }) => `  ${method}${signature}${comment && `\n      ${comment}`}`

/**
 * The calls that a file adds to the contract.
 *
 * @param {string} file
 */
function callsIn(file) {
  const text = textOf(file)
  if (!/interface (HostCalls|ModuleCalls)/.test(text)) return []
  const { program, comments } = parseSync(file, text)
  const declared = program.body.flatMap((/** @type {any} */ part) =>
    part.type === 'TSModuleDeclaration' ? part.body.body : [part.declaration ?? part],
  )
  return declared
    .filter((part) => part.type === 'TSInterfaceDeclaration' && /^(Host|Module)Calls$/.test(part.id.name))
    .flatMap((part) =>
      part.body.body.map((/** @type {any} */ { key, start, end }) => {
        const [channel, method] = key.value.split(' ')
        // As it stands in its file, where it lies two steps deeper.
        const signature = text.slice(key.end, end).replace(/\n {2}/g, '\n')
        const before = comments.findLast((comment) => comment.end <= start)
        const isOwn = before && text.slice(before.end, start).trim() === ''
        const comment = isOwn ? oneLine(before.value.replace(/^\s*\* ?/gm, '')) : ''
        const references = namesIn(signature)
        return { contract: part.id.name, file, channel, method, signature, comment, references }
      }),
    )
}

/**
 * Finds a type where a file declares or imports it, and those that it names itself.
 *
 * @param {Map<string, string>} types
 * @param {string} file
 * @param {string} name
 */
function addType(types, file, name) {
  if (types.has(name)) return
  const text = textOf(file)
  const parts = /** @type {any[]} */ (parseSync(file, text).program.body)
  for (const part of parts) {
    const declared = part.declaration ?? part
    if (/^TS(TypeAlias|Interface)Declaration$/.test(declared.type) && declared.id.name === name) {
      const found = text.slice(declared.start, declared.end)
      types.set(name, found)
      for (const other of namesIn(found)) addType(types, file, other)
    }
    const isImported = part.specifiers?.some((/** @type {any} */ one) => one.local?.name === name)
    if (part.type === 'ImportDeclaration' && isImported) {
      const path = part.source.value.replace(/^@\//, `${root}/`)
      addType(types, `${path.startsWith('.') ? join(dirname(file), path) : path}.ts`, name)
    }
  }
}

const namesIn = (/** @type {string} */ text) => [...new Set(text.match(/\b[A-Z]\w+/g) ?? [])]
const textOf = (/** @type {string} */ file) => readFileSync(file, 'utf8')

if (process.argv[1] === import.meta.filename) console.log(contract())
