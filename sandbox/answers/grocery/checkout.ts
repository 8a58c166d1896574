/*
 * Answers the checkout's requests: pricing, saving, the result page, paying again and buying
 * again. Pricing and saving both run the request through `priced`; saving then stores an order,
 * and the later routes find it by its number. Orders are shared, mutable objects, so marking one
 * as paid or changing its method shows in the next answer about it. Saving and paying again end in
 * the same function, `savedOrder`, which turns an order into payment instructions.
 */
import { HttpResponse, http } from 'msw'
import { formatCurrencyD } from '@/platform/format/money'
import { writeJson } from '@/platform/json/json'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt, readList, readMap, readText } from '@/platform/json/readers'
import { emoji } from '../../pictures'
import { isRefusedCard, paymentIcons, paymentMethods, paymentOf } from './checkout-payments'
import { type Priced, priced } from './checkout-pricing'
import { resultOf } from './checkout-result'
import { ogAnswer, ogRefusal } from './core'
import { quantitiesInCart } from './goods'
import { addOrder, type Order, orderOf, stageOf } from './order-store'
import { deliveriesOn } from './saving-packs'

/*
 * Refusals are provoked on the screen: the voucher code "HETHAN" has expired, the card that ends in 0002 is refused, and
 * these words in the buyer's note concern the moment of saving:
 *  - "hết hàng": a product has just been sold out (a dialog with choices);
 *  - "đóng cửa": the station is closed (a sheet);
 *  - "mất mạng": the order is made, but the answer gets lost.
 */

export default [
  http.post('*/api/v2/checkout/info', async ({ request }) => {
    // An empty checkout is priced like any other and refused only afterwards, by its count of
    // products.
    const { data } = await priced(readMap(await request.json()))
    return data.products_info.products.length > 0 ? answer(data) : ogRefusal('Bạn chưa chọn sản phẩm nào.')
  }),

  http.post('*/api/v2/checkout/save-order', async ({ request }) => {
    // Priced anew from the request, so the stored total is the one calculated here and not a
    // figure that the screen sends.
    const checkout = await priced(readMap(await request.json()))
    const note = readText(checkout.data.customer_note.note)
    // This test and the next must come before `orderFrom`, which empties the cart and stores the
    // order. A refusal here leaves both untouched, so the buyer can change something and try
    // again. The words match anywhere in the note, in capitals or not.
    if (/hết hàng/i.test(note)) return ogAnswer({ is_error: true, errors: [soldOut(checkout)] })
    if (/đóng cửa/i.test(note)) return ogAnswer({ is_error: true, errors: [closedStation] })
    // Saved before the lost answer is decided, because in that case the order has to exist
    // although the screen sees a network error.
    const saved = savedOrder(orderFrom(checkout))
    return /mất mạng/i.test(note) ? HttpResponse.error() : ogAnswer(saved)
  }),

  http.get<{ number: string }>('*/api/v1/checkout/success/:number', ({ params, request }) => {
    const order = orderOf(params.number)
    if (!order) return ogRefusal('Không tìm thấy đơn hàng.')
    const code = new URL(request.url).searchParams.get('code')
    // The return from payment is reported by `code=200` in the address. Only an order still at the
    // stage "unpaid" is marked, so loading the page again changes nothing, and an order at another
    // stage isn't turned into a paid one. It has to happen before `resultOf`, which reads the
    // flag.
    if (code === '200' && stageOf(order) === 'unpaid') order.isPaid = true
    return answer(resultOf(order))
  }),

  http.post('*/api/v1/checkout/get-payment-methods-by-card', async ({ request }) => {
    // No order is looked up here; the total that the methods are judged by is the one in the
    // request.
    const { grand_total, current_payment_method } = readMap(await request.json())
    return ogAnswer({
      icon_payment_methods: paymentIcons,
      show_payment_methods: paymentMethods(readMap(current_payment_method), readInt(grand_total)),
      top_message: { type: 'info', title: '', message: 'Trả bằng <b>Ví Tirsel</b> để được hoàn tiền.' },
    })
  }),

  http.post('*/api/v1/checkout/repayment/info', async ({ request }) => {
    const { order_number, current_payment_method } = readMap(await request.json())
    const order = orderOf(order_number)
    if (!order) return ogAnswer({ is_error: true, errors: [{ message: 'Không tìm thấy đơn hàng.' }] })
    // Showing the page changes nothing: the method sent is used for display, and only the route
    // that saves writes it to the order.
    return ogAnswer(repaymentOf(order, readMap(current_payment_method)))
  }),

  http.post('*/api/v1/checkout/repayment/save-order', async ({ request }) => {
    const { order_number, current_payment_method } = readMap(await request.json())
    const order = orderOf(order_number)
    // An unknown order and a paid one get the same refusal, which keeps a second payment from
    // going through.
    if (!order || order.isPaid)
      return ogAnswer({
        is_error: true,
        errors: [{ title: 'Không thể thanh toán', message: 'Đơn hàng đã đóng.' }],
      })
    // The new method must be on the order before `savedOrder` runs, since that reads it to build
    // the payment and to test for a refused card.
    order.paymentMethod = chosenMethod(readMap(current_payment_method), order)
    return ogAnswer(savedOrder(order))
  }),

  http.get<{ number: string }>('*/api/v1/order/repurchase/:number', ({ params }) => {
    const order = orderOf(params.number)
    if (!order)
      return ogAnswer({
        is_error: true,
        error_message_title: 'Không thể mua lại đơn hàng',
        error_message_content: 'Các sản phẩm trong đơn không còn được bán.',
      })
    const { receiver, paymentMethod, station } = order
    // Hands back only what is needed to fill a new checkout: the hashes of the goods without their
    // quantities, the receiver, the method and the station. The receiver's `telephone` is named
    // `phone` here.
    return ogAnswer({
      products_info: order.lines.map(({ good }) => good.product_hash),
      customer_info: {
        receiver_id: receiver.receiver_id,
        full_name: receiver.full_name,
        phone: receiver.telephone,
      },
      payment_info: paymentMethod,
      station_info: { station_code: station.code, station_name: station.name },
    })
  }),
]

