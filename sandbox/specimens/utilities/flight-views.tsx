/*
 * Shows the parts that flight pages are made of: the selected flight, the detail of the total,
 * passenger fields, luggage, booking codes, a banner and the result of a paid order. One flight
 * and one order are built at load and shared by the specimens about choosing and paying, while the
 * paid order is read from the sandbox's own answers. Fields and luggage hold state, so they can be
 * tried by hand; the bought tickets open as pages.
 */
import { useState } from 'react'
import { CalendarDay } from '@/platform/format/calendar-day'
import { Category } from '@/utilities/base/catalogue/category'
import { OrderDetail } from '@/utilities/base/orders/order-detail'
import type { Baggage } from '@/utilities/base/passengers/baggage'
import { openPage } from '@/utilities/base/utility-pages'
import { Flight } from '@/utilities/flight/flight'
import { FlightEvent } from '@/utilities/flight/flight-config'
import type { FlightOrder } from '@/utilities/flight/flight-order'
import { Insurance } from '@/utilities/flight/insurance'
import { BookingCode, BookingCodeStrip } from '@/utilities/flight/tickets/booking-code'
import { FlightResult } from '@/utilities/flight/tickets/flight-result'
import { AmountDetail } from '@/utilities/flight/views/amount-detail'
import { GuaranteeBanner } from '@/utilities/flight/views/guarantee-banner'
import {
  DayField,
  DocumentNumberField,
  FamilyNameField,
  GivenNamesField,
  PassengerEmailField,
  PassengerPhoneField,
} from '@/utilities/flight/views/passenger-fields'
import { LuggageRow, pickLuggage } from '@/utilities/flight/views/pick-luggage'
import { SelectedFlight } from '@/utilities/flight/views/selected-flight'
import { goods } from '../../answers/utilities/flight'
import { connectPhone } from '../../connect-phone'
import { emoji } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'

// Runs while the module loads, before a button can be tapped, so the ticket pages never open ahead
// of it.
connectPhone()

const flight = Flight.make({
  airline: 'VN',
  number: '207',
  logo: emoji('lotus', { width: 72, height: 46 }),
  from: 'HAN',
  to: 'SGN',
  departureTime: '2027-03-14T23:05:00',
  arrivalTime: '2027-03-15T01:10:00',
  adultFare: 1_290_000,
  adultTax: 320_000,
  childFare: 1_100_000,
})

/**
 * The order is filled just far enough for the total to have several parts: fares and tax from the
 * flight, luggage of 200,000 for an adult and insurance of 30,000 for one way. The day of the
 * search must match the departure of the flight, 14 March 2027.
 */
const order: FlightOrder = {
  category: Category.make({ id: 'air-ticket' }),
  search: {
    from: 'HAN',
    to: 'SGN',
    departure: new CalendarDay(2027, 3, 14),
    isRoundTrip: false,
    isInternational: false,
    passengers: { adult: 2, child: 1, infant: 0 },
  },
  departureFlight: flight,
  adults: [{ label: 'Adult', departureLuggage: { id: 'b', name: '20kg', amount: 200_000 } }],
  insurance: Insurance.make({ price: { oneWay: 30_000 } }),
}

/**
 * 0 kilos is falsy and so becomes the free cabin bag with the amount 0, while 20 gives the id b20,
 * the name "Gói 20kg" and the amount 200,000.
 */
const luggage: readonly Baggage[] = [0, 20, 30].map((kilos) => ({
  id: `b${kilos}`,
  name: kilos ? `Gói ${kilos}kg` : 'Hành lý xách tay 7kg',
  amount: kilos * 10_000,
}))

/**
 * The status is written after the spread, so the order counts as successful whatever the answer
 * says.
 */
const paidOrder = OrderDetail.read({
  ...goods('/flight/', { departureFlightId: 'VN.207.HAN.DAD' }),
  status: 'success',
})

function Fields() {
  // One record holds the texts of all fields, keyed by name. Two fields given the same name would
  // show and change the same text.
  const [texts, setTexts] = useState<Record<string, string>>({})
  // Gives a field its value and its handler in one spread. The empty string stands in until
  // something is typed, so the value is never undefined.
  const field = (name: string) => ({
    value: texts[name] ?? '',
    // The other texts are copied along, because setting the state replaces the whole record and
    // would otherwise empty the rest of the form.
    onChange: (text: string) => setTexts({ ...texts, [name]: text }),
  })
  return (
    <div className="flex flex-col gap-12">
      <FamilyNameField {...field('family')} />
      <GivenNamesField {...field('given')} />
      <DocumentNumberField {...field('number')} length={9} isCard={false} />
      <PassengerPhoneField {...field('phone')} />
      <PassengerEmailField {...field('email')} error="Vui lòng nhập email" />
      <DayField value="" onPick={() => {}} />
    </div>
  )
}

function Luggage() {
  const [chosen, setChosen] = useState(luggage[0])
  // When the picker resolves without a choice, the luggage chosen before stays. The row calls this
  // with void, since nothing there waits for the promise.
  const pick = async () => setChosen((await pickLuggage(luggage, chosen)) ?? chosen)
  return (
    <div className="-mx-16">
      <LuggageRow label="Bà TRAN MAI" value={chosen?.name ?? ''} onPick={() => void pick()} />
      <LuggageRow isEnabled={false} label="Ông LE VAN NAM" value="20kg" onPick={() => {}} />
    </div>
  )
}

/**
 * The codes are shown with and without a pnr, as a booking that isn't issued yet has an empty one;
 * the strips add whether the flight has been flown.
 */
export default {
  'A chosen flight, and the one back': (
    <>
      <SelectedFlight flight={flight} />
      <SelectedFlight flight={flight} isReturn />
    </>
  ),
  'What the total consists of': <AmountDetail order={order} onClose={() => {}} />,
  'Fields of a passenger': <Fields />,
  Luggage: <Luggage />,
  'Codes of bookings': (
    <div className="-mx-16 flex flex-col gap-8 bg-line p-16">
      <BookingCode pnr="KX7P2M" isIssued />
      <BookingCode pnr="" isIssued={false} />
      <BookingCodeStrip pnr="KX7P2M" isIssued isFlown={false} />
      <BookingCodeStrip pnr="KX7P2M" isIssued isFlown />
      <BookingCodeStrip pnr="" isIssued={false} isFlown />
    </div>
  ),
  'Late flights': (
    <GuaranteeBanner
      categoryId="air-ticket"
      event={FlightEvent.make({
        appHomeBanner: emoji('alarm-clock', { width: 750, height: 200, background: '#FEF6F1' }),
        homeDeepLink: 'https://help.zorvo.example/vi/articles/115010-tre-chuyen',
      })}
    />
  ),
  'What a paid order tells of its flights': (
    <div className="-m-16">
      <FlightResult order={paidOrder} />
    </div>
  ),
  'Bought tickets': (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => openPage('flightTickets')}>Vé của bạn</SpecimenButton>
      <SpecimenButton onTap={() => openPage('flightTicket', { id: 'F2' })}>Chưa xuất vé</SpecimenButton>
      <SpecimenButton onTap={() => openPage('flightTicket', { id: 'F0' })}>Không tìm thấy</SpecimenButton>
    </div>
  ),
}
