/*
 * Shows the list of orders, single order cards in unusual states, and the progress bar of an
 * order. All cards start from one unpaid order row and replace only the members a case is about,
 * so a change to that row shows in each of them. The progress bars are computed from a step
 * number, a message and an optional failed step. The page itself is reached through buttons that
 * connect the phone first.
 */
import { openPage } from '@/grocery/base/grocery-pages'
import { OrderItem } from '@/grocery/orders/list/order-item'
import { ListOrder } from '@/grocery/orders/list/order-list'
import { OrderStatus } from '@/grocery/orders/status/order-status'
import { OrderStep } from '@/grocery/orders/status/order-step'
import type { JsonObject } from '@/platform/json/json-object'
import { rowOf } from '../../answers/grocery/orders'
import { addUnpaidOrder } from '../../answers/grocery/sample-orders'
import { connectPhone } from '../../connect-phone'
import { emoji, icon } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'

/**
 * The argument goes to the page unchanged; the buttons below pass '', 'today' and 'history', so a
 * further button needs a value the page understands.
 */
function openOrders(t: string): void {
  connectPhone()
  void openPage('ogOrderList', { t })
}

/**
 * Runs once, when the module loads, not on each render. The cards therefore share one order row,
 * and card must copy it instead of changing it.
 */
const unpaid = rowOf(addUnpaidOrder())
/**
 * The cast is needed because a JSON member has no precise type. It checks nothing at run time:
 * products must really be an array, or the destructuring throws and the module fails to load.
 */
const [line] = unpaid.products as readonly JsonObject[]

/**
 * The merge is shallow, so a changed member replaces the row's whole member. For example,
 * repayment_timestamp: {} drops the row's countdown instead of merging with it, and products
 * replaces the full list. An empty changes object shows the row as it is.
 */
const card = (changes: JsonObject, isGrouped = false) => (
  <div className="-m-16">
    <OrderItem
      order={ListOrder.read({ ...unpaid, ...changes })}
      tabId="inprogress"
      isGrouped={isGrouped}
      onRepurchase={() => {}}
      onRating={() => {}}
    />
  </div>
)

const buttons = {
  button_invoice: { label: 'Xuất hoá đơn' },
  button_repayment: { label: 'Thanh toán', is_primary: true },
  button_repurchase: { label: 'Mua lại' },
  button_feedback: { label: 'Khiếu nại' },
}

const transfer = {
  item_infos: [
    { label: 'Ngân hàng', displayed_value: 'Ngân hàng Sao' },
    { label: 'Số tài khoản', displayed_value: '<b>0123 456 789</b>', is_copyable: true },
  ],
  description: 'Ghi đúng nội dung để đơn hàng được xác nhận ngay.',
  qr_account: '',
}

/**
 * Step numbers in at and failed count from 1, while map's index counts from 0, hence index + 1 in
 * the comparisons. The default 0 for failed matches no step.
 */
const steps = (at: number, message: JsonObject, failed = 0) => (
  <OrderStatus
    steps={['Đã đặt', 'Chuẩn bị hàng', 'Đang giao', 'Đã nhận'].map((label, index) => {
      // Includes the current step. With at = 3, indexes 0, 1 and 2 pass and turn green, and index
      // 3 stays grey.
      const isPassed = index < at
      // Failure is tested first because a failed step can count as passed too. With at = 4 and
      // failed = 4, index 3 satisfies both tests and must come out red, while the three before it
      // stay green.
      const color = index + 1 === failed ? '#EE2624' : isPassed ? '#449460' : '#8B959E'
      // Only the current step receives the message and the border colour; the others get an empty
      // object and an empty string. That keeps a single message, and so a single countdown, in the
      // bar.
      return OrderStep.read({
        is_step_selected: index + 1 === at,
        step_id: index + 1,
        text_order_status: `<span style="color:${color}">${label}</span>`,
        icon_order_status: {
          icon: index === 3 ? '' : icon(stepIcons[index] ?? '', { color: '#FFFFFF' }),
          background_color: color,
          border_color: index + 1 === at ? '#D6EFDF' : '',
        },
        message_order_status: index + 1 === at ? message : {},
        is_order_failed: index + 1 === failed,
      })
    })}
    onTimeOut={() => {}}
  />
)

/**
 * Read when steps is called, not when it is defined, so it may stand below that function but must
 * stay above the export, whose entries call steps at once. It has three names for four steps, as
 * the last one is given no icon.
 */
const stepIcons = ['receipt', 'package', 'truck']

/**
 * The cases pair related members: the message with {time} comes with timestamp_remain, 90 here,
 * which supplies the time to fill in. The claim card reuses the row's first product twice, once
 * with an incident and a combo and once with the price 0đ, which makes it the gift. Its badge
 * colour is deliberately not a CSS colour.
 */
export default {
  'The page of the buyer’s orders': (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => openOrders('')}>Đang xử lý</SpecimenButton>
      <SpecimenButton onTap={() => openOrders('today')}>Nhận hôm nay</SpecimenButton>
      <SpecimenButton onTap={() => openOrders('history')}>Lịch sử</SpecimenButton>
    </div>
  ),
  'OrderItem: by bank transfer, with all buttons': card({
    order_payment_info_meta_data: transfer,
    order_button: buttons,
  }),
  'OrderItem: the time to pay ends after 5 seconds': card({
    repayment_timestamp: { label_remain: 'Thanh toán trong', timestamp_remain: '5' },
    order_button: buttons,
  }),
  'OrderItem: a claim, an incident, a combo, a gift, another order': card({
    repayment_timestamp: {},
    badge_order_status: { text: 'Màu không đọc được', text_color: 'đỏ', background_color: '' },
    order_message: { type: 'info', title: '', description: 'Đơn hàng được tách làm hai.' },
    claim_message: 'Khiếu nại của bạn đang được xử lý.',
    products: [
      {
        ...line,
        message_product_incident: 'Sản phẩm bị thiếu',
        icon_incident: emoji('warning'),
        client_sourcing_info: {
          title: 'Gồm <b>2 sản phẩm</b>',
          products: [
            { product_name: 'Cà rốt', price: '12.000đ', quantity: 1 },
            { product_name: 'Khoai tây', price: '18.000đ', origin_price: '20.000đ', quantity: 2 },
          ],
        },
      },
      { ...line, product_price: '0đ', product_list_price: '25.000đ' },
    ],
    reference_order_info: {
      text: 'Đơn hàng liên quan <b>240700099</b>',
      deeplink: '/grelby/thong-tin-don-hang?order_number=240700099',
      product_images: ['red-apple', 'egg', 'carrot', 'bread', 'banana'].map((name) => emoji(name)),
    },
    order_button: { button_rating: { label: 'Đánh giá' } },
  }),
  'OrderItem: below its station': card({}, true),
  'OrderStatus: to be paid': steps(1, {
    message: 'Thanh toán trong {time} để giữ đơn hàng.',
    type: 'warning',
    timestamp_remain: 90,
    link_detail: '/grelby',
  }),
  'OrderStatus: on its way': steps(3, { message: 'Hàng đến trước 18:00 hôm nay.', type: 'INFO' }),
  'OrderStatus: failed': steps(4, { message: 'Giao hàng không thành công.', type: 'error' }, 4),
}
