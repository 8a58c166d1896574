/*
 * Picks the station whose delivered orders the buyer is asked to rate, and remembers per buyer
 * which orders were asked about. `fetchOrdersToRate` leaves out the numbers that `rememberOffered`
 * has stored, so whoever shows a station must also remember it, or its orders come again.
 */
import { buyerPreferences } from '@/common/session/buyer'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { nested } from '@/grocery/base/goods/product-fields'
import { list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const RatingOrder = record({
  orderNumber: text('order_number'),
  products: list(record({ productImage: text('product_image'), productName: text('product_name') })),
})

/** Delivered orders of one station. */
const OrderRatingStationHome = record({
  title: text(),
  stationCode: text('station_code'),
  deliveryText: text('delivery_text'),
  ratingOrders: list(nested(RatingOrder), 'rating_orders'),
})
export type OrderRatingStationHome = Of<typeof OrderRatingStationHome>

/** The orders of one station that the buyer hasn't been asked about; nothing when there are none. */
export async function fetchOrdersToRate(): Promise<OrderRatingStationHome | undefined> {
  const answer = await groceryClient.get('/rating/order/home', {
    as: record({ stations: list(nested(OrderRatingStationHome), 'rating_stations') }),
  })
  if (!answer.ok) return undefined
  // Orders are filtered before a station is chosen: if the first station has only order 7 and 7
  // was offered, it is left empty and the second one is taken.
  const offered = buyerPreferences.texts(key)
  return answer.value.stations
    .map((station) => ({
      ...station,
      ratingOrders: station.ratingOrders.filter(({ orderNumber }) => !offered.includes(orderNumber)),
    }))
    .find(({ title, deliveryText, ratingOrders }) => title && deliveryText && ratingOrders.length > 0)
}

/** The home asks about an order only once. */
export function rememberOffered({ ratingOrders }: OrderRatingStationHome): void {
  const numbers = ratingOrders.map(({ orderNumber }) => orderNumber)
  // The set keeps a number once even if the same station is remembered twice.
  buyerPreferences.set(key, [...new Set([...buyerPreferences.texts(key), ...numbers])])
}

/**
 * Stands below the functions that use it, which works because they read it only when called, after
 * the module has loaded.
 */
const key = 'latest_order_numbers_rating_home_v2'
