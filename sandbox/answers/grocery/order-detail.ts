/*
 * Answers the requests about a single order: its details, cancelling, confirming receipt, changing
 * it, and its invoice form. Apart from the two invoice handlers, which touch no order, each
 * handler looks the order up by number in the shared store and writes changes straight onto that
 * object, so the order list sees them as well. The stage is not stored: stageOf works it out from
 * the flags and the clock, and detailOf builds the whole answer from it anew each time. A change
 * of station also runs the station handlers to get the new station's data.
 */
import { getResponse, http } from 'msw'
import { formatCurrencyD } from '@/platform/format/money'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt, readMap, readText } from '@/platform/json/readers'
import { emoji, icon } from '../../pictures'
import { claimInfo, settlements } from '../care/claims'
import { deliveryDays, doorFee } from './checkout-delivery'
import { ogAnswer, ogRefusal } from './core'
import { type Order, type OrderStage, orderOf, stageOf } from './order-store'
import { fillOrders } from './sample-orders'
import stations from './station'

/*
 * For an order's new station some answers differ: "Siêu thị mini Thái Hà" wants the buyer to confirm the change, and
 * "Sách và Hoa" can't take the order. A cancellation with "không cho" in its reason is refused.
 */

export default [
  http.get('*/api/v1/order/detail/:number', ({ params }) => {
    // Must run before the lookup, so that orders it puts into the store can be found when this is
    // the first request after loading the page.
    fillOrders()
    const order = orderOf(params.number)
    return order ? ogAnswer(detailOf(order)) : ogRefusal('Không tìm thấy đơn hàng.')
  }),

  http.post('*/api/v1/order/cancel', async ({ request }) => {
    const { order_number, cancel_reason } = readMap(await request.json())
    // orderOf compares numbers as text, so 240700101 and "240700101" find the same order, while a
    // body without a number finds none.
    const order = orderOf(order_number)
    if (!order) return ogRefusal('Không tìm thấy đơn hàng.')
    // Tested before the flag is set, so a refused cancellation leaves the order as it was. The i
    // flag makes "Không cho" match too.
    if (/không cho/i.test(readText(cancel_reason))) return ogRefusal('Đơn hàng đã được giao cho tài xế.')
    // Setting the flag is enough: stageOf tests it first, so the order counts as cancelled even if
    // it was also marked as delivered.
    order.isCancelled = true
    return ogAnswer({ is_success: true })
  }),

  http.post('*/api/v1/order/confirm-received', async ({ request }) => {
    const order = orderOf(readMap(await request.json()).order_number)
    // Unlike the other handlers, an unknown number gets a normal answer here, with is_success
    // false and the message inside it.
    if (!order) return ogAnswer({ is_success: false, error_message: 'Không tìm thấy đơn hàng.' })
    order.isDelivered = true
    return ogAnswer({ is_success: true })
  }),

  http.post('*/api/v1/order/update/:number', async ({ params, request }) => {
    const order = orderOf(params.number)
    if (!order) return ogRefusal('Không tìm thấy đơn hàng.')
    const change = readMap(await request.json())
    const code = readText(change.station_code)
    // Both station checks come before the first write below, so an order whose change is turned
    // down keeps its old day, station, note and receiver.
    if (code === 'HN0102') return ogRefusal('Điểm nhận này không có tủ mát cho đơn hàng của bạn.')
    // The client gets past this by sending the change again with confirm_update set to the boolean
    // true; the text "true" does not count.
    if (code === 'HN0088' && change.confirm_update !== true) return ogAnswer({ errors: [laterThere] })

    // Worked out even when no day was sent, but the result is used only if there is a timestamp.
    const days = deliveryDays(change.delivery_timestamp)
    if (change.delivery_timestamp) order.deliveryText = `Nhận hàng <b>${days.text}</b>`
    // Without a code the order keeps its station. With one, the whole station object is replaced
    // by what the station handlers answer.
    if (code) order.station = await stationOf(code)
    if (change.customer_note) order.note = readMap(change.customer_note)
    const { full_name, telephone } = order.receiver
    // The spread keeps the receiver's other fields. The ?? falls back to the old value only for
    // null or undefined, so an empty text that is sent does replace the name or the phone.
    order.receiver = {
      ...order.receiver,
      full_name: change.receive_name ?? full_name,
      telephone: change.receive_phone ?? telephone,
    }
    // Read after all the writes, so the three sections show the changed order. The rest of the
    // details is not sent back.
    const { customer_info, station_info, customer_note } = detailOf(order)
    return ogAnswer({ customer_info, station_info, customer_note })
  }),

  http.get('*/api/v1/order/:number/invoice', () =>
    ogAnswer({
      message: { type: 'info', message: 'Hoá đơn được gửi qua email trong <b>24 giờ</b>.' },
      editable: true,
      fields: invoiceFields,
      note: '<ul><li>Hoá đơn đã gửi không đổi được.</li><li>Mỗi đơn hàng có một hoá đơn.</li></ul>',
    }),
  ),
  http.put('*/api/v1/order/:number/invoice', () =>
    ogAnswer({
      popup: {
        image: emoji('receipt', { width: 640, height: 360, background: '#E7EFFE' }),
        title: 'Đã gửi yêu cầu',
        description: 'Hoá đơn sẽ đến hộp thư của bạn.',
        button: { text: 'Đã hiểu', type: 'primary' },
      },
    }),
  ),
]

