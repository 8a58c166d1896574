import type { CartProduct } from '@/grocery/base/cart/cart-product'
import type {
  CartAction,
  CartOrderPaymentEntity,
  CartPopUp,
  CartVerifyCheckout,
  LWCartInfo,
} from '@/grocery/base/cart/cart-records'
import type { LostOffer } from './cart-rows'

/** What the cart page shows at this moment. */
export interface CartState {
  /** A cart that couldn't be read has no rows; one that was read before keeps them. */
  readonly status: 'loading' | 'loaded' | 'failed' | 'closing'
  /** How often the cart was read. */
  readonly loads: number
  /** The list can't be used for the moment. */
  readonly isLoading: boolean
  /** The server's title; empty when it has none. */
  readonly cartTitle: string
  /** All rows in their order, the titles of sections and the chosen rewards among them. */
  readonly products: readonly CartProduct[]
  readonly unavailableProductsMessage: string
  readonly unselectedProductsMessage: string
  readonly unpaid: { readonly orders: readonly CartOrderPaymentEntity[]; readonly since: number }
  readonly lwCartInfo?: LWCartInfo | undefined
  /** The server's last word on the ticked products; absent when it couldn't be asked. */
  readonly verification?: CartVerifyCheckout | undefined
  /** What the last button of a popup has led to; absent like that. */
  readonly action?: CartAction | undefined
  /** Floats above the list until the buyer has answered. */
  readonly popup?: CartPopUp | undefined
}

export type CartEvent =
  | { kind: 'FetchCartEvent' }
  | { kind: 'UpdateQuantityEvent'; product: CartProduct; quantity: number }
  | { kind: 'SelectItemEvent'; product: CartProduct; isChecked: boolean }
  | { kind: 'SelectAllEvent'; selected: boolean }
  /** The buyer has chosen among the rewards. */
  | { kind: 'CheckProductsEvent' }
  | ({ kind: 'ProductBuyTogetherDropped' } & LostOffer)
  | { kind: 'DeleteProductPromotionEvent'; campaignId: number }
  | { kind: 'VerifyProductsEvent'; promotionBuyAGiveB: readonly unknown[] }
  | { kind: 'FetchCartActionsEvent'; value: string }

export type CartMoment =
  /** Nothing is left to do here: the page closes. */
  | { kind: 'EmptyState' }
  | { kind: 'ShowPromotionInfoMessage'; message: string }
  | ({ kind: 'RemoveProductBuyTogetherDialogShownState' } & LostOffer)
  /** The rewards begin with the first again. */
  | { kind: 'RewardPageChanged' }
