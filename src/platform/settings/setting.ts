declare const __SETTINGS__: Record<string, unknown>

/**
 * A value that the firm sets for its own build: the JSON file named by SETTINGS_FILE when the module is built
 * holds it under this name. Declared where it is used; nothing secret has a built-in value.
 */
export function setting<T extends string | number | boolean | readonly string[]>(
  name: string,
  builtIn: T,
): T {
  const value = __SETTINGS__[name]
  return value === undefined ? builtIn : (value as T)
}
