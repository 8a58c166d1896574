import type { JsonObject } from '@/platform/json/json-object'
import { readMap, readText } from '@/platform/json/readers'
import type { Codec } from '@/platform/json/record'

/** How something can be shared: its long link, and all that the service for short links wants back. */
export interface MetaData {
  readonly shareLink: string
  readonly rawData: JsonObject
}

export const MetaData: Codec<MetaData> = {
  read(value) {
    const rawData = readMap(value)
    return { shareLink: readText(rawData.share_link), rawData }
  },
  write: ({ rawData }) => rawData,
}
