/*
 * Builds the page shown after an order is placed, from the stored order alone. One flag, `isPaid`,
 * steers nearly everything: a paid order gets thanks, points, invoice, calendar entry, gift
 * vouchers and widgets, while an unpaid one gets the failure text and two ways to go on. The
 * station block is the same for both. Vouchers and widgets are constants built once at load and
 * shared by the answers.
 */
import { formatCurrencyD } from '@/platform/format/money'
import type { JsonObject } from '@/platform/json/json-object'
import { emoji, icon } from '../../pictures'
import { scene } from './home-scenes'
import type { Order } from './order-store'

/** How an order stands: paid, or with the ways to pay it still. */
export function resultOf(order: Order) {
  // Only read here. Whoever wants the paid page has to set `isPaid` on the order before calling.
  const { number, isPaid, paymentMethod, grandTotal } = order
  // The blocks spread with `isPaid &&` add no keys at all for an unpaid order, since spreading
  // false adds nothing. Points follow the checkout's rule of one per full 1,000, so 234,500 gives
  // "234". The calendar time is in seconds, hence the division of `Date.now()`, and lies 24 hours
  // after the moment of the answer, so it moves with each call.
  return {
    order_payment_status: isPaid ? 'success' : 'error',
    order_payment_info: {
      payment_title: isPaid ? 'Đặt hàng thành công' : 'Thanh toán chưa thành công',
      payment_message: isPaid ? 'Cảm ơn bạn đã mua hàng tại Grelby.' : '',
      payment_message_fail: isPaid ? '' : 'Đơn hàng được giữ trong <b>15 phút</b> để bạn thanh toán lại.',
      logo_order: emoji(isPaid ? 'party-popper' : 'hourglass-not-done', { width: 280 }),
      label_order_number: 'Mã đơn hàng',
      value_order_number: number,
      label_grand_total: 'Tổng thanh toán',
      value_grand_total: formatCurrencyD(grandTotal),
      label_payment_method: 'Thanh toán bằng',
      name_payment_method: paymentMethod.payment_title,
      logo_payment_method: paymentMethod.logo,
      ...(isPaid && {
        label_glimro: 'Điểm nhận được',
        value_glimro: String(Math.floor(grandTotal / 1000)),
        label_delivery_fee: 'Phí giao hàng',
        value_delivery_fee: order.isD2d ? formatCurrencyD(15_000) : 'Miễn phí',
        invoice: {
          label: 'Hoá đơn VAT',
          value: '<a>Yêu cầu xuất hoá đơn</a>',
          tooltip_text: 'Bạn có thể yêu cầu hoá đơn trong ngày đặt hàng.',
          deeplink: `/grelby/yeu-cau-hoa-don?order_number=${number}`,
        },
      }),
    },
    order_station_info: stationOf(order),
    order_actions: isPaid ? afterPaying(number) : toPay(number),
    ...(isPaid && {
      order_calendar_info: {
        title: 'Nhận hàng Grelby',
        description: `Đơn hàng ${number}`,
        delivery_timestamp: String(Math.floor(Date.now() / 1000) + 24 * 3600),
      },
      promotion_info: { promotion_gift_vouchers: gifts },
      tracking_info: { source_item_type_str: 'normal' },
      widgets: [cards, deals],
    }),
  }
}

/**
 * For door delivery the name is left blank and the title changes, but code, address and position
 * still come from the order's station.
 */
const stationOf = ({ station, isD2d, deliveryText }: Order) => ({
  station_code: station.code,
  station_name: isD2d ? '' : station.name,
  station_title: isD2d ? 'Giao đến' : 'Nhận hàng tại',
  full_address: station.full_address,
  latitude: station.lat,
  longitude: station.lng,
  delivery_time_note: deliveryText,
  is_d2d: isD2d,
  zalo_group: station.zalo_group,
})

/**
 * The order number goes straight into the link's query, so it has to be text that needs no
 * escaping there.
 */
const afterPaying = (number: string): JsonObject[] => [
  { type: '1', label: 'Xem đơn hàng', action: `/grelby/thong-tin-don-hang?order_number=${number}` },
  { type: '2', label: 'Tiếp tục mua sắm', action: 'back-to-home', is_primary_btn: true },
]

/**
 * Both actions carry the order number in `meta_data`, because changing the method and paying again
 * concern this stored order and don't make a new one.
 */
const toPay = (order_number: string): JsonObject[] => [
  { type: '0', label: 'Đổi phương thức', action: 'change-payment-method', meta_data: { order_number } },
  {
    type: '3',
    label: 'Thanh toán lại',
    action: 'repayment',
    is_primary_btn: true,
    meta_data: { order_number },
  },
]

const gift = (voucher_name: string, voucher_name_color: string) => ({
  voucher_field_message: 'Quà tặng cho đơn hàng của bạn, đã lưu vào kho ưu đãi',
  voucher_title: 'Grelby',
  voucher_logo: icon('shopping-cart', { color: '#EE2624', width: 32 }),
  voucher_name,
  voucher_name_color,
  label_end_date: 'HSD:',
  value_end_date: '31/12',
})
/**
 * `gift` is called while the module loads, so it must stand above this line; a const can't be used
 * before its declaration has run. The helpers further up may follow `resultOf`, since they run
 * only when it is called.
 */
const gifts = [
  gift('Giảm 30.000đ cho đơn sau từ 200.000đ', '#EE2624'),
  gift('Miễn phí giao tận nơi', '#0D8183'),
]

const cards = {
  type: 'ProductCardsWidget',
  path: '/api/v2/product/collection/list',
  params: 'collection=cheap&page_id=og_thankyoupage',
  title: { icon_image: emoji('shopping-cart'), text_name: 'Mua thêm cho lần sau' },
}
/**
 * The picture is drawn once at load. The remaining time is fixed text, so it starts afresh with
 * each answer and doesn't count down here.
 */
const deals = {
  type: 'C2CDealWidget',
  path: '/api/v2/flash-sale/c2c',
  header: { icon_image: emoji('party-popper'), text_name: 'Đặt hàng xong, săn thêm deal nhé' },
  title: {
    icon_image: scene({
      ...{ width: 363, height: 72, ground: ['#EE2624', '#EE6C0E'] },
      drawings: [
        ['high-voltage', 0.7, 0.5, 0.8],
        ['shopping-bags', 2.5, 0.5, 0.8],
        ['high-voltage', 4.3, 0.5, 0.8],
      ],
    }),
    text_name: 'Deal chớp nhoáng',
    more_text: 'Xem tất cả',
    more_text_color: '#0F62FE',
  },
  remaining_time: '4200',
}
