import { buyerChanged } from '@/common/session/buyer'
import { Cubit } from '@/platform/state/cubit'
import {
  isActiveNewBuyerPromotion,
  isContainOtherNewBuyerProductBefore,
  isForNewUser,
  removeSelectedNewBuyerProduct,
  selectedNewBuyerProduct,
  selectNewBuyerProduct,
} from '../goods/new-buyer-promotion'
import type { BaseProduct } from '../goods/promotion-rules'
import type { SavedCartProduct, UpdatedQuantityProduct } from '../goods/updated-quantity-product'
import type { CartProduct } from './cart-product'
import { fromCartProduct, toSharedProductSelected } from './cart-product-mappers'
import {
  getProductsSelected,
  type SelectedProducts,
  type SharedProductSelected,
  setProductsSelected,
} from './selected-products'
import { totalPrice } from './total-price'

export interface SavedCart {
  /** The cart's lines by product id: as the server told them last, with what the buyer has changed since. */
  readonly products: ReadonlyMap<string, SavedCartProduct>
  /** What the buyer has ticked for the checkout; it outlives the module. */
  readonly selected: SelectedProducts
}

/** The buyer's cart as the whole wing knows it. `saved-cart-totals.ts` reads it. */
export const savedCart = new Cubit<SavedCart>(storedCart())
buyerChanged.listen(() => savedCart.update(storedCart()))

function storedCart(): SavedCart {
  return { products: new Map(), selected: getProductsSelected() ?? new Map() }
}

/** Reads the selection of whoever is signed in now. */
export function initProductsSelected(): void {
  const selected = getProductsSelected()
  if (selected) savedCart.update((cart) => ({ ...cart, selected }))
}

// The buyer changes quantities

/** Takes over a quantity at the tap, before the server answers. What the buyer puts into the cart is ticked, too. */
export function updateProductSelectedQuantityTemporary(product: UpdatedQuantityProduct): void {
  const { id, quantityInCart: quantity, hash, isPreOrder, isFridgeProduct: isItemFridge, cartType } = product
  const total = totalPrice(product)
  changeLine(product, ({ selected }) => {
    const entry = selected.get(id) ?? { hash, productType: 0, isPreOrder, isItemFridge, cartType }
    return put(selected, id, quantity > 0 ? { ...entry, quantity, totalPrice: total } : undefined)
  })
}

/** Changes a line of the cart and leaves the selection alone. */
export function updateQuantityForSavedProduct(product: SavedCartProduct): void {
  changeLine(product, ({ selected }) => selected)
}

function changeLine(product: SavedCartProduct, select: (cart: SavedCart) => SelectedProducts): void {
  const { id, quantityInCart, hash, cartType } = product
  const saved = savedCart.state.products.get(id)
  // The server's prices stay; an update may lack the rest.
  const line = saved
    ? { ...saved, quantityInCart, hash: hash || saved.hash, cartType: cartType || saved.cartType }
    : product
  change((cart) => ({
    products: put(cart.products, id, quantityInCart > 0 ? line : undefined),
    selected: select(cart),
  }))

  if (!isActiveNewBuyerPromotion()) return
  if (quantityInCart < 1 && selectedNewBuyerProduct() === id) removeSelectedNewBuyerProduct()
  if (quantityInCart > 0 && !saved && isForNewUser(product) && selectedNewBuyerProduct() === '')
    selectNewBuyerProduct(id)
}

// The buyer chooses for the checkout

/** Ticks or unticks a line of the cart, as its `isChecked` says. */
export function productSelected(line: CartProduct): void {
  updateProductSelectedQuantity(line.id, line.isChecked ? toSharedProductSelected(line) : undefined)
}

/** Ticks a product with what the server says of it; one without units is unticked. */
export function updateProductSelectedQuantity(id: string, entry: SharedProductSelected | undefined): void {
  change(({ selected }) => ({ selected: put(selected, id, entry && entry.quantity > 0 ? entry : undefined) }))
}

export function removeSelectedProducts(ids: readonly string[]): void {
  keepSelected((id) => !ids.includes(id))
}

/** Leaves only the named lines ticked. */
export function updateProductsSelectedWithHashes(hashes: readonly string[]): void {
  keepSelected((_, { hash }) => hashes.includes(hash))
}

export function clearProductsSelected(): void {
  keepSelected(() => false)
}

/** Works the ticked products' prices out again, after another product got the new buyer's price. */
export function syncProductsTotalPrice(): void {
  change(({ products, selected }) => ({
    selected: new Map(
      [...selected].map(([id, entry]) => {
        const line = products.get(id)
        return [id, line ? { ...entry, totalPrice: totalPrice(line) } : entry]
      }),
    ),
  }))
}

// The server tells the cart

/**
 * Takes over the lines that can be bought. Those products keep what they have here whose quantity was `changed` after
 * the server had been asked.
 */
export function recheckSavedCart(
  lines: readonly CartProduct[],
  changed: ReadonlySet<string> = new Set(),
): void {
  const fetched = new Map(lines.filter(({ id }) => !changed.has(id)).map((line) => [line.id, line]))
  const kept = [...savedCart.state.products].filter(([id]) => changed.has(id))
  const products = new Map([
    ...[...fetched].map(([id, line]) => [id, fromCartProduct(line)] as const),
    ...kept,
  ])
  recheckNewBuyerProduct([...products.values()])
  change(({ selected }) => ({
    products,
    selected: new Map(
      [...selected].flatMap(([id, entry]) => {
        const line = fetched.get(id)
        if (changed.has(id)) return [[id, entry]]
        return line && line.quantityInCart > 0 ? [[id, toSharedProductSelected(line)]] : []
      }),
    ),
  }))
}

/** Forgets a chosen product that has left the cart. The only one for new buyers counts as chosen. */
function recheckNewBuyerProduct(products: readonly SavedCartProduct[]): void {
  if (!isActiveNewBuyerPromotion()) return
  const candidates = products.filter(isForNewUser)
  if (!candidates.some(({ id }) => id === selectedNewBuyerProduct())) removeSelectedNewBuyerProduct()
  const [only, ...others] = candidates
  if (only && others.length === 0) selectNewBuyerProduct(only.id)
}

/** Whether the buyer first has to say which of two products for new buyers gets the special price. */
export function canShowPromotionApplierBottomSheet(product: BaseProduct): boolean {
  if (isActiveNewBuyerPromotion())
    return isContainOtherNewBuyerProductBefore(product) && product.quantityInCart < 1
  const others = [...savedCart.state.products.values()].filter(({ id }) => id !== product.id)
  return isForNewUser(product) && others.some(isForNewUser)
}

function keepSelected(isKept: (id: string, entry: SharedProductSelected) => boolean): void {
  change(({ selected }) => ({ selected: new Map([...selected].filter(([id, entry]) => isKept(id, entry))) }))
}

function change(next: (cart: SavedCart) => Partial<SavedCart>): void {
  savedCart.update((cart) => ({ ...cart, ...next(cart) }))
  // Also when nothing changed: the buyer may have signed in since, and stores it in another place.
  setProductsSelected(savedCart.state.selected)
}

/** The table with another entry, or without it. An empty id is nobody's. */
function put<T>(table: ReadonlyMap<string, T>, id: string, entry: T | undefined): ReadonlyMap<string, T> {
  const next = new Map(table)
  if (entry === undefined || id === '') next.delete(id)
  else next.set(id, entry)
  return next
}
