import { tryParseJson } from '@/platform/json/json'
import type { JsonObject } from '@/platform/json/json-object'
import { readMap } from '@/platform/json/readers'
import { parseAddress } from '@/platform/navigation/address'

interface OldSaleLink {
  address: string
  /** Asks for the mall's deals only. */
  isMall: boolean
  /** What the deals are asked for with besides. */
  parameters: JsonObject
}

/** Reads a link to the daily sale, out of another one if the app has wrapped it. */
export function readOldSaleLink(url: string): OldSaleLink {
  const address = targetOf(url)
  const { pathname = '', searchParams } = parseAddress(address.toLowerCase()) ?? {}
  const status = searchParams?.get('special_status')
  const isMall = searchParams?.get('mall') === '1' || (!status && /(^|\/)su-kien\/mall(\/|$)/.test(pathname))
  if (isMall) return { address, isMall, parameters: { special_status: 2 } }
  return { address, isMall, parameters: status ? { special_status: status } : {} }
}

function targetOf(url: string): string {
  const query = parseAddress(url)?.searchParams
  const target = query?.get('target_url')
  if (target) return target
  const { target_url } = readMap(tryParseJson(query?.get('al_applink_data') ?? ''))
  return typeof target_url === 'string' ? target_url : url
}
