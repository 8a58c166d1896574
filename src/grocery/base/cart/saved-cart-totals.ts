import { CartProduct } from './cart-product'
import { type SavedCart, savedCart } from './saved-cart'
import { totalPrice } from './total-price'

/*
 * What the saved cart says: `totalItems()` for this moment, `useBloc(savedCart, { select: totalItems })` in a view.
 */

export const quantityInCart = (id: string, { products }: SavedCart = savedCart.state): number =>
  products.get(id)?.quantityInCart ?? 0

/** Units in the cart. */
export const totalItems = ({ products }: SavedCart = savedCart.state): number =>
  sumOf(products, ({ quantityInCart }) => quantityInCart)

/** What the whole cart costs, ticked or not. */
export const totalCartPrice = ({ products }: SavedCart = savedCart.state): number =>
  sumOf(products, totalPrice)

export const totalFridgeItems = ({ products }: SavedCart = savedCart.state): number =>
  sumOf(products, ({ isFridgeProduct, quantityInCart }) => (isFridgeProduct ? quantityInCart : 0))

/** Units that are ticked for the checkout. */
export const getAmountProductsSelected = ({ selected }: SavedCart = savedCart.state): number =>
  sumOf(selected, ({ quantity }) => quantity)

/** What they cost. */
export const getProductsSelectedFinalPrices = ({ selected }: SavedCart = savedCart.state): number =>
  sumOf(selected, ({ totalPrice }) => totalPrice)

/** The cart with only those ticked that are among the rows: `getAmountProductsSelected(selectedAmong(rows))`. */
export function selectedAmong(
  rows: readonly CartProduct[],
  { products, selected }: SavedCart = savedCart.state,
): SavedCart {
  const ids = new Set(rows.map(({ id }) => id))
  return { products, selected: new Map([...selected].filter(([id]) => ids.has(id))) }
}

export const checkProductIsSelected = (id: string, { selected }: SavedCart = savedCart.state): boolean =>
  selected.has(id)

export const getProductsSelectedIds = ({ selected }: SavedCart = savedCart.state): readonly string[] => [
  ...selected.keys(),
]

export const getProductsSelectedHash = ({ selected }: SavedCart = savedCart.state): readonly string[] =>
  [...selected.values()].map(({ hash }) => hash)

/** Whether some of the ticked products come later than the others. */
export function isContainBothNormalAndPreOrderProduct({ selected }: SavedCart = savedCart.state): boolean {
  const preOrders = [...selected.values()].filter(({ isPreOrder }) => isPreOrder).length
  return preOrders > 0 && preOrders < selected.size
}

/** The ticked products as lines of the cart, without what only the server knows. */
export const getClientSelectedProducts = (
  { selected }: SavedCart = savedCart.state,
): readonly CartProduct[] =>
  [...selected].map(([id, entry]) => {
    const price = Math.trunc(entry.totalPrice / Math.max(entry.quantity, 1))
    return CartProduct.make({
      id,
      hash: entry.hash,
      cartType: entry.cartType,
      productType: entry.productType,
      categoryId: entry.categoryId,
      quantityInCart: entry.quantity,
      price,
      finalPrice: price,
      isPreOrder: entry.isPreOrder,
      isSupportColdStorage: entry.isItemFridge,
      isEnable: true,
    })
  })

const sumOf = <T>(table: ReadonlyMap<string, T>, value: (entry: T) => number): number =>
  [...table.values()].reduce((sum, entry) => sum + value(entry), 0)
