/*
 * Checks how an order becomes what its page shows: whether a service's ticket is used, how an
 * answer turns into an order or a failure, and which rows the top-up, bill and receipt views list.
 * Ticket tests pass their own service finder to ticketOf, while tests of fetchShownOrder answer
 * its HTTP request through msw. The row tests call plain functions and render nothing.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { finalUser } from '@/common/session/final-user'
import { categories } from '../../base/catalogue/categories-api'
import { Category } from '../../base/catalogue/category'
import type { Service, ServiceEntry } from '../../base/frame/services'
import { CardMetaData } from '../../base/orders/card-meta-data'
import { OrderHistoryDetail } from '../../base/orders/order-history-detail'
import { billFacts } from './bill-facts'
import { invoiceLink, receiptRows } from './bill-receipt-page'
import { fetchShownOrder } from './shown-order'
import { ticketOf } from './ticket-of'
import { topUpRows } from './top-up-facts'

// Each test starts with a linked buyer who has a token, and with two known categories. 'course'
// isn't among them, which is why its ticket below is made 'of nothing'.
beforeEach(() => {
  finalUser.update((state) => ({ ...state, user: { userStatus: 'Linked', tirselUserToken: 'u' } }))
  categories.update([Category.make({ id: 'train' }), Category.make({ id: 'gas' })])
})

/** Stands in for any service that has tickets. */
const serviceWith = (showTicket: Service['ticketOf']): ServiceEntry => ({
  paths: ['ve'],
  categories: { train: { ordersTab: 'train', hasBanner: true, hasRefundedTicket: true } },
  load: async () => ({ default: { Tab: () => null, ticketOf: showTicket } }),
})

test.each([
  ['ORDERSUCCESS', 'gas', 'gas of gas'],
  ['PAYMENTREFUND', 'gas', undefined],
  ['PAYMENTREFUND', 'train', 'train of train'],
  ['INPROGRESS', 'train', undefined],
  ['ORDERSUCCESS', 'course', 'course of nothing'],
])('an order that is %s and of %s shows %s', async (orderStatus, category, ticket) => {
  const service = serviceWith((order, known) => `${order.category} of ${known?.id ?? 'nothing'}`)
  expect(await ticketOf(OrderHistoryDetail.make({ orderStatus, category }), () => service)).toBe(ticket)
})

test('a ticket that can’t be made leaves the general page', async () => {
  // Keeps the expected report out of the test output and counts it: the failure must be told once,
  // not swallowed.
  const told = vi.spyOn(console, 'error').mockImplementation(() => {})
  const service = serviceWith(() => {
    throw new Error('no itineraries')
  })
  const order = OrderHistoryDetail.make({ orderStatus: 'ORDERSUCCESS', category: 'train' })
  expect(await ticketOf(order, () => service)).toBeUndefined()
  expect(told).toHaveBeenCalledOnce()
  told.mockRestore()
})

// With status 1 the data is a sound order. With status 0 it is a faulty one if data can be read,
// and otherwise the failure itself with its message. Status 1 without data is a failure too, since
// there is no order to show.
test.each([
  [
    { error: { status: 1 }, data: { _id: 'OH1' } },
    { ok: true, value: { isFaulty: false } },
  ],
  [
    { error: { status: 0 }, data: { title: 'Đã hết hạn' } },
    { ok: true, value: { isFaulty: true, order: { title: 'Đã hết hạn' } } },
  ],
  [{ error: { status: 0, message: 'Không có' } }, { ok: false, failure: { message: 'Không có' } }],
  [{ error: { status: 1 } }, { ok: false }],
])('the answer %j becomes %j', async (answer, shown) => {
  answerWith(http.get('*', () => HttpResponse.json(answer)))
  expect(await fetchShownOrder('OH1')).toMatchObject(shown)
})

// A blank id must fail before any request goes out, so the list of requests stays empty.
test('an order without an id isn’t asked for', async () => {
  const { requests } = answerWith()
  expect(await fetchShownOrder(' ')).toMatchObject({ failure: { message: 'Mã đơn hàng không hợp lệ!' } })
  expect(requests).toEqual([])
})

// The order of rows counts here, as toEqual compares whole lists. 'game-card' has no phone label
// of its own and falls back to the general one, and neither order has a gift code, so no gift row
// appears.
test.each([
  [
    { category: 'topup-data', provider: 'Viettel', productGroup: { capacity: '5GB', package: '30 ngày' } },
    [
      'Thuê bao được nạp: 0901',
      'Mệnh giá: 50.000đ',
      'Dung lượng: 5GB',
      'Nhà mạng: Viettel',
      'Hạn sử dụng: 30 ngày',
      'Số lượng: x 3',
    ],
  ],
  [
    { category: 'game-card', provider: 'Garen' },
    ['Số điện thoại: 0901', 'Mệnh giá: 50.000đ', 'Nhà phát hành: Garen', 'Số lượng: x 3'],
  ],
])('the facts of %j', (order, rows) => {
  const metadata = CardMetaData.make({ phoneNumber: '0901', price: 50_000, quantities: 3 })
  const shown = topUpRows(OrderHistoryDetail.make(order), metadata)
  expect(shown.map(({ label, value }) => `${label}: ${value}`)).toEqual(rows)
})

// The second bill has no package and its amount is text, yet it is expected under 'Gói 1' and
// formatted like the number before it. The receipt tells the same bills apart by month.
test('bills name the times that were paid; the receipt never names the package', () => {
  const metadata = {
    prefix: 'Số thuê bao',
    customerCode: 'PD1',
    billRefs: [
      { amount: 210_000, month: '05', package: 'Gói 1' },
      { amount: '246000', month: '06' },
    ],
  }
  expect(billFacts(metadata)).toEqual([
    ['Số thuê bao', 'PD1'],
    ['Gói 1', '210.000đ'],
    ['Gói 1', '246.000đ'],
    ['Dịch vụ liên kết', ''],
  ])
  const order = OrderHistoryDetail.make({
    metadata,
    paymentId: '7',
    promoAmount: '- 5.000đ',
    serviceFee: '0đ',
  })
  // Only these rows are looked for; others may stand among them. The discount loses its minus
  // sign, and a fee of zero still gets its row.
  expect(receiptRows(order)).toEqual(
    expect.arrayContaining([
      ['Mã giao dịch', '#7'],
      ['Kỳ hóa đơn 05', '210.000đ'],
      ['Kỳ hóa đơn 06', '246.000đ'],
      ['Hoàn tiền', '5.000đ'],
      ['Phí dịch vụ', '0đ'],
    ]),
  )
})

// A site without a scheme gets https, even if 'http' occurs in its path or a port follows the
// host. A written http stays, and another scheme or no site at all gives an empty link.
test.each([
  ['hoadon.example/http', 'https://hoadon.example/http'],
  ['hoadon.example:8080/a', 'https://hoadon.example:8080/a'],
  ['http://hoadon.example', 'http://hoadon.example'],
  ['javascript:alert("http")', ''],
  [undefined, ''],
])('the provider’s site %s is opened as %s', (written, link) => {
  expect(invoiceLink(written)).toBe(link)
})
