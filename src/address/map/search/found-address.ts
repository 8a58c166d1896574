import { buyerPreferences } from '@/common/session/buyer'
import { list, maybe, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A place that was found by typing. Each wing's search knows some of the members beyond the first three. */
export const FoundAddress = record(
  {
    name: text(),
    address: text(),
    placeId: text('place_id'),
    goongPlaceId: maybe.text('goong_place_id'),
    reference: maybe.text(),
    lat: maybe.text(),
    long: maybe.text(),
  },
  { omitAbsent: true },
)
export type FoundAddress = Of<typeof FoundAddress>

/** The places that a search suggests, as the services write them. */
export const PlacePredictions = record({
  predictions: list(
    record({
      texts: one(record({ name: text('main_text') }), 'structured_formatting'),
      address: text('description'),
      placeId: text('place_id'),
      goongPlaceId: maybe.text('goong_place_id'),
      reference: maybe.text(),
    }),
  ),
})

export const placesOf = ({ predictions }: Of<typeof PlacePredictions>): readonly FoundAddress[] =>
  predictions.map(({ texts, ...place }) => ({ ...place, name: texts.name }))

/** The places that the buyer chose last, in any wing; the newest first. */
export const getSearchHistory = (): readonly FoundAddress[] => places.read(buyerPreferences.json(historyKey))

/** Puts a place at the top. What other wings know of it stays with it. */
export function saveSearchHistory(place: FoundAddress): void {
  const history = getSearchHistory()
  const known = history.find((other) => isSame(other, place))
  const others = history.filter((other) => other !== known)
  const merged = { ...(known && FoundAddress.write(known)), ...FoundAddress.write(place) }
  const latest = [FoundAddress.read(merged), ...others].slice(0, most)
  buyerPreferences.set(historyKey, places.write(latest))
}

const historyKey = 'SEARCH_HISTORY_KEY'
const most = 5
const places = list(FoundAddress)

const isSame = (one: FoundAddress, other: FoundAddress) =>
  one.placeId === other.placeId && (one.placeId !== '' || one.address === other.address)
