import { preferences } from './preferences'

/** Ids that the device remembers under a name: what the buyer has asked to be reminded of, say. */
export const keptIds = (key: string) => {
  const all = () => preferences.text(key).split(',').filter(Boolean)
  // Compared whole: "1" isn't kept because "12" is.
  const has = (id: string) => all().includes(id)
  return {
    has,
    add(id: string): void {
      if (!has(id)) preferences.set(key, [...all(), id].join())
    },
  }
}
