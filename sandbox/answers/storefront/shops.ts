/*
 * Makes up shops, goods, categories and banners for a storefront from a small table of kinds.
 * Apart from the street in its name, what a shop shows follows by arithmetic from its kind and
 * number, so the hot list, the paged list and the search agree without storing anything. The
 * buyer's coordinates only pick a nearby place, whose street ends the shop names and whose
 * district goes into the banner links.
 */
import { HttpResponse, http } from 'msw'
import { normalizeString } from '@/platform/format/search-text'
import { readReal } from '@/platform/json/readers'
import { emoji } from '../../pictures'
import { placeNear } from '../address/places'

const web = 'https://zorvo.example/'
const grounds = ['#FFF3C4', '#E7F8E8', '#FEF6F1', '#E7EFFE', '#FFD9B8']
const groundAt = (place: number) => grounds[place % grounds.length] ?? ''

/**
 * A kind may have no shops and no goods; it is still listed among the categories.
 */
interface Kind {
  id: string
  name: string
  picture: string
  shops: readonly string[]
  goods: readonly [name: string, picture: string, price: number][]
}

const kinds: readonly Kind[] = [
  {
    id: '10',
    name: 'Bách hoá',
    picture: 'shopping-cart',
    shops: ['Tạp Hoá Cô Tư', 'Gạo Quê Xanh', 'Siêu Thị Nhà Mình', 'Bếp Mẹ Lan'],
    goods: [
      ['Gạo ST thơm dẻo túi 5 kg', 'cooked-rice', 189_000],
      ['Trứng gà ta hộp 10 quả', 'egg', 42_000],
      ['Sữa tươi thanh trùng 950 ml', 'glass-of-milk', 39_000],
      ['Cà chua Đà Lạt 500 g', 'tomato', 24_000],
      ['Bánh mì sandwich lát mềm', 'bread', 28_000],
      ['Chanh tươi không hạt 300 g', 'lemon', 15_000],
    ],
  },
  {
    id: '20',
    name: 'Nhà cửa và đời sống',
    picture: 'house-with-garden',
    shops: ['Gốm Làng Cổ', 'Nhà Xinh Mỗi Ngày', 'Vườn Ban Công'],
    goods: [
      ['Ấm trà gốm men ngọc', 'teapot', 245_000],
      ['Bình hoa gốm thủ công', 'amphora', 320_000],
      ['Cốc sứ không quai', 'teacup-without-handle', 45_000],
      ['Chậu hướng dương để bàn', 'sunflower', 69_000],
    ],
  },
  {
    id: '30',
    name: 'Ăn vặt',
    picture: 'popcorn',
    shops: ['Tiệm Bánh Sớm', 'Góc Ăn Vặt 24h'],
    goods: [
      ['Bỏng ngô caramel 200 g', 'popcorn', 35_000],
      ['Cơm hộp gà nướng mật ong', 'bento-box', 55_000],
    ],
  },
  { id: '40', name: 'Quà tặng', picture: 'wrapped-gift', shops: [], goods: [] },
]

/** Where the buyer is, by the query of a request; the shops lie around it. */
const placeIn = (query: URLSearchParams) =>
  placeNear(readReal(query.get('buyer_lat')), readReal(query.get('buyer_long')))

/**
 * Discounts run from 0 to 29 percent, and final prices are rounded to whole thousands. For shop 1
 * and place 2, 14 + 5 gives 19 percent, so milk at 39,000 comes to 31,590 and then 32,000.
 */
export const goodsOf = ({ goods }: Kind, shop: number) =>
  goods.map(([name, picture, price], place) => {
    const percent = (place * 7 + shop * 5) % 30
    return {
      id: `${shop}${place}`,
      name,
      product_image: emoji(picture, { background: groundAt(place), width: 320 }),
      price,
      final_price: Math.round((price * (100 - percent)) / 100_000) * 1000,
      promotion_percent: percent,
      url_key: `${web}san-pham-${shop}${place}.html`,
    }
  })

/**
 * The remainders spread different cases over the list, such as a missing logo, a hidden rating or
 * no vouchers. Shop 4, for example, has a logo and a shipping promotion, hides its rating of 4.5,
 * lies at 1.9 km and has no vouchers.
 */
const shopAt = (kind: Kind, shop: number, street: string) => ({
  id: `${kind.id}-${shop}`,
  name: `${kind.shops[shop % kind.shops.length]} ${street}`,
  shop_logo: shop % 4 === 3 ? '' : emoji(kind.picture, { background: groundAt(shop), width: 160 }),
  system_url: `${web}shop/${kind.id}-${shop}`,
  rating: (4.9 - (shop % 5) / 10).toFixed(1),
  rate_percent: 4.94 - (shop % 5) / 10,
  is_show_rating: shop % 5 !== 4,
  distance: `${(0.3 + shop * 0.4).toFixed(1)} km`,
  has_shipping_promotion: shop % 2 === 0,
  shop_icons: shop % 3 === 0 ? [emoji('crown', { width: 32 })] : [],
  voucher_shop:
    shop % 3 === 1
      ? []
      : [
          { is_discount_percent: true, voucher_value: '10' },
          { is_discount_percent: false, voucher_value: '12500' },
        ],
  products: goodsOf(kind, shop),
})