const invoiceFields = [
  {
    name: 'tax_code',
    type: 'number',
    label: 'Mã số thuế',
    placeholder: '10 chữ số',
    regex: '^\\d{10}$',
    error: 'Mã số thuế gồm 10 chữ số.',
  },
  {
    name: 'company',
    label: 'Tên công ty',
    placeholder: 'Công ty TNHH …',
    regex: '.+',
    error: 'Nhập tên công ty.',
  },
  {
    name: 'address',
    type: 'text_area',
    label: 'Địa chỉ',
    placeholder: 'Như trên giấy phép kinh doanh',
    regex: '.+',
    error: 'Nhập địa chỉ.',
  },
  {
    name: 'email',
    type: 'email',
    label: 'Email nhận hoá đơn',
    placeholder: 'ban@congty.vn',
    regex: '^\\S+@\\S+\\.\\S+$',
    error: 'Email không đúng.',
  },
]

/**
 * Sent in the errors list when station HN0088 is picked without confirmation. The action values
 * are keywords for the client, so they must stay as they are when the labels change.
 */
const laterThere = {
  title: 'Nhận hàng muộn hơn một ngày',
  message: 'Tại <b>Siêu thị mini Thái Hà</b> đơn hàng đến muộn hơn một ngày. Bạn vẫn đổi chứ?',
  image: emoji('convenience-store', { width: 640, height: 360, background: '#FEF6F1' }),
  error_action: [
    { label: 'Giữ điểm cũ', action: 'back_previous_station' },
    { label: 'Vẫn đổi', action: 'confirm_change_station', is_primary_btn: true },
  ],
}

/**
 * Gets a station from its code by running the station handlers directly with getResponse, so no
 * request goes out over the network and the order holds the same data as the station answers. The
 * code becomes part of the path.
 */
async function stationOf(code: string): Promise<JsonObject> {
  const address = `https://services.zorvo.example/api/v1/qestras/code/${code}`
  // getResponse gives undefined if no handler matches the request, which is why json is called
  // with a question mark below.
  const response = await getResponse(stations, new Request(address))
  // The station sits under data and then station in the body; readMap is applied at each level
  // because the parsed body has no known type.
  return readMap(readMap(readMap(await response?.json()).data).station)
}

/**
 * Builds the full details of an order in the form the client expects, with many numbers as text.
 * The progress steps come from stepsOf and the buttons from buttonsOf. Points are one per full
 * 1000 of the grand total, so 125900 gives 125. Claim details are filled only for a cancelled
 * order, and the feedback section exists only for a delivered one.
 */
