/*
 * Builds a fixed store of sample goods while the module loads and answers questions about it: by
 * page, text, id, position or name. Short rows go through shelf and good to become full products,
 * and goods is the flat list of what lies on the shelves. The products themselves stay unchanged;
 * the only shared state that changes is quantitiesInCart, which asInCart reads anew for each
 * answer. A product id may carry a suffix after a hyphen, added by goodAt or rewardOf and
 * understood by goodOf.
 */
import { formatCurrency } from '@/platform/format/money'
import { normalizeString } from '@/platform/format/search-text'
import type { JsonObject } from '@/platform/json/json-object'
import { emoji } from '../../pictures'
import {
  buyAGetB,
  buyTogether,
  cold,
  flashSale,
  label,
  mission,
  newBuyer,
  over18,
  packOf,
  preOrder,
  soldOutForNow,
  tiers,
} from './good-offers'

/** A product in the form of the services. */
export type Good = JsonObject & {
  /**
   * Five digits from the store, such as '10111', or the same with a suffix, '10111-2', for a copy
   * that counts as a product of its own.
   */
  product_id: string
  /**
   * rewardOf looks products up by this whole name, so renaming a product that is given as a reward
   * makes that call throw.
   */
  product_name: string
  category_id: string
  image: string
  /**
   * The price before the discount, unlike the price of a Row, which ends up in final_price.
   * Without a discount the two are equal.
   */
  price: string
  final_price: string
  /** Units in stock. */
  quantity: string
}

/** How many units of which product the sample buyer's cart holds: whoever answers for the cart changes it. */
export const quantitiesInCart = new Map<string, number>()

/** The data of an answer that lists products: the page that the request asks for, of all goods or of some. */
export function pageOfGoods(request: Request, some: readonly Good[] = goods) {
  const asked = new URL(request.url).searchParams
  // A missing, zero or unreadable limit becomes 20.
  const limit = Number(asked.get('limit')) || 20
  // Pages count from 0, and cursor goes before page. With the 44 goods and a limit of 20, cursor
  // '2' gives the last 4.
  const page = Number(asked.get('cursor') || asked.get('page')) || 0
  // The index just past this page. Only if goods remain beyond it is there a next cursor, so a
  // list that ends exactly on a page's edge is not followed by an empty page.
  const end = (page + 1) * limit
  return {
    list: some.slice(page * limit, end).map(asInCart),
    total: String(some.length),
    algo: 'sample',
    api_session: 'sample-session',
    next_cursor: end < some.length ? String(page + 1) : '',
    tracking_internal: { block_id: 'sample_list', user_type: 'existing' },
    meta_data: { share_link: 'https://zorvo.example/grelby/danh-sach-san-pham', type: 'list' },
  }
}

/** The same as a feed: banners and collections may stand between its cells. */
export function feedOfGoods(request: Request, some?: readonly Good[]) {
  // An undefined `some` passes through and lets pageOfGoods fall back to all goods. The rest of
  // the page, with total and next_cursor, is kept as it is.
  const { list, ...page } = pageOfGoods(request, some)
  return { ...page, list: list.map((data): JsonObject => ({ type: 'product', data })) }
}

/** The product with its present quantity in the cart. */
export const asInCart = (good: Good): Good => ({
  ...good,
  quantity_in_cart: String(quantitiesInCart.get(good.product_id) ?? 0),
})

export function goodOf(id: unknown): Good | undefined {
  // String() lets a numeric id match too. What follows the hyphen is not checked, so '10111-5001'
  // finds the product '10111' whatever the suffix means.
  const [own, round] = String(id).split('-')
  const good = [...goods, ...gifts].find(({ product_id }) => product_id === own)
  // The copy gets the full id back, because the cart counts by product_id: '10111' and '10111-2'
  // have separate quantities.
  return good && round ? { ...good, product_id: String(id) } : good
}

