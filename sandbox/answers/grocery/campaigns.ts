/*
 * Answers the pages that show a chosen set of goods: campaigns, collections, the products of an
 * offer, and feeds with a title. The campaign and collection handlers look up a Collection and let
 * pageOf turn it into an answer with tabs and a share link, and an unknown tag or id gets the
 * ended one. The tables are built from the shelves and goods at loading, so their helpers have to
 * stand above them.
 */
import { HttpResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { emoji } from '../../pictures'
import { ogAnswer } from './core'
import { feedOfGoods, findGoods, type Good, goodAt, goods, pageOfGoods, shelves } from './goods'
import { scene } from './home-scenes'

const site = 'https://zorvo.example/grelby'

/** The campaigns by the tag in their link, the collections by their id, and the offers with their products. */
export default [
  http.get('*/api/v1/product/tag/list', ({ request }) => {
    const tag = new URL(request.url).searchParams.get('tag_ids') ?? ''
    return ogAnswer(pageOf(request, campaigns[tag] ?? ended, `campaign?tag_id=${tag}`))
  }),
  http.get('*/product/collection/list', ({ request }) => {
    const asked = new URL(request.url).searchParams
    const id = asked.get('collection_id')
    // An id comes first, and from or type count only without one. What these two say makes no
    // difference to the products, but the whole query goes into the share link.
    if (id) return ogAnswer(pageOf(request, collections[id] ?? ended, `bo-suu-tap?collection_id=${id}`))
    // Returning undefined makes msw try the next handler that matches, so a request of another
    // kind isn't answered here. The feed handler does the same with a page_id that it doesn't
    // know.
    if (!asked.has('from') && !asked.has('type')) return undefined
    return ogAnswer(pageOf(request, offered, `uu-dai?${asked}`))
  }),
  http.get('*/product/feed', ({ request }) => {
    const feed = feeds[new URL(request.url).searchParams.get('page_id') ?? '']
    if (!feed) return undefined
    const [text_name, picture, products] = feed
    const title = { text_name, icon_image: emoji(picture, { width: 48 }) }
    return ogAnswer({ ...feedOfGoods(request, products), title })
  }),
  http.get('*/api/v1/promotional-offers', ({ request }) => {
    const isReward = new URL(request.url).searchParams.get('type') === 'rw'
    return ogAnswer({ promotional_offer: isReward ? reward : voucher })
  }),
  // Stands in the sheet about products that were added to an offer.
  http.get('*/packages/grocery/offer_warning.png', async () => {
    const drawing = await fetch('/sandbox/pictures/emoji/shopping-bags.svg')
    // The address ends in .png but the body is an SVG, so the content type has to say so for the
    // picture to show.
    return new HttpResponse(await drawing.text(), { headers: { 'content-type': 'image/svg+xml' } })
  }),
]

interface Collection {
  title: string
  description?: string
  banner?: string
  products: readonly Good[]
  /** Parts of the products by their names. */
  tabs?: Readonly<Record<string, readonly Good[]>>
  /**
   * Goes out as error_info inside a normal answer, so a page can have a title and still tell that
   * it is over.
   */
  error?: JsonObject
}

/** A page of the products of the chosen tab. Only the first one tells of the rest. */
function pageOf(request: Request, { products, tabs = {}, error, ...about }: Collection, link: string) {
  // The tab is in a query string within the query: url_params=tab%3D2 is decoded to tab=2. That is
  // the same text that the tabs below offer as their params.
  const asked = new URLSearchParams(new URL(request.url).searchParams.get('url_params') ?? '')
  // Place 0 is the whole set, so the named tabs begin at 1. For cho-som, tab 2 is 'Trái cây'. A
  // place beyond the end hands undefined to pageOfGoods and leaves no tab selected. A collection
  // without tabs has one part here and answers with an empty tabs list.
  const parts = [['Tất cả', products] as const, ...Object.entries(tabs)]
  const chosen = Number(asked.get('tab') ?? 0)
  const { title, description, banner } = about
  return {
    ...pageOfGoods(request, parts[chosen]?.[1]),
    page_id: 'og_campaign',
    user_type: 'existing',
    collection_info: { title, description, banner_url: banner, error_info: error },
    tabs:
      parts.length > 1
        ? parts.map(([name], place) => ({ name, params: `tab=${place}`, is_selected: place === chosen }))
        : [],
    meta_data: { share_link: `${site}/${link}`, type: 'collection' },
  }
}

const shelfOf = (id: string) => shelves.find((shelf) => shelf.id === id)?.goods ?? []
/**
 * The limit itself is left out: a product at exactly 30.000đ isn't among those under 30_000.
 */
const cheaperThan = (price: number) => goods.filter(({ final_price }) => Number(final_price) < price)
const wide = { width: 1080, height: 360 }

/**
 * The last tab of cho-som filters all the goods, not just the four shelves of the campaign, so it
 * may show products that the first tab doesn't have.
 */
const campaigns: Readonly<Record<string, Collection>> = {
  'cho-som': {
    title: 'Chợ sớm giảm 20%',
    description:
      'Rau củ, trái cây và đồ tươi <b>giảm đến 20%</b> khi đặt trước 9 giờ sáng. Giao ngay trong buổi.',
    banner: scene({
      ...{
        ...wide,
        ground: ['#14532D', '#4ADE80'],
        title: 'Chợ sớm mỗi ngày',
        size: 0.15,
        line: 'Hái lúc 4 giờ, đến bếp lúc 9 giờ',
      },
      drawings: [
        ['leafy-green', 2.35, 0.5, 0.6],
        ['carrot', 2.72, 0.5, 0.45],
        ['tomato', 2.6, 0.78, 0.28],
      ],
    }),
    products: [...shelfOf('102'), ...shelfOf('101'), ...shelfOf('103'), ...shelfOf('104')],
    tabs: {
      'Rau củ': shelfOf('102'),
      'Trái cây': shelfOf('101'),
      'Thịt và trứng': shelfOf('103'),
      'Cá và hải sản': shelfOf('104'),
      'Dưới 30.000đ': cheaperThan(30_000),
    },
  },
}

/**
 * top_sell takes every fourth place, from 2 to 278, for its 70 products. The shelves come last
 * under their own ids, so a shelf whose id equals a key above would replace that collection.
 * sap-co is empty but has no error, unlike ended.
 */
const collections: Readonly<Record<string, Collection>> = {
  top_sell: {
    title: 'Bán chạy trong tuần',
    products: Array.from({ length: 70 }, (_, place) => goodAt(place * 4 + 2)),
    tabs: Object.fromEntries(shelves.slice(0, 6).map((shelf) => [shelf.name, shelf.goods])),
  },
  cheap: {
    title: 'Giá tốt mỗi ngày',
    banner: scene({
      ...{
        ...wide,
        ground: ['#9A3412', '#FDBA74'],
        title: 'Đồng giá dưới 30K',
        size: 0.15,
        line: 'Đầy giỏ mà vẫn nhẹ ví',
      },
      drawings: [
        ['shopping-cart', 2.35, 0.55, 0.6],
        ['banana', 2.8, 0.45, 0.35],
        ['egg', 2.75, 0.78, 0.25],
      ],
    }),
    products: cheaperThan(30_000),
  },
  'sap-co': { title: 'Sắp có hàng', products: [] },
  ...Object.fromEntries(shelves.map(({ id, name, goods: products }) => [id, { title: name, products }])),
}

const ended: Collection = {
  title: 'Chương trình đã kết thúc',
  products: [],
  error: {
    type: 'ended',
    title: 'Chương trình đã kết thúc',
    description: 'Chị xem thêm các ưu đãi khác bên dưới nhé.',
    image: emoji('alarm-clock', { width: 160 }),
  },
}

/** By their pages: with a title and its picture. */
const feeds: Readonly<Record<string, readonly [string, string, readonly Good[]]>> = {
  og_fresh: ['Tươi ngon mỗi sáng', 'leafy-green', [...shelfOf('102'), ...shelfOf('101'), ...shelfOf('104')]],
  og_campaign: ['Có thể chị cũng thích', 'sparkles', goods],
}

const offered: Collection = {
  title: 'Sản phẩm áp dụng',
  description: 'Chọn món chị thích để dùng ưu đãi',
  products: [...shelfOf('101'), ...shelfOf('105'), ...findGoods('bánh')],
}

export const voucher = {
  title: { text: 'Giảm 20.000đ cho đơn từ 100.000đ', color: '#EE6C0E' },
  label_end_date: 'Hạn dùng',
  value_end_date: '<b>23:59 hôm nay</b>',
  labels: [
    { type: 'text', value: 'Trái cây và đồ lạnh' },
    { type: 'text', value: 'Mọi phương thức' },
  ],
}

export const reward = {
  title: { text: 'Quà hôm nay: mua 2 món, tặng 1 chanh vàng', color: '#4C4FA8' },
  label_end_date: 'Còn đến',
  value_end_date: '<b>23:59 hôm nay</b>',
  image_url: emoji('wrapped-gift', { width: 96 }),
}
