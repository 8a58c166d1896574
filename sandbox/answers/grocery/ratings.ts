/*
 * Plays the service for rating delivered orders, and beside it the buyer's referral code and the
 * member of staff who looks after them. Waiting orders come from the shared order store. Sending a
 * rating marks the order there and puts a row at the front of `ratings`, so the order leaves the
 * waiting list and turns up in the history, ahead of the fixed past ones. Both lists go through
 * the same paging. Ratings and staff sit in module variables and last as long as the module stays
 * loaded.
 */
import { HttpResponse, http } from 'msw'
import { CalendarDay } from '@/platform/format/calendar-day'
import { isJsonObject, type JsonObject } from '@/platform/json/json-object'
import { readMap, readText } from '@/platform/json/readers'
import { emoji, icon } from '../../pictures'
import { ogAnswer, ogRefusal } from './core'
import { findGoods, type Good } from './goods'
import { orderOf, orders, stageOf } from './order-store'
import { fillOrders } from './sample-orders'

const pageSize = 6

/** What the sample buyer told of orders, the newest first. */
const ratings: JsonObject[] = []

export default [
  http.get('*/api/v1/rating/order/await-rating', ({ request }) => {
    fillOrders()
    // The filter runs anew on each request, so an order drops out as soon as `isRated` is set.
    // Only the number is handed to `cardOf` below: passing the function straight to `map` would
    // give it the row index as `daysAgo`.
    const waiting = orders.filter((order) => stageOf(order) === 'delivered' && !order.isRated)
    return ogAnswer({
      ...pageOf(
        request,
        waiting.map(({ number }) => cardOf(number)),
      ),
      total: waiting.length,
    })
  }),

  http.get('*/api/v1/rating/order/rating-history', ({ request }) => {
    fillOrders()
    return ogAnswer(pageOf(request, [...ratings, ...pastRatings()]))
  }),

  http.get('*/api/v1/rating/order/:number', ({ params }) => ogAnswer(formOf(String(params.number)))),

  http.post('*/api/v1/rating/image/upload', async ({ request }) => {
    // A missing field gives null and a plain text field gives a string; both are refused. Of a
    // real file only the name is used, to make up the address in the answer.
    const photo = (await request.formData()).get('file')
    if (!(photo instanceof File)) return ogRefusal('Không có ảnh.')
    return ogAnswer({ url: `https://pictures.zorvo.example/ratings/${photo.name}` })
  }),

  http.post('*/api/v1/rating/order/add', async ({ request }) => {
    const { order_number, comment, section_rating } = (await request.json()) as JsonObject
    const general = isJsonObject(section_rating) && section_rating.general
    const stars = isJsonObject(general) ? Number(general.star) : 0
    // This one lookup checks the whole range: 0, 6, 2.5 and NaN all miss the array, so only whole
    // stars from 1 to 5 get past. It comes before the loop, so a refused rating changes nothing.
    if (!words[stars - 1]) return ogRefusal('Chưa chọn mức độ hài lòng.')
    // One form can rate several orders, their numbers joined by commas. Each gets its own history
    // row with the same stars and comment, and the last number ends up on top. A number that the
    // store doesn't know still gets a row, with goods from `goodsOf`.
    for (const number of String(order_number).split(',')) {
      const order = orderOf(number)
      if (order) order.isRated = true
      ratings.unshift(rated(number, stars, String(comment), 0))
    }
    return ogAnswer({})
  }),

  http.get('*/api/v1/referral/affiliate', () =>
    ogAnswer({
      title: 'Mã QR của tôi',
      qr_code: icon('qr-code', { width: 374 }),
      share_link: 'https://zorvo.example/grelby?ref=MAI200',
    }),
  ),

  http.get('*/api/v1/partner-mission/share-link/url-redirect/:id', () =>
    ogAnswer({ redirect_url: 'https://zorvo.example/grelby/danh-sach-san-pham' }),
  ),

  http.get('*/api/v1/referral/buyer/info', () => ogAnswer(staff ? { partner: staff } : {})),
  http.post('*/api/v1/referral/take-care-code', async ({ request }) => {
    const code = readText(readMap(await request.json()).take_care_code)
    // Capitals and at least one digit are required: "NV7" passes, "nv7" and "NV" don't. A wrong
    // code leaves the present `staff` as it is.
    if (!/^NV\d+$/.test(code))
      return HttpResponse.json({ status: '0', description: 'Mã nhân viên không đúng, chị thử lại nhé.' })
    staff = { fullName: 'Lê Thu Hà', avatar: emoji('woman-office-worker'), referralCode: code }
    return ogAnswer({ partner: staff })
  }),
]

/** Who takes care of the sample buyer: nobody, until a code like "NV7" is sent. */
let staff: JsonObject | undefined

/**
 * `skip` counts pages, not rows, and starts at 0, which a missing parameter also gives. With 8
 * rows, page 0 holds rows 0 to 5 and answers skip 1; page 1 holds the last two and answers skip 0,
 * meaning that nothing follows.
 */
