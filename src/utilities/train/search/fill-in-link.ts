import type { TripForm } from '../../base/station-picker/trip-form'
import { tripIn } from '../../base/station-picker/trip-link'
import type { TrainStation } from '../railway'

export const mostPassengers = 4

/** Takes over what a link tells of a trip, as far as it can be used. */
export function fillInLink(form: TripForm<TrainStation>, link: URL, stations: readonly TrainStation[]): void {
  const { from, to, departure, return: wayBack } = tripIn(link)
  const stationAt = (code: string | undefined) =>
    stations.find((station) => station.code?.toLowerCase() === code?.toLowerCase())
  const [start, end] = [stationAt(from), stationAt(to)]
  form.takeDates(departure, wayBack)
  form.change({ ...(start && { start }), ...(end && end !== start && { end }) })
  const passengers = Number(link.searchParams.get('sl'))
  if (Number.isInteger(passengers) && passengers >= 1 && passengers <= mostPassengers) {
    form.change({ passengers })
  }
}