/** For lists longer than the store: after the last of the goods they begin anew, as products of their own. */
export function goodAt(position: number): Good {
  const good = goods[position % goods.length] as Good
  // Position 44 is the first product again in round 1, with the id '10111-1'. Round 0 keeps the
  // plain id, so the first pass gives the very objects of goods.
  const round = Math.floor(position / goods.length)
  return round === 0 ? good : { ...good, product_id: `${good.product_id}-${round}` }
}

/** Finds "trung ga" in "Trứng gà". */
export const findGoods = (text: string): readonly Good[] =>
  goods.filter(({ product_name }) => normalizeString(product_name).includes(normalizeString(text)))

/** What a product has besides its name, picture and price; other members are the services' own. */
interface Details extends JsonObject {
  /** The price before the discount. */
  was?: number
  /**
   * 50 if left out; 0 makes the product sold out and changes its limit message.
   */
  stock?: number
  labels?: readonly JsonObject[]
}

/**
 * The price is what the buyer pays now; an earlier, higher one goes into the details as `was`.
 */
type Row = readonly [name: string, picture: string, price: number, details?: Details]

/**
 * These labels must stand above shelves, which reads them while the module loads.
 */
const fresh = label('Tươi mỗi ngày', '#E7F8E8', '#1C8717')
const fast = label('Giao 2 giờ', '#E8F1FF', '#0F62FE')
const chilled = label('Hàng lạnh', '#E3F6FB', '#0B7285')
const organic = label('Hữu cơ', '#F1F8E2', '#5C7A12')
const arrived = label('Mới về', '#FFF3E0', '#B25E00')

