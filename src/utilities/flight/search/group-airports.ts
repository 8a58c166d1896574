/*
 * Splits airports into titled groups for the station picker, and tells those in Vietnam by the
 * name of their country.
 */
import type { StationGroup } from '../../base/station-picker/pick-stations'
import type { Airport } from '../airport'

/** Those searched for lately come first, in the order of their codes; the others follow by country. */
export function groupAirports(
  airports: readonly Airport[],
  recentCodes: readonly string[],
  isInternational: boolean,
): readonly StationGroup<Airport>[] {
  // A repeated code counts once, and a code that isn't among the airports given is dropped.
  const recent = [...new Set(recentCodes)].flatMap((code) => airports.find((one) => one.code === code) ?? [])
  const others = airports.filter(({ code = '' }) => !recentCodes.includes(code))
  // Within the country all share one title, so they form a single group.
  const titleOf = ({ country = '' }: Airport) => (isInternational ? country : 'Xu hướng tìm kiếm')
  return [
    ...(recent.length > 0 ? [{ title: 'Tìm kiếm gần đây', stations: recent }] : []),
    ...[...new Set(others.map(titleOf))].map((title) => ({
      title,
      stations: others.filter((airport) => titleOf(airport) === title),
    })),
  ]
}

/**
 * An airport without a country counts as abroad.
 */
export const isInVietnam = ({ country }: Airport) => country === 'Việt Nam'
