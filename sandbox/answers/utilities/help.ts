/*
 * Plays the help service: articles, topics, support requests, requests about bookings, and the
 * saved passengers. Two lists in memory hold the requests, one for v5 of the service and one for
 * its other versions. Posting puts a new entry at the head of its list, so the next GET shows it
 * first, until the module is loaded again. Closing a request only answers and leaves the lists as
 * they are.
 */
import { HttpResponse, http } from 'msw'
import { CalendarDay } from '@/platform/format/calendar-day'
import type { JsonObject } from '@/platform/json/json-object'
import { readMap } from '@/platform/json/readers'
import { emoji, icon } from '../../pictures'

/**
 * Without data the `data` key is undefined and JSON leaves it out, so the answer is just the error
 * object with status 1.
 */
const good = (data?: unknown) => HttpResponse.json({ error: { status: 1 }, data })
/**
 * The HTTP status is still 200; a refusal shows only in `error.status` being 0.
 */
const refused = (message: string) => HttpResponse.json({ error: { status: 0, message } })

const hour = 3_600_000
/**
 * Entries of the lists below get their time when the module loads, so they grow older while it
 * runs; a posted one gets the time of its request.
 */
const hoursAgo = (hours: number) => new Date(Date.now() - hours * hour).toISOString()

/**
 * Goes back the given years and thirty days more, so the birthday has just passed: 13 gives
 * somebody who turned 13 about a month ago. On the first thirty days of a month the day handed
 * over is zero or less, and the code counts on `CalendarDay` to carry it into an earlier month.
 */
const bornAgo = (years: number) => {
  const today = CalendarDay.today()
  return new CalendarDay(today.year - years, today.month, today.day - 30).toString()
}

/**
 * The children's birth dates are reckoned from today because fixed ones would let them outgrow the
 * ages 13 and 7 that these samples need. The second passenger has no birth date or email at all.
 */
export const savedPassengers: readonly JsonObject[] = [
  {
    _id: 'p1',
    type: 'ADT',
    gender: 'female',
    lastName: 'TRAN',
    firstName: 'MAI',
    phone: '0901234567',
    email: 'mai@thu.example',
    dob: '1990-05-15',
  },
  { _id: 'p2', type: 'ADT', gender: 'male', lastName: 'LE', firstName: 'NAM', phone: '0987654321' },
  // Was saved as a child, and has grown up meanwhile.
  { _id: 'p3', type: 'CHD', lastName: 'LE', firstName: 'BINH', gender: 'male', dob: bornAgo(13) },
  { _id: 'p4', type: 'CHD', lastName: 'LE', firstName: 'CHI', gender: 'female', dob: bornAgo(7) },
]

/**
 * Ids run from 115001 to 115006, but the links take turns between two articles: the third title
 * has id 115003 and leads to 115001.
 */
const articles = [
  'Làm sao để liên kết ví Tirsel?',
  'Tôi đã thanh toán nhưng chưa nhận được mã thẻ, phải làm thế nào?',
  'Khi nào tôi được hoàn tiền?',
  'Tuần lễ nạp tiền có những ưu đãi gì?',
  'Tôi nạp nhầm số điện thoại',
  'Cách xem lại mã thẻ đã mua',
].map((title, index) => ({
  id: 115_001 + index,
  title,
  htmlUrl: `https://help.zorvo.example/vi/articles/${115_001 + (index % 2)}`,
}))

const topic = (id: string, name: string, picture: string) => ({
  id,
  name,
  icon: icon(picture, { color: '#0F62FE', width: 48 }),
})

const text =
  'Tôi đã thanh toán đơn hàng này từ sáng nay nhưng đến giờ vẫn chưa nhận được mã thẻ. Nhờ các bạn kiểm tra giúp.'

/**
 * `more` is spread last, so its name and content replace the defaults above it.
 */
const request = (id: number, hours: number, [status, statusText]: [string, string], more: JsonObject) => ({
  id,
  category: 'scratch-card',
  categoryName: 'Mã thẻ điện thoại',
  name: 'Chưa nhận được mã thẻ',
  content: text,
  status,
  statusText,
  createdAt: hoursAgo(hours),
  ...more,
})

/**
 * Newest first, which is also why a posted request goes in at the front.
 */
const requests: JsonObject[] = [
  request(9004, 2, ['new', 'Đã gửi'], {}),
  request(9003, 30, ['inprogress', 'Đang xử lý'], {}),
  // The service won't close it.
  request(9002, 60, ['new', 'Đã gửi'], { name: 'Nạp nhầm số', content: 'Nhờ hoàn lại tiền.' }),
  request(9001, 400, ['completed', 'Hoàn tất'], {}),
]

