import type { PageEntries } from '@/grocery/base/grocery-pages'
import type { CartArguments } from './page/cart-page'

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    CartPage: { arguments: CartArguments; result: undefined }
  }
}

export default {
  // A finger pulls it down and away; a tap beside it does nothing.
  CartPage: { load: () => import('./page/cart-page'), route: { kind: 'sheet', dismissible: false } },
} satisfies PageEntries
