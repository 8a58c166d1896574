/*
 * Reads what can be said of an order, stores photos and sends the finished rating. Photos go up
 * one by one, and the addresses this yields are what the rating carries, so they must be uploaded
 * before it is saved. Records translate the server's names into those used here, and the save
 * translates them back by hand.
 */
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { segment } from '@/platform/http/address'
import { list, maybe, one, or, text } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'
import { compressToJpg, rewriteAsJpg } from '@/platform/media/compress-to-jpg'

/**
 * Without an id a comment gets -1. Several may share it, so it can't tell comments apart.
 */
const OrderRatingCommentItem = record({ id: or(maybe.int(), -1), name: text() })
export type OrderRatingCommentItem = Of<typeof OrderRatingCommentItem>

/**
 * One reader serves all five star levels, as they have the same shape.
 */
const comments = list(OrderRatingCommentItem)
/** The comments that a buyer can choose from for each number of stars. */
const CommentsByStar = record({
  star1: comments,
  star2: comments,
  star3: comments,
  star4: comments,
  star5: comments,
})

/**
 * The same product may occur twice in an order, so its id doesn't mark a row.
 */
const OrderRatingProduct = record({
  productId: text('product_id'),
  productName: text('product_name'),
  image: text(),
})
export type OrderRatingProduct = Of<typeof OrderRatingProduct>

/** What can be told of an order. */
export const OrderRatingDetail = record({
  stationInfo: one(record({ text: text(), fullAddress: text('full_address') }), 'station_info'),
  products: list(OrderRatingProduct, 'product_list'),
  comments: one(
    record({
      general: one(CommentsByStar, 'general_rating'),
      station: one(CommentsByStar, 'station_rating'),
      product: one(CommentsByStar, 'product_rating'),
    }),
    'comment_type_v2',
  ),
  ratingSuccessMessage: text('rating_success_message'),
})
export type OrderRatingDetail = Of<typeof OrderRatingDetail>

/**
 * Goes along with both the reading and the saving of a rating.
 */
const version = '4.4'

export const fetchOrderRatingDetail = (orderNumber: string) =>
  groceryClient.get(`/rating/order/${segment(orderNumber)}`, {
    query: { version },
    as: OrderRatingDetail,
  })

/** Answers the photo's address; nothing when it couldn't be stored. */
export async function uploadImage(photo: File): Promise<string | undefined> {
  // The service takes JPEG alone: what is something else is written anew.
  const toJpg = photo.type === 'image/jpeg' ? compressToJpg : rewriteAsJpg
  // Both converters take the same arguments and may come back with nothing, in which case no
  // upload is tried.
  const picture = await toJpg(photo, mostBytes)
  if (!picture) return undefined
  const form = new FormData()
  // Named by the current time, so the buyer's own file name isn't sent.
  form.append('file', new File([picture], `${Date.now()}.jpg`, { type: 'image/jpg' }))
  const answer = await groceryClient.post('/rating/image/upload', form, { as: record({ url: text() }) })
  // A failed request and an empty address both end as undefined, so callers have one case to
  // handle.
  return (answer.ok && answer.value.url) || undefined
}

/**
 * The size limit in bytes given to either converter, 3 million.
 */
const mostBytes = 3_000_000

/**
 * What the caller has gathered, in the names of this program.
 */
interface SavedOrderRating {
  orderNumber: string
  comment: string
  images: readonly string[]
  /** Null for what wasn't rated. */
  sections: { general: JsonObject | null; station: JsonObject | null; product: JsonObject | null }
}

/**
 * The outcome goes back to the caller unhandled, refusals included.
 */
export const saveOrderRating = ({ orderNumber, comment, images, sections }: SavedOrderRating) =>
  groceryClient.post('/rating/order/add', {
    comment,
    images,
    order_number: orderNumber,
    is_anonymous: false,
    section_rating: sections,
    version,
  })
