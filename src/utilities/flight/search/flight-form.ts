import { TripForm, type TripFormState } from '../../base/station-picker/trip-form'
import type { Airport } from '../airport'
import { otherFlightOrder } from '../change-order'
import { flightConfig } from '../flight-config'
import type { FlightOrder } from '../flight-order'
import type { PassengerCount } from '../flight-search'

/** What is filled in before flights are searched for. */
export type FlightForm = TripForm<Airport, PassengerCount>

export const emptyForm = (): FlightForm => new TripForm({ adult: 1, child: 0, infant: 0 })

/** The same trip as an order's, to be changed apart from it. */
export function formOf({ from, to, search }: FlightOrder): FlightForm {
  const form: FlightForm = new TripForm(search.passengers)
  form.change({ start: from, end: to, departure: search.departure, return: wayBackIn(search) })
  return form
}

const wayBackIn = ({ isRoundTrip, return: wayBack }: FlightOrder['search']) =>
  isRoundTrip ? wayBack : undefined

/** The order with which the search for a form begins; nothing while the form lacks something. */
export function orderOf(
  { start, end, departure, return: wayBack, passengers }: TripFormState<Airport, PassengerCount>,
  order: Pick<FlightOrder, 'category' | 'change' | 'sourceBlock'> & { isInternational: boolean },
): FlightOrder | undefined {
  if (!start || !end || !departure) return undefined
  const { isInternational, change, ...kept } = order
  const trip = { category: order.category, config: flightConfig.state, from: start, to: end }
  if (change) return otherFlightOrder(change, { ...trip, departure })
  const search = {
    from: start.code ?? '',
    to: end.code ?? '',
    departure,
    return: wayBack,
    isRoundTrip: wayBack !== undefined,
    isInternational,
    passengers,
  }
  return { ...kept, ...trip, search }
}
