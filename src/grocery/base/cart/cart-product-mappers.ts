import type { ProductNewBuyerEntity } from '../goods/product-new-buyer-entity'
import type { RewardCartProductEntity } from '../goods/reward-cart-product-entity'
import type { UpdatedQuantityProduct } from '../goods/updated-quantity-product'
import { CartProductEntity, CartPromotionInfoEntity } from './cart-product-entity'
import type { SharedProductSelected } from './selected-products'
import { totalPrice } from './total-price'

/** A line with its own quantity or another one, for the saved cart. */
export const fromCartProduct = (
  line: CartProductEntity,
  quantityInCart: number = line.quantityInCart,
): UpdatedQuantityProduct => ({
  id: line.id,
  hash: line.hash,
  cartType: line.cartType,
  quantityInCart,
  finalPrice: line.finalPrice,
  prices: line.promotionInfo?.prices ?? [],
  isFridgeProduct: line.isSupportColdStorage,
  isPreOrder: line.isPreOrder,
  productType: line.productType,
  sourceInfo: line.trackingInternal?.sourceInfo,
})

export const toSharedProductSelected = (line: CartProductEntity): SharedProductSelected => ({
  hash: line.hash,
  quantity: line.quantityInCart,
  totalPrice: totalPrice(fromCartProduct(line)),
  productType: line.productType,
  categoryId: line.categoryId,
  isPreOrder: line.isPreOrder,
  isItemFridge: line.isSupportColdStorage,
  cartType: line.cartType,
})

export const fromProductNewBuyer = (
  product: ProductNewBuyerEntity,
  quantityInCart: number,
): UpdatedQuantityProduct => ({
  id: product.id,
  hash: product.hash,
  cartType: product.cartType,
  quantityInCart,
  finalPrice: product.finalPrice,
  prices: product.promotionInfo?.prices ?? [],
  isFridgeProduct: product.isFridge,
  isPreOrder: product.cartType === 'pre_order',
  productType: 0,
  sourceInfo: product.sourceInfo,
})

/** A product of a list, by way of `toProductNewBuyerEntity`, as a line of the cart. */
export const toCartProduct = (product: ProductNewBuyerEntity): CartProductEntity =>
  CartProductEntity.make({
    id: product.id,
    hash: product.hash,
    name: product.name,
    img: product.img,
    cartType: product.cartType,
    quantityInCart: product.quantityInCart,
    inStock: product.quantity,
    price: product.price,
    finalPrice: product.finalPrice,
    promotionInfo: product.promotionInfo && CartPromotionInfoEntity.make(product.promotionInfo),
    isEnable: true,
    isPreOrder: product.cartType === 'pre_order',
    isSupportColdStorage: product.isFridge,
    labelView: product.labelView.list,
  })

/** A chosen reward as a row of the cart. Its full price isn't shown there. */
export const rewardToCartProduct = (reward: RewardCartProductEntity): CartProductEntity =>
  CartProductEntity.make({
    id: reward.id,
    name: reward.productName,
    img: reward.image,
    quantityInCart: 1,
    finalPrice: reward.subsidyPrice,
    productType: -1,
    isEnable: true,
    itemType: 'promotion',
    campaignId: reward.campaignId,
    labelOrderCount: reward.labelOrderCount,
  })
