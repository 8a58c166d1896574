import { formatCurrencyD } from '@/platform/format/money'
import { parseWhole } from '@/platform/json/readers'
import type { BasePromotion } from './card-records'
import { isApplyNewBuyerPromotion } from './new-buyer-promotion'
import type { MessageInfo } from './offer-records'
import type { ProductEntity } from './product-entity'
import type { PromotionPrice } from './promotion-info'
import { type BaseProduct, isOverBoughtPromotion, isShowNewBuyerMessage } from './promotion-rules'

/*
 * What cards and rows show of a product. Prices and messages depend on how many units are in the cart.
 */

/** Products of lists and of the product page alike. */
interface PricedProduct extends BaseProduct {
  readonly price: number
  readonly basePromotion?: BasePromotion | undefined
}

interface ProductWithMessage extends BaseProduct {
  readonly message: MessageInfo
}

/** The picture of a row or a card. */
export const imgProduct = ({ image, imageWithSize }: ProductEntity): string => imageWithSize.medium || image

/** The picture of a small card in a strip or a block, as sharp as the screen can show it. */
export function getImageWithResolution({ image, imageWithSize }: ProductEntity): string {
  const pixels = smallCard * (globalThis.devicePixelRatio ?? 1)
  const size = sizes.find(([, from]) => pixels >= from)
  return (size && imageWithSize[size[0]]) || image
}

const smallCard = 100

/** From how many pixels on each is taken; the main picture below that. */
const sizes = [
  ['largest', 500],
  ['large', 450],
  ['medium', 360],
  ['small', 180],
] as const

/** The price tiers, if the promotion has any. */
export const prices = ({ promotionInfo }: BaseProduct): readonly PromotionPrice[] =>
  promotionInfo?.prices ?? []

/** The price of a unit: without tiers it goes up for who takes more than the promotion allows. */
export const finalPriceToDisplay = (product: PricedProduct): number =>
  isShowBasePromotion(product) ? basePrice(product) : product.finalPrice

/** What the last of so many units costs. */
export const finalPriceToDisplayAtQuantity = (product: PricedProduct, quantity: number): number =>
  isOverBoughtPromotion(product, quantity) ? basePrice(product) : product.finalPrice

export const displayedFinalPrice = (product: ProductEntity): string =>
  product.finalPriceString || formatCurrencyD(finalPriceToDisplay(product))

export const promotionPercentIntValue = ({ promotionPercent }: ProductEntity): number =>
  parseWhole(promotionPercent) ?? 0

/** The discount that belongs to `finalPriceToDisplay`. */
export const promotionPercentToDisplay = (product: ProductEntity): number =>
  isShowBasePromotion(product)
    ? (product.basePromotion?.promotionPercent ?? 0)
    : promotionPercentIntValue(product)

export function isShowProgressBar(product: ProductEntity): boolean {
  if (!product.progressBar) return false
  return prices(product).length > 0 || product.progressBar.isFixed || !isOverBoughtPromotion(product)
}

export const isShowSharedMission = ({ sharedMission }: ProductEntity): boolean =>
  sharedMission.label.value !== ''

export const messageContent = (product: ProductWithMessage): string =>
  isApplyNewBuyerPromotion(product)
    ? (product.promotionInfo?.messageInfo.content ?? '')
    : product.message.content

export function isShowMessage(
  product: ProductWithMessage,
  quantity: number = product.quantityInCart,
): boolean {
  if (isApplyNewBuyerPromotion(product)) return isShowNewBuyerMessage(product, quantity)
  const { content, isAlwaysShow } = product.message
  return content !== '' && (isAlwaysShow || isOverBoughtPromotion(product, quantity))
}

const isShowBasePromotion = (product: PricedProduct) =>
  prices(product).length === 0 && isOverBoughtPromotion(product)

const basePrice = ({ basePromotion, price }: PricedProduct) => basePromotion?.promotionPrice ?? price
