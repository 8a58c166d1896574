/*
 * Answers the order list: the tabs with their counts, the rows of one tab in pages, and the
 * products for buying an order again. Tabs are defined by stages, and stageOf derives the stage
 * from the clock at each request, so an unpaid order moves to the history by itself when its time
 * runs out. Counts and rows both go through ordersIn and therefore follow the same rule. Of these
 * handlers only the one for the tabs calls fillOrders; the others work with what the store holds
 * by then.
 */
import { http } from 'msw'
import { formatCurrencyD } from '@/platform/format/money'
import type { JsonObject } from '@/platform/json/json-object'
import { emoji, icon } from '../../pictures'
import { ogAnswer, ogRefusal } from './core'
import { type Order, type OrderStage, orderOf, orders, stageOf } from './order-store'
import { fillOrders } from './sample-orders'

/** The stages whose orders a tab shows. */
const tabs: Record<string, { label: string; sign: string; stages: readonly OrderStage[] }> = {
  inprogress: { label: 'Đang xử lý', sign: 'package', stages: ['unpaid', 'preparing'] },
  today: { label: 'Nhận hôm nay', sign: 'storefront', stages: ['preparing'] },
  history: { label: 'Lịch sử', sign: 'clock-counter-clockwise', stages: ['delivered', 'cancelled'] },
  problem: { label: 'Có sự cố', sign: 'warning-circle', stages: [] },
}

/**
 * A preparing order belongs to two tabs and is counted in both. An unknown tab such as an empty
 * text matches no order, and filtering keeps the store's order, newest first.
 */
const ordersIn = (tab: string) => orders.filter((order) => tabs[tab]?.stages.includes(stageOf(order)))

const pageSize = 10

export default [
  http.get('*/api/v1/order/list/tab', () => {
    // Has to come before the counting below, or the totals would miss the orders it adds.
    fillOrders()
    return ogAnswer({
      data: Object.entries(tabs).map(([value, { label, sign }]) => ({
        label,
        value,
        icon: icon(sign, { width: 48 }),
        total: String(ordersIn(value).length),
        is_selected: value === 'inprogress',
      })),
    })
  }),

  http.get('*/api/v1/order/list', ({ request }) => {
    const query = new URL(request.url).searchParams
    const tab = query.get('tab') ?? ''
    // A missing skip is null, which Number turns into 0, the first page.
    const skip = Number(query.get('skip'))
    const shown = ordersIn(tab)
    const end = skip + pageSize
    // The skip sent back is where the next page starts, and "0" means there is none. With 25
    // orders the answers are "10", "20" and then "0", as 30 is past the end. Exactly 10 orders
    // give "0" at once, so no empty page follows.
    return ogAnswer({
      total: String(shown.length),
      skip: String(end < shown.length ? end : 0),
      start_at: '0',
      is_group: tab === 'today',
      qr_code: icon('qr-code', { width: 320 }),
      empty_orders: nothingHere,
      list_order: shown.slice(skip, end).map(rowOf),
    })
  }),

  http.get('*/api/v1/order/repurchase/:number', ({ params }) => {
    const order = orderOf(params.number)
    if (!order) return ogRefusal('Không tìm thấy đơn hàng.')
    // A cancelled order stands for goods that are sold out. This is a normal answer with is_error
    // true, unlike the refusal for an unknown number.
    if (stageOf(order) === 'cancelled') return ogAnswer(soldOut)
    return ogAnswer({ is_error: false, products_info: order.lines.map(({ good }) => good.product_hash) })
  }),
]

const soldOut = {
  is_error: true,
  error_message_title: 'Sản phẩm đã hết hàng',
  error_message_content: 'Bạn xem thêm hàng tươi ngon khác nhé.',
}

/**
 * Sent with every page of the list, also when there are rows.
 */
const nothingHere = {
  image: emoji('shopping-cart', { width: 640, height: 360, background: '#FEF6F1' }),
  title: 'Chưa có đơn hàng',
  message: 'Hàng tươi ngon đang chờ <b>bạn</b>.',
  action: [{ label: 'Mua sắm ngay', value: 'home' }],
}

/**
 * Typed by OrderStage, so a new stage without a badge does not compile.
 */
const badges: Record<OrderStage, JsonObject> = {
  unpaid: { text: 'Chờ thanh toán', text_color: '#EE6C0E', background_color: '#FEF6F1' },
  preparing: { text: 'Đang chuẩn bị hàng', text_color: '#0F62FE', background_color: '#E7EFFE' },
  delivered: { text: 'Đã nhận hàng', text_color: '#1C8717', background_color: '#EAF6EE' },
  cancelled: { text: 'Đã huỷ', text_color: '#3F4B53', background_color: '#F2F3F4' },
}

/**
 * Turns an order into a row of the list. The stage is worked out once and handed to buttonsOf, so
 * badge and buttons agree even if the time to pay ends in between.
 */
export function rowOf(order: Order): JsonObject {
  const { number, lines, grandTotal, payableUntil, paymentMethod, station, deliveryText } = order
  const stage = stageOf(order)
  // Seconds left to pay, or 0 for the other stages. Less than half a second rounds to 0, and the
  // label is then left empty.
  const left = stage === 'unpaid' ? Math.round((payableUntil - Date.now()) / 1000) : 0
  return {
    order_number: number,
    badge_order_status: badges[stage],
    group_info: { group_id: station.code, group_name: station.name },
    repayment_timestamp: { label_remain: left > 0 ? 'Thanh toán trong' : '', timestamp_remain: String(left) },
    delivery_duration_note: stage === 'cancelled' ? '' : deliveryText,
    logo_grelby: emoji('shopping-bags', { background: '#E7F8E8' }),
    name_grelby: 'Grelby',
    products: lines.map(({ good, quantity }) => ({
      product_name: good.product_name,
      product_image: good.image,
      product_price: formatCurrencyD(Number(good.final_price)),
      product_quantity: String(quantity),
      product_attribute: [{ label: 'Số lượng', value: String(quantity) }],
    })),
    order_payment_info: [
      { label: 'Thanh toán', value: String(paymentMethod.payment_title) },
      { label: `Tổng tiền (${lines.length} sản phẩm)`, value: `<b>${formatCurrencyD(grandTotal)}</b>` },
    ],
    order_button: buttonsOf(order, stage),
    claim_message: stage === 'cancelled' ? 'Grelby đã hoàn tiền cho <strong>1 sản phẩm</strong>.' : '',
  }
}

function buttonsOf({ number, isRated }: Order, stage: OrderStage): JsonObject {
  if (stage === 'unpaid') {
    const value = `/grelby/repayment?order_number=${number}`
    return { button_repayment: { label: 'Thanh toán', value, is_primary: true, position: '1' } }
  }
  const repurchase = { button_repurchase: { label: 'Mua lại', is_primary: true, position: '1' } }
  // A preparing order has no buttons in the list, and a cancelled one can only be bought again.
  if (stage !== 'delivered') return stage === 'cancelled' ? repurchase : {}
  // Places are set by position, not by the order of the keys: repurchase 1, invoice 2 and rating
  // 3. The rating button drops out once the order is rated.
  return {
    ...repurchase,
    ...(!isRated && { button_rating: { label: 'Đánh giá', position: '3' } }),
    button_invoice: {
      label: 'Xuất hoá đơn',
      value: `/grelby/yeu-cau-hoa-don?order_number=${number}`,
      position: '2',
    },
  }
}
