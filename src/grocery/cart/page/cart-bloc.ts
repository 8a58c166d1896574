import {
  clearByCampaignId,
  clearUnExistCampaigns,
  getAllProductsSelected,
  productsBuyTogether,
  syncProductBuyTogetherData,
} from '@/grocery/base/cart/buy-together'
import {
  fetchCartActions,
  fetchLWCartInfo,
  fetchWaitingForPaymentOrders,
  verifyProductsCheckout,
} from '@/grocery/base/cart/cart-api'
import { enableProducts } from '@/grocery/base/cart/cart-entity'
import type { CartProduct } from '@/grocery/base/cart/cart-product'
import { fromCartProduct } from '@/grocery/base/cart/cart-product-mappers'
import type { CartPopUp, CartVerifyCheckout } from '@/grocery/base/cart/cart-records'
import { syncCart, syncQuantity } from '@/grocery/base/cart/cart-topics'
import { fetchCart } from '@/grocery/base/cart/fetch-cart'
import { sendWaitingQuantity } from '@/grocery/base/cart/quantity-requests'
import { isBuyTogether } from '@/grocery/base/cart/reward-entity'
import { productSelected, removeSelectedProducts, savedCart } from '@/grocery/base/cart/saved-cart'
import { fetchRewards } from '@/grocery/base/cart/saved-rewards'
import { updateQuantities, updateQuantity } from '@/grocery/base/cart/update-quantity'
import type { UpdatedLine } from '@/grocery/base/cart/updated-line'
import { type GroceryRefusal, reasonOf } from '@/grocery/base/core/grocery-client'
import { addressOf } from '@/grocery/base/links/grocery-link'
import { lostOrders } from '@/grocery/base/orders/lost-orders'
import type { HttpFailure } from '@/platform/http/client'
import { Bloc, type Handlers } from '@/platform/state/bloc'
import { Signal } from '@/platform/state/signal'
import { debounced } from '@/platform/time/debounce'
import { mergeGuestCart } from '../pre-checkout/merge-guest-cart'
import { type LostOffer, lostOffer, mirrorSavedCart, shownRows } from './cart-rows'
import { CartSnackBars } from './cart-snack-bars'
import type { CartEvent, CartMoment, CartState } from './cart-state'
import { settleNewBuyerProduct, unsettledNewBuyerProducts } from './settle-new-buyer-product'

interface CartOptions {
  /** The parameters of the link that led to the page that opened the cart. */
  sourceUrlParams?: string
  allowPopIfEmptyCart?: boolean
}

/**
 * The cart as its page shows it. Quantities, ticks and chosen rewards live in the saved cart, and the rows follow them.
 * Events run strictly one after the other; a new quantity shows at once and reaches the server by itself.
 */
