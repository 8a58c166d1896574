/*
 * Shows a past delivery as rows, after a payment and in the order history. deliveryIn reads the
 * delivery from a payment's details, and BoughtDelivery puts supplier, payment and arrival around
 * the rows of DeliveryFacts. DeliveryFacts and DeliverySupport take a PastOrder that has already
 * been read, so they don't depend on where it was kept.
 */
import { TitleContentRow } from '@/common/ui/kit/title-content-row'
import { callPhoneNumber } from '@/platform/device/device-actions'
import { localTimeText } from '@/platform/format/date-texts'
import { DateTime } from '@/platform/format/date-time'
import { formatCurrencyD } from '@/platform/format/money'
import { readMap } from '@/platform/json/readers'
import type { OrderDetail } from '../../base/orders/order-detail'
import { RowItem } from '../../base/orders/order-history-items'
import { PastOrder } from '../delivery-records'

export const deliveryIn = ({ metadata }: OrderDetail): PastOrder => PastOrder.read(readMap(metadata?.details))

/** On the page that tells how a payment went. */
export function BoughtDelivery({ order }: { order: OrderDetail }) {
  const { status, metadata, paymentId = '', createdAt } = order
  // Nothing is drawn until the payment has succeeded and carries metadata, so deliveryIn isn't
  // reached without it here.
  if (status !== 'success' || !metadata) return null
  const delivery = deliveryIn(order)
  return (
    <div className="bg-white py-8">
      <RowItem isBold label="Nhà cung cấp" value={delivery.supplier} />
      <RowItem isBold label="Mã giao dịch" value={paymentId} />
      {createdAt && (
        <RowItem isBold label="Ngày giao dịch" value={localTimeText(DateTime.parse(createdAt))} />
      )}
      <DeliveryFacts delivery={delivery} />
      {delivery.arrival && (
        <RowItem isBold label="Được giao hàng bởi Gas24H dự kiến" value={delivery.arrival} />
      )}
    </div>
  )
}

/** Who gets what, and where. */
export function DeliveryFacts({ delivery }: { delivery: PastOrder }) {
  const { firstName, lastName, phone, address, products, payment, gift } = delivery
  // Only the first product is shown, and an empty list leaves out both the name and the quantity
  // row. The quantity is the product's own, else the delivery's, else 1.
  const [product] = products
  // A missing payment or discount counts as 0. Above 0 the discount row takes the gift's place, so
  // the two never appear together.
  const discount = payment?.discount ?? 0
  return (
    <>
      <RowItem isBold label="Họ tên người nhận" value={`${firstName} ${lastName}`.trim()} />
      <RowItem isBold label="Số điện thoại người nhận" value={phone} />
      <RowItem isBold label="Địa chỉ giao hàng" value={address} />
      {product && <RowItem isBold label="Sản phẩm" value={product.name} />}
      {product && (
        <RowItem isBold label="Số lượng" value={String(product.quantity ?? delivery.quantity ?? 1)} />
      )}
      {discount > 0 ? (
        <RowItem isBold label="Giảm giá" value={`-${formatCurrencyD(discount)}`} />
      ) : (
        gift && <RowItem isBold label="Quà tặng" value={gift} />
      )}
    </>
  )
}

/** Whom to call about the delivery, and about the payment. */
export function DeliverySupport({ delivery: { support } }: { delivery: PastOrder }) {
  // Each number that is present becomes a row that calls it on a tap. Without support details both
  // are undefined and no row is drawn.
  const phones = [
    ['Hỗ trợ giao hàng từ Gas24H', support?.partnerPhone],
    ['Hỗ trợ thanh toán từ Zorvo', support?.zorvoPhone],
  ] as const
  return (
    <div className="flex flex-col gap-8 text-14">
      {phones.map(
        ([title, number]) =>
          number && (
            <TitleContentRow
              key={title}
              items={[{ title, content: number }]}
              onTap={() => void callPhoneNumber(number)}
            />
          ),
      )}
    </div>
  )
}
