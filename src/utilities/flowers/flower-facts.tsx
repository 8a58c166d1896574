/*
 * Reads what an order's metadata says of its flowers, and shows parts of it: the rows on the page
 * after a payment, and the phone numbers for help. BoughtFlowers reads FlowerMetadata by itself
 * from metadata.details, whereas FlowerSupport gets it already read from its caller. The fields
 * are optional, so each view has to settle what a missing one becomes.
 */
import { TitleContentRow } from '@/common/ui/kit/title-content-row'
import { callPhoneNumber } from '@/platform/device/device-actions'
import { localTimeText } from '@/platform/format/date-texts'
import { DateTime } from '@/platform/format/date-time'
import { maybe } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import type { OrderDetail } from '../base/orders/order-detail'
import { RowItem } from '../base/orders/order-history-items'

/** What an order tells of its flowers. */
export const FlowerMetadata = record({
  supplier: maybe.text(),
  receiverName: maybe.text(),
  receiverPhoneNumber: maybe.text(),
  receiverAddress: maybe.text(),
  productName: maybe.text(),
  /** A text for people. */
  etaDeliveryTime: maybe.text(),
  /** The florist's. */
  note: maybe.text(),
  bookingStatus: maybe.text(),
  bookingStatusText: maybe.text(),
  updatedAt: maybe.date(),
  /** The order on the florist's site. */
  link: maybe.text(),
  payment: maybe.one(record({ discount: maybe.real() })),
  supportDetail: maybe.one(record({ zorvoPhone: maybe.text(), partnerPhone: maybe.text() })),
})
/**
 * Derived from the record above, so a field added or renamed there changes the type with it.
 */
export type FlowerMetadata = Of<typeof FlowerMetadata>

/** On the page that tells how a payment went. */
export function BoughtFlowers({ order }: { order: OrderDetail }) {
  const { status, metadata, paymentId = '', createdAt } = order
  // Any status but success shows nothing, and so does a success without metadata.
  if (status !== 'success' || !metadata) return null
  const { supplier = '', productName = '', etaDeliveryTime = '' } = FlowerMetadata.read(metadata.details)
  return (
    <div className="bg-white py-8">
      <RowItem isBold label="Nhà cung cấp" value={supplier} />
      <RowItem isBold label="Mã giao dịch" value={paymentId} />
      <RowItem isBold label="Ngày giao dịch" value={localTimeText(DateTime.parse(createdAt))} />
      <RowItem isBold label="Sản phẩm" value={productName} />
      <RowItem isBold label="Giao hàng dự kiến" value={etaDeliveryTime} />
    </div>
  )
}

/** Whom to call about the delivery, and about the payment. */
export function FlowerSupport({ metadata, phone }: { metadata: FlowerMetadata; phone?: string | undefined }) {
  // The number in supportDetail comes before the phone that the caller passes, which only steps in
  // when the former is undefined. The florist's number has no such fallback: without it, its row
  // is left out.
  const { partnerPhone, zorvoPhone = phone } = metadata.supportDetail ?? {}
  return (
    <div className="flex flex-col gap-8 text-14">
      {partnerPhone && <Phone title="Hỗ trợ giao hàng từ Beloved & Beyond" number={partnerPhone} />}
      {zorvoPhone && <Phone title="Hỗ trợ thanh toán từ Zorvo" number={zorvoPhone} />}
    </div>
  )
}

/**
 * The number is both the text shown and what is called, so it goes to callPhoneNumber just as
 * displayed.
 */
const Phone = ({ title, number }: { title: string; number: string }) => (
  <TitleContentRow items={[{ title, content: number }]} onTap={() => void callPhoneNumber(number)} />
)
