import { getBaseUrlParams } from '@/grocery/base/core/chosen-station'
import { FoundStations } from '@/grocery/base/station/found-stations'
import { getStationData } from '@/grocery/base/station/get-station-data'
import type { JsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { mapResult } from '@/platform/result/result'

/** What the buyer reads when a request has failed. */
export const tryAgainText = 'Đã có lỗi xảy ra. Vui lòng thử lại'

/** Which stations are of use: those that have a cabinet of a kind, in a region, at a time. */
export interface StationFilter {
  cabinetType?: number | undefined
  cityId?: number | undefined
  deliveryTimestamp?: string | undefined
}

export interface SearchStationParam extends StationFilter {
  latitude?: number
  longitude?: number
  /** The address of a chosen place, which the server looks up. */
  placeId?: string
  /** The search by which the place was found. */
  sessionToken?: string
  searchName?: string
  /** More parameters by the names of the wire; "extra_queries" holds some as a link's query. */
  extraParams?: JsonObject | undefined
}

/** The stations near a position or a place, or with a name. */
export function searchStation({ extraParams = {}, ...param }: SearchStationParam) {
  const query = {
    latitude: param.latitude || undefined,
    longitude: param.longitude || undefined,
    place_id: param.placeId || undefined,
    session_token: param.sessionToken || undefined,
    ...filterQuery(param),
    search_name: param.searchName || undefined,
    ...extraParams,
  }
  return getStationData(withExtraQueries('/qestras/search', extraParams), query, FoundStations)
}

/** The filters that are set, by the names of the wire: an absent one mustn't take another's place. */
export function filterQuery({ cabinetType, cityId, deliveryTimestamp }: StationFilter): JsonObject {
  const filters = { cabinet_type: cabinetType, city_id: cityId, delivery_timestamp: deliveryTimestamp }
  return Object.fromEntries(
    Object.entries(filters).filter(([, value]) => value !== undefined && value !== ''),
  )
}

/** The stations near the buyer's own one that can take certain goods. */
export function fetchFilterStation({
  latitude = 0,
  longitude = 0,
  cityId = 0,
  cabinetType,
  deliveryTimestamp,
}: StationFilter & { latitude?: number | undefined; longitude?: number | undefined }) {
  const isPlaced = latitude !== 0 && longitude !== 0
  const query = {
    action: '1',
    cabinet_type: cabinetType,
    city_id: cityId,
    delivery_timestamp: deliveryTimestamp || undefined,
    ...(isPlaced && { latitude, longitude }),
  }
  return getStationData('/qestras/search', query, FoundStations)
}

/** The stations that suit the buyer, as far as the server knows them. */
export const getSuggestionStations = async () =>
  mapResult(
    await getStationData('/qestras/recommend-station', getBaseUrlParams(), FoundStations),
    ({ stations }) => stations,
  )

/** Puts the caller's ready query behind a path. */
export function withExtraQueries(path: string, extraParams: JsonObject): string {
  const queries = readText(extraParams.extra_queries)
  return queries ? `${path}?${queries}` : path
}