/** Sections keep their order only in text that is written with care. */
const answer = (data: object) =>
  new HttpResponse(writeJson({ code: 1, status: '1', message: '', data }), {
    headers: { 'content-type': 'application/json' },
  })

/**
 * Has two effects besides building the order: the ordered goods leave the cart, and the order
 * enters the store. Call it once for each order to be made.
 */
function orderFrom({
  data,
  lines,
  grandTotal,
  payment,
  receiver,
  station,
  isD2d,
  reqPackage,
}: Priced): Order {
  // Only the goods in this order are removed; others in the cart stay for later.
  for (const { good } of lines) quantitiesInCart.delete(good.product_id)
  // The order keeps one delivery text, that of the first section. The optional access below covers
  // a checkout without sections.
  const [first] = Object.values(data.products_info.delivery_products_info).map(readMap)
  // The order starts unpaid, even if nothing is left to pay; `savedOrder` settles that case.
  // Delivery days are added for packages only, since spreading false adds nothing.
  return addOrder({
    lines,
    grandTotal,
    paymentMethod: payment,
    isPaid: false,
    receiver,
    station,
    isD2d,
    deliveryText: readText(first?.delivery_text),
    note: data.customer_note,
    ...(data.is_package &&
      deliveriesOn(readText(reqPackage.package_id), readList(reqPackage.req_lead_time_list).map(readInt))),
  })
}

/**
 * Builds the payment answer and may mark the order as paid on the way, so it is more than a
 * conversion.
 */
function savedOrder(order: Order): JsonObject {
  const { number, paymentMethod, grandTotal } = order
  const payment: JsonObject = { order_number: number, ...paymentOf(paymentMethod, number, grandTotal) }
  // Nothing is left to do for the buyer.
  if (payment.is_skip_tirsel) order.isPaid = true
  // A refused card keeps the payment fields and gains the error fields. The order stays in the
  // store, so it can be paid again with another method.
  if (!isRefusedCard(paymentMethod)) return payment
  return {
    ...payment,
    is_error: true,
    is_payment_failed: true,
    payment_failed_reason: 'Ngân hàng từ chối thẻ.',
  }
}

/**
 * Methods are worked out for the order's own total, and the first selected one is taken. If none
 * is selected, the order keeps the method it has.
 */
const chosenMethod = (sent: JsonObject, { grandTotal, paymentMethod }: Order): JsonObject =>
  paymentMethods(sent, grandTotal).find(({ is_selected }) => is_selected) ?? paymentMethod

/**
 * A paid order still gets its full details, with `is_error` set and a message beside them. Both
 * totals show the grand total, because `orderFrom` passes on no separate sum of the goods.
 */
function repaymentOf(order: Order, sent: JsonObject): JsonObject {
  const { number, grandTotal, lines, receiver, station, isD2d } = order
  const method = chosenMethod(sent, order)
  return {
    order_number: number,
    is_error: order.isPaid,
    errors: order.isPaid ? [{ title: 'Đơn hàng đã được thanh toán', message: '' }] : [],
    customer_info: receiver,
    is_d2d: isD2d,
    station_info: {
      title: isD2d ? 'Giao đến' : 'Nhận hàng tại',
      station_code: station.code,
      station_name: station.name,
      station_phone: station.phone,
      full_address: station.full_address,
      delivery_duration_note: order.deliveryText,
    },
    products_info: lines.map(({ good, quantity }) => ({
      product_name: good.product_name,
      product_image: good.image,
      product_price: formatCurrencyD(readInt(good.final_price)),
      product_attribute: [{ label: 'Số lượng', value: String(quantity) }],
    })),
    payment_info: {
      current_payment_method: method,
      is_change_payment_method: true,
      label_payment_method: 'Thanh toán bằng',
      name_payment_method: method.payment_title,
      logo_payment_method: method.logo,
    },
    total_info: {
      sub_total: String(grandTotal),
      grand_total: String(grandTotal),
      label_grand_total: 'Tổng thanh toán',
    },
    region_id: 1,
  }
}

/**
 * Names the first product of the checkout as the one sold out, whichever others there are, and
 * offers a way back to the cart or an update of the order.
 */
const soldOut = ({ lines }: Priced) => ({
  type: 'popup',
  title: 'Sản phẩm vừa hết hàng',
  message: `<b>${lines[0]?.good.product_name}</b> vừa được người khác mua hết.`,
  image: emoji('shopping-cart', { width: 640, height: 360, background: '#FEF2F2' }),
  error_action: [
    { label: 'Về giỏ hàng', action: 'back-to-cart' },
    { label: 'Cập nhật đơn', action: 'change-product-to-reload-checkout', is_primary_btn: true },
  ],
})

const closedStation = {
  type: 'bottom_sheet',
  title: 'Điểm nhận tạm đóng cửa',
  message: 'Điểm nhận hàng nghỉ đột xuất. Bạn chọn ngày hoặc điểm nhận khác nhé.',
  image: emoji('convenience-store', { width: 320, background: '#FEF6F1' }),
  error_action: [{ label: 'Đã hiểu', action: 'reload-when-back-to-cart', is_primary_btn: true }],
}
