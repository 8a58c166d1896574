import { isSameName, Price, type Provider } from '../base/price-list/price-list'
import { type FlashSaleItem, isSoldOut } from './flash-sale-api'

/** A price of the list, or one of the sale that is on: only that one has `saleId`. They may share a product. */
export interface Offer extends Price {
  saleId?: number
}

export const isOnSale = ({ saleId }: Offer): boolean => saleId !== undefined

/** An operator's prices, the lowest first, with those of the sale before their like. */
export function offersOf(
  { name, products }: Pick<Provider, 'name' | 'products'>,
  sale: readonly FlashSaleItem[],
): readonly Offer[] {
  const own = sale.filter(({ provider }) => isSameName(provider, name)).map(offerOf)
  if (own.length === 0) return products
  return [...own, ...products].sort((one, other) => one.price - other.price)
}

function offerOf(item: FlashSaleItem): Offer {
  const { originalPrice = 1, flashSalePrice = 0 } = item
  return {
    ...Price.make({
      productId: item.productCode ?? '',
      price: item.originalPrice ?? 0,
      discountPrice: flashSalePrice,
      promoRate: Number((1 - flashSalePrice / (originalPrice || 1)).toFixed(3)),
      isSoldOut: isSoldOut(item),
    }),
    saleId: item.productId ?? 0,
  }
}

/** What the buyer wants, whichever list of prices is loaded next. Links know a price, but no product. */
export interface Wish {
  /** The operator it was chosen at, if there was one. */
  providerId?: string
  productId?: string
  price?: number
  /** Absent when either will do, the sale's first. */
  isOnSale?: boolean
}

export const wishFor = (offer: Offer, providerId: string): Wish => ({
  providerId,
  productId: offer.productId,
  price: offer.price,
  isOnSale: isOnSale(offer),
})

/**
 * The wish among an operator's prices, as long as it can be bought. At another operator than the one it was chosen at,
 * that is what has the same price.
 */
export function granted(
  wish: Wish | undefined,
  offers: readonly Offer[],
  providerId: string,
): Offer | undefined {
  if (!wish) return undefined
  const available = offers.filter(({ isSoldOut }) => !isSoldOut)
  const ofItsKind = available.filter((offer) => isOnSale(offer) === (wish.isOnSale ?? isOnSale(offer)))
  const hasItsPrice = ({ price }: Offer) => price === wish.price
  if (wish.providerId !== undefined && wish.providerId !== providerId)
    return ofItsKind.find(hasItsPrice) ?? available.find((offer) => hasItsPrice(offer) && !isOnSale(offer))
  return ofItsKind.find(
    wish.productId === undefined ? hasItsPrice : ({ productId }) => productId === wish.productId,
  )
}
