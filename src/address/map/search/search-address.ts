import { Domain } from '@/common/services/domain'
import { getLatitude, getLongitude } from '@/common/session/local-location-manager'
import { createClient } from '@/platform/http/client'
import { one } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { PlacePredictions, placesOf } from './search-address-entity'

const placeClient = createClient({
  base: Domain.OG_SITE_URL,
  headers: () => ({ 'Content-Type': 'application/json', Accept: 'application/json' }),
  timeout: 10_000,
})

/** The places that a typed text may mean, those near the buyer first. */
export async function searchAddress(input: string) {
  const answer = await placeClient.get('/api/v1/place/autocomplete', {
    query: { input, location: lastLocation() },
    as: record({ data: one(PlacePredictions) }),
  })
  return mapResult(answer, ({ data }) => placesOf(data))
}

/** Where the phone was last seen, as place searches take it. */
export function lastLocation(): string | undefined {
  const [latitude, longitude] = [getLatitude(), getLongitude()]
  return latitude !== 0 && longitude !== 0 ? `${latitude},${longitude}` : undefined
}
