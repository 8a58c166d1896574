/*
 * Lays out an order for reading before it is paid: the trip with its seats and points in one card,
 * the buyer's contact in another. It only reads the order, and parts that aren't filled in yet are
 * passed on as undefined instead of failing. The notice about invoices stands apart and needs no
 * order.
 */
import type { ReactNode } from 'react'
import { BaseCard } from '@/common/ui/kit/base-card'
import { dateText } from '@/platform/format/date-texts'
import { hoursAndMinutes } from '@/platform/format/time-texts'
import { fullName } from '../../base/passengers/passenger-info'
import { addressOf, type ChosenPoint, type TripOrder } from '../bus-order'
import { Fact, Note } from '../fact'
import { seatCodes } from '../seat-map'

/** What is being paid for, and who gets it. */
export function OrderSummary({ order }: { order: TripOrder }) {
  // Without seats the count reads 00; it is padded to two digits, so 3 seats read 03 and 12 stay
  // 12.
  const { trip, seats = [], pickup, dropOff, contact } = order
  const { schedule } = trip.route
  return (
    <div className="flex flex-col gap-8">
      <Card title="Thông tin vé">
        <dl className="flex flex-col gap-12">
          <Fact name="Nhà xe">{trip.company.name}</Fact>
          <Fact name="Loại xe">{schedule.vehicleType}</Fact>
          <Fact name="Số lượng ghế">{String(seats.length).padStart(2, '0')}</Fact>
          <Fact name="Vị trí ghế">
            {seatCodes(seats)}
            {schedule.mayChangeSeats && ' (Có thể thay đổi)'}
          </Fact>
          <Fact name="Ngày đi">{dateText(schedule.departure?.toLocal())}</Fact>
          <Fact name="Điểm đón">{placeAndTime(pickup)}</Fact>
          <Fact name="Điểm trả">{placeAndTime(dropOff)}</Fact>
        </dl>
      </Card>
      <Card title="Thông tin người đặt vé">
        <dl className="flex flex-col gap-12">
          <Fact name="Họ và tên">{contact && fullName(contact)}</Fact>
          <Fact name="Số điện thoại">{contact?.phone}</Fact>
          <Fact name="Email">{contact?.email}</Fact>
          {contact?.idNumber && <Fact name="Số CMND/Thẻ căn cước">{contact.idNumber}</Fact>}
          <Note>{contact?.note}</Note>
        </dl>
      </Card>
    </div>
  )
}

/**
 * A point that wasn't chosen stays undefined. The trim removes the blank that remains when the
 * address is empty.
 */
const placeAndTime = (chosen: ChosenPoint | undefined) =>
  chosen && `${hoursAndMinutes(chosen.point.time)} ${addressOf(chosen)}`.trim()

/**
 * Exported by itself, so whoever shows the summary decides whether and where this goes.
 */
export const NoInvoice = () => (
  <Card title="Hoá đơn">
    Hiện tại Zorvo không xuất hóa đơn cho dịch vụ này. Bạn vui lòng liên hệ trực tiếp với nhà xe nếu có nhu
    cầu.
  </Card>
)

/**
 * The common frame of the cards here, which gives them the same heading and spacing.
 */
const Card = ({ title, children }: { title: string; children: ReactNode }) => (
  <BaseCard hasShadow={false} className="p-16 text-14 text-utility-ink">
    <h2 className="mb-12 font-bold text-16">{title}</h2>
    {children}
  </BaseCard>
)
