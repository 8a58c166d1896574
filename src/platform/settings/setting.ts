declare const __SETTINGS__: Readonly<Record<string, unknown>>

/**
 * A value that the firm sets for its own build: the JSON file named by SETTINGS_FILE when the module is built
 * holds it under this name. Declared where it is used; nothing secret has a built-in value.
 */
export function setting(name: string, builtIn: string): string
export function setting(name: string, builtIn: number): number
export function setting(name: string, builtIn: boolean): boolean
export function setting(name: string, builtIn: readonly string[]): readonly string[]
export function setting(name: string, builtIn: unknown): unknown {
  const value = __SETTINGS__[name] ?? builtIn
  if (typeof value !== typeof builtIn)
    throw new TypeError(`The setting ${name} has to be a ${typeof builtIn}`)
  return value
}
