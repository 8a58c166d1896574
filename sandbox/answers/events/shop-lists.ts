/*
 * Plays the lists of a shop: products, today's picks, live streams, collections and vouchers.
 * Products are built once at load, before the collections that borrow their images; streams and
 * vouchers are made on each request, since their times count from now. Three product routes share
 * one handler, which filters and sorts with productsFor and then cuts a page with pageOf.
 */
import { HttpResponse, http } from 'msw'
import { emoji } from '../../pictures'

const web = 'https://zorvo.example/'

// Pictures are found by the names that are written out here.
const goods = [
  { name: 'Tai nghe không dây chống ồn Lumo Air', picture: 'headphone', price: 1_290_000 },
  { name: 'Đồng hồ thông minh Lumo Fit 2, pin 14 ngày', picture: 'watch', price: 2_490_000 },
  { name: 'Máy ảnh lấy liền Lumo Snap', picture: 'camera', price: 3_150_000 },
  { name: 'Đèn bàn LED chống cận', picture: 'light-bulb', price: 259_000 },
  { name: 'Loa di động Lumo Boom, chống nước IPX7', picture: 'radio', price: 890_000 },
  { name: 'Máy tính xách tay Lumo Book 14', picture: 'laptop', price: 15_990_000 },
  { name: 'Điện thoại Lumo One', picture: 'mobile-phone', price: 6_490_000 },
]

const product = (place: number) => {
  const { name, picture, price } = goods[place % goods.length] ?? { name: '', picture: '', price: 0 }
  // Every third product has no discount, the others 10 to 25 percent. Place 1 gets 10 + 1 * 5 =
  // 15, and its final_price is rounded to whole thousands: 2,116,500 becomes 2,117,000.
  const percent = place % 3 === 0 ? 0 : 10 + (place % 4) * 5
  // The seven goods repeat; from place 7 on the name gets a number, beginning with 'mẫu 2', which
  // keeps names distinct.
  const edition = Math.floor(place / goods.length)
  return {
    product_id: place + 1,
    name: edition === 0 ? name : `${name} – mẫu ${edition + 1}`,
    image: emoji(picture, { background: '#F2F3F4', width: 320 }),
    url_key: `${web}san-pham/${place + 1}.html`,
    price,
    final_price: Math.round((price * (100 - percent)) / 100_000) * 1000,
    promotion_percent: percent,
    quantity: place % 5 === 1 ? 40 : 0,
    remain: 12,
    has_video: place % 4 === 2,
    rating_percent: place % 6 === 5 ? 0 : 4 + (place % 10) / 10,
    total_rated: place * 7,
    order_count: place * 83,
    shop_warehouse_city: place % 2 === 0 ? 'Hà Nội' : 'Hồ Chí Minh',
    bags_bottom:
      place % 4 === 1 ? [{ text: 'Mua 2 giảm 5%', text_color: '#FFFFFF', bg_color: '#EE6C0E' }] : [],
  }
}

const all = Array.from({ length: 47 }, (_, place) => product(place))

/** The products that a query wants, in its order. */
function productsFor(query: URLSearchParams) {
  // If a query carries sort or order more than once, the last one counts.
  const sort = query.getAll('sort').at(-1)
  const order = query.getAll('order').at(-1)
  const word = query.get('q')?.toLowerCase().trim() ?? ''
  const list = query.get('list')
  // sale works by being present, whatever its value. The list filter must come last, as it counts
  // places among the products left by the other two: any list but 'all' keeps the first, third,
  // fifth and so on.
  const wanted = all
    .filter(({ name }) => name.toLowerCase().includes(word))
    .filter(({ promotion_percent }) => !query.has('sale') || promotion_percent > 0)
    .filter((_, place) => list === null || list === 'all' || place % 2 === 0)
  if (sort === 'new') return wanted.toReversed()
  if (sort !== 'price') return wanted
  // Any order but 'desc' sorts upwards, by the discounted price. Equal prices keep their order
  // either way.
  const direction = order === 'desc' ? -1 : 1
  return wanted.toSorted((one, other) => direction * (one.final_price - other.final_price))
}

