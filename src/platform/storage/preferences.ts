import { tryParseJson, writeJson } from '../json/json'

/**
 * Small values that outlive the module, read and written at once. Every wing keeps its flags, dates and short
 * lists here, each under its own keys.
 *
 * A value of another kind than asked for counts as absent. Where the web view stores nothing (private mode, a full
 * disk), values live as long as the module.
 */
export const preferences = {
  text: (key: string, other = '') => readAs(key, (value) => typeof value === 'string', other),
  number: (key: string, other = 0) => readAs(key, (value) => typeof value === 'number', other),
  flag: (key: string, other = false) => readAs(key, (value) => typeof value === 'boolean', other),
  texts: (key: string): readonly string[] =>
    readAs(
      key,
      (value): value is string[] => Array.isArray(value) && value.every((item) => typeof item === 'string'),
      [],
    ),
  /** A stored record or list, to be given to its reader. */
  json: (key: string): unknown => read(key),
  has: (key: string) => read(key) !== undefined,

  set(key: string, value: unknown): void {
    const text = writeJson(value)
    memory.set(key, text)
    try {
      localStorage.setItem(prefix + key, text)
    } catch {
      // The value stays in memory.
    }
  },

  remove(key: string): void {
    memory.delete(key)
    try {
      localStorage.removeItem(prefix + key)
    } catch {
      // Nothing was stored.
    }
  },

  clear(): void {
    memory.clear()
    try {
      for (const key of Object.keys(localStorage)) if (key.startsWith(prefix)) localStorage.removeItem(key)
    } catch {
      // Nothing was stored.
    }
  },
}

const prefix = 'zorvo:'
const memory = new Map<string, string>()

function read(key: string): unknown {
  let text = memory.get(key)
  if (text === undefined) {
    try {
      text = localStorage.getItem(prefix + key) ?? undefined
    } catch {
      return undefined
    }
    if (text !== undefined) memory.set(key, text)
  }
  return text === undefined ? undefined : tryParseJson(text)
}

function readAs<T>(key: string, is: (value: unknown) => value is T, other: T): T {
  const value = read(key)
  return is(value) ? value : other
}
