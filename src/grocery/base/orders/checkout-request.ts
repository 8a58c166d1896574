import { session } from '@/common/session/session'
import { round } from '@/platform/format/number'
import { objectOf } from '@/platform/json/json-object'
import { parseReal, readInt } from '@/platform/json/readers'
import { CustomerNote } from '../receiver/customer-note'
import type { CheckoutInfoEntity } from './checkout-info-entity'
import { requestLine } from './checkout-product'
import { ReqCustomerInfo } from './customer-records'
import { type CarrierDeliveryInfo, type DeliveryProductsInfo, selectedCarrier } from './delivery-records'
import { PaymentMethodEntity, paymentMethodToJson } from './payment-records'
import { isZaloInstalled } from './payment-support'
import { PromotionProductSelected } from './reward-records'
import { VoucherInfo } from './voucher-records'

/** What a request tells besides the checkout itself. */
export interface GetCheckoutInfoParams {
  /** The last answer, or a copy of it with the buyer's new choice. */
  checkoutInfo?: CheckoutInfoEntity | undefined
  isFirstLoad?: boolean
  /** The address, station and time below hold, in place of the selected carrier's. */
  isChangeReqCarrier?: boolean
  addressId?: string
  stationCode?: string
  deliveryTimestamp?: string
  /** What points are to take off the order: đồng, no points. */
  glimroDiscount?: number
  /** The page that the buyer comes from. */
  sourcePageId?: string
  /** Campaigns whose gift the buyer takes or declines. */
  listRewardSelected?: readonly number[]
  listRewardUnreceived?: readonly number[]
  /** The "buy together" choices in the cart's form. */
  promotionProductSelected?: readonly object[]
  /** The same choices as the checkout knows them; without them, those of the last answer hold. */
  buyAGiveB?: readonly PromotionProductSelected[] | undefined
  isPackage?: boolean
  reqPackage?: { packageId: string; reqLeadTimeList: readonly number[]; packageType: number }
}

/** The checkout as it goes back to the server, to be priced anew or to be ordered. */
export function checkoutRequest(params: GetCheckoutInfoParams, orderSource: string) {
  const { checkoutInfo: info = {}, isFirstLoad = false, reqPackage } = params
  const place = params.isChangeReqCarrier ? wantedPlace(params) : placeOf(info)
  const known = isFirstLoad ? [] : (info.promotionProductsSelected ?? [])
  const choices = params.buyAGiveB ?? (known.length > 0 ? known : undefined)
  return {
    ...(isFirstLoad ? firstRequest(info) : nextRequest(info, orderSource)),
    product_hashes: info.productHashes ?? [],
    ignore_invalid_product: -1,
    is_first_load_checkout: isFirstLoad,
    is_without_payment_methods: true,
    zorvo_platform: 'android',

    req_station_code: place.stationCode,
    req_address_id: readInt(place.addressId),
    req_station_delivery_timestamp: toSeconds(place.deliveryTimestamp),
    req_list_carrier: carriersToJson(info.deliveryInfo?.carriers ?? []),

    list_reward_selected: params.listRewardSelected,
    list_reward_unreceived: params.listRewardUnreceived,
    is_auto_rewards: params.sourcePageId !== 'og_cart',
    promotion_product_selected: params.promotionProductSelected,
    ...(choices && { buy_a_give_b: choices.map(PromotionProductSelected.write) }),
    req_glimro_amount: params.glimroDiscount ?? 0,

    is_package: params.isPackage ?? false,
    req_package: reqPackage && {
      package_id: reqPackage.packageId,
      req_lead_time_list: reqPackage.reqLeadTimeList,
      package_type: reqPackage.packageType,
    },
    is_from_onboarding: info.isFromOnboarding ?? false,
    ...(info.isFromRepurchase !== undefined && { is_from_repurchase: info.isFromRepurchase }),
  }
}

/** Before the first answer there is nothing to send back; an order that is bought again brings its payment. */
function firstRequest({ isFromRepurchase, paymentInfo, reqCustomerInfo: receiver }: CheckoutInfoEntity) {
  const { card, cardId, paymentMethod, paymentType } =
    paymentInfo?.currentPaymentMethod ?? PaymentMethodEntity.make()
  return {
    current_payment_method: isFromRepurchase
      ? methodToJson({ card, cardId, paymentMethod, paymentType })
      : {},
    old_payment_method: {},
    req_customer_info: receiver?.fullName || receiver?.telephone ? ReqCustomerInfo.write(receiver) : {},
    current_voucher: {},
    req_delivery_products: {},
    is_installed_zalo_app: isZaloInstalled({ whenUnknown: false }),
    cookie_order_source: '',
    track_id: '',
  }
}

