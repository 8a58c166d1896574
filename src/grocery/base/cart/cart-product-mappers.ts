/*
 * Translates between the shapes in which a product passes through the cart: a line, a product of a
 * list, a chosen reward, and what the saved cart takes. The functions only copy and share no
 * state, but the names differ: a line's `isSupportColdStorage` is `isFridge`, `isFridgeProduct` or
 * `isItemFridge` elsewhere, and its `inStock` is the `quantity` of a list product. A missing
 * promotion becomes an empty list of prices. Rewards become rows with one unit and the type
 * 'promotion', so filters for 'enable' pass them over.
 */
import type { ProductNewBuyer } from '../goods/product-new-buyer'
import type { RewardCartProduct } from '../goods/reward-cart-product'
import type { UpdatedQuantityProduct } from '../goods/updated-quantity-product'
import { CartProduct, CartPromotionInfo } from './cart-product'
import type { SharedProductSelected } from './selected-products'
import { totalPrice } from './total-price'

/** A line with its own quantity or another one, for the saved cart. */
export const fromCartProduct = (
  line: CartProduct,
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

/**
 * `totalPrice` takes the shape of the saved cart, so the line goes through `fromCartProduct`
 * first, with its own quantity. `quantity` here means units in the cart, not the stock.
 */
export const toSharedProductSelected = (line: CartProduct): SharedProductSelected => ({
  hash: line.hash,
  quantity: line.quantityInCart,
  totalPrice: totalPrice(fromCartProduct(line)),
  productType: line.productType,
  categoryId: line.categoryId,
  isPreOrder: line.isPreOrder,
  isItemFridge: line.isSupportColdStorage,
  cartType: line.cartType,
})

/**
 * The caller gives the quantity, as the one in `product` may differ. Pre-order is derived from
 * `cartType`: only 'pre_order' makes it true.
 */
export const fromProductNewBuyer = (
  product: ProductNewBuyer,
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

/** A product of a list, by way of `toProductNewBuyer`, as a line of the cart. */
export const toCartProduct = (product: ProductNewBuyer): CartProduct =>
  CartProduct.make({
    id: product.id,
    hash: product.hash,
    name: product.name,
    img: product.img,
    cartType: product.cartType,
    quantityInCart: product.quantityInCart,
    inStock: product.quantity,
    price: product.price,
    finalPrice: product.finalPrice,
    promotionInfo: product.promotionInfo && CartPromotionInfo.make(product.promotionInfo),
    isEnable: true,
    isPreOrder: product.cartType === 'pre_order',
    isSupportColdStorage: product.isFridge,
    labelView: product.labelView.list,
  })

/** A chosen reward as a row of the cart. Its full price isn't shown there. */
export const rewardToCartProduct = (reward: RewardCartProduct): CartProduct =>
  CartProduct.make({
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
