import { buyerChanged, buyerFiles } from '@/common/session/buyer'
import { parseJson, writeJson } from '@/platform/json/json'
import type { Codec } from '@/platform/json/record'

/**
 * What pages showed last, kept on the device: they show it at once when they are opened again. Some of it is made for one
 * buyer, so it goes with them.
 */
export interface KeptRecords<T> {
  /** The last record under a key; nothing when there is none, or none that can still be read. */
  read(key: string): Promise<T | undefined>
  /** Keeps a record under each of its keys. Nobody has to wait for it. */
  keep(keys: readonly string[], value: T): Promise<void>
  forget(key: string): Promise<void>
}

/** The name is that of no other kind of record. It rises when old ones can no longer be read. */
export function keptRecords<T>(name: string, of: Codec<T>): KeptRecords<T> {
  // The module may be closed before the device has written.
  const known = new Map<string, T>()
  buyerChanged.listen(() => known.clear())
  const fileOf = (key: string) => `events/${name}_${key}`
  return {
    async read(key) {
      const value = known.get(key)
      if (value !== undefined) return value
      try {
        const file = await buyerFiles.read(fileOf(key))
        return file && of.read(parseJson(await file.text()))
      } catch {
        return undefined
      }
    },
    async keep(keys, value) {
      for (const key of keys) known.set(key, value)
      const file = new Blob([writeJson(of.write(value))])
      // A full device only means that the next start begins with an empty page.
      await Promise.all(keys.map((key) => buyerFiles.write(fileOf(key), file))).catch(() => {})
    },
    async forget(key) {
      known.delete(key)
      await buyerFiles.remove(fileOf(key)).catch(() => {})
    },
  }
}
