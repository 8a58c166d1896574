import { checkCampaignAvailable, getProductSelectedByCampaignId } from '@/grocery/base/cart/buy-together'
import { enableProducts } from '@/grocery/base/cart/cart-entity'
import type { CartProduct } from '@/grocery/base/cart/cart-product'
import { rewardToCartProduct } from '@/grocery/base/cart/cart-product-mappers'
import type { SavedCart } from '@/grocery/base/cart/saved-cart'
import type { RewardCartProduct } from '@/grocery/base/goods/reward-cart-product'

type Rows = readonly CartProduct[]

/** The server's rows with the quantities and ticks that the buyer has given them since. */
export function mirrorSavedCart(rows: Rows, { products, selected }: SavedCart): Rows {
  const ids = enableProducts(rows).map(({ id }) => id)
  return rows.map((row) => {
    if (row.itemType !== 'enable') return row
    // Two rows may hold the same product, and the saved cart knows one of them.
    const isTwin = ids.indexOf(row.id) !== ids.lastIndexOf(row.id)
    const own = <T extends { hash: string }>(entry: T | undefined) =>
      isTwin && entry?.hash !== row.hash ? undefined : entry
    const quantityInCart = own(products.get(row.id))?.quantityInCart ?? (isTwin ? row.quantityInCart : 0)
    const isChecked = own(selected.get(row.id)) !== undefined
    // Views of unchanged rows aren't drawn again.
    return quantityInCart === row.quantityInCart && isChecked === row.isChecked
      ? row
      : { ...row, quantityInCart, isChecked }
  })
}

/**
 * The rows to be seen: those that hold units, the titles of sections that have any, and on top what the buyer takes from
 * "buy together" campaigns.
 */
export function shownRows(rows: Rows, rewards: readonly RewardCartProduct[]): Rows {
  const filled = rows.filter((row) => isTitle(row) || row.quantityInCart > 0)
  const titled = filled.filter((row, place) => {
    const next = filled[place + 1]
    return !isTitle(row) || (next && !isTitle(next))
  })
  const hasColdStorage = titled[0]?.itemType === 'titleColdStorage'
  // Ordinary products have a title only where others stand above them.
  const sections = titled.filter(({ itemType }) => hasColdStorage || itemType !== 'titleNormal')
  if (sections.length === 0) return []
  return sections.toSpliced(hasColdStorage ? 1 : 0, 0, ...rewards.map(rewardToCartProduct).reverse())
}

/** How many units can be bought. */
export const enabledUnits = (rows: Rows): number =>
  enableProducts(rows).reduce((sum, { quantityInCart }) => sum + quantityInCart, 0)

/** What the buyer would lose by a change, and keeps by turning back. */
export interface LostOffer {
  /** The row as it would be after the change. */
  expectedProduct: CartProduct
  product: CartProduct
  selectedRewardProduct: RewardCartProduct
}

/** The reward whose campaign asks for more than the cart holds once the product has fewer units or no tick. */
export function lostOffer(
  rows: Rows,
  product: CartProduct,
  change: { quantityInCart?: number; isChecked?: boolean },
): LostOffer | undefined {
  const selectedRewardProduct = getProductSelectedByCampaignId(product.offersInfo.campaignId)
  if (!selectedRewardProduct) return undefined
  const expectedProduct = { ...product, isChecked: true, ...change }
  const others = rows.filter(({ id }) => id !== product.id)
  const ticked = [...others, expectedProduct].filter((row) => row.isChecked && row.quantityInCart > 0)
  return checkCampaignAvailable(product.offersInfo, ticked)
    ? undefined
    : { expectedProduct, product, selectedRewardProduct }
}

const isTitle = ({ itemType }: CartProduct) => itemType.startsWith('title')