function pageOf<T>(items: readonly T[], query: URLSearchParams): readonly T[] {
  // Without a limit the whole list is one page. Limit 10 and page 5 give the last 7 of 47
  // products, and page 6 is empty. A limit that is present but empty reads as 0 and gives no
  // items.
  const limit = Number(query.get('limit') ?? items.length)
  const from = (Number(query.get('page') ?? 1) - 1) * limit
  return items.slice(from, from + limit)
}

const products = ({ request }: { request: Request }) => {
  const query = new URL(request.url).searchParams
  return HttpResponse.json({ data: { list: pageOf(productsFor(query), query) } })
}

/**
 * url and query together lead back to the lists/products route, where productsFor reads list. The
 * third collection has an empty image_url.
 */
const collections = ['Âm thanh', 'Đồng hồ', 'Quà tặng', 'Văn phòng', 'Du lịch', 'Nhà bếp', 'Chơi game'].map(
  (name, place) => ({
    id: `bo-${place}`,
    name,
    image_url: place === 2 ? '' : (all[place]?.image ?? ''),
    listing_link: `${web}shop/lumo/bo-suu-tap/${place}`,
    url: 'https://shop-api.zorvo.example/lists/products',
    query: `list=${place}`,
    product_total: 24 - place,
  }),
)

const titles = [
  'Xả hàng cuối tháng',
  'Mở hộp Lumo Air',
  'Chọn đồng hồ cho cả nhà',
  'Hỏi đáp cùng kỹ thuật viên',
]
/**
 * Start times are two hours apart, beginning now. Streams with status 6 are the ones with no
 * views.
 */
const streams = () =>
  Array.from({ length: 8 }, (_, place) => ({
    id: `live-${place}`,
    title: titles[place % titles.length],
    image: emoji(goods[place % goods.length]?.picture ?? '', { background: '#2E6F9E', width: 320 }),
    deep_link: `${web}live/${place}`,
    status: [2, 5, 6][place % 3],
    start_time: Math.floor(Date.now() / 1000) + place * 7200,
    num_of_views: place % 3 === 2 ? 0 : 1200 + place,
    heart_reaction: 340 + place,
  }))

/**
 * One voucher is running and one starts in a day. The first takes 10 percent up to 50,000, a cap
 * reached at an order of 500,000; the second takes off a flat 150,000.
 */
const vouchers = () => {
  const now = Math.floor(Date.now() / 1000)
  const day = 86_400
  const shop = { store_name: 'Lumo Official Store', store_logo: emoji('sun', { background: '#FFF4D6' }) }
  return [
    {
      ...shop,
      voucher_code: 'LUMO10',
      voucher_value: 10,
      is_discount_percent: true,
      max_voucher_amount: 50_000,
      min_order_amount: 199_000,
      start_at: now - day,
      end_at: now + 3 * day + 7200,
    },
    {
      ...shop,
      voucher_code: 'LUMO150',
      voucher_value: 150_000,
      min_order_amount: 1_500_000,
      start_at: now + day,
      end_at: now + 9 * day,
    },
  ]
}

export default [
  http.get('*/api/mobile/v1/product/filter', products),
  http.get('*/api/v1/product/search-in-shop', products),
  http.get('*/lists/products', products),
  http.get('*/lists/today', ({ request }) => {
    const query = new URL(request.url).searchParams
    // Draws on the first 35 products; search, sale and sort have no effect here.
    return HttpResponse.json({ data: { list: pageOf(all.slice(0, 35), query) } })
  }),
  http.get('*/lists/live', ({ request }) => {
    const query = new URL(request.url).searchParams
    return HttpResponse.json({ data: { lists: pageOf(streams(), query) } })
  }),
  http.get('*/lists/collections', ({ request }) => {
    const query = new URL(request.url).searchParams
    return HttpResponse.json({ data: { collections: pageOf(collections, query) } })
  }),
  http.get('*/lists/vouchers', () =>
    HttpResponse.json({ status: { code: 0 }, result: { data: vouchers() } }),
  ),
  http.post('*/bapi/voucher-wallet', () => HttpResponse.json({ status: { code: 0 } })),
]
