import type { JsonObject } from '@/platform/json/json-object'
import { readInt } from '@/platform/json/readers'
import { mapResult } from '@/platform/result/result'
import { PagedList } from '@/platform/state/paged-list'
import { pause } from '@/platform/time/timer'
import type { EventProduct } from '../base/products/event-product'
import { fetchSaleProducts, type Sale } from '../base/products/sale-api'

/** A deal in a sale's list. */
export interface SaleProduct extends EventProduct {
  /** The answer that it came with, which analytics ask for. */
  requestId: string
}

interface ProductPage {
  products: readonly SaleProduct[]
  limit: number
}

export type SaleProducts = PagedList<SaleProduct, ProductPage>

/** The deals of one category in one slot. `parametersOf` tells anew for each page what to ask with. */
export const saleProducts = (sale: Sale, parametersOf: () => JsonObject): SaleProducts =>
  new PagedList<SaleProduct, ProductPage>({
    async fetch(page) {
      const given = parametersOf()
      const limit = readInt(given.limit) || 12
      const request = fetchSaleProducts(sale, { ...given, page, limit })
      const [answer] = await Promise.all([request, restful()])
      return mapResult(answer, ({ products, requestId }) => ({
        products: products.map((product) => ({ ...product, requestId })),
        limit,
      }))
    },
    itemsOf: ({ products }) => products,
    hasMore: ({ products, limit }) => products.length >= limit,
    idOf: ({ id }) => id,
  })

/** Placeholders that give way at once flicker. */
const restful = () => pause(800)