export function detailOf(order: Order) {
  const { number, lines, grandTotal, receiver, station, isD2d, deliveryText, note, paymentMethod } = order
  const stage = stageOf(order)
  // Decides in one place whether receiver, station and note can still be changed, and whether
  // delivery days are offered. Delivered and cancelled orders are closed.
  const isOpen = stage === 'unpaid' || stage === 'preparing'
  // Whole seconds left to cancel, held at 0 once the time is over: 90400 milliseconds give 90, and
  // a moment in the past gives 0 instead of a negative number.
  const left = Math.max(0, Math.round((order.cancellableUntil - Date.now()) / 1000))
  // The grand total is taken to include this fee, since the subtotal below is the total minus the
  // fee. A fee of 0 is shown as free delivery.
  const fee = isD2d ? doorFee : 0
  return {
    order_number: number,
    order_status: String(stages.indexOf(stage)),
    type: isD2d ? 'd2d' : 'station',
    order_progress: { current_stage: isD2d ? 'd2d' : 'station' },
    order_step_v2: stepsOf(order),
    order_button: buttonsOf(order),
    order_cancel_info: {
      title: 'Bạn muốn hủy đơn hàng này?',
      description: 'Cho Grelby biết lý do để phục vụ bạn tốt hơn nhé.',
      placeholder: 'Lý do hủy đơn (ít nhất 10 ký tự)',
      warning_message: stage === 'preparing' ? 'Tiền sẽ được hoàn về ví trong <b>24 giờ</b>.' : '',
      min_length: '10',
      max_length: '255',
      timestamp_remain: String(left),
      message_expired: 'Đơn hàng đang được chuẩn bị nên không thể hủy nữa.',
      popup_expired: {
        title: 'Đã hết thời gian hủy đơn',
        message: 'Đơn hàng của bạn đang được chuẩn bị.',
        button: { label: 'Đã hiểu' },
      },
    },
    customer_info: {
      full_name: receiver.full_name,
      phone: receiver.telephone,
      full_address: isD2d ? station.full_address : '',
      updatable: isOpen,
      updatable_message: 'Đơn hàng đã kết thúc nên không thể đổi người nhận.',
    },
    station_info: {
      station_code: station.code,
      station_name: station.name,
      station_phone: station.phone ?? '0240000000',
      full_address: station.full_address,
      lat: String(station.lat),
      lng: String(station.lng),
      updatable: isOpen,
      updatable_message: 'Đơn hàng đã kết thúc nên không thể đổi điểm nhận.',
      search_info: { cabinet_type: '0', city_id: '1' },
      delivery_text: deliveryText,
      delivery_times: isOpen ? deliveryDays('').times : [],
      message_warning: 'Không thể đổi ngày nhận của đơn hàng này.',
      zalo_contact: '<a href="https://zalo.example/tram">Chat Zalo</a>',
      zalo_group: station.zalo_group,
    },
    rider_info: { phone_number: isD2d && stage === 'preparing' ? '0987654321' : '' },
    customer_note: { note_hint: 'Ghi chú cho điểm nhận hàng', ...note, updatable: isOpen },
    message_order_items: `${lines.length} sản phẩm`,
    products_info: {
      products: lines.map(({ good, quantity }) => ({
        product_name: good.product_name,
        product_image: good.image,
        product_price: formatCurrencyD(readInt(good.final_price)),
        product_list_price: good.price === good.final_price ? '' : formatCurrencyD(readInt(good.price)),
        product_attribute: [{ label: 'Số lượng', value: String(quantity) }],
        product_detail_link: `/grelby/san-pham/${good.product_id}`,
      })),
    },
    qr_code: icon('qr-code', { width: 640 }),
    claim_info:
      stage === 'cancelled'
        ? claimInfo(
            lines.map(({ good }) => good),
            settlements.refunded,
          )
        : '',
    payment_info: {
      label_payment_method: 'Thanh toán bằng',
      name_payment_method: paymentMethod.payment_title,
      logo_payment_method: paymentMethod.logo,
    },
    label_order_payment_date: 'Ngày đặt hàng',
    value_order_payment_date: new Intl.DateTimeFormat('vi-VN').format(new Date()),
    total_info: {
      label_grand_total: 'Tổng thanh toán',
      value_grand_total: formatCurrencyD(grandTotal),
      total_detail: [
        { label: 'Tạm tính', value: formatCurrencyD(grandTotal - fee) },
        { label: 'Ưu đãi', value: '0đ' },
        { label: 'Phí giao hàng', value: fee ? formatCurrencyD(fee) : 'Miễn phí' },
        { label: 'Điểm nhận được', value: String(Math.floor(grandTotal / 1000)), is_glimro: true },
      ],
      total_summary: [{ label: 'Số lượng', value: `<b>${lines.length}</b> sản phẩm` }],
    },
    glimro: {
      title_earn_glimro: 'Điểm nhận được',
      total_glimro_earn: Math.floor(grandTotal / 1000),
      info_glimro_earn_html: 'Điểm được cộng <b>sau khi nhận hàng</b>.',
    },
    rating_bottom_sheet: {
      title: 'Đánh giá đơn hàng',
      message: 'Bạn thấy đơn hàng thế nào?',
      note: 'Đánh giá của bạn giúp Grelby phục vụ tốt hơn.',
    },
    is_rating_bottom_sheet: stage === 'delivered' && !order.isRated,
    ...(stage === 'delivered' && {
      order_feedback: {
        title: 'Gửi khiếu nại',
        description: 'Hàng thiếu hoặc hư hỏng? Gọi <a href="tel:0240000000">024 0000 000</a> trong 24 giờ.',
      },
    }),
  }
}

