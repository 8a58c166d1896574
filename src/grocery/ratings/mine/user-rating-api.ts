import { groceryClient } from '@/grocery/base/core/grocery-client'
import { int, list, one, text } from '@/platform/json/fields'
import { type Of, type RecordOf, record } from '@/platform/json/record'

export const OrderWaitRating = record({
  orderNumber: text('order_number'),
  /** As it is to be shown. */
  orderCreatedAt: text('order_created_at'),
  /** Stands for all products of the order. */
  product: one(
    record({ productImage: text('product_image'), productName: text('product_name') }),
    'product_display',
  ),
  totalProduct: int('total_product'),
})
export type OrderWaitRating = Of<typeof OrderWaitRating>

export const OrderRatingHistory = record({
  ...OrderWaitRating.fields,
  ratingStar: int('rating_star'),
  ratingStarMessage: text('rating_star_message'),
  ratingDescription: text('rating_description'),
  ratingTime: text('rating_time'),
})
export type OrderRatingHistory = Of<typeof OrderRatingHistory>

/** What to show when there are no orders. */
export const EmptyRatingEntity = record({
  image: text(),
  title: text(),
  message: text(),
  actions: list(record({ label: text() }), 'action'),
})
export type EmptyRatingEntity = Of<typeof EmptyRatingEntity>

const pageOf = <T>(order: RecordOf<T>) =>
  record({
    orders: list(order, 'rating_orders'),
    emptyRating: one(EmptyRatingEntity, 'empty_rating'),
    total: int(),
    /** Where the next page begins; 0 after the last. */
    skip: int(),
  })

export interface OrderRatingPage<T> {
  orders: readonly T[]
  emptyRating: EmptyRatingEntity
  total: number
  skip: number
}

/** The received orders that the buyer hasn't rated. */
export const fetchOrderWaitRatingList = (skip: number) =>
  groceryClient.get('/rating/order/await-rating', { query: { skip }, as: pageOf(OrderWaitRating) })

export const fetchOrderRatingHistoryList = (skip: number) =>
  groceryClient.get('/rating/order/rating-history', {
    query: { skip, version: '4.4' },
    as: pageOf(OrderRatingHistory),
  })
