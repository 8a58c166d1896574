import { PlacePredictions, placesOf } from '@/address/map/search/found-address'
import { lastLocation } from '@/address/map/search/search-address'
import { getStationData } from '@/grocery/base/station/get-station-data'
import type { JsonObject } from '@/platform/json/json-object'
import { mapResult } from '@/platform/result/result'
import { withExtraQueries } from '../station-api'

interface SearchAddressParam {
  searchTerm: string
  sessionToken: string
  /** More parameters by the names of the wire; "extra_queries" holds some as a link's query. */
  extraParams: JsonObject
}

/** The places that a typed text may mean. */
export async function searchPlaces({ searchTerm, sessionToken, extraParams }: SearchAddressParam) {
  const { extra_queries, ...params } = extraParams
  const query = { session_token: sessionToken, input: searchTerm, location: lastLocation(), ...params }
  const answer = await getStationData(
    withExtraQueries('/place/autocomplete', extraParams),
    query,
    PlacePredictions,
  )
  return mapResult(answer, placesOf)
}
