/*
 * Shows the flight out and, if `wayBackOf` finds one, the flight back below it. The dashed line
 * needs both, so a single flight stands without it.
 */
import { DashedLineDivider } from '@/common/ui/media/dividers'
import { type FlightOrder, wayBackOf } from '../flight-order'
import { SelectedFlight } from '../views/selected-flight'

export function ChosenFlights({ order }: { order: FlightOrder }) {
  const { departureFlight } = order
  const wayBack = wayBackOf(order)
  return (
    <>
      {departureFlight && <SelectedFlight flight={departureFlight} />}
      {departureFlight && wayBack && <DashedLineDivider />}
      {wayBack && <SelectedFlight flight={wayBack} isReturn />}
    </>
  )
}
