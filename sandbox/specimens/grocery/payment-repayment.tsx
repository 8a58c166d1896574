/*
 * Shows paying again for an order: the whole page for an order placed on the spot, and its error
 * and section components on sample records. The page needs an order number that exists, so the
 * button places an order first; the components need none and read snake_case objects at load.
 */
import { ErrorEntity } from '@/grocery/base/dialogs/error-entity'
import { openPage } from '@/grocery/base/grocery-pages'
import { Repayment } from '@/grocery/base/orders/repayment'
import { RepaymentError } from '@/grocery/payment/repayment/repayment-error'
import { ProductSection, ShipmentSection } from '@/grocery/payment/repayment/repayment-sections'
import { findGoods } from '../../answers/grocery/goods'
import { connectPhone } from '../../connect-phone'
import { emoji } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'
import { orderGoods } from '../../testing/order-goods'

/**
 * The order matters: the phone is connected, then the goods are ordered, and only the awaited
 * number lets the page open. Each tap orders anew.
 */
async function openRepayment(): Promise<void> {
  connectPhone()
  const { orderNumber } = await orderGoods()
  void openPage('ogRepayment', { orderNumber })
}

/**
 * Its two actions cover both forms in use, a named action and a route, with the route as the
 * primary button.
 */
const closed = ErrorEntity.read({
  title: 'Đơn hàng đã bị huỷ',
  message: 'Thời gian thanh toán đã hết. Bạn đặt lại đơn mới nhé.',
  image: emoji('hourglass-done', { width: 400, background: '#FEF6F1' }),
  error_action: [
    { label: 'Về trang chủ', action: 'back-to-home' },
    { label: 'Xem đơn hàng', action: '/grelby/don-hang', is_primary_btn: true },
  ],
})

/**
 * slice allows at most five products; fewer matches simply give a shorter section. The station has
 * a name but no title, which is the case its caption below refers to.
 */
const order = Repayment.read({
  order_number: '240700101',
  customer_info: { full_name: 'Nguyễn Thu Hà', telephone: '0912345678' },
  station_info: {
    station_name: 'Trạm Kim Mã',
    station_phone: '02838001234',
    full_address: '214 Kim Mã, Phường Kim Mã, Quận Ba Đình, Hà Nội',
    delivery_duration_note: 'Nhận hàng <b>Thứ Sáu, 01/01</b>',
  },
  products_info: findGoods('a')
    .slice(0, 5)
    .map((good) => ({
      product_name: good.product_name,
      product_image: good.image,
      product_attribute: [{ label: 'Số lượng', value: '1' }],
    })),
})

/**
 * Passing undefined as the error shows what RepaymentError displays when there is no record to
 * take words from.
 */
export default {
  'The page of an unpaid order': <SpecimenButton onTap={openRepayment}>Thanh toán lại</SpecimenButton>,
  RepaymentError: <RepaymentError error={closed} />,
  'RepaymentError: without a word': <RepaymentError error={undefined} />,
  'Five products; a station without a title': (
    <div className="-m-16 flex flex-col gap-8 bg-surface">
      <ProductSection repayment={order} />
      <ShipmentSection repayment={order} />
    </div>
  ),
}
