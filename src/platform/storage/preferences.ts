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
    try {
      localStorage.setItem(prefix + key, text)
      unstored.delete(key)
    } catch {
      unstored.set(key, text)
    }
  },

  remove(key: string): void {
    unstored.delete(key)
    try {
      localStorage.removeItem(prefix + key)
    } catch {
      // Nothing was stored.
    }
  },

  clear(): void {
    unstored.clear()
    try {
      for (const key of Object.keys(localStorage)) if (key.startsWith(prefix)) localStorage.removeItem(key)
    } catch {
      // Nothing was stored.
    }
  },
}

const prefix = 'zorvo:'

// Stored values aren't kept here as well: another web view of the app may change them.
const unstored = new Map<string, string>()

function read(key: string): unknown {
  const text = unstored.get(key) ?? readStored(key)
  return text === undefined ? undefined : tryParseJson(text)
}

function readStored(key: string): string | undefined {
  try {
    return localStorage.getItem(prefix + key) ?? undefined
  } catch {
    return undefined
  }
}

function readAs<T>(key: string, is: (value: unknown) => value is T, other: T): T {
  const value = read(key)
  return is(value) ? value : other
}
