import { Domain } from '@/common/services/domain'
import { getLatitude, getLongitude } from '@/common/session/local-location-manager'
import { bool, int, list, one, raw, real, strict, text } from '@/platform/json/fields'
import { type Field, type Of, record } from '@/platform/json/record'
import { decimalText } from '@/platform/json/text-form'
import { mapResult } from '@/platform/result/result'
import { baseAddress } from '@/platform/settings/environment'
import { placeQuery, storefrontClient } from '../base/storefront-client'

const Product = record({
  id: text(),
  name: text(),
  image: text('product_image'),
  price: int(),
  finalPrice: int('final_price'),
  promotionPercent: int('promotion_percent'),
  url: text('url_key'),
})
export type Product = Of<typeof Product>

const Voucher = record({ isPercent: bool('is_discount_percent'), value: text('voucher_value') })
export type Voucher = Of<typeof Voucher>

const Shop = record({
  id: text(),
  name: text(),
  logo: text('shop_logo'),
  rating: text(),
  distance: text(),
  url: text('system_url'),
  isRatingShown: bool('is_show_rating'),
  hasFreeDelivery: bool('has_shipping_promotion'),
  icons: list({ read: String, write: String }, 'shop_icons'),
  vouchers: list(Voucher, 'voucher_shop'),
  products: list(Product),
})
export type Shop = Of<typeof Shop>

const Category = record({
  id: text(),
  name: text(),
  icon: text('icon_mobile'),
  activeIcon: text('icon_active'),
  /** The categories that the services know; they get them back as they came. */
  childIds: list(raw(), 'child_ids'),
  shops: list(Shop),
})
export type Category = Of<typeof Category>

/** The category of all that is near, which also shows the most wanted ones. */
export const isNearby = ({ id }: Category): boolean => id === '-1'

const Categories = record({ data: list(Category) })

export async function fetchCategories() {
  const answer = await storefrontClient.get('/api/mobile/v1/category/list-shop-tavix', { as: Categories })
  return mapResult(answer, ({ data }) => data)
}

/** The most wanted categories near the buyer, each with some of its shops. */
export async function fetchHotCategories() {
  const path = '/api/mobile/v2/category/list-shop-tavix-hot'
  const answer = await storefrontClient.get(path, { query: placeQuery(), as: Categories })
  return mapResult(answer, ({ data }) => data)
}

/** Ten of a category's shops near the buyer. The first page is 0. */
export async function fetchShops(childIds: Category['childIds'], page: number) {
  const answer = await storefrontClient.get('/api/mobile/v1/shop/search-shop', {
    query: { ...placeQuery(), page_size: 10, page_index: page, store_cate: childIds },
    as: record({ data: one(record({ data: list(Shop) })) }),
  })
  return mapResult(answer, ({ data }) => data.data)
}

/** A price or a link that is missing must not be shown as 0 or lead nowhere: that row is left out then. */
const needed = <T>(field: Field<T | undefined>): Field<T> => ({
  ...field,
  read(value) {
    const given = field.read(value)
    if (given === undefined) throw new TypeError('a member is missing')
    return given
  },
})

const Deal = record({
  id: needed(strict.int()),
  name: needed(strict.text()),
  image: needed(strict.text()),
  url: needed(strict.text('url_key')),
  price: needed(strict.int()),
  finalPrice: needed(strict.int('final_price')),
  promotionPercent: real('promotion_percent'),
  hasVideo: bool('has_video'),
  distance: text(),
  banners: list(record({ image: text() }), 'event_banners'),
})
export type Deal = Of<typeof Deal>

const Deals = record({
  products: needed(strict.rows(Deal)),
  /** Seconds until the next deals. */
  waitTime: needed(strict.int('wait_time')),
})
export type Deals = Of<typeof Deals>

/** The flash deals near the buyer, of some categories or of all. */
export async function fetchDeals(childIds: Category['childIds']) {
  const body = {
    limit: 60,
    device: 'mobile',
    special_status: 0,
    buyer_lat: getLatitude(),
    buyer_long: getLongitude(),
    source_page: 'shop-tavix',
    store_cate: childIds,
  }
  const answer = await storefrontClient.post('flash-deal/buyer/ajax-product/', body, {
    base: Domain.API_URL(),
    as: record({ data: one(Deals) }),
  })
  return mapResult(answer, ({ data }) => data)
}

const Banner = record({
  id: needed(strict.text('banner_id')),
  picture: needed(strict.text('banner_url')),
  link: needed(strict.text('target_link')),
  shopId: needed(strict.int('store_id')),
  startDate: needed(strict.int('start_at')),
  endDate: needed(strict.int('end_at')),
})
export type Banner = Of<typeof Banner>

const bannerAddress = baseAddress('addresses.banners', 'https://api.{env}zorvo.example/api/v1/public')

/** What shops near the buyer advertise. */
export async function fetchBanners() {
  const answer = await storefrontClient.get('/banner/nearest-by-location', {
    base: bannerAddress(),
    query: { lon: decimalText(getLongitude()), lat: decimalText(getLatitude()) },
    as: record({ data: needed(strict.rows(Banner)) }),
  })
  return mapResult(answer, ({ data }) => data)
}
