import type { PageEntries } from '../../base/event-pages'
import type { Shop } from '../base/shop'
import type { Collection } from '../base/shop-products'
import type { ShopVoucher } from './vouchers/voucher-api'

declare module '../../base/event-pages' {
  interface Pages {
    /** The products of a collection, or those that a search in the shop has found. */
    shopProducts: {
      arguments: { shop: Shop } & ({ collection: Collection } | { search: string })
      result: undefined
    }
    shopVoucher: { arguments: { voucher: ShopVoucher }; result: undefined }
  }
}

export default {
  shopProducts: { load: () => import('./products/shop-products-page') },
  shopVoucher: { load: () => import('./vouchers/voucher-page') },
} satisfies PageEntries
