import { wholeNumbers } from '@/grocery/base/goods/product-fields'
import { bool, list, maybe, object, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import type { fetchFirst } from './first-request'

const members = record({
  /** The page that the buyer comes from. */
  ref: text(),
  /** Buys the products of an order again, in place of those in the cart. */
  isRepurchase: bool('is_repurchase'),
  orderNumber: text('order_number'),
  productHashes: list(text(), 'product_hashes'),
  reqStationCode: text('req_station_code'),
  /** The order goes to the door of this address. */
  addressId: text('address_id'),
  isFromOnboarding: bool('is_from_onboarding'),
  /** Starts from the checkout that lies in `checkoutCache`. */
  usingCache: bool('using_cache'),
  listRewardSelected: wholeNumbers('list_reward_selected'),
  listRewardUnreceived: wholeNumbers('list_reward_unreceived'),
  promotionProductSelected: list(object(), 'promotion_product_selected'),
  /** Even an empty one makes it the checkout of a package. */
  packageId: maybe.text('package_id'),
  /** The days of its deliveries, in seconds. */
  leadTimeList: wholeNumbers('lead_time_list'),
  packageType: maybe.int('package_type'),
})

/** What the checkout is opened with. */
export type CheckoutArguments = Omit<Partial<Of<typeof members>>, 'promotionProductSelected'> & {
  readonly promotionProductSelected?: readonly object[]
  /** What was asked for as the page opened; nothing when its file hasn't come. */
  readonly answer?: Promise<Awaited<ReturnType<typeof fetchFirst>> | undefined>
  /** Completes when that request has left. */
  readonly sent?: Promise<void>
}

export const CheckoutArguments: { read(parameters: unknown): CheckoutArguments } = members

/** What it is closed with when the buyer turns back. */
export interface CheckoutResult {
  backFromCheckout: true
  /** The cart is no longer what it was. */
  reloadCart: boolean
}
