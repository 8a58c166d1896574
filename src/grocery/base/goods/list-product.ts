import { int, text } from '@/platform/json/fields'
import { type Of, type RecordOf, record } from '@/platform/json/record'
import { MetaData } from './meta-data'
import { WarningPopup } from './offer-records'
import { ProductEntity } from './product-entity'
import { nested, rows } from './product-fields'
import { TrackingInternal } from './tracking-internal'

/** The members of every answer that lists products: read it through `withListAlgo`. */
export const listedProducts = { products: rows(nested(ProductEntity), 'list'), algo: text() }

interface ProductList {
  readonly products: readonly ProductEntity[]
  readonly algo: string
}

/** Lets products that don't tell which algorithm chose them take the one of their list. */
export function withListAlgo<T extends ProductList>(of: RecordOf<T>): RecordOf<T> {
  const read = (value: unknown) => {
    const answer = of.read(value)
    return { ...answer, products: answer.products.map((product) => withAlgo(product, answer.algo)) }
  }
  return { ...of, read }
}

export function withAlgo(product: ProductEntity, algo: string): ProductEntity {
  const { trackingInternal } = product
  if (!trackingInternal || trackingInternal.algo) return product
  return { ...product, trackingInternal: { ...trackingInternal, algo } }
}

/** How long lists are told in pages. */
export const paging = {
  total: int(),
  totalTopSession: int('total_top_session'),
  /** Goes back with the request for the next page, and so does the cursor. */
  apiSession: text('api_session'),
  nextCursor: text('next_cursor'),
  warningPopup: nested(WarningPopup, 'warning_popup'),
  trackingInternal: nested(TrackingInternal, 'tracking_internal'),
  metaData: nested(MetaData, 'meta_data'),
}

/** One page of products. */
export const ListProduct = withListAlgo(record({ ...listedProducts, ...paging }))
export type ListProduct = Of<typeof ListProduct>
