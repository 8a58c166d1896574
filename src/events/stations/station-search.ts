import { Domain } from '@/common/services/domain'
import { createClient } from '@/platform/http/client'
import { list, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { mapResult, type Result } from '@/platform/result/result'
import { buyerHeaders } from '../base/services/event-client'

export const Station = record({
  code: text(),
  name: text(),
  address: text('full_address'),
  distance: text('distance_text'),
})
export type Station = Of<typeof Station>

/** Where stations are looked for: around a point, or around an address, which the server looks up. */
export type SearchPlace = { latitude: number; longitude: number } | { address: string }

/** The pickup stations around a place, the nearest first. */
export async function searchStations(place: SearchPlace): Promise<Result<readonly Station[], unknown>> {
  const query = 'address' in place ? { place_id: place.address } : place
  const answer = await client.get('qestras/search', { query, as: SearchAnswer })
  return mapResult(answer, ({ data }) => data.stations)
}

const client = createClient({
  base: () => `${Domain.OG_SITE_URL()}/api/v1`,
  headers: buyerHeaders,
  timeout: 10_000,
})

const SearchAnswer = record({ data: one(record({ stations: list(Station) })) })