function nextRequest(info: CheckoutInfoEntity, orderSource: string) {
  const { currentPaymentMethod, oldPaymentMethods = PaymentMethodEntity.make() } = info.paymentInfo ?? {}
  return {
    current_payment_method: currentPaymentMethod?.isSelected ? carriedMethod(currentPaymentMethod) : {},
    old_payment_method: carriedMethod(oldPaymentMethods),
    req_customer_info: ReqCustomerInfo.write(info.reqCustomerInfo ?? ReqCustomerInfo.make()),
    current_voucher: voucherToJson(info.voucherInfo ?? VoucherInfo.make()),
    req_delivery_products: objectOf((info.deliveryProductsSections ?? []).map(sectionToJson)),
    customer_note: CustomerNote.write(info.customerNote ?? CustomerNote.make()),
    is_installed_zalo_app: isZaloInstalled({ whenUnknown: true }),
    cookie_order_source: orderSource,
    track_id: session.device.state?.trackId ?? '',
    ...(info.action && { action: info.action }),
  }
}

const sectionToJson = ({ key, deliveryTimestampSelected, products }: DeliveryProductsInfo) =>
  [
    key,
    {
      delivery_timestamp_selected: toSeconds(deliveryTimestampSelected),
      products: products.map(requestLine),
    },
  ] as const

interface Place {
  stationCode: string
  addressId: string | number
  deliveryTimestamp: string
}

function wantedPlace({
  checkoutInfo: info,
  stationCode,
  addressId,
  deliveryTimestamp,
}: GetCheckoutInfoParams): Place {
  const { deliveryInfo, stationInfo } = info ?? {}
  const present = deliveryInfo?.name ? deliveryInfo : stationInfo
  return {
    stationCode: stationCode || (stationInfo?.stationCode ?? ''),
    addressId: addressId ?? '',
    deliveryTimestamp: deliveryTimestamp || (present?.deliveryTimestampSelected ?? ''),
  }
}

function placeOf({ deliveryInfo }: CheckoutInfoEntity): Place {
  const {
    stationCode = '',
    addressIdSelected = 0,
    deliveryTimestampSelected = '',
  } = selectedCarrier(deliveryInfo) ?? {}
  return { stationCode, addressId: addressIdSelected, deliveryTimestamp: deliveryTimestampSelected }
}

/** The carriers under the names by which the server knows them. */
function carriersToJson(carriers: readonly CarrierDeliveryInfo[]) {
  // Of two, the first is the station's.
  const [first, second] = carriers
  const [station, d2d] = !second && first?.isD2d ? [undefined, first] : [first, second]
  return {
    ...(station && { station: carrierToJson(station) }),
    ...(d2d && { d2d: carrierToJson(d2d) }),
  }
}

const carrierToJson = (carrier: CarrierDeliveryInfo) => ({
  delivery_timestamp_selected: toSeconds(carrier.deliveryTimestampSelected),
  address_id_selected: carrier.addressIdSelected,
  station_code: carrier.stationCode,
  is_selected: carrier.isSelected,
})

/** The services want whole seconds and send fractions. */
const toSeconds = (timestamp: string): number => round(parseReal(timestamp) ?? 0)

/** A method without what only its row in the list says. */
function carriedMethod(method: PaymentMethodEntity) {
  const { isNewSectionPayment, messageDetailPopup, messageTopUp, amountMissing, sectionTitle, ...carried } =
    method
  return methodToJson(carried)
}

const methodToJson = (method: Partial<PaymentMethodEntity>) => ({
  ...paymentMethodToJson(method),
  pop_up_message_top_up: null,
  supported_banks: null,
})

/** Only what isn't empty goes back. A voucher without its code is taken off the order. */
function voucherToJson(info: VoucherInfo) {
  const { promotionVoucher: voucher } = info
  const values = {
    old_promotion_voucher_code: info.oldPromotionVoucherCode,
    promotion_voucher: voucher.voucherCode && {
      voucher_code: voucher.voucherCode,
      voucher_type: voucher.voucherType,
      voucher_text: voucher.voucherText,
      voucher_text_color: null,
      voucher_value: voucher.voucherValue ?? 0,
      voucher_campaign_code: voucher.voucherCampaignCode,
      expired_at: voucher.expiredAt ?? 0,
      suggested_message: voucher.suggestedMessage,
      error_message: voucher.errorMessage,
      is_hidden: voucher.isHidden,
    },
    error_message: info.errorMessage,
    voucher_code: info.voucherCode,
  }
  return Object.fromEntries(Object.entries(values).filter(([, value]) => value))
}