export class CartBloc extends Bloc<CartEvent, CartState> {
  readonly moments = new Signal<CartMoment>()
  readonly snackBars = new CartSnackBars()
  protected override readonly queued = true
  readonly #sourceUrlParams: string
  /** Whether the page closes with the last product: not when the buyer is still shopping elsewhere. */
  #allowPopIfEmptyCart: boolean
  /** The server's rows, also those that the buyer has just taken out. */
  #rows: readonly CartProduct[] = []
  /** What the server has to say of single rows, by their hash. */
  #messages: ReadonlyMap<string, readonly string[]> = new Map()
  /** Changed quantities that aren't answered yet. */
  readonly #updates = new Set<Promise<void>>()
  /** The cart couldn't be read when it had changed: what stands here may have been ordered. */
  #isOutdated = false
  #checks = 0
  readonly #checkSoon = debounced(() => this.#checkProducts(), 300)
  readonly #listening = [
    savedCart.subscribe(() => this.#showRows()),
    productsBuyTogether.subscribe(() => this.#showRows()),
    syncQuantity.listen((change) => {
      if (change && change.pageId !== pageId) this.#allowPopIfEmptyCart = false
    }),
  ]

  constructor({ sourceUrlParams = '', allowPopIfEmptyCart = false }: CartOptions = {}) {
    super({
      status: 'loading',
      loads: 0,
      isLoading: true,
      cartTitle: '',
      products: [],
      unavailableProductsMessage: '',
      unselectedProductsMessage: '',
      unpaid: { orders: [], since: 0 },
    })
    this.#sourceUrlParams = sourceUrlParams
    this.#allowPopIfEmptyCart = allowPopIfEmptyCart
  }

  protected override readonly on: Handlers<CartEvent> = {
    FetchCartEvent: () => this.#blocking(() => this.#fetchCart()),

    UpdateQuantityEvent: ({ product, quantity }) => {
      const isLess = quantity < product.quantityInCart
      const offer = isLess && lostOffer(this.state.products, product, { quantityInCart: quantity })
      if (offer) return this.#askAboutOffer(offer)
      this.#allowPopIfEmptyCart = true
      const update = this.#updateQuantity(product, quantity).finally(() => this.#updates.delete(update))
      this.#updates.add(update)
      // Taps on a stepper go on meanwhile; a product that leaves the cart may close the page.
      if (quantity < 1) return this.#blocking(() => update)
    },

    SelectItemEvent: ({ product, isChecked }) => {
      const offer = !isChecked && lostOffer(this.state.products, product, { isChecked })
      if (offer) return this.#askAboutOffer(offer)
      productSelected({ ...product, isChecked })
      this.#checkSoon()
    },

    SelectAllEvent: ({ selected }) => {
      const rows = enableProducts(this.state.products)
      if (selected) for (const row of rows) productSelected({ ...row, isChecked: true })
      else {
        removeSelectedProducts(rows.map(({ id }) => id))
        for (const { offersInfo } of rows) clearByCampaignId(offersInfo.campaignId)
      }
      this.#checkSoon()
    },

    CheckProductsEvent: () => void this.#checkProducts(),

    ProductBuyTogetherDropped: (offer) => this.#blocking(() => this.#dropOffer(offer)),

    DeleteProductPromotionEvent: ({ campaignId }) => {
      clearByCampaignId(campaignId)
      this.#checkSoon()
    },

    VerifyProductsEvent: ({ promotionBuyAGiveB }) =>
      this.#blocking(async () => {
        this.#change({ verification: undefined, popup: undefined })
        if (this.#isOutdated) await this.#fetchCart()
        if (this.#isOutdated) return
        await this.#answered()
        const products = this.state.products.filter(({ isChecked }) => isChecked)
        const urlParams = this.#sourceUrlParams
        const answer = await verifyProductsCheckout({ products, promotionBuyAGiveB, urlParams })
        if (answer.ok) this.adoptVerification(answer.value)
        else this.#tell(answer.failure)
      }),

    FetchCartActionsEvent: ({ value }) =>
      this.#blocking(async () => {
        this.#change({ action: undefined })
        const answer = await fetchCartActions(value)
        if (answer.ok) this.#change({ action: answer.value })
        else this.#tell(answer.failure)
      }),
  }

  /** Something outside has changed what the cart or its rewards hold. */
  async reloadPage(): Promise<void> {
    await this.add({ kind: 'FetchCartEvent' })
    this.moments.send({ kind: 'RewardPageChanged' })
  }

  /** Catches up with what happened while the page was covered, or without network. */
  resume(): void {
    const { status } = this.state
    const known = new Set(this.#rows.map(({ id }) => id))
    const isOld = this.#isOutdated || [...savedCart.state.products.keys()].some((id) => !known.has(id))
    if (status === 'failed' || (status === 'loaded' && isOld)) void this.add({ kind: 'FetchCartEvent' })
  }

  /** Takes over what the server says of the ticked products; another page may have asked. */
  adoptVerification(verification: CartVerifyCheckout): void {
    this.#messages = new Map(verification.cartProductMessages.map(({ hash, messages }) => [hash, messages]))
    this.#change({ verification })
    this.#setRows(this.#rows)
  }

  async reloadWaitingForPaymentOrders(): Promise<void> {
    const answer = await fetchWaitingForPaymentOrders()
    if (!answer.ok) return
    this.#change({ unpaid: { orders: answer.value, since: Date.now() } })
    const numbers = answer.value.map(({ button }) =>
      addressOf(button.deepLink)?.searchParams.get('order_number'),
    )
    void lostOrders.show(numbers)
  }

  async fetchLWCartInfo(): Promise<void> {
    const answer = await fetchLWCartInfo()
    if (answer.ok) this.#change({ lwCartInfo: answer.value })
  }

  hideLWCartInfo(): void {
    this.#change({ lwCartInfo: undefined })
  }

  /** Shows a popup above the list, or takes it away. */
  showPopup(popup?: CartPopUp): void {
    this.#change({ popup })
  }

  override dispose(): void {
    for (const stop of this.#listening) stop()
    this.#checkSoon.cancel()
    this.snackBars.dispose()
    super.dispose()
  }

  async #fetchCart(): Promise<void> {
    const hasRows = this.#rows.length > 0
    this.#isOutdated = hasRows
    // The account's cart lacks what the buyer chose as a guest.
    if (!(await mergeGuestCart()) && hasRows) return this.#tell()
    await this.#answered()

    const before = [...savedCart.state.products.values()].map((line) => ({ ...line, quantityInCart: 0 }))
    const answer = await fetchCart({ sourcePage: pageId })
    if (!answer.ok) return hasRows ? this.#tell(answer.failure) : this.#change({ status: 'failed' })
    this.#isOutdated = false

    const { cartTitle, products, unavailableProductsMessage, unselectedProductsMessage } = answer.value
    this.#setRows(products)
    const loads = this.state.loads + 1
    this.#change({
      status: 'loaded',
      loads,
      cartTitle,
      unavailableProductsMessage,
      unselectedProductsMessage,
    })
    const now = [...savedCart.state.products.values()]
    const changes = [...before, ...now].map(({ id, hash, quantityInCart }) => ({ id, hash, quantityInCart }))
    syncCart.send([...new Map(changes.map((change) => [change.id, change])).values()])

    if (this.state.loads === 1 || products.length === 0) void this.reloadWaitingForPaymentOrders()
    void this.#checkProducts()
    this.#closeIfEmpty()
  }

  async #updateQuantity(row: CartProduct, quantity: number): Promise<void> {
    const product = { ...fromCartProduct(row, quantity), pageId }
    const answer = await updateQuantity(product, { isShowRewardsSnackBar: false, isAtOnce: quantity < 1 })
    if (!answer) return
    if (answer.ok) this.#follow(row, answer.value)
    // The row may have sold out, which only the whole cart tells.
    else if (answer.failure.kind === 'refused') void this.add({ kind: 'FetchCartEvent' })
    this.#checkSoon()
  }

  /** Takes over what has changed with a row's quantity: its price, for example. */
  #follow(row: CartProduct, update: UpdatedLine): void {
    const { hash, itemType } = row
    this.#messages = new Map([...this.#messages].filter(([of]) => of !== hash))
    const rows = this.#rows.map((line) =>
      line.hash === hash && line.itemType === itemType ? updated(line, update) : line,
    )
    this.#setRows(rows.filter((line) => line.itemType !== 'disable' || line.quantityInCart > 0))
    const { promotionInfoMessage: message } = update
    if (message) this.moments.send({ kind: 'ShowPromotionInfoMessage', message })
    this.#closeIfEmpty()
  }

  /** The reward becomes an ordinary product at its full price, and the buyer's change is made. */
  async #dropOffer({ expectedProduct: row, selectedRewardProduct: reward }: LostOffer): Promise<void> {
    const line = enableProducts(this.state.products).find(({ id }) => id === reward.id)
    const isSame = row.id === reward.id
    const units = (isSame ? row : line)?.quantityInCart ?? 0
    const added = { id: reward.id, hash: line?.hash ?? '', quantity: units + 1 }
    const changed = { id: row.id, hash: row.hash, quantity: row.quantityInCart }
    const items = isSame || !row.isChecked ? [added] : [added, changed]
    const answer = await updateQuantities(items, { isShowRewardsSnackBar: false })
    // The offer stands until the server has agreed.
    if (!answer.ok) return
    const { toastMessage: message } = answer.value
    // The product may be sold out at its full price.
    if (message) this.snackBars.show({ type: 'info', message })
    clearByCampaignId(reward.campaignId)
    if (!row.isChecked) productSelected(row)
    void this.add({ kind: 'FetchCartEvent' })
  }

  /** Asks what the ticked products bring, and whether a new buyer has to choose one of them. */
  async #checkProducts(): Promise<void> {
    void this.#settleNewBuyerProduct()
    const check = ++this.#checks
    const answer = await fetchRewards()
    if (!answer?.ok) return
    const { rewards, messagePop } = answer.value
    if (messagePop) this.snackBars.show({ type: 'info', message: messagePop })
    // An older answer doesn't know what the buyer has chosen since.
    if (check !== this.#checks) return
    const together = rewards.filter(isBuyTogether)
    together.forEach(syncProductBuyTogetherData)
    clearUnExistCampaigns(together)
  }

  async #settleNewBuyerProduct(): Promise<void> {
    if (this.isDisposed) return
    const isChanged = await settleNewBuyerProduct(unsettledNewBuyerProducts(this.state.products))
    if (isChanged) void this.add({ kind: 'FetchCartEvent' })
  }

  /** Completes when the rows hold what the server has said of all taps until now. */
  async #answered(): Promise<void> {
    sendWaitingQuantity()
    await Promise.allSettled(this.#updates)
  }

  #closeIfEmpty(): void {
    const { products, unpaid } = this.state
    if (products.length > 0 || unpaid.orders.length > 0 || !this.#allowPopIfEmptyCart) return
    this.#change({ status: 'closing' })
    this.moments.send({ kind: 'EmptyState' })
  }

  #askAboutOffer(offer: LostOffer): void {
    this.moments.send({ kind: 'RemoveProductBuyTogetherDialogShownState', ...offer })
  }

  #tell(failure?: HttpFailure | GroceryRefusal): void {
    const message = (failure && reasonOf(failure)) || 'Có lỗi xảy ra. Vui lòng thử lại.'
    // What has just gone wrong doesn't wait behind older news.
    this.snackBars.show({ type: 'error', message }, { isForce: true })
  }

  #setRows(rows: readonly CartProduct[]): void {
    this.#rows = rows.map((row) => {
      const messages = this.#messages.get(row.hash) ?? noMessages
      return row.messages === messages ? row : { ...row, messages }
    })
    this.#showRows()
  }

  #showRows(): void {
    this.#rows = mirrorSavedCart(this.#rows, savedCart.state)
    this.#change({ products: shownRows(this.#rows, getAllProductsSelected()) })
  }

  async #blocking(task: () => Promise<void>): Promise<void> {
    this.#change({ isLoading: true })
    try {
      await task()
    } finally {
      this.#change({ isLoading: false })
    }
  }

  #change(part: Partial<CartState>): void {
    this.update((state) => ({ ...state, ...part }))
  }
}

const pageId = 'og_cart'
const noMessages: readonly string[] = []

/** An update may lack what hasn't changed. */
const updated = (row: CartProduct, update: UpdatedLine): CartProduct => ({
  ...row,
  quantityInCart: update.quantity,
  hash: update.hash || row.hash,
  price: update.price || row.price,
  finalPrice: update.finalPrice || row.finalPrice,
  cartType: update.cartType || row.cartType,
  promotionInfo: update.promotionInfo ?? row.promotionInfo,
  clientSourcingInfo: update.clientSourcingInfo ?? row.clientSourcingInfo,
})
