/*
 * Plays the order history: filters, pages of orders, a single order, codes by SMS and the marking
 * of used cards. The list is put together anew for each request, with orders from the payment
 * module first, latest at the top and shown as successful, then the fixed samples. So a payment
 * made meanwhile appears at the next request. The used marks on cards are the state changed here,
 * and they last until the module is loaded again.
 */
import { HttpResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { readList, readMap, readReal, readText } from '@/platform/json/readers'
import { emoji, icon } from '../../pictures'
import { deliveryOrder } from './deliveries'
import { flightOrder } from './flight'
import { flowerOrder } from './flowers'
import { lotteryOrder } from './lottery'
import { orders as paidOrders } from './payment'

const good = (data?: unknown) => HttpResponse.json({ error: { status: 1 }, data })
/**
 * The optional data lets a refusal carry texts of its own, as the missing order below does.
 */
const refused = (message: string, data?: unknown) =>
  HttpResponse.json({ error: { status: 0, message }, data })

const hour = 3_600_000
/**
 * Taken once, so the samples keep their distances from each other and their times don't move
 * between two requests for the history.
 */
const started = Date.now()

/** What the service says of an order's state. */
const states = {
  success: { status: 'Thành công', orderStatus: 'ORDERSUCCESS', color: '#55BA78', background: '#EAF6EE' },
  refunded: { status: 'Đã hoàn tiền', orderStatus: 'PAYMENTREFUND', color: '#EE6C0E', background: '#FEF6F1' },
  pending: { status: 'Đang xử lý', orderStatus: 'INPROGRESS', color: '#8179C9', background: '#F0EFFA' },
}

/**
 * The number makes the card recognisable: 1 gives the pin 512345678901 and the `serialId`
 * serial-1. `more` comes last, so it can make a card that is already used.
 */
const card = (number: number, price: number, more?: JsonObject) => ({
  telcoCode: 'viettel',
  price,
  pin: `51234567890${number}`,
  serial: `1000987654${number}`,
  expire: '31/12/2027',
  isUsed: false,
  serialId: `serial-${number}`,
  ...more,
})

/** Cards whose buyer gets a code by SMS first. */
const lockedCards = [card(1, 100_000), card(2, 100_000), card(3, 50_000, { isUsed: true })]

/**
 * The payment id comes from the digits of `_id`, padded to eight: OH1 gives 700000001 and OH10
 * gives 700000010. The state's texts and colours are spread over the defaults, and `more` over
 * both, which is how the lottery order replaces the zero service fee with its own.
 */
const order = (
  _id: string,
  hoursAgo: number,
  state: keyof typeof states,
  [category, categoryName, picture]: readonly [string, string, string],
  more: JsonObject,
): JsonObject => ({
  _id,
  category,
  categoryName,
  icon: icon(picture, { color: '#0F62FE', width: 48 }),
  paymentId: `7${_id.replace(/\D/g, '').padStart(8, '0')}`,
  paymentMethod: 'Ví Tirsel',
  createdAt: new Date(started - hoursAgo * hour).toISOString(),
  promoAmount: '- 0đ',
  voucherValue: '- 0đ',
  serviceFee: '+ 0đ',
  ...states[state],
  ...more,
})

/**
 * Spread this before any other provider: the data card overrides the name with Mobifone and keeps
 * the picture.
 */
const viettel = { provider: 'Viettel', providerImage: emoji('mobile-phone', { width: 120 }) }
const scratchCard = ['scratch-card', 'Mã thẻ điện thoại', 'ticket'] as const
const electricity = ['electric-bill', 'Hóa đơn điện', 'lightning'] as const

/**
 * Ordered from newest to oldest, and new samples must keep to that, since nothing sorts the list
 * later. The generated ones are OH10 to OH18, 200 to 440 hours old, and fit between OH9 and OH20.
 * OH1 holds no cards in its metadata, because they are handed out only in answer to the SMS code.
 * Its sums agree with those cards: 242,500 paid and 7,500 off make 250,000.
 */
const samples: readonly JsonObject[] = [
  order('OH1', 0, 'success', scratchCard, {
    ...viettel,
    productName: 'Mã thẻ Viettel 100.000đ',
    amount: '242.500đ',
    promoAmount: '- 7.500đ',
    canRequestInvoice: true,
    serviceId: 'S1',
    metadata: { isUseOTP: 1, price: 100_000, quantities: 3, phoneNumber: '0901234567' },
  }),
  order('OH2', 3, 'success', ['data-card', 'Thẻ data', 'wifi-high'], {
    ...viettel,
    provider: 'Mobifone',
    productName: 'Thẻ data Mobifone 5GB',
    productDescription: '5GB / 30 ngày',
    amount: '50.000đ',
    metadata: { price: 50_000, quantities: 1, phoneNumber: '0901234567', cards: [card(7, 50_000)] },
  }),
  order('OH3', 26, 'success', ['topup', 'Nạp tiền điện thoại', 'device-mobile'], {
    ...viettel,
    productName: 'Nạp tiền Viettel 100.000đ',
    amount: '97.000đ',
    promoAmount: '- 3.000đ',
    metadata: {
      price: 100_000,
      phoneNumber: '0987654321',
      giftCode: 'DATA1GB',
      giftCodeExpiredDate: '31/12/2027',
      zendeskUrl: 'https://help.zorvo.example/vi/articles/115001-tuan-le-nap-tien',
    },
  }),
  order('OH4', 50, 'success', electricity, {
    productName: 'Điện lực Hà Nội',
    amount: '456.000đ',
    pricePerItem: '456.000đ',
    metadata: {
      providerName: 'Điện lực Hà Nội',
      customerName: 'Trần Mai',
      customerCode: 'PD0100123456',
      address: '214 Kim Mã, Ba Đình, Hà Nội',
      supplier: 'Tirsel',
      billRefs: [
        { month: '05/2024', amount: 210_000 },
        { month: '06/2024', amount: 246_000 },
      ],
      providerLinkHelper: 'hoadon.dienluc.example',
    },
  }),
  order('OH5', 75, 'refunded', electricity, {
    productName: 'Điện lực TP.HCM',
    amount: '120.000đ',
    metadata: { providerName: 'Điện lực TP.HCM', customerCode: 'PE0500987654' },
    refundInfo: {
      amount: 120_000,
      refundMessage: 'Tiền đã về ví Tirsel của bạn.',
      errorMessage: 'Hóa đơn đã được thanh toán ở nơi khác.',
      howTo: 'https://help.zorvo.example/vi/articles/115002-cach-lien-ket-vi',
    },
  }),
  order('OH6', 100, 'success', ['bus-ticket', 'Vé xe khách', 'bus'], {
    productName: 'Hà Nội → Hải Phòng',
    amount: '250.000đ',
    serviceId: '4711',
  }),
  order('OH7', 120, 'pending', ['air-ticket', 'Vé máy bay', 'airplane-tilt'], {
    productName: 'Hà Nội ↔\uFE0E Đà Nẵng',
    amount: '2.150.000đ',
    serviceId: '815',
  }),
  order('OH8', 140, 'success', ['flower-online', 'Đặt hoa tươi', 'flower'], flowerOrder),
  order('OH9', 150, 'success', ['lottery', 'Mua hộ xổ số', 'ticket'], lotteryOrder),
  ...Array.from({ length: 9 }, (_, index) =>
    order(`OH${10 + index}`, 200 + 30 * index, 'success', ['topup', 'Nạp tiền điện thoại', 'device-mobile'], {
      ...viettel,
      productName: `Nạp tiền Viettel ${index + 1}0.000đ`,
      amount: `${index + 1}0.000đ`,
      metadata: { price: (index + 1) * 10_000, phoneNumber: '0987654321' },
    }),
  ),
  order('OH20', 480, 'success', ['air-ticket', 'Vé máy bay', 'airplane-tilt'], flightOrder),
  order('OH21', 500, 'success', ['gas', 'Gọi gas', 'fire'], deliveryOrder),
]

/** The last ones that were paid come first. */
const allOrders = (): readonly JsonObject[] => [
  ...[...paidOrders.values()].reverse().map((paid) => ({ ...paid, ...states.success })),
  ...samples,
]

/**
 * Maps an order's category to the filter group it belongs to. Flowers and lottery are not listed,
 * so those orders match no group and appear only when the request names none.
 */
const kindOf = new Map([
  ['topup', 'telco'],
  ['scratch-card', 'telco'],
  ['data-card', 'telco'],
  ['electric-bill', 'billing'],
  ['bus-ticket', 'ticket'],
  ['air-ticket', 'ticket'],
  ['train', 'ticket'],
  ['cinema', 'ticket'],
  ['gas', 'gas'],
  ['water-online', 'water-online'],
])

/**
 * The key is made from the clock, so a later request gets a different one.
 */
const codeOf = (lifetime: number) => ({ key: `key-${Date.now()}`, ttl: lifetime })

/**
 * The filter ids are compared as they are: those under `cates` with the groups in `kindOf`, those
 * under `status` with `orderStatus` in `states`. Renaming one side alone would leave a filter that
 * finds nothing.
 */
export default [
  http.get('*/sales/v2/utils/filters', () =>
    good({
      cates: [
        { id: 'all', name: 'Tất cả' },
        { id: 'telco', name: 'Điện thoại tiện ích' },
        { id: 'billing', name: 'Hóa đơn tiện ích ' },
        { id: 'ticket', name: 'Vé' },
        { id: 'gas', name: 'Gas' },
        { id: 'water-online', name: 'Nước uống' },
      ],
      status: [
        { id: 'all', text: 'Tất cả' },
        { id: 'ORDERSUCCESS', text: 'Thành công' },
        { id: 'PAYMENTREFUND', text: 'Đã hoàn tiền' },
      ],
      filterRange: 90,
    }),
  ),

  http.post('*/sales/v2/orders/history', async ({ request }) => {
    const { group, lastItem, status, from, to } = readMap(await request.json())
    // An absent or empty condition lets each order through. Both ends of the period count, and
    // they are compared with `Date.parse`, so they must be in milliseconds.
    const found = allOrders().filter(
      ({ category, orderStatus, createdAt }) =>
        (!group || kindOf.get(readText(category)) === group) &&
        (!status || status === 'all' || orderStatus === status) &&
        (!from || Date.parse(readText(createdAt)) >= readReal(from)) &&
        (!to || Date.parse(readText(createdAt)) <= readReal(to)),
    )
    // `lastItem` is the id of the last order the client has. If it is absent or not among those
    // found, `findIndex` gives -1 and the page starts at 0. With no paid orders and no filter, OH6
    // is at index 5, so the next page starts at 6 and holds OH7 to OH12.
    const start = found.findIndex(({ _id }) => _id === lastItem) + 1
    // After the last order the slice is empty, which tells the client that there is no more.
    // Filters must stay the same from page to page, or the last id may not be found and the list
    // starts over.
    return good(found.slice(start, start + 6))
  }),

  http.get('*/sales/v2/orders/history/:id', ({ params: { id } }) => {
    // Paid orders are searched before the samples, so one with the same id would win.
    const found = allOrders().find(({ _id }) => _id === id)
    if (found) return good(found)
    return refused('Không tìm thấy đơn hàng', {
      title: 'Không tìm thấy đơn hàng',
      subTitle: 'Đơn hàng này không còn trong danh sách của bạn.',
    })
  }),

  http.post('*/sales/v2.1/orders/history/', () =>
    good({ records: allOrders().slice(0, 10), number_of_pages: 1, number_of_records: samples.length }),
  ),

  // Each request sends an SMS.
  http.get('*/sales/v2/orders/otp/:id', () => good(codeOf(60))),

  http.post('*/sales/v2/orders/otp/:id', async ({ request, params: { id } }) => {
    const { token } = readMap(await request.json())
    // This one code plays the wrong one; any other is accepted.
    if (token === '000000') return refused('Mã OTP không đúng.')
    // The same three cards are returned whatever the order's id. They are the shared objects, so
    // marks set earlier show here.
    return good({ _id: id, category: 'scratch-card', ...viettel, cards: lockedCards })
  }),

  http.post('*/topup/scratch_card/mark_used_card', async ({ request }) => {
    const { serialId } = readMap(await request.json())
    // One card that the service won't mark.
    if (serialId === 'serial-2') return refused('Chưa đánh dấu được thẻ này.')
    // Looks through the locked cards and those in the samples' metadata, where OH2 alone has any.
    // The mark is set on the card found, so it lasts only as long as `readList` and `readMap` hand
    // back the stored objects and not copies. It is a toggle: serial-3 starts as used, and a first
    // request makes it unused.
    const cards = [...lockedCards, ...samples.flatMap(({ metadata }) => readList(readMap(metadata).cards))]
    for (const found of cards.map(readMap).filter((known) => known.serialId === serialId))
      found.isUsed = !found.isUsed
    // An unknown serial id changes nothing and is still answered with success.
    return good()
  }),
]
