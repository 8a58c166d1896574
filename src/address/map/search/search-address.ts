import { Domain } from '@/common/services/domain'
import { getLatitude, getLongitude } from '@/common/session/local-location-manager'
import { createClient, type HttpFailure } from '@/platform/http/client'
import { one } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { mapResult, type Result } from '@/platform/result/result'
import { type FoundAddress, PlacePredictions, placesOf } from './found-address'

/** The places that a typed text may mean, those near the buyer first. */
export type SearchPlaces = (input: string) => Promise<Result<readonly FoundAddress[], HttpFailure>>

/** The search of one of the services that find places: they differ in where they are asked. */
export function searchPlacesAt(base: () => string, path: string): SearchPlaces {
  const client = createClient({
    base,
    headers: () => ({ 'Content-Type': 'application/json', Accept: 'application/json' }),
    timeout: 10_000,
  })
  return async (input) => {
    const answer = await client.get(path, {
      query: { input, location: lastLocation() },
      as: record({ data: one(PlacePredictions) }),
    })
    return mapResult(answer, ({ data }) => placesOf(data))
  }
}

/** The grocery's own search, which the map uses as well. */
export const searchAddress = searchPlacesAt(Domain.OG_SITE_URL, '/api/v1/place/autocomplete')

/** Where the phone was last seen, as place searches take it. */
export function lastLocation(): string | undefined {
  const [latitude, longitude] = [getLatitude(), getLongitude()]
  return latitude !== 0 && longitude !== 0 ? `${latitude},${longitude}` : undefined
}
