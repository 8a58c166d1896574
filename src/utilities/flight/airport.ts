/*
 * Describes an airport as the service sends it, and how the station picker shows, searches and
 * compares it. Two airports are the same when their codes are, whatever their names.
 */
import { isNotEmpty } from '@/platform/format/empty'
import { matchText, removeAccents } from '@/platform/format/search-text'
import { maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import type { StationKind } from '../base/station-picker/station-kind'

export const Airport = record(
  {
    cityName: maybe.text(),
    name: maybe.text(),
    code: strict.text(),
    intl: maybe.bool(),
    /** "Việt Nam" for domestic ones. */
    country: maybe.text(),
    /** Search keys between commas. */
    skeys: maybe.text(),
  },
  { equalBy: ['code'] },
)
export type Airport = Of<typeof Airport>

/** How airports are picked for a flight. */
export const airportKind: StationKind<Airport> = {
  pickerName: ({ cityName = '' }) => cityName,
  pickerSubName: ({ code = '' }) => code,
  // Keys are tried one at a time, so letters from two of them don't add up to a match. Without
  // keys an airport is never found by typing.
  isMatch: ({ skeys }, typed) =>
    isNotEmpty(skeys) && skeys.split(',').some((key) => matchText(removeAccents(key), removeAccents(typed))),
  isSame: Airport.same,
}

export function fullAirportName({ intl, name = '' }: Airport): string {
  // An airport that doesn't say whether it is international is named as a domestic one.
  return `${intl ? 'Sân bay quốc tế' : 'Sân bay'} ${name}`
}