/**
 * A kind without shops must yield an empty list, since shopAt would take a remainder by zero and
 * find no name.
 */
const shopsOf = (kind: Kind, street: string, first: number, count: number) =>
  Array.from({ length: kind.shops.length > 0 ? count : 0 }, (_, place) => shopAt(kind, first + place, street))

/**
 * Kind 10 gets the children 10 and 11; the entry -1, which is not in the table of kinds, gets
 * none.
 */
const category = ({ id, name, picture }: Omit<Kind, 'shops' | 'goods'>) => ({
  id,
  name,
  icon: '',
  icon_mobile: emoji(picture, { background: '#FEF2F2', width: 156 }),
  icon_active: emoji(picture, { width: 72 }),
  child_ids: id === '-1' ? [] : [Number(id), Number(id) + 1],
})

/** The kinds that a request is for; all of them where it names none. */
export function wanted(ids: readonly string[]): readonly Kind[] {
  // Ids that match nothing give an empty list, not all kinds, because the test below looks at what
  // was asked and not at what was found.
  const named = kinds.filter(({ id }) => ids.includes(id))
  return ids.length > 0 ? named : kinds
}

export default [
  http.get('*/api/mobile/v1/category/list-shop-tavix', () =>
    HttpResponse.json({
      success: true,
      data: [{ id: '-1', name: 'Gần bạn', picture: 'convenience-store' }, ...kinds].map(category),
    }),
  ),

  http.get('*/api/mobile/v2/category/list-shop-tavix-hot', ({ request }) => {
    const { street } = placeIn(new URL(request.url).searchParams)
    const data = kinds.slice(0, 2).map((kind) => ({ ...category(kind), shops: shopsOf(kind, street, 0, 5) }))
    return HttpResponse.json({ success: true, data })
  }),

  http.get('*/api/mobile/v1/shop/search-shop', ({ request }) => {
    const query = new URL(request.url).searchParams
    // Pages count from 0, and a missing number also reads as 0. Pages 0 to 2 hold shops 0 to 29,
    // which agrees with the total of 30; later pages are empty.
    const page = Number(query.get('page_index'))
    // Only the first match counts, so a request without store_cate gets the shops of kind 10.
    const [kind] = wanted(query.getAll('store_cate'))
    const { street } = placeIn(query)
    return HttpResponse.json({
      success: true,
      data: { data: kind && page < 3 ? shopsOf(kind, street, page * 10, 10) : [], total_records: '30' },
    })
  }),

  http.get('*/banner/nearest-by-location', ({ request }) => {
    const query = new URL(request.url).searchParams
    const { district } = placeNear(readReal(query.get('lat')), readReal(query.get('lon')))
    const pictures = ['shopping-bags', 'party-popper', 'delivery-truck']
    return HttpResponse.json({
      code: 1,
      track_id: 'sandbox',
      data: pictures.map((picture, place) => ({
        banner_url: emoji(picture, { background: groundAt(place), width: 1029, height: 343 }),
        target_link: `${web}su-kien/sieu-sale?tai=${encodeURIComponent(district)}`,
        distance: 5,
        banner_id: `banner-${place}`,
        store_id: 100 + place,
        start_at: 1_700_000_000,
        end_at: 1_900_000_000,
      })),
    })
  }),

  http.get('*/api/mobile/v1/product/search', ({ request }) => {
    const query = new URL(request.url).searchParams
    const words = normalizeString(query.get('product_name') ?? '')
    // Without exclude_ids this holds one empty string, which equals no shop id.
    const shown = (query.get('exclude_ids') ?? '').split(',')
    const { street } = placeIn(query)
    // Three kinds with 25 shops each make 75 candidates. Shops already shown are dropped before
    // the cut at 40, so a search that all of them meet yields 40 shops, then 35 once those are
    // excluded, then none.
    const shops = kinds
      .flatMap((kind) => shopsOf(kind, street, 0, 25))
      .map((shop) => ({
        ...shop,
        products: shop.products
          .filter(({ name }) => normalizeString(name).includes(words))
          .map(({ final_price, ...product }) => ({ ...product, special_price: final_price })),
      }))
      .filter(({ id, products }) => products.length > 0 && !shown.includes(id))
    return HttpResponse.json({ success: true, data: { data: shops.slice(0, 40) } })
  }),
]
