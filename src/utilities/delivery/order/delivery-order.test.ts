/*
 * Checks that list price, discount and total agree for orders of three pieces. Each case goes
 * through deliveryOrder, so the sort's quantity rule is tested along with the sums.
 */
import { expect, test } from 'vitest'
import { DeliveryAddress, Gift, Product } from '../delivery-records'
import { sortOf } from '../sort'
import { deliveryOrder, deliveryTotal, discountOf, listPriceOf } from './delivery-order'

const category = {}
const address = DeliveryAddress.make({})
const withGifts = { priceText: '50000', discount: 5000, hasGifts: true }

// Water counts all three pieces: 150000 - 15000 = 135000. A gift priced 0 cancels the discount,
// because this product has gifts to choose from. Gas is paid as one piece: 50000 - 5000 = 45000.
test.each([
  ['water', 'water-online', withGifts, { price: '5000' }, [150_000, 15_000, 135_000]],
  ['water with something for free', 'water-online', withGifts, { price: '0' }, [150_000, 0, 150_000]],
  [
    'water that costs less by itself',
    'water-online',
    { ...withGifts, hasGifts: false },
    undefined,
    [150_000, 15_000, 135_000],
  ],
  ['gas, however much comes', 'gas', withGifts, { price: '5000' }, [50_000, 5000, 45_000]],
] as const)('the price of %s adds up', (_, sort, product, gift, prices) => {
  const order = deliveryOrder({
    sort: sortOf(sort),
    category,
    config: undefined,
    product: Product.make(product),
    address,
    quantity: 3,
    gift: gift && Gift.make(gift),
  })
  expect([listPriceOf(order), discountOf(order), deliveryTotal(order)]).toEqual(prices)
})
