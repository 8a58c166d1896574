/*
 * Finds coordinates for places, from the texts they already carry or by asking the storefront
 * service. Each lookup gives undefined when it fails or yields no usable position, so callers have
 * one case to handle.
 */
import type { MapPoint } from '@/address/base/map-point'
import type { FoundAddress } from '@/address/map/search/found-address'
import { searchPlacesAt } from '@/address/map/search/search-address'
import { Domain } from '@/common/services/domain'
import { one, real, text } from '@/platform/json/fields'
import { readReal } from '@/platform/json/readers'
import { record } from '@/platform/json/record'
import { storefrontClient } from '../../base/storefront-client'

export interface LocatedPlace extends MapPoint {
  address: string
}

export const searchPlaces = searchPlacesAt(Domain.SHOP_HOME_URL, '/api/mobile/v1/goong/autocomplete')

/** Where a place or an address lies, as far as its texts tell; unknown ones hold nothing, or zeros. */
export function pointIn(place: {
  lat?: string | undefined
  long?: string | undefined
}): MapPoint | undefined {
  const point = { lat: readReal(place.lat), long: readReal(place.long) }
  return isKnown(point) ? point : undefined
}

/** Finds a place that the search has suggested. */
export async function findSuggested({ placeId, address }: FoundAddress) {
  // The place id is tried first; if it yields nothing, the address text is looked up in a second
  // request.
  return (await find('/api/mobile/v1/goong/get-lat-long', { place_id: placeId })) ?? findByAddress(address)
}

export const findByAddress = (input: string) => find('/api/mobile/v1/goong/get-place', { input })

async function find(path: string, query: Record<string, string>): Promise<LocatedPlace | undefined> {
  const answer = await storefrontClient.get(path, { query, as: Found })
  // The reason of a failure is dropped here: to callers it looks the same as a place that wasn't
  // found.
  if (!answer.ok) return undefined
  const { address, geometry } = answer.value.data.result
  return isKnown(geometry.location) ? { address, ...geometry.location } : undefined
}

const Found = record({
  data: one(
    record({
      result: one(
        record({
          address: text('formatted_address'),
          geometry: one(record({ location: one(record({ lat: real(), long: real('lng') })) })),
        }),
      ),
    }),
  ),
})

/**
 * Both numbers must differ from zero: a latitude of 10.7 with a longitude of 0 is unknown.
 */
const isKnown = ({ lat, long }: MapPoint): boolean => lat !== 0 && long !== 0
