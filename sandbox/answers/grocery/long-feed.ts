/*
 * Serves a product list page by page, driven by cursor, count and limit from the query. No state
 * is kept: the same query leads to the same positions in goodAt, and the caller passes next_cursor
 * back to go on.
 */
import { http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { emoji } from '../../pictures'
import { ogAnswer } from './core'
import { asInCart, goodAt } from './goods'

/** A list as long as the shop: 2,000 products in pages, with banners and collections between them. */
export default [
  http.get('*/api/v1/product/long-feed', ({ request }) => {
    const asked = new URL(request.url).searchParams
    const cursor = Number(asked.get('cursor')) || 0
    // Missing, unreadable and zero values fall back to the default, so count=0 means 2000 and not
    // an empty shop.
    const count = Number(asked.get('count')) || 2000
    const limit = Number(asked.get('limit')) || 20
    const ends = Math.min(cursor + limit, count)
    const products = Array.from({ length: Math.max(ends - cursor, 0) }, (_, place) => ({
      type: 'product',
      data: asInCart(goodAt(cursor + place)),
    }))
    // Past the end the list is empty, without a banner either, and that marks the end, as
    // next_cursor keeps growing. With the defaults, cursor 1980 brings the last 20 products and
    // cursor 2000 brings nothing.
    return ogAnswer({
      list: products.length > 0 ? [...products, between(cursor / limit)] : [],
      algo: 'sample',
      api_session: 'long-feed',
      next_cursor: String(cursor + limit),
    })
  }),
]

/**
 * Repeats every four pages: three banners, two collections, one banner, one collection.
 */
const between = (page: number): JsonObject =>
  page % 2 === 0
    ? { type: 'banner', data: { banners: banners.slice(0, page % 4 === 0 ? 3 : 1) } }
    : { type: 'collection', data: { collections: collections.slice(0, page % 4 === 1 ? 2 : 1) } }

const banners = [
  ['Rau tươi giảm 20%', 'leafy-green', '#DDF3DA'],
  ['Tiệc nướng cuối tuần', 'cut-of-meat', '#FFE1DC'],
  ['Trái cây mùa hè', 'watermelon', '#FFF0C9'],
].map(([name = '', picture = '', background = '']) => ({
  banner_id: name,
  name,
  banner_url: emoji(picture, { background, width: 640, height: 180 }),
  banner_type: 'BOTTOM_SHEET',
  bottom_sheet_content: `<p>${name} tại các điểm nhận hàng gần bạn.</p>`,
}))

const collections = [
  ['Bữa sáng nhanh gọn', 'egg', '#FFF1D6'],
  ['Nấu canh chua', 'tomato', '#FFE3DF'],
].map(([title, picture = '', background_color]) => ({
  title,
  more_text: 'Xem thêm',
  image: emoji(picture),
  background_color,
  tracking_internal: { block_id: 'sample_collection', deeplink: '/bo-suu-tap/1' },
}))
