import { isNotEmpty } from '@/platform/format/empty'
import { matchText } from '@/platform/format/search-text'
import { strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import type { StationKind } from '../base/station-picker/station-kind'

export const Airport = record(
  {
    cityName: strict.text(),
    name: strict.text(),
    code: strict.text(),
    intl: strict.bool(),
    /** "Việt Nam" for domestic ones. */
    country: strict.text(),
    /** Search keys between commas. */
    skeys: strict.text(),
  },
  { equalBy: ['code'] },
)
export type Airport = Of<typeof Airport>

/** How airports are picked for a flight. */
export const airportKind: StationKind<Airport> = {
  pickerName: ({ cityName = '' }) => cityName,
  pickerSubName: ({ code = '' }) => code,
  isMatch: ({ skeys }, typed) => isNotEmpty(skeys) && skeys.split(',').some((key) => matchText(key, typed)),
  isSame: Airport.same,
}

export function fullAirportName({ intl, name = '' }: Airport): string {
  return `${intl ? 'Sân bay quốc tế' : 'Sân bay'} ${name}`
}
