/*
 * Keeps the products among which a new buyer picks one, and carries the pick over to the cart.
 * Loading fills the list from the given products or from the fetched cart, selecting moves an
 * index, and confirming saves the pick. With the promotion active, saving moves the special price
 * and leaves the quantities; otherwise it takes the other products out of the cart. Either way the
 * local state changes before the server has answered.
 */
import { Cubit } from '@/platform/state/cubit'
import { newUserProducts } from '../cart/cart-entity'
import type { CartProduct } from '../cart/cart-product'
import { fromCartProduct } from '../cart/cart-product-mappers'
import { syncQuantity } from '../cart/cart-topics'
import { fetchCart } from '../cart/fetch-cart'
import type { AddMultiProductData } from '../cart/quantity-requests'
import { syncProductsTotalPrice, updateProductSelectedQuantityTemporary } from '../cart/saved-cart'
import { updateQuantities, updateQuantity } from '../cart/update-quantity'
import {
  isActiveNewBuyerPromotion,
  removeSelectedNewBuyerProduct,
  selectedNewBuyerProduct,
  selectNewBuyerProduct,
} from '../goods/new-buyer-promotion'

type Lines = readonly CartProduct[]

export type BottomSheetSelectProductState =
  | { readonly kind: 'BottomSheetSelectProductInitial' }
  /** The cart couldn't be asked which products there are. */
  | { readonly kind: 'BottomSheetSelectProductFailure' }
  | {
      readonly kind: 'BottomSheetProductDisplayed'
      readonly products: Lines
      /**
       * Counts within products, where the current product comes first if there is one. The list
       * therefore opens with that one selected.
       */
      readonly selectedIndex: number
      /** The cart is being told. */
      readonly isSaving: boolean
    }

interface Candidates {
  newBuyerProducts?: Lines | undefined
  /** The one that the buyer is about to take. */
  currentProduct?: CartProduct | undefined
}

/** The products of which a new buyer keeps one at the special price. */
export class BottomSheetSelectProductCubit extends Cubit<BottomSheetSelectProductState> {
  readonly #given: Candidates
  /**
   * The first confirmation's promise, kept so that a second tap gets the same answer and the cart
   * is told once.
   */
  #saving: Promise<readonly AddMultiProductData[] | undefined> | undefined

  constructor(given: Candidates) {
    super({ kind: 'BottomSheetSelectProductInitial' })
    this.#given = given
  }

  async load(): Promise<void> {
    const { newBuyerProducts = [] } = this.#given
    // An empty list counts as none given, and the cart is asked instead.
    if (newBuyerProducts.length > 0) return this.#display(newBuyerProducts)
    // Brings the spinner back when loading is tried again after a failure.
    this.emit({ kind: 'BottomSheetSelectProductInitial' })
    const cart = await fetchCart()
    if (cart.ok) this.#display(newUserProducts(cart.value.products))
    else this.emit({ kind: 'BottomSheetSelectProductFailure' })
  }

  select(selectedIndex: number): void {
    if (this.state.kind === 'BottomSheetProductDisplayed') this.emit({ ...this.state, selectedIndex })
  }

  /** Changes the cart. Answers its changed lines where the other products leave it, nothing when it refused. */
  confirm(): Promise<readonly AddMultiProductData[] | undefined> {
    this.#saving ??= this.#save()
    return this.#saving
  }

  async #save() {
    const { state } = this
    // False before the products are shown, undefined when the index finds none, as in an empty
    // list. In both cases the cart isn't touched.
    const chosen = state.kind === 'BottomSheetProductDisplayed' && state.products[state.selectedIndex]
    if (!chosen) return undefined
    this.emit({ ...state, isSaving: true })
    if (!isActiveNewBuyerPromotion())
      return keepOnly(chosen, state.products, { isNew: chosen.id === this.#given.currentProduct?.id })
    await giveSpecialPrice(chosen)
    return undefined
  }

  #display(lines: Lines): void {
    const { currentProduct } = this.#given
    // The current product may be in the cart as well. Its line there is dropped, so that it is
    // listed once, as it was given.
    const others = lines.filter(({ id }) => id !== currentProduct?.id)
    this.emit({
      kind: 'BottomSheetProductDisplayed',
      products: currentProduct ? [currentProduct, ...others] : lines,
      selectedIndex: 0,
      isSaving: false,
    })
  }
}

/** The others leave the cart; a new one gets a unit. */
async function keepOnly(chosen: CartProduct, products: Lines, { isNew }: { isNew: boolean }) {
  const { quantityInCart, inStock } = chosen
  // A new product goes from 0 to 1. One already there keeps its quantity within the stock: 5 in
  // the cart with 3 in stock become 3.
  const quantity = isNew ? quantityInCart + 1 : Math.min(quantityInCart, inStock)
  // Lines already at 0 are left out, as there is nothing to remove. The chosen one is sent even if
  // its quantity stays the same.
  const changes = products
    .filter((line) => line === chosen || line.quantityInCart > 0)
    .map((line) => fromCartProduct(line, line === chosen ? quantity : 0))
  for (const change of changes) {
    updateProductSelectedQuantityTemporary(change)
    syncQuantity.send(change)
  }
  const lines = changes.map(({ id, hash, quantityInCart: quantity }) => ({ id, hash, quantity }))
  const answer = await updateQuantities(lines)
  return answer.ok ? lines : undefined
}

/** All stay in the cart. */
async function giveSpecialPrice(chosen: CartProduct): Promise<void> {
  // Read before the new choice replaces it, to be put back if the server refuses. It is empty when
  // no product was selected, which choose takes as removal.
  const before = selectedNewBuyerProduct()
  choose(chosen.id)
  const answer = await updateQuantity(fromCartProduct(chosen), { isAtOnce: true })
  if (answer && !answer.ok) choose(before)
}

function choose(id: string): void {
  if (id === '') removeSelectedNewBuyerProduct()
  else selectNewBuyerProduct(id)
  syncProductsTotalPrice()
}