function pageOf(request: Request, rows: readonly JsonObject[]): JsonObject {
  const page = Number(new URL(request.url).searchParams.get('skip'))
  const end = (page + 1) * pageSize
  return {
    rating_orders: rows.slice(page * pageSize, end),
    skip: end < rows.length ? page + 1 : 0,
    empty_rating: nothingHere,
  }
}

export const nothingHere = {
  image: emoji('shopping-bags', { width: 640, height: 360, background: '#FEF6F1' }),
  title: 'Chưa có đơn hàng cần đánh giá',
  message: 'Mua sắm ngay để <b>chia sẻ cảm nhận</b> cùng Grelby.',
  action: [{ label: 'Mua sắm ngay', value: 'home' }],
}

/** The home asks about an order from before those in the store. */
const goodsOf = (number: string): readonly Good[] =>
  orderOf(number)?.lines.map(({ good }) => good) ??
  (earlier[number] ?? ['Trứng gà', 'Cà chua', 'Sữa tươi']).flatMap((name) => findGoods(name).slice(0, 1))

/**
 * The keys are written as numbers but stored as text, so `goodsOf` finds them by an order number
 * in a string. A number in neither the store nor this table falls back to three common goods.
 */
const earlier: Record<string, readonly string[]> = {
  240600118: ['Cải ngọt', 'Táo đỏ'],
  240600097: ['Trứng gà'],
  240600064: ['Cá hồi', 'Bông cải', 'Gạo thơm', 'Bơ lạt'],
}

/**
 * Without `daysAgo` the age is worked out from the number, so the same order keeps the same age,
 * from 3 to 11 days: 240600118 leaves 4 when divided by 9, which makes 7 days.
 */
export function cardOf(number: string, daysAgo = 3 + (Number(number) % 9)): JsonObject {
  const goods = goodsOf(number)
  return {
    order_number: number,
    order_created_at: dayText(daysAgo),
    product_display: { product_image: goods[0]?.image, product_name: goods[0]?.product_name },
    total_product: String(goods.length),
  }
}

/**
 * The order is dated two days before its rating: one rated 12 days ago was placed 14 days ago.
 */
const rated = (number: string, stars: number, comment: string, daysAgo: number): JsonObject => ({
  ...cardOf(number, daysAgo + 2),
  rating_star: stars,
  rating_star_message: words[stars - 1],
  rating_description: comment,
  rating_time: dayText(daysAgo),
})

export const pastRatings = () => [
  rated('240600118', 5, 'Rau tươi, giao đúng giờ. Sẽ ủng hộ dài dài!', 12),
  rated('240600097', 3, 'Trứng bị nứt một quả, còn lại ổn.', 20),
  rated('240600064', 4, '', 31),
]

const dayText = (daysAgo: number): string => CalendarDay.today().plus(-daysAgo).format('dd/MM/yyyy')

/**
 * The place in the list is the stars less one, so the length of this array also sets the highest
 * rating that is accepted.
 */
const words = ['Rất thất vọng', 'Chưa hài lòng', 'Tạm ổn', 'Hài lòng', 'Rất hài lòng']

/**
 * Takes one number or several joined by commas, and lists the goods of all of them in that order.
 * The comment ids come from stars and position, so four stars give 40, 41 and so on. They repeat
 * between the general, station and product groups, and so identify a comment only within its
 * group.
 */
export function formOf(numbers: string): JsonObject {
  const goods = numbers.split(',').flatMap(goodsOf)
  return {
    order_number: numbers,
    station_info: { text: 'Nhận tại Trạm Kim Mã', full_address: '214 Kim Mã, Ba Đình, Hà Nội' },
    product_list: goods.map(({ product_id, product_name, image }) => ({ product_id, product_name, image })),
    comment_type_v2: {
      general_rating: comments(
        ['Giao trễ', 'Thiếu sản phẩm', 'Đóng gói sơ sài', 'Giá cao'],
        ['Giao đúng hẹn', 'Giá tốt', 'Đóng gói cẩn thận', 'Dễ đặt hàng'],
      ),
      station_rating: comments(
        ['Nhân viên chưa thân thiện', 'Chờ lâu', 'Khó tìm'],
        ['Nhân viên thân thiện', 'Nhận hàng nhanh', 'Gần nhà'],
      ),
      product_rating: comments(
        ['Không tươi', 'Dập, vỡ', 'Gần hết hạn'],
        ['Tươi ngon', 'Đúng mô tả', 'Nguyên vẹn'],
      ),
    },
    rating_success_message: 'Cảm ơn chị đã chia sẻ cùng Grelby!',
  }
}

/** Who has up to three stars to give has something to complain of. */
const comments = (poor: readonly string[], good: readonly string[]) =>
  Object.fromEntries(
    [1, 2, 3, 4, 5].map((stars) => [
      `star${stars}`,
      (stars > 3 ? good : poor).map((name, index) => ({ id: String(stars * 10 + index), name })),
    ]),
  )
