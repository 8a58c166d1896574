import { bool, int, list, maybe, object, one, or, text } from '@/platform/json/fields'
import { type Codec, record } from '@/platform/json/record'
import type { StationDeliveryTimeEntity } from '../delivery/station-delivery-time-entity'
import { ErrorEntity } from '../dialogs/error-entity'
import { GlimroInfo } from '../glimro/glimro-info'
import { nested, rows } from '../goods/product-fields'
import { CustomerNote } from '../receiver/customer-note'
import { CheckoutProduct } from './checkout-product'
import { Customer, ReqCustomerInfo } from './customer-records'
import {
  DeliveryInfo,
  type DeliveryProductsInfo,
  deliveryProductsSections,
  HeaderInfoEntity,
  ShippingInfo,
  StationInfoEntity,
} from './delivery-records'
import { InfoMessage } from './info-messages'
import { PackageInfo } from './package-info'
import { PaymentInfo, TirselInfo } from './payment-records'
import { CheckoutRewardInfo, KeptGift, PromotionProductSelected } from './reward-records'
import { TotalInfo } from './total-info'
import { VoucherInfo } from './voucher-records'

const answer = record({
  stationInfo: nested(StationInfoEntity, 'station_info'),
  deliveryInfo: nested(DeliveryInfo, 'delivery_info'),
  /** Only for an order to the door. */
  shippingInfo: maybe.one(ShippingInfo, 'shipping_info'),
  paymentInfo: nested(PaymentInfo, 'payment_info'),
  tirselInfo: nested(TirselInfo, 'tirsel_info'),
  totalInfo: nested(TotalInfo, 'total_info'),
  voucherInfo: nested(VoucherInfo, 'voucher_info'),
  glimroInfoEntity: nested(GlimroInfo, 'glimro_info'),
  rewardInfo: one(CheckoutRewardInfo, 'reward_info'),
  promotionProductsSelected: list(nested(PromotionProductSelected), 'buy_a_give_b'),
  syncGifts: list(nested(KeptGift), 'rewards'),
  customerNote: one(CustomerNote, 'customer_note'),
  errors: list(nested(ErrorEntity)),
  isError: bool('is_error'),
  disableSaveOrder: bool('disable_save_order'),
  ignoreInvalidProduct: or(maybe.int('ignore_invalid_product'), -1),
  infoMessages: rows(InfoMessage, 'info_messages'),
  messageHint: text('message_hint'),
  headerInfo: maybe.filled(HeaderInfoEntity, 'header_info'),
  /** What keeps the buyer from ordering again what was bought before. */
  purchasedSnackBar: maybe.filled(record({ title: text(), message: text() }), 'purchased_snack_bar'),
  regionId: int('region_id'),
  isPackage: bool('is_package'),
  isFromRepurchase: bool('is_from_repurchase'),
  isFromOnboarding: bool('is_from_onboarding'),
  trackingInfo: one(record({ paymentMethod: text('payment_method') }), 'tracking_info'),
  trackingNetCore: object('tracking_netcore'),

  customerData: nested(
    record({
      customer: nested(Customer),
      reqCustomerInfo: nested(ReqCustomerInfo, 'req_customer_info'),
      /** What is wrong with the receiver's phone. */
      phoneErrorMessage: text('phone_error_message'),
    }),
    'customer_data',
  ),
  productsInfo: nested(
    record({
      products: list(nested(CheckoutProduct)),
      deliveryProductsSections,
      packageInfo: one(PackageInfo, 'package_info'),
      totalWeight: int('total_weight'),
      totalPrice: int('total_price'),
      cabinetType: int('cabinet_type'),
      messageSuggestReward: text('message_suggest'),
    }),
    'products_info',
  ),
  gameInfo: one(
    record({
      grelbyWalletCashbackPopup: one(
        record({ title: text(), description: text(), buttonText: text('button_text') }),
        'grelby_wallet_cashback_popup',
      ),
    }),
    'game_info',
  ),
})

function flat(value: unknown) {
  const { customerData, productsInfo, gameInfo, ...checkout } = answer.read(value)
  const productHashes = productsInfo.products.map(({ hash }) => hash)
  return { ...checkout, ...customerData, ...productsInfo, ...gameInfo, productHashes }
}

/**
 * The whole priced checkout. It goes back with the next request, so nothing in it is ever changed: a choice of the
 * buyer's is a copy for the request, and what the page shows is what the server said last. Before the first answer it
 * holds only what the page was opened with.
 */
export type CheckoutInfoEntity = Partial<ReturnType<typeof flat>> & {
  /** The button of an error that the buyer has tapped; only in requests. */
  readonly action?: string
}

export const CheckoutInfoEntity: Codec<CheckoutInfoEntity> = { read: flat, write: () => undefined }

/**
 * A copy for the next request. Absent changes keep what is there, and messages that are shown once stay behind: a copy
 * isn't what the server said.
 */
export function copyCheckoutInfo(info: CheckoutInfoEntity, changes: CheckoutInfoEntity): CheckoutInfoEntity {
  const { infoMessages, phoneErrorMessage, messageSuggestReward, ...kept } = info
  const given = Object.entries(changes).filter(([, value]) => value !== undefined)
  return { ...kept, ...Object.fromEntries(given) }
}

/** Whether a single product is left besides the rewards: without it the checkout ends. */
export function isLastSectionProduct({
  deliveryProductsSections: sections = [],
}: CheckoutInfoEntity): boolean {
  const [only] = sections
  return sections.length === 1 && only?.products.filter(({ isReward }) => !isReward).length === 1
}

/** A copy in which another day is chosen for one section. If the request fails, the former day still holds. */
export function withDeliveryTime(
  info: CheckoutInfoEntity,
  section: DeliveryProductsInfo,
  { deliveryTimestamp }: StationDeliveryTimeEntity,
): CheckoutInfoEntity {
  const chosen = { deliveryTimestampSelected: deliveryTimestamp }
  return copyCheckoutInfo(info, {
    deliveryProductsSections: info.deliveryProductsSections?.map((other) =>
      other.key === section.key ? { ...other, ...chosen } : other,
    ),
  })
}
