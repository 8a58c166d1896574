/*
 * Serves the lists through which a buyer finds goods: the category tree, the goods of a category,
 * the search, dishes with their ingredients, and packs. The handlers pick goods from the shared
 * sample data, and repeated() stretches a short choice so that there is something to scroll
 * through. For categories and search, listOf() then cuts out the page and gives it a session and
 * cursor of its own.
 */
import { http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { emoji } from '../../pictures'
import { ogAnswer, ogRefusal } from './core'
import { asInCart, findGoods, type Good, goods, pageOfGoods, shelves } from './goods'
import { icons } from './home-blocks'
import { scene } from './home-scenes'

/** The search, the categories, the dishes and the packs. */
export default [
  http.get('*/api/v2/icon/list', ({ request }) => ogAnswer({ list: treeFor(request), algo: 'sample' })),
  http.get('*/api/v2/product/list', ({ request }) => {
    const asked = new URL(request.url).searchParams
    const shelf = shelves.find(({ id }) => id === asked.get('icon_id'))
    const part = Number(asked.get('part') ?? 0)
    // An unknown category falls back to all goods. Part 0 keeps everything, odd parts keep the
    // goods at places 1, 3, 5 and even parts those at 0, 2, 4, so parts 1 and 3 show the same
    // goods.
    const some = (shelf?.goods ?? goods).filter((_, place) => part === 0 || place % 2 === part % 2)
    return ogAnswer(listOf(request, repeated(some, 45), `${shelf?.id}-${part}`))
  }),

  http.get('*/api/v2/product/search', ({ request }) => {
    const keyword = new URL(request.url).searchParams.get('product_name') ?? ''
    const found = findGoods(keyword)
    const isForAdults = found.some(({ warning_popup }) => warning_popup)
    // One or two hits are shown as they are. The check also keeps an empty result away from
    // repeated(), which takes places modulo the number of goods and needs at least one.
    return ogAnswer({
      ...listOf(request, found.length > 2 ? repeated(found, 30) : found, `search-${keyword}`),
      ...(isForAdults && { warning_popup: forAdults }),
    })
  }),
  http.get('*/api/v2//product/mini-feed', () =>
    ogAnswer({
      title: 'Có thể bạn đang tìm',
      icon_image: emoji('shopping-cart', { width: 48 }),
      algo: 'sample',
      list: goods.filter((_, place) => place % 5 === 1).map(asInCart),
    }),
  ),

  http.get('*/api/v2/dish/dishes', ({ request }) => {
    const page = Number(new URL(request.url).searchParams.get('page'))
    // Pages count from 0, and a missing page reads as 0. Of the 50 dishes, page 2 gets the last
    // 10, and page 3 is empty.
    const list = Array.from({ length: 50 }, (_, place) => dishAt(place)).slice(page * 20, page * 20 + 20)
    return ogAnswer({ list, api_session: `dishes-${page}` })
  }),
  http.get<{ id: string }>('*/api/v2/dish/ingredients/:id', ({ params }) => {
    // Undoes the numbering of dishAt(), where id is the place plus 1. Id 9 means place 8, and 8 %
    // 7 = 1 gives the second dish, the same one the list showed. Id 0 or a text finds no dish and
    // is refused.
    const dish = dishes[(Number(params.id) - 1) % dishes.length]
    if (!dish) return ogRefusal('Món ăn không còn nữa')
    const list = dish.ingredients.flatMap((name) => findGoods(name).slice(0, 1)).map(asInCart)
    return ogAnswer({ list, algo: 'sample', api_session: `dish-${params.id}` })
  }),

  http.get('*/api/v2/product/pack-group', ({ request }) =>
    ogAnswer({
      ...pageOfGoods(request, findGoods('hop')),
      page_id: 'og_pack_group',
      collection_info: {
        title: 'Mua chung cho rẻ',
        description: 'Gộp đơn cùng hàng xóm, càng nhiều người mua giá càng tốt.',
      },
    }),
  ),
]

/** Stands above what the search has found. */
export const pinHeader = scene({
  ...{ width: 1200, height: 136, ground: ['#DCFCE7', '#BBF7D0'], color: '#14532D', size: 0.6 },
  line: 'Rau củ mới hái, giảm đến 20%',
  drawings: [
    ['leafy-green', 7, 0.5, 0.8],
    ['carrot', 7.9, 0.5, 0.7],
  ],
})

/**
 * The keys are category ids, and the place of a name is its part number. The name for everything
 * has to stay first, because part 0 is the one that product/list doesn't filter.
 */
const parts: Readonly<Record<string, readonly string[]>> = {
  '101': ['Tất cả', 'Trong nước', 'Nhập khẩu'],
  '103': ['Tất cả', 'Thịt heo', 'Thịt bò', 'Thịt gà', 'Trứng gà, trứng vịt', 'Đồ nguội'],
}

/** The categories; the one that the buyer came by stands first. */
function treeFor(request: Request): readonly JsonObject[] {
  const wanted = new URL(request.url).searchParams.get('icon_id')
  const tree = icons.map((icon): JsonObject => {
    const tabs = parts[String(icon.id)] ?? []
    return { ...icon, tabs: tabs.map((name, part) => partOf(String(icon.id), name, part)) }
  })
  return [...tree.filter(({ id }) => id === wanted), ...tree.filter(({ id }) => id !== wanted)]
}

const partOf = (icon: string, name: string, part: number) => ({
  id: `${icon}${part}`,
  name,
  params: `icon_id=${icon}&part=${part}`,
})

/** A page with a session and a cursor of its own list. */
function listOf(request: Request, some: readonly Good[], name: string) {
  const url = new URL(request.url)
  const page = Number(url.searchParams.get('page'))
  // pageOfGoods() gets the address without the cursor, and the cursor set below replaces any that
  // it returns. For the list '101-0' at page 2, the next one is '101-0/3'.
  url.searchParams.delete('cursor')
  return {
    ...pageOfGoods(new Request(url), some),
    api_session: `session-${name}`,
    next_cursor: `${name}/${page + 1}`,
  }
}

/** The same goods again and again, as products of their own. */
function repeated(some: readonly Good[], count: number): readonly Good[] {
  // Later rounds get a suffix so that ids stay distinct within the list. With 20 goods and a count
  // of 45, places 0 to 19 keep their ids, 20 to 39 end in -1 and 40 to 44 in -2. More goods than
  // count are cut off.
  return Array.from({ length: count }, (_, place) => {
    const good = some[place % some.length] as Good
    const round = Math.floor(place / some.length)
    return round === 0 ? good : { ...good, product_id: `${good.product_id}-${round}` }
  })
}

const forAdults = {
  is_show: '1',
  text: 'Có kết quả là <b>đồ uống có cồn</b>. Bạn đã đủ 18 tuổi chưa?',
  btn_text: 'Đã đủ 18 tuổi',
  secondary_btn_text: 'Để sau',
}

const dishes = [
  {
    name: 'Canh cải nấu tôm',
    picture: 'pot-of-food',
    ingredients: ['cai ngot', 'tom the', 'muoi', 'nam rom'],
  },
  { name: 'Trứng chiên cà chua', picture: 'cooking', ingredients: ['trung ga', 'ca chua', 'muoi'] },
  { name: 'Mì xào bò', picture: 'steaming-bowl', ingredients: ['mi bo', 'than bo', 'cai ngot', 'ca rot'] },
  { name: 'Salad trái cây', picture: 'green-salad', ingredients: ['tao do', 'dau tay', 'bo sap', 'xoai'] },
  { name: 'Cà ri gà', picture: 'curry-rice', ingredients: ['dui ga', 'ca rot', 'gao thom', 'bap ngot'] },
  { name: 'Cá hồi áp chảo', picture: 'fish', ingredients: ['ca hoi', 'bong cai', 'bo lat'] },
  { name: 'Bánh mì kẹp trứng', picture: 'sandwich', ingredients: ['trung ga', 'pho mai', 'ca chua'] },
]

function dishAt(place: number): JsonObject {
  const { name, picture } = dishes[place % dishes.length] as (typeof dishes)[number]
  // Five badges run against seven dishes, so a dish that comes round again can look different: the
  // first dish has 'Dễ nấu' at place 0 and '15 phút' at place 7. An undefined entry leaves
  // badge_info out altogether.
  const badges = ['Dễ nấu', undefined, '15 phút', undefined, 'Cuối tuần']
  const text = badges[place % badges.length]
  return {
    id: String(place + 1),
    name,
    image: emoji(picture, { background: '#FFF3E6', width: 320 }),
    tracking_internal: { block_id: 'sample_dishes' },
    ...(text && { badge_info: { text, text_color: '#FFFFFF', background_color: '#E4572E' } }),
  }
}
