import type { PageEntries } from '@/grocery/base/grocery-pages'

/** The sheets in which the buyer takes what a campaign offers. Product cards, the cart and the checkout open them. */
export default {
  ProductBuyTogetherSelectionPage: {
    load: () => import('./together/product-buy-together-selection-page'),
    route: { kind: 'sheet' },
  },
  BuyAGetBSelection: {
    load: () => import('./gifts/buy-a-get-b-selection'),
    route: { kind: 'sheet', dismissible: false },
  },
} satisfies PageEntries