/** The store's categories with what lies in them. */
export const shelves = [
  shelf('101', 'Trái cây', 'red-apple', '#FFF1EE', [
    ['Táo đỏ giòn ngọt khay 1kg', 'red-apple', 69_000, { was: 89_000, labels: [fast], ...flashSale(12, 60) }],
    ['Chuối già hương nải 1,2kg', 'banana', 27_500, { labels: [fresh, fast] }],
    ['Xoài cát chín cây 1kg', 'mango', 59_000, { was: 75_000, ...tiers([59_000, 2], [66_000, 3]) }],
    ['Dưa hấu không hạt trái 2,5kg', 'watermelon', 48_000, { was: 55_000 }],
    ['Dâu tây Đà Lạt hộp 250g', 'strawberry', 85_000, { stock: 4, labels: [chilled, arrived], ...cold }],
    ['Bơ sáp trái 400g', 'avocado', 32_000, buyAGetB('Mua 2 trái tặng 1 chanh vàng', 'avocado', 'lemon')],
  ]),

  shelf('102', 'Rau củ', 'leafy-green', '#EEF9EC', [
    ['Cải ngọt thuỷ canh gói 300g', 'leafy-green', 1_000, { was: 14_500, ...newBuyer(14_500) }],
    ['Bông cải xanh cây 350g', 'broccoli', 24_000, { was: 29_000, labels: [organic] }],
    ['Cà chua bi hộp 300g', 'tomato', 18_500, { labels: [fresh], ...mission('5.000đ') }],
    ['Cà rốt Đà Lạt gói 500g', 'carrot', 12_900],
    ['Bắp ngọt cặp 2 trái', 'ear-of-corn', 15_000, buyAGetB('Mua 3 tặng 1', 'ear-of-corn', 'ear-of-corn')],
    ['Nấm rơm hộp 200g', 'brown-mushroom', 26_000, { stock: 0, labels: [fresh] }],
  ]),

  shelf('103', 'Thịt và trứng', 'cut-of-meat', '#FFF0F0', [
    ['Thăn bò mềm khay 300g', 'cut-of-meat', 129_000, { was: 149_000, labels: [chilled], ...cold }],
    ['Ba rọi heo khay 400g', 'bacon', 78_000, { was: 92_000, ...cold, ...flashSale(3, 40) }],
    ['Má đùi gà góc tư khay 500g', 'poultry-leg', 46_000, { was: 52_000, labels: [chilled], ...cold }],
    ['Trứng gà tươi vỉ 10 quả', 'egg', 29_900, packOf('Thùng 5 vỉ', 'Tiết kiệm 12%')],
    ['Trứng cút hộp 30 quả', 'nest-with-eggs', 26_000],
  ]),

  shelf('104', 'Cá và hải sản', 'fish', '#EAF6FD', [
    ['Cá hồi phi lê khay 200g', 'fish', 145_000, { was: 169_000, labels: [chilled], ...cold, ...preOrder }],
    ['Tôm thẻ tươi khay 300g', 'shrimp', 99_000, { labels: [fresh], ...cold, ...mission('10.000đ') }],
    ['Mực ống làm sạch khay 400g', 'squid', 118_000, { was: 125_000, labels: [chilled], ...cold }],
    ['Cua thịt sống con 350g', 'crab', 175_000, { stock: 2, labels: [arrived], ...cold }],
  ]),

  shelf('105', 'Sữa và đồ lạnh', 'glass-of-milk', '#EEF3FF', [
    ['Sữa tươi hộp 1 lít', 'glass-of-milk', 33_000, { was: 37_000, ...packOf('Thùng 12 hộp', 'Giảm 9%') }],
    ['Phô mai lát gói 200g', 'cheese-wedge', 54_000, { labels: [chilled], ...cold }],
    ['Bơ lạt thanh 227g', 'butter', 92_000, { was: 99_000, labels: [chilled], ...cold }],
    ['Kem vani hộp 450ml', 'soft-ice-cream', 1_000, { was: 62_000, ...cold, ...newBuyer(62_000) }],
  ]),

  shelf('106', 'Đồ uống', 'tropical-drink', '#FFF6E5', [
    ['Nước táo ép hộp 1 lít', 'beverage-box', 45_000, { was: 52_000, ...tiers([45_000, 3], [49_000, 6]) }],
    ['Trà sữa trân châu ly 350ml', 'bubble-tea', 28_000, { labels: [arrived], ...soldOutForNow }],
    ['Trà xanh túi lọc hộp 25 gói', 'teacup-without-handle', 36_500],
    ['Bia lon thùng 12 lon 330ml', 'beer-mug', 168_000, { was: 185_000, ...over18 }],
    ['Cà phê rang xay gói 500g', 'hot-beverage', 115_000, { was: 135_000, ...buyTogether(5001, 'cookie') }],
  ]),

  shelf('107', 'Mì, gạo và gia vị', 'steaming-bowl', '#FFF4EC', [
    ['Mì bò hầm thùng 30 gói', 'steaming-bowl', 112_000, { was: 126_000, ...buyTogether(5002, 'egg') }],
    ['Gạo thơm dẻo túi 5kg', 'cooked-rice', 135_000, { was: 149_000, ...flashSale(25, 100) }],
    ['Nui xoắn gói 400g', 'spaghetti', 19_500],
    ['Muối biển sạch gói 500g', 'salt', 6_500, { labels: [organic] }],
    ['Cá nục sốt cà hộp 155g', 'canned-food', 17_800, buyAGetB('Mua 4 tặng 1', 'canned-food', 'canned-food')],
  ]),

  shelf('108', 'Bánh kẹo', 'cookie', '#FBF1E6', [
    ['Bánh quy bơ hộp 300g', 'cookie', 58_000, { was: 69_000 }],
    ['Sô cô la đen thanh 100g', 'chocolate-bar', 42_000, mission('3.000đ')],
    ['Bắp rang bơ gói 90g', 'popcorn', 15_500, { labels: [arrived] }],
    ['Bánh gạo giòn gói 150g', 'rice-cracker', 18_000, { was: 21_000 }],
  ]),

  shelf('109', 'Nhà cửa', 'soap', '#F1EFFD', [
    ['Nước rửa tay hương chanh chai 500ml', 'lotion-bottle', 39_000, { was: 48_000 }],
    ['Giấy vệ sinh lốc 10 cuộn', 'roll-of-paper', 72_000, packOf('Lốc 20 cuộn', 'Tiết kiệm 15%')],
    ['Miếng rửa chén bộ 5 miếng', 'sponge', 16_000],
    ['Xà phòng thảo mộc bánh 90g', 'soap', 12_500, tiers([12_500, 2], [14_000, 4])],
    ['Bàn chải lông mềm bộ 3 cây', 'toothbrush', 33_000, { was: 45_000 }],
  ]),
]

