import { tryParseJson, writeJson } from '../json/json'

/**
 * Small values that outlive the module, read and written at once. Every wing keeps its flags, dates and short
 * lists here, each under its own keys. What belongs to the buyer goes into `buyerPreferences`.
 *
 * A value of another kind than asked for counts as absent. Where the web view stores nothing (private mode, a full
 * disk), values live as long as the module.
 */
export const preferences = {
  ...preferencesIn(() => ''),

  /** Every key that holds a value. */
  keys(): string[] {
    const names = new Set(unstored.keys())
    try {
      for (const name of Object.keys(localStorage))
        if (name.startsWith(prefix)) names.add(name.slice(prefix.length))
    } catch {
      // Nothing was stored.
    }
    return [...names]
  },

  clear(): void {
    for (const key of preferences.keys()) preferences.remove(key)
  },
}

/** The same for a part of them, whose keys begin with what `place` answers at that moment. */
export function preferencesIn(place: () => string) {
  const readAs = <T>(key: string, is: (value: unknown) => value is T, other: T): T => {
    const value = read(place() + key)
    return is(value) ? value : other
  }
  return {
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
    json: (key: string): unknown => read(place() + key),
    has: (key: string) => read(place() + key) !== undefined,

    set(key: string, value: unknown): void {
      const name = place() + key
      const text = writeJson(value)
      try {
        localStorage.setItem(prefix + name, text)
        unstored.delete(name)
      } catch {
        unstored.set(name, text)
      }
    },

    remove(key: string): void {
      const name = place() + key
      unstored.delete(name)
      try {
        localStorage.removeItem(prefix + name)
      } catch {
        // Nothing was stored.
      }
    },
  }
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
