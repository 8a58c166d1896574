import { goodsClient } from '@/common/services/goods-client'
import { tirselTokenForApiDomain, zorvoToken } from '@/common/session/final-user'
import { payingUser } from '@/common/session/goods-authorization'
import { safeParseToInt } from '@/platform/format/number'
import { segment } from '@/platform/http/address'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { or, strict } from '@/platform/json/fields'
import { fail, ok, type Result } from '@/platform/result/result'
import { BusConfig, busConfig } from './bus-config'
import { BusFilters, type FilterChoices, noChoices, writeChoices } from './bus-filters'
import type { BusOrder } from './bus-order'
import { BusStation } from './bus-station'
import { FoundTrips } from './bus-trip'
import { SeatMap } from './seat-map'

/** What the service wants from a buyer who may also be a guest. */
export async function busHeaders() {
  const user = await payingUser()
  return { Authorization: tirselTokenForApiDomain(user), 'zorvo-authorization': zorvoToken(user) }
}

/** Learns what the service knows of the buyer; a failure leaves `busConfig` as it is. */
export async function loadBusConfig(): Promise<void> {
  const answer = await goodsClient.get('bus-ticket/v1/user/configs', {
    as: BusConfig,
    headers: await busHeaders(),
  })
  if (answer.ok) busConfig.update(answer.value)
}

let known: readonly BusStation[] = []

/** All places that buses serve; they are asked for until they have come. */
export async function getBusStations(): Promise<Result<readonly BusStation[], HttpFailure | Refusal>> {
  if (known.length > 0) return ok(known)
  const answer = await goodsClient.get('bus-ticket/v1/bus/city_district', {
    as: or(strict.rows(BusStation), []),
    headers: { Authorization: tirselTokenForApiDomain(await payingUser()) },
  })
  if (answer.ok) known = answer.value
  return answer
}

export interface TripSort {
  field: 'time' | 'rating' | 'fare'
  isAscending: boolean
}

/** What a search goes by; the order tells its stations and its day. */
export interface TripSearch {
  order: BusOrder
  sort: TripSort
  choices: FilterChoices
}

export const searchTrips = async ({ order, sort, choices }: TripSearch, page: number) =>
  goodsClient.post(
    'bus-ticket/v1/bus/search',
    {
      page,
      pageSize: 20,
      from: safeParseToInt(order.from.id) ?? null,
      to: safeParseToInt(order.to.id) ?? null,
      date: order.day.toString(),
      sortField: sort.field,
      sortType: sort.isAscending ? 'asc' : 'desc',
      filters: writeChoices(choices),
    },
    { as: FoundTrips, headers: await busHeaders() },
  )

/** What the trips of a search can be narrowed by, and how many of them the choices leave. */
export const fetchBusFilters = ({ from, to, day }: BusOrder, choices = noChoices) =>
  goodsClient.post(
    'bus-ticket/v1/bus/search_filter',
    {
      from: from.id ?? null,
      to: to.id ?? null,
      date: day.toString(),
      filters: writeChoices(choices),
    },
    { as: BusFilters },
  )

export async function fetchSeatMap(tripCode: string | undefined) {
  if (!tripCode) return fail({ kind: 'unreadable' as const, error: new TypeError('The trip has no code') })
  return goodsClient.get(`bus-ticket/v1/bus/trip/${segment(tripCode)}/seat_map`, { as: SeatMap })
}