const contact = { contactName: 'Trần Mai', contactPhoneNumber: '0901234567', contactEmail: 'mai@thu.example' }

/**
 * The first has a long text with line breaks and no invoice; the second has invoice details and no
 * content.
 */
const bookingRequests: JsonObject[] = [
  {
    id: 57,
    createdAt: hoursAgo(5),
    name: 'Thay đổi giờ khởi hành',
    content: `${text}\n${text}\n${text}`,
    type: 'OTHER',
    status: 'new',
    ...contact,
  },
  {
    id: 56,
    createdAt: hoursAgo(50),
    name: 'Yêu cầu xuất hóa đơn',
    type: 'INVOICE',
    status: 'inprogress',
    invoiceDetail: {
      companyName: 'Công ty Thu',
      taxCode: '0101234567',
      companyAddress: '214 Kim Mã, Hà Nội',
      contactAddress: '214 Kim Mã, Hà Nội',
      ...contact,
    },
  },
]

/**
 * The first matching handler answers, so the v5 paths must stand before those with `:version`,
 * which would match v5 as well and answer with the booking requests.
 */
export default [
  http.get('*/rqm/v5/config', () =>
    good({
      supportPhoneNumber: '1900 1234',
      appBanner: emoji('waving-hand', { background: '#0F62FE', width: 375, height: 140 }),
    }),
  ),
  http.get('*/rqm/v5/request/articles', ({ request: { url } }) => {
    const category = new URL(url).searchParams.get('category')
    // Cinema has no articles, any other category gets the second to the fourth, and a missing or
    // empty category gets all six.
    return good(category === 'cinema' ? [] : category ? articles.slice(1, 4) : articles)
  }),
  http.get('*/rqm/v5/request/categories', () =>
    good([
      topic('topup', 'Nạp tiền điện thoại', 'device-mobile'),
      topic('scratch-card', 'Mã thẻ điện thoại', 'ticket'),
      topic('electric-bill', 'Hóa đơn', 'lightning'),
      topic('bus-ticket', 'Vé xe khách', 'bus'),
      topic('cinema', 'Vé xem phim', 'film-slate'),
    ]),
  ),
  http.get('*/rqm/v5/request', () => good(requests)),
  http.post('*/rqm/v5/request', async ({ request: sent }) => {
    // The incoming request is renamed to `sent` so that `request` still means the helper that
    // builds an entry.
    const { content } = readMap(await sent.json())
    const more = { name: 'Yêu cầu trợ giúp', content }
    // The length is read before the entry goes in: with four requests the new id is 9005, then
    // 9006. Entries must not be removed, or ids could repeat.
    requests.unshift(request(9001 + requests.length, 0, ['new', 'Đã gửi'], more))
    return good()
  }),
  http.post('*/rqm/v5/request/upload', () => good(emoji('framed-picture', { width: 120 }))),
  http.put('*/rqm/v5/request/close_request/:id', ({ params: { id } }) =>
    id === '9002' ? refused('Yêu cầu này đang được xử lý, không thể huỷ.') : good(),
  ),

  http.get('*/rqm/:version/request', () => good(bookingRequests)),
  http.post('*/rqm/:version/request/', async ({ request: sent }) => {
    // Whatever else the form sends is gathered in `more` and becomes the invoice details.
    const { serviceId, content, ...more } = readMap(await sent.json())
    // With the two entries above, the first new id is 60. Only the text '3' makes an invoice
    // request; otherwise the spread of `false` adds nothing, and the entry has neither type nor
    // details.
    bookingRequests.unshift({
      id: 58 + bookingRequests.length,
      createdAt: hoursAgo(0),
      name: serviceId === '3' ? 'Yêu cầu xuất hóa đơn' : 'Yêu cầu khác',
      content,
      status: 'new',
      ...(serviceId === '3' && { type: 'INVOICE', invoiceDetail: more }),
    })
    return good()
  }),
  http.put('*/rqm/:version/request/close_request/:id', () => good()),
  http.get('*/rqm/v4/request/available_services/:id', () =>
    good([
      { id: 3, name: 'Yêu cầu xuất hóa đơn', description: 'Trong tháng mua vé', type: 'INVOICE' },
      { id: 4, name: 'Thay đổi khác', description: 'Đổi giờ, đổi tên', type: 'OTHER' },
    ]),
  ),
  http.get('*/flight/4.0/users/passengers', () => good(savedPassengers)),
]
