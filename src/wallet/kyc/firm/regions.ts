/*
 * Fetches the places and nations that a firm's form offers, and checks the shape of both answers
 * while reading them. Two requests run side by side, and the result is either complete or the
 * failure of one of them. Cities and nations are sorted; districts and wards keep the order in
 * which they came.
 */
import { or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { ok, type Result } from '@/platform/result/result'
import type { WalletFailure } from '../../base/client/open-answer'
import { walletClient } from '../../base/client/wallet-client'

const City = record({ cityID: strict.int(), name: or(strict.text(), ''), order: or(strict.int(), 0) })
export type City = Of<typeof City>

const District = record({ cityID: strict.int(), districtID: strict.int(), name: or(strict.text(), '') })
export type District = Of<typeof District>

const Ward = record({
  cityID: strict.int(),
  districtID: strict.int(),
  wardID: strict.int(),
  name: or(strict.text(), ''),
})
export type Ward = Of<typeof Ward>

/**
 * The answer's countryName and position are read into name and order, so nations can be sorted by
 * inOrder and listed just like cities.
 */
const Nation = record({
  id: strict.int(),
  name: or(strict.text('countryName'), ''),
  order: or(strict.int('position'), 0),
})
export type Nation = Of<typeof Nation>

/** Where a firm can have its seat, and where people can come from. */
export interface Regions {
  cities: readonly City[]
  /**
   * A flat list for the whole country; the form filters it by cityID.
   */
  districts: readonly District[]
  wards: readonly Ward[]
  nations: readonly Nation[]
}

export async function fetchRegions(): Promise<Result<Regions, WalletFailure>> {
  const client = walletClient('open')
  const [places, nations] = await Promise.all([
    client.get('/api/mobile/addressconfig', {
      as: record({ cities: strict.rows(City), districts: strict.rows(District), wards: strict.rows(Ward) }),
    }),
    client.get('/api/mobile/addressconfig/country', { as: strict.rows(Nation) }),
  ])
  // If both requests fail, the failure of the places is the one reported.
  if (!places.ok) return places
  if (!nations.ok) return nations
  // A list missing from the answer becomes empty instead of failing the whole fetch.
  const { cities = [], districts = [], wards = [] } = places.value
  return ok({ cities: inOrder(cities), districts, wards, nations: inOrder(nations.value ?? []) })
}

/**
 * Copies before sorting, so the parsed answer isn't changed. Orders 2, 0, 1 become 0, 1, 2, and
 * equal orders keep their sequence.
 */
const inOrder = <T extends { order: number }>(places: readonly T[]): readonly T[] =>
  places.toSorted((one, other) => one.order - other.order)
