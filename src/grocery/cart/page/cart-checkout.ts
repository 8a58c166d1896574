import {
  type CartAction,
  type CartPopUpAction,
  type CartVerifyCheckout,
  popupType,
} from '@/grocery/base/cart/cart-records'
import { isBuyTogether } from '@/grocery/base/cart/reward-entity'
import { updateProductsSelectedWithHashes } from '@/grocery/base/cart/saved-cart'
import { getAmountProductsSelected, getProductsSelectedHash } from '@/grocery/base/cart/saved-cart-totals'
import { savedRewards } from '@/grocery/base/cart/saved-rewards'
import { showCartPopUpActionsDialog } from '@/grocery/base/dialogs/show-cart-pop-up-actions-dialog'
import { openPage } from '@/grocery/base/grocery-pages'
import { trackCheckOut } from '@/grocery/base/tracking/shopping-events'
import { prepareToCheckout } from '../pre-checkout/prepare-to-checkout'
import type { CartBloc } from './cart-bloc'
import { settleNewBuyerProduct, unsettledNewBuyerProducts } from './settle-new-buyer-product'

/**
 * The way from the cart to the checkout, with all that the server lets the buyer decide on it. It begins once at a time,
 * and ends when the page has been closed.
 */
export class CartCheckout {
  readonly #cart: CartBloc
  #isUnderWay = false

  constructor(cart: CartBloc) {
    this.#cart = cart
  }

  /** The buyer wants to order what is ticked. */
  start(): Promise<void> {
    return this.#once(() => this.#verify())
  }

  /** The buyer has tapped a button of a popup. */
  act(action: CartPopUpAction): Promise<void> {
    return this.#once(() => this.#act(action))
  }

  /** Goes on with what the server has told another page. */
  goOn(verification: CartVerifyCheckout): Promise<void> {
    return this.#once(() => this.#answerPopup(verification))
  }

  showCheckoutCondition(): void {
    const message = this.#cart.state.unselectedProductsMessage
    if (message) this.#cart.snackBars.show({ type: 'warning', message })
  }

  async #once(task: () => Promise<unknown>): Promise<void> {
    if (this.#isUnderWay) return
    this.#isUnderWay = true
    try {
      await task()
    } finally {
      this.#isUnderWay = false
    }
  }

  /** First pass: the buyer signs in, then the server looks at the products. */
  async #verify(): Promise<void> {
    if ((await this.#prepareToCheckout({ isVerifyPromotion: true })) !== 'on_verify_promotion') return
    await this.#cart.add({ kind: 'VerifyProductsEvent', promotionBuyAGiveB: chosenTogether() })
    const { verification } = this.#cart.state
    if (!verification || this.#cart.isDisposed) return
    if (!(await this.#answerPopup(verification))) await this.#open()
  }

  /** Second pass: the checkout opens. */
  #open = () => this.#prepareToCheckout({ isVerifyPromotion: false })

  async #prepareToCheckout({ isVerifyPromotion }: { isVerifyPromotion: boolean }) {
    if (this.#cart.isDisposed) return undefined
    if (getAmountProductsSelected() < 1) {
      this.showCheckoutCondition()
      return undefined
    }
    trackCheckOut({ pageId: 'og_cart' })
    return prepareToCheckout({
      productHashes: getProductsSelectedHash(),
      ref: 'og_cart',
      isVerifyPromotion,
      isPubEventReloadHome: false,
      onCloseCheckout: (result) => {
        if (!result?.reloadCart) return
        void this.#cart.reloadPage()
        // There may be one more.
        void this.#cart.reloadWaitingForPaymentOrders()
      },
    })
  }

  /** False when nothing stands in the way. */
  async #answerPopup({ cartPopup }: CartVerifyCheckout): Promise<boolean> {
    switch (popupType(cartPopup)) {
      case 'centerDialog': {
        const action = await showCartPopUpActionsDialog(cartPopup)
        if (action) await this.#act(action)
        return true
      }
      case 'updateCartBottomSheet':
        this.#cart.showPopup(cartPopup)
        return true
      case 'selectProductBottomSheet':
        return this.#settleNewBuyerProduct()
      default:
        return false
    }
  }

  async #act({ value, metadata }: CartPopUpAction): Promise<unknown> {
    switch (value) {
      case 'back-to-cart':
        return
      case 'go-to-checkout':
        return this.#open()
      case 'reload-cart':
        return this.#cart.reloadPage()
      case 'go-to-checkout-with-product-hashes': {
        if (!metadata) return
        updateProductsSelectedWithHashes(metadata.productHashes)
        await this.#fetchCart()
        return metadata.productHashes.length > 0 && this.#open()
      }
      case 'change-station': {
        const isChosen = await openPage('FilterStationListPage', {
          ...(metadata && { cabinetType: metadata.cabinetType, deliveryTimestamp: metadata.deliveryTime }),
        })
        if (!isChosen) return
        await this.#fetchCart()
        return (await this.#settleNewBuyerProduct()) || this.#open()
      }
      case '':
        return this.#settleNewBuyerProduct()
      default: {
        await this.#cart.add({ kind: 'FetchCartActionsEvent', value })
        const { action } = this.#cart.state
        return action && this.#follow(action)
      }
    }
  }

  async #follow({ isLoadCart, isLoadCartTotal, isToCheckout }: CartAction): Promise<void> {
    if (isLoadCart || isLoadCartTotal) {
      const { loads } = this.#cart.state
      await this.#fetchCart()
      if (this.#cart.state.loads > loads)
        this.#cart.snackBars.show({ type: 'success', message: 'Cập nhật giỏ hàng thành công' })
    } else if (isToCheckout) await this.#open()
  }

  /** Lets a new buyer choose a product where that is open, and begins anew with it. False when it was settled before. */
  async #settleNewBuyerProduct(): Promise<boolean> {
    const products = unsettledNewBuyerProducts(this.#cart.state.products)
    if (products.length === 0) return false
    if (await settleNewBuyerProduct(products)) {
      await this.#fetchCart()
      await this.#verify()
    }
    return true
  }

  #fetchCart = () => this.#cart.add({ kind: 'FetchCartEvent' })
}

/** What the buyer takes from "buy together" campaigns, for the server's check. */
const chosenTogether = () =>
  savedRewards.state.rewards.rewards.filter(isBuyTogether).flatMap(({ campaignId, products }) => {
    const ids = products.filter(({ isSelected }) => isSelected).map(({ id }) => id)
    return ids.length > 0 ? [{ campaign_id: campaignId, product_ids: ids }] : []
  })
