/*
 * Opens the passenger page of a flight booking with orders at home, abroad and almost out of time.
 */
import { openPage } from '@/utilities/base/utility-pages'
import { flightConfig } from '@/utilities/flight/flight-config'
import type { FlightOrder } from '@/utilities/flight/flight-order'
import { connectPhone } from '../../connect-phone'
import { SpecimenButton } from '../../specimen-button'
import { flightOrder, flightOrderAbroad } from '../../testing/flight-order'

connectPhone()

/**
 * The order is built on the tap, not at load, so heldSince lies 14 minutes and 48 seconds before
 * the page opens. Its config is put in place first, for the page to find.
 */
const open = (orderOf: () => FlightOrder) => () => {
  const order = orderOf()
  flightConfig.update(order.config)
  return openPage('flightPassengers', { order })
}

export default {
  'Who flies': (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={open(flightOrder)}>Nội địa</SpecimenButton>
      <SpecimenButton onTap={open(flightOrderAbroad)}>Quốc tế, khứ hồi</SpecimenButton>
      <SpecimenButton onTap={open(() => flightOrder({ heldSince: Date.now() - 14.8 * 60_000 }))}>
        Sắp hết giờ
      </SpecimenButton>
    </div>
  ),
}
