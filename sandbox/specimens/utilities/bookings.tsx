/*
 * Draws buttons that open the request pages a customer can reach after a booking. Both kinds of
 * request share one sample booking, so the pages open on the same reservation.
 */
import { BookingService } from '@/utilities/base/bookings/booking-services-api'
import { openPage } from '@/utilities/base/utility-pages'
import { connectPhone } from '../../connect-phone'
import { SpecimenButton } from '../../specimen-button'

connectPhone()

const booking = { category: 'bus-ticket', reservationId: '4711' }
const contact = { name: 'Trần Mai', phone: '0901234567', email: 'mai@thu.example' }

/**
 * Booking and contact are spread flat beside the service, so their keys must stay distinct, or a
 * later value would overwrite an earlier one.
 */
const ask = (id: number, type: string, name: string) => (
  <SpecimenButton
    onTap={() =>
      openPage('bookingRequest', { ...booking, ...contact, service: BookingService.make({ id, type, name }) })
    }
  >
    {name}
  </SpecimenButton>
)

export default {
  'After a booking': (
    <div className="flex flex-wrap gap-8">
      {ask(3, 'INVOICE', 'Yêu cầu xuất hóa đơn')}
      {ask(4, 'OTHER', 'Thay đổi khác')}
      <SpecimenButton onTap={() => openPage('bookingRequests', booking)}>Các yêu cầu của bạn</SpecimenButton>
    </div>
  ),
}
