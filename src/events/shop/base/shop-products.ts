import { Domain } from '@/common/services/domain'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { bool, int, list, maybe, one, or, real, text } from '@/platform/json/fields'
import { isJsonObject } from '@/platform/json/json-object'
import { isEmptyObject } from '@/platform/json/readers'
import { type Codec, type Of, record } from '@/platform/json/record'
import { fail, mapResult, ok, type Result } from '@/platform/result/result'
import { EventBanner } from '../../base/products/event-product'
import { serviceAddress } from '../../base/services/event-client'
import { keepAnswer } from '../../base/services/kept-answers'
import { createShopClient } from './shop-client'

const product = record({
  id: int('product_id'),
  name: text(),
  image: text(),
  /** The product's page. */
  link: text('url_key'),
  price: real(),
  finalPrice: real('final_price'),
  promotionPercent: int('promotion_percent'),
  /** Of a deal: how much there was, and what is left. */
  quantity: real(),
  remain: int(),
  /** "buy_later" before the sale. */
  display: text('product_display'),
  hasVideo: or(maybe.bool('has_video'), true),
  /** Of five stars. */
  rating: real('rating_percent'),
  ratings: int('total_rated'),
  orderCount: int('order_count'),
  /** The same in the server's own words. */
  orderCountText: text('order_count_text'),
  isEvent: bool('is_event'),
  eventFrame: text('event_frame'),
  eventBanners: list(EventBanner, 'event_banners'),
  brandImage: text('shop_brand_img_url'),
  shopBadges: list(record({ type: text(), icon: text('icon_url') }), 'shop_badge_urls'),
  bottomBadges: list(
    record({
      type: text(),
      text: text(),
      textColor: text('text_color'),
      backgroundColor: text('bg_color'),
      icon: text(),
    }),
    'bags_bottom',
  ),
  warehouseCity: text('shop_warehouse_city'),
})
export type ShopProduct = Of<typeof product>

/** A product in any of a shop's lists. Some services call its id only "id". */
export const ShopProduct: Codec<ShopProduct> = {
  ...product,
  read: (value) =>
    product.read(isJsonObject(value) ? { ...value, product_id: value.product_id ?? value.id } : value),
}

export const Collection = record({
  id: text(),
  name: text(),
  image: text('image_url'),
  listingLink: text('listing_link'),
  /** Where its products are. */
  url: text(),
  query: text(),
  productCount: maybe.int('product_total'),
})
export type Collection = Of<typeof Collection>

const CollectionPage = record({
  collections: list(Collection),
  /** Stands for all of the shop's products; only the first page tells it. */
  allProducts: maybe.one(Collection, 'product'),
})
export type CollectionPage = Of<typeof CollectionPage>

export const LiveStream = record({
  id: text(),
  title: text(),
  image: text(),
  link: text('deep_link'),
  status: int(),
  /** Seconds since 1970. */
  startTime: maybe.int('start_time'),
  countDown: int('count_down'),
  views: int('num_of_views'),
  hearts: int('heart_reaction'),
  shopName: text('shop_name'),
  shopLogo: text('shop_logo'),
  shopLink: text('shop_link'),
  shopTypeImage: text('shop_type_image'),
  pinnedProduct: maybe.one(
    record({
      name: text(),
      image: text(),
      finalPrice: int('final_price'),
      finalPriceMax: int('final_price_max'),
      priceMax: int('price_max'),
    }),
    'pinned_product',
  ),
})
export type LiveStream = Of<typeof LiveStream>

/** A list as the page's layout names it, with what we ask for besides: its page, a sorting. */
export interface ShopListRequest {
  url: string
  query?: string
  parameters?: Readonly<Record<string, string | number>>
  /** Asks the service even if it has answered a short while ago. */
  isNew?: boolean
}

type ListAnswer<T> = Promise<Result<T, HttpFailure | Refusal>>

export const fetchShopProducts = async (request: ShopListRequest): ListAnswer<readonly ShopProduct[]> =>
  mapResult(await fetchList(request, record({ items: list(ShopProduct, 'list') })), ({ items }) => items)

export const fetchLiveStreams = async (request: ShopListRequest): ListAnswer<readonly LiveStream[]> =>
  mapResult(await fetchList(request, record({ items: list(LiveStream, 'lists') })), ({ items }) => items)

export const fetchCollections = (request: ShopListRequest): ListAnswer<CollectionPage> =>
  fetchList(request, CollectionPage)

/** Searches the shop's products; `query` is the whole query as text. */
export const searchInShop = async (query: string): ListAnswer<readonly ShopProduct[]> =>
  mapResult(
    await client.get('api/v1/product/search-in-shop', {
      base: Domain.SHOP_HOME_URL(),
      query: parametersIn(query),
      as: record({ items: list(ShopProduct, 'list') }),
    }),
    ({ items }) => items,
  )

function fetchList<T>({ url, query = '', parameters, isNew = false }: ShopListRequest, as: Codec<T>) {
  const { origin, pathname, search } = new URL(serviceAddress(url))
  // Of a parameter that is told several times, the last one holds.
  const asked = { ...parametersIn(search), ...parametersIn(query), ...parameters }
  const base = origin + pathname
  return keepAnswer([base, asked], () => client.get('', { base, query: asked, as: one(as) }), { isNew })
}

const parametersIn = (query: string) => Object.fromEntries(new URLSearchParams(query))

/** An answer without data is a failure: the page of a server in trouble is no empty list. */
const client = createShopClient((answer) => {
  const data = isJsonObject(answer) ? answer.data : undefined
  return isJsonObject(data) || isEmptyObject(data)
    ? ok(data)
    : fail({ kind: 'refused', code: '', message: '', answer })
})