/**
 * Keeps the order of the shelves and their rows, on which goodAt, the pages and some collections
 * of the home depend.
 */
export const goods: readonly Good[] = shelves.flatMap((one) => one.goods)

/** They lie on no shelf, and come with other products. */
export const gifts: readonly Good[] = [
  good('10191', '101', '#FFF1EE', ['Chanh vàng túi 200g', 'lemon', 12_000]),
  good('10291', '102', '#EEF9EC', ['Tỏi cô đơn túi 100g', 'garlic', 15_000]),
  good('10791', '107', '#FFF4EC', ['Mật ong hoa cà phê lọ 200g', 'honey-pot', 89_000]),
]

/** A product as a reward of a campaign, by its whole name: a line of its own in the cart. */
export function rewardOf(campaign: number, name: string): Good {
  const good = [...goods, ...gifts].find(({ product_name }) => product_name === name)
  // Fails at once on a misspelt name instead of handing out a reward without a product.
  if (!good) throw new Error(`The store has no "${name}"`)
  // A campaign's number takes the same place as a round of goodAt, so goodOf resolves both alike.
  return { ...good, product_id: `${good.product_id}-${campaign}` }
}

function shelf(id: string, name: string, picture: string, ground: string, rows: readonly Row[]) {
  // Ids come from the row's place: the first row of shelf 101 is '10111', the second '10112'.
  // Inserting a row in the middle therefore shifts the ids after it. The gifts use numbers ending
  // in 91, which a shelf would reach only with its 81st row.
  const all = rows.map((row, index) => good(`${id}${index + 11}`, id, ground, row))
  return { id, name, image: emoji(picture, { background: ground }), goods: all }
}

function good(id: string, category: string, ground: string, [name, picture, price, details]: Row): Good {
  // Takes out the three members that need converting; whatever remains goes into the product under
  // its own name. Without `was` the old price equals the new one, which makes the discount 0%.
  const { was = price, stock = 50, labels = [], ...more } = details ?? {}
  const image = emoji(picture, { background: ground, width: 320 })
  // Rating and sales are derived from the id, so they differ between products but stay the same on
  // every load. For '10111' the rating is 4,6, as 10111 % 5 is 1, and the number sold is 3009.
  const stars = `4,${5 + (Number(id) % 5)}`
  const sold = formatCurrency((Number(id) * 7919) % 9800)
  const limit = stock > 0 ? `Bạn được mua tối đa ${stock} sản phẩm.` : 'Sản phẩm vừa hết hàng.'
  // The order matters: `more` comes last so that offers can replace defaults such as cart_type.
  // The discount is rounded to a whole percent: 69.000 instead of 89.000 gives '22'.
  return {
    product_id: id,
    product_name: name,
    product_hash: `hash-${id}`,
    category_id: category,
    status: '1',
    cart_type: 'normal',
    quantity: String(stock),
    price: String(was),
    final_price: String(price),
    promotion_percent: String(Math.round(100 - (price / was) * 100)),
    image,
    image_with_size: {
      small: emoji(picture, { background: ground, width: 180 }),
      medium: image,
      largest: emoji(picture, { background: ground, width: 500 }),
    },
    label_view: { list: labels.length > 0 ? [labels] : [], grid: labels.length > 0 ? [labels] : [] },
    label_order_count: `<b>${stars} ★</b> | Đã bán ${sold}`,
    exceeded_limit_message: { title: 'Số lượng có hạn', message: limit },
    share_link: `https://zorvo.example/grelby/san-pham/${id}`,
    tracking_internal: {
      item_type: 'product',
      block_id: 'sample_list',
      source_info: `source_block_id=${category}`,
      deeplink: `/grelby/san-pham/${id}`,
    },
    ...more,
  }
}