/**
 * The position in this list is the order_status that is sent: unpaid is "0", preparing "1",
 * delivered "2" and cancelled "3". Reordering it changes what the client reads, and a stage left
 * out would be sent as "-1".
 */
const stages: readonly OrderStage[] = ['unpaid', 'preparing', 'delivered', 'cancelled']

/**
 * Chooses the buttons of the details page by stage. The order list has its own function with other
 * buttons and positions, so a change here does not reach the list.
 */
function buttonsOf(order: Order): JsonObject {
  const stage = stageOf(order)
  const cancel = { button_cancel: { label: 'Hủy đơn', position: '0' } }
  if (stage === 'unpaid') {
    const value = `/grelby/repayment?order_number=${order.number}`
    return { ...cancel, button_repayment: { label: 'Thanh toán', value, is_primary: true, position: '2' } }
  }
  if (stage === 'preparing') {
    // What can still be cancelled has not come yet.
    const isOnItsWay = order.cancellableUntil <= Date.now()
    const received = { button_received: { label: 'Đã nhận hàng', is_primary: true, position: '1' } }
    // The cancel button stays after the time to cancel has passed; detailOf then sends 0 seconds
    // remaining along with the texts for an expired cancellation. Spreading false adds nothing, so
    // the received button appears only from that moment on.
    return { ...cancel, ...(isOnItsWay && received) }
  }
  // Only delivered and cancelled orders get this far. Both can be bought again, but rating needs a
  // delivered order that has no rating yet.
  const value = `/grelby/danh-gia-don-hang?order_number=${order.number}`
  return {
    button_repurchase: { label: 'Mua lại', is_primary: true, position: '1' },
    ...(stage === 'delivered' &&
      !order.isRated && { button_rating: { label: 'Đánh giá', value, position: '2' } }),
  }
}

function stepsOf(order: Order): JsonObject[] {
  const stage = stageOf(order)
  // Not held at 0 like the time to cancel, because only the unpaid message uses it, and stageOf
  // reports unpaid only while payableUntil lies ahead.
  const left = Math.round((order.payableUntil - Date.now()) / 1000)
  const messages: Record<OrderStage, JsonObject> = {
    unpaid: { type: 'warning', message: 'Thanh toán trong {time} để giữ đơn hàng.', timestamp_remain: left },
    preparing: { type: 'info', message: 'Hàng đang được chuẩn bị cho bạn.' },
    delivered: { type: 'info', message: 'Chúc bạn ngon miệng!' },
    cancelled: { type: 'error', message: 'Đơn hàng đã bị hủy.' },
  }
  // The current step, counted from 1. Both ends share step 4, and no stage leads to step 3, so
  // "Đang giao" is passed but not selected.
  const at = { unpaid: 1, preparing: 2, delivered: 4, cancelled: 4 }[stage]
  return ['Đã đặt', 'Chuẩn bị hàng', 'Đang giao', stage === 'cancelled' ? 'Đã hủy' : 'Đã nhận'].map(
    (label, index) => {
      const isFailed = stage === 'cancelled' && index === 3
      // The failed step must be tested first: for a cancelled order at is 4, so index 3 would
      // otherwise turn green. For a preparing order at is 2, so steps 1 and 2 are green, step 2 is
      // selected, and steps 3 and 4 are grey.
      const color = isFailed ? '#EE2624' : index < at ? '#449460' : '#8B959E'
      return {
        step_id: index + 1,
        is_step_selected: index + 1 === at,
        is_order_failed: isFailed,
        text_order_status: `<span style="color:${color}">${label}</span>`,
        icon_order_status: {
          icon: icon(stepIcons[index] ?? '', { color: '#FFFFFF' }),
          background_color: color,
          border_color: index + 1 === at ? '#D6EFDF' : '',
        },
        message_order_status: index + 1 === at ? messages[stage] : {},
      }
    },
  )
}

/**
 * Matched to the labels in stepsOf by index, so both lists need the same length and order.
 */
const stepIcons = ['receipt', 'package', 'truck', 'check']
