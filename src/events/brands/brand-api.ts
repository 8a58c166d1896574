/*
 * Describes the answers of the brand services and fetches them. The fetches share one client,
 * which unwraps the data and turns an answer without data into a refusal, so callers get either a
 * record or a failure. Brand lists come from two services of different shape, which `fetchBrands`
 * brings into one. A brand's page takes two steps: its detail names the sections, and each
 * section's `source` then leads to its products.
 */
import { segment } from '@/platform/http/address'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { int, list, maybe, one, real, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { fail, mapResult, type Result } from '@/platform/result/result'
import { createEventClient, dataWhen, serviceAddress } from '../base/services/event-client'
import { keepAnswer } from '../base/services/kept-answers'

/** A brand as lists show it. */
export const Brand = record({ id: int('brand_id'), name: text(), logo: text(), path: text('url') })
export type Brand = Of<typeof Brand>

/**
 * `total` counts the brands on all pages, not just those in `brands`.
 */
const BrandPage = record({
  total: int(),
  /** The category's name. */
  category: text(),
  brands: list(Brand, 'brands_list'),
})
export type BrandPage = Of<typeof BrandPage>

export const BrandCategory = record({ id: int(), label: text() })
export type BrandCategory = Of<typeof BrandCategory>

/** A part of a brand's page. Its products come from the address and query that it names. */
export const BrandSection = record({
  /** "slider" or "category". */
  type: text(),
  head: one(
    record({
      title: text(),
      textColor: text('text_color'),
      moreLink: text('link_more'),
      banner: text(),
      categories: list(record({ url: text(), title: text() })),
    }),
    'category_data',
  ),
  source: one(record({ url: text(), query: text() }), 'query_data'),
  more: one(record({ title: text('button_title') }), 'load_more'),
})
export type BrandSection = Of<typeof BrandSection>

export const BrandInfo = record({
  name: text(),
  description: text(),
  logo: text(),
  color: text('primary_color'),
  cover: text(),
  /** The path of the shop that has taken the page's place. */
  storePath: text('official_store_url'),
})
export type BrandInfo = Of<typeof BrandInfo>

const BrandDetail = record({ info: one(BrandInfo, 'brand_info'), sections: list(BrandSection, 'products') })
export type BrandDetail = Of<typeof BrandDetail>

export const BrandProduct = record({
  id: int('product_id'),
  name: text(),
  image: text(),
  price: maybe.int(),
  finalPrice: maybe.int('final_price'),
  discount: int('promotion_percent'),
  /** Of five stars. */
  rating: real('rating_percent'),
  ratings: int('total_rated'),
  link: text('url_key'),
})
export type BrandProduct = Of<typeof BrandProduct>

/**
 * With 55 brands, the pages hold 24, 24 and 7.
 */
export const pageSize = 24

export const fetchBrand = (key: string) =>
  client.get(`onsite-services/brand/detail/${segment(key)}`, { as: BrandDetail })

export const fetchBrandCategories = () =>
  client.get('onsite-services/category/list', { as: list(BrandCategory) })

/** The brands of a category; 0 stands for all of them. */
export async function fetchBrands(
  categoryId: number,
  page: number,
): Promise<Result<BrandPage, HttpFailure | Refusal>> {
  // `page` counts from 1.
  const place = { p: page, s: pageSize }
  // This service answers with the page itself, while the one for a category wraps it in a list.
  if (categoryId === 0) return client.get('onsite-services/brand/list/home', { query: place, as: BrandPage })
  const answer = await client.get('onsite-services/brand/list', {
    query: { category_id: categoryId, ...place },
    as: list(BrandPage),
  })
  // An empty list, as may come after the last page, is still a success and becomes a blank
  // `BrandPage`. Its name and total are then blank too, so a caller should keep those of the first
  // page.
  return mapResult(answer, ([first]) => first ?? BrandPage.make())
}

/**
 * Address and query together are the key of the kept answer, so sections that differ only in their
 * query stay apart. The whole address goes in as `base`, which leaves the path empty; a section
 * without an address uses the common product list.
 */
export const fetchSectionProducts = ({ url, query }: BrandSection['source']) =>
  keepAnswer([url, query], () =>
    client.get('', {
      base: serviceAddress(url || 'onsite-services/product/list'),
      query,
      as: record({ products: list(BrandProduct) }),
    }),
  )

/**
 * Declared below its users, which works because they read it only when called.
 */
const client = createEventClient<Refusal>({
  open(answer) {
    const data = dataWhen('status', 1)(answer)
    // Only `undefined` and `null` count as missing. An empty list must pass, since `fetchBrands`
    // makes a blank page of it.
    const isMissing = data.ok && (data.value === undefined || data.value === null)
    return isMissing ? fail({ kind: 'refused', code: '', message: '', answer }) : data
  },
})
