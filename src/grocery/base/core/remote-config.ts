import { getRemoteConfig } from '@/common/session/get-remote-config'
import { parseWhole, readText } from '@/platform/json/readers'
import { pause } from '@/platform/time/timer'

const keys = {
  home: 'og_home',
  homeWidget: 'og_home_widget',
  listing: 'og_listing',
  productCard: 'og_product_card',
  collection: 'og_collection',
  search: 'og_search',
} as const

type Key = keyof typeof keys

/** Which variant of a screen or an algorithm the host's experiments chose for this phone; 0 when it tells none. */
export function remoteConfig(key: Key): Promise<number> {
  values[key] ??= load(keys[key])
  return values[key]
}

/** Asks for all of them, so that screens needn't wait. */
export function initAlgoFromRemoteConfig(): void {
  for (const key of Object.keys(keys) as Key[]) void remoteConfig(key)
}

const values: { [K in Key]?: Promise<number> } = {}

async function load(key: string): Promise<number> {
  const late = pause(2000)
  const answer = await Promise.race([getRemoteConfig(key), late])
  return parseWhole(readText(answer?.value)) ?? 0
}
