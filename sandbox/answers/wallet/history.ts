/*
 * Keeps the wallet's transactions and cashback movements in memory and answers lists, single
 * entries and orders from them. The sample data is made when the module loads, with times counted
 * back from that moment, so the lists look recent on any day. Other handlers add what the buyer
 * does through addTransaction, and the next request for the list shows it. Lists are filtered
 * first and cut into pages afterwards. The orders are tied to transactions by orderId.
 */
import { http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { walletAnswer, walletRefusal } from './core'

/** The wallet's transactions, the newest first; and what was bought with some of them. */
export default [
  http.get('*/transactions/show', ({ request }) => {
    const query = new URL(request.url).searchParams
    const found = transactions.find(({ transId }) => transId === query.get('transId'))
    return found ? walletAnswer(found) : undefined
  }),
  http.get('*/transactions', ({ request }) => {
    const query = new URL(request.url).searchParams
    // Both ends belong to the range. A missing date counts as 0, so without toDate nothing is
    // found.
    const [from, to] = [Number(query.get('fromDate')), Number(query.get('toDate'))]
    const wanted = transactions.filter(({ createdDate }) => createdDate >= from && createdDate <= to)
    // The total counts what the filter found, not what is on the page.
    return walletAnswer({ ...pageOf(wanted, 'records', query, 'perPage'), totalRecords: wanted.length })
  }),
  http.get('*/cashback/account/history', ({ request }) => {
    const query = new URL(request.url).searchParams
    const id = query.get('transaction_id')
    // Without an id all movements from from_time on are wanted; the ids are numbers here and text
    // in the query, hence the conversion.
    const wanted = movements.filter(
      ({ transactionID, createdTime }) =>
        (!id || String(transactionID) === id) && createdTime >= Number(query.get('from_time')),
    )
    return walletAnswer(pageOf(wanted, 'contents', query, 'limit'))
  }),
  http.get('*/payment/1.1/orders/:id', ({ params }) => {
    // Bills that were paid in the sandbox have orders of their own.
    const order = orders[String(params.id)] ?? (String(params.id).startsWith('O-B') && orders['O-electric'])
    return order ? walletAnswer(order) : walletRefusal(404, 'Không tìm thấy đơn hàng')
  }),
]

/**
 * Pages count from 1. With 47 entries and a size of 20 there are 3 pages, and page 3 takes the
 * places 40 to 59, of which 7 exist. Without a size the page is empty.
 */
function pageOf(wanted: readonly JsonObject[], key: string, query: URLSearchParams, sizeKey: string) {
  const [page, size] = [Number(query.get('page')), Number(query.get(sizeKey))]
  return {
    [key]: wanted.slice((page - 1) * size, page * size),
    totalPages: Math.ceil(wanted.length / size),
  }
}

const hoursAgo = (hours: number) => Date.now() - hours * 3_600_000

const bought = (orderId: string, category: string, providerName: string, pricePerItem: number) => ({
  ...{ transType: 'checkout', flowType: 'debit', orderId, paymentType: 1, amount: pricePerItem },
  orderDetail: { category, provider: '', providerName, pricePerItem, quantities: 1 },
})

/**
 * The place in this list decides the state too, as the states are taken by the same index.
 */
const kinds: readonly JsonObject[] = [
  bought('O-card', 'scratch-card', 'Viettel', 100_000),
  bought('O-tv', 'cable-tv-bill', 'SCTV', 165_000),
  bought('O-flight', 'air-ticket', 'Vietnam Airlines', 4_860_000),
  { transType: 'topup', flowType: 'credit', amount: 500_000, paymentType: 2, bankName: 'VietinBank' },
  { transType: 'transfer', flowType: 'debit', amount: 120_000, paymentType: 1, description: 'Tiền ăn trưa' },
  { transType: 'withdraw', flowType: 'debit', amount: 300_000, fee: 3300, bankName: 'VPBank' },
  bought('O-electric', 'electric-bill', 'EVN Hà Nội', 486_000),
  { transType: 'refund', flowType: 'credit', amount: 58_000 },
  { transType: 'checkout', flowType: 'debit', amount: 219_000, description: 'Thanh toan tren Tirsel' },
]
/**
 * Nine states for the nine kinds, so the transfer is always pending and the last checkout always
 * failed. If a kind is added without a state, the two lists drift apart.
 */
const states = ['finish', 'finish', 'finish', 'finish', 'pending', 'finish', 'finish', 'finish', 'fail']

/**
 * The first entry is T1047 from 5 hours ago, the last T1001 from 1431 hours ago, about 60 days.
 * The ids fall as the age grows, so the newest stands first. The fee of 0 comes before the spread,
 * so that the withdrawal keeps its 3300.
 */
export const transactions = Array.from({ length: 47 }, (_, place) => ({
  fee: 0,
  ...kinds[place % kinds.length],
  transId: `T${1047 - place}`,
  createdDate: hoursAgo(5 + place * 31),
  clearStatusList: [
    { statusType: 'pending', updatedDate: hoursAgo(5 + place * 31) },
    { statusType: states[place % states.length], updatedDate: hoursAgo(4 + place * 31) },
  ],
}))

/** Puts what the buyer has done into the history. */
export function addTransaction(id: string, transaction: JsonObject): void {
  // Put in front, because the list is never sorted when it is read. The caller may replace the fee
  // and the payment type, but not the id or the time, which are spread last.
  transactions.unshift({
    ...{ fee: 0, paymentType: 1, ...transaction },
    ...{ transId: id, createdDate: Date.now() },
    clearStatusList: [{ statusType: 'finish', updatedDate: Date.now() }],
  } as (typeof transactions)[number])
}

const movementKinds = [
  ['TOPUP', 20_000, 'APPROVED'],
  ['PAYOUT', 15_000, 'APPROVED'],
  ['REFUND', 12_000, 'HOLD'],
  ['COLLECT', 5000, 'CANCEL'],
] as const
/**
 * Nine movements with the ids 300 to 308, 52 hours apart. The four kinds repeat, so 304 is a TOPUP
 * again.
 */
const movements = Array.from({ length: 9 }, (_, place) => {
  const [type, amount, status] = movementKinds[place % movementKinds.length] ?? movementKinds[0]
  return {
    ...{ type, amount, status, transactionID: 300 + place, createdTime: hoursAgo(20 + place * 52) },
    sourceOrderCode: 'O-card',
  }
})

const airport = (city: string, airportCode: string, date: string) => ({
  ...{ city, airportCode, date, terminal: 'Nhà ga 1' },
})
const hanoi = (date: string) => airport('Hà Nội', 'HAN', date)
const saigon = (date: string) => airport('TP Hồ Chí Minh', 'SGN', date)

/**
 * The duration is fixed at 130 minutes, so the two times have to lie that far apart, as 08:00 and
 * 10:10 do.
 */
const leg = (flightNo: string, PNR: string, departureTime: JsonObject, arrivalTime: JsonObject) => ({
  ...{ PNR, departureTime, arrivalTime, flightDuration: 130 },
  flight: { airlineName: 'Vietnam Airlines', flightNo, className: 'Phổ thông' },
  passengers: [
    { passengerName: 'NGUYEN THI MAI', passengerText: '(Người lớn)', ssrName: '20kg ký gửi' },
    { passengerName: 'TRAN GIA BAO', passengerText: '(Trẻ em)' },
  ],
  warnings: ['Có mặt tại sân bay trước giờ bay 2 tiếng.'],
})

/**
 * The keys are the orderIds of the sample transactions, and the sums should agree with them: the
 * flight's fares, extras and markup make 2.600.000 + 1.850.000 + 360.000 + 50.000 = 4.860.000. For
 * the phone cards, two of 50.000 less 3 percent make 97.000.
 */
const orders: Readonly<Record<string, JsonObject>> = {
  'O-card': {
    ...{ category: 'scratch-card', categoryName: 'Thẻ điện thoại', providerName: 'Viettel' },
    ...{ quantities: 2, pricePerItem: 50_000, priceAfterPromo: 97_000, promoRate: 3 },
    metadata: {
      cards: [
        { telcoCode: 'VTT', price: 50_000, Serial: '10004783321', Pin: '5512 7790 4410 3' },
        { telcoCode: 'VTT', price: 50_000, Serial: '10004783322', Pin: '8120 3345 9061 7' },
      ],
    },
  },
  'O-tv': {
    ...{ category: 'cable-tv-bill', categoryName: 'Truyền hình cáp', providerName: 'SCTV' },
    metadata: {
      customerCode: 'TV0098812',
      customerName: 'Nguyễn Thị Mai',
      serviceFee: 0,
      month: ['11/2025'],
    },
  },
  'O-electric': {
    ...{ category: 'electric-bill', categoryName: 'Tiền điện', providerName: 'EVN Hà Nội' },
    metadata: { customerCode: 'PD13000123456', serviceFee: 1100, month: ['11/2025'] },
  },
  'O-flight': {
    ...{ category: 'air-ticket', categoryName: 'Vé máy bay', providerName: 'Vietnam Airlines' },
    metadata: {
      extraInfo: {
        ...{ PNR: 'KX7Q2M', totalSSR: 360_000, totalAdult: 1, adultFare: 2_600_000 },
        ...{ totalChild: 1, childFare: 1_850_000, totalMarkup: 50_000, promoRate: 0 },
      },
      ticketInfo: {
        departure: leg('VN213', 'KX7Q2M', hanoi('2026-02-10T08:00:00'), saigon('2026-02-10T10:10:00')),
        return: leg('VN248', 'KX7Q2N', saigon('2026-02-21T17:30:00'), hanoi('2026-02-21T19:40:00')),
      },
    },
  },
}
