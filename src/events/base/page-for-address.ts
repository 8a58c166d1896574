/*
 * Gathers the address tables of the features into one list and asks the matching entries in turn
 * which page an address names; the first answer wins.
 */
import type { JsonObject } from '@/platform/json/json-object'
import { parseAddress } from '@/platform/navigation/address'
import type { EventAddresses } from './event-addresses'
import type { PageCall } from './event-pages'

const modules = import.meta.glob<EventAddresses>('/src/events/**/addresses.ts', {
  eager: true,
  import: 'default',
})

/**
 * More segments come first, so "su-kien/vong-quay" is asked before "su-kien".
 */
const places = Object.values(modules)
  .flatMap((addresses) => Object.entries(addresses))
  .map(([start, read]) => ({ start: start.split('/'), read }))
  .sort((one, other) => other.start.length - one.start.length)

/** The page for an address; nothing when no feature knows it. */
export function pageForAddress(url: string, data: JsonObject = {}): PageCall | undefined {
  const address = parseAddress(url)
  if (!address) return undefined
  // Split before decoding, so that the encoded slash in "a%2Fb" doesn't part the segment.
  const path = address.pathname.split('/').filter(Boolean).map(decoded)
  const query = address.searchParams
  for (const { start, read } of places) {
    if (!start.every((segment, place) => segment === path[place])) continue
    const call = read({ url, path: path.slice(start.length), query, data })
    // An entry may match and still answer nothing; shorter beginnings then get their turn.
    if (call) return call
  }
  return undefined
}

function decoded(segment: string): string {
  try {
    return decodeURIComponent(segment)
  } catch {
    // Malformed escapes such as "100%" make decoding throw; the segment is then compared as it
    // stands.
    return segment
  }
}
