/*
 * Turns the state of a checkout into the JSON body that the session posts for an answer or an
 * order. checkoutRequest joins fragments into one object; most of them are either a key with its
 * value or an empty object, so an unset choice leaves no key behind. The filled helpers make that
 * decision for single values and lists, and the write functions build the nested parts with them.
 * The state is only read here: keys that hang on isFirst stop going out once the session has taken
 * an answer for a shop.
 */
import { session } from '@/common/session/session'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt } from '@/platform/json/readers'
import { setting } from '@/platform/settings/setting'
import { FlashDeal, type Product, ProductInsurance } from './checkout-model'
import type { CheckoutState } from './checkout-session'
import { writePayment, writePaymentVouchers } from './payment'
import { SelectedVoucher, type VoucherInfo } from './vouchers'

/** What a request wants besides the state of the checkout. */
export interface RequestOptions {
  /** A voucher to apply, or the code of one to take off. */
  voucher?: { code?: string; isManual?: boolean; removedCode?: string }
  /** Tells which vouchers go with the payment method: when that was chosen anew. */
  withPaymentVouchers?: boolean
  /** Names the chosen payment method alone, not all that are on show: from where it is chosen. */
  onlyChosenPayment?: boolean
}

/**
 * The body of every request about a checkout, from what the buyer has chosen and the last answer said. Without a shop
 * there is nothing to ask for.
 */
export function checkoutRequest(
  state: CheckoutState,
  {
    voucher,
    withPaymentVouchers = false,
    onlyChosenPayment = false,
    isSave = false,
  }: RequestOptions & { isSave?: boolean } = {},
): JsonObject {
  const { launch, model, payment, previousPayment } = state
  // The session still posts this empty body, so the test without a shop sees {} go out.
  if (!launch.shopId) return {}
  // The list of hashes wins over the single itemHash. An empty itemHash is filtered out, so with
  // neither of them product_hashes is left out instead of holding an empty text. The session
  // writes the hashes of an answer back into launch, and later requests follow those.
  const hashes = launch.productHashes.length > 0 ? launch.productHashes : [launch.itemHash].filter(Boolean)
  // An empty object covers both cases, no payment and not asked for; the key count further down
  // then drops the field.
  const paymentVouchers = payment && withPaymentVouchers ? writePaymentVouchers(payment) : {}
  // Empty before the first answer, so req_show_payment is left out then even with
  // onlyChosenPayment. With three methods on show the list has three entries, or a single one with
  // onlyChosenPayment, which is {} while no payment is chosen.
  const shownPayments = model?.payment.methods.shown ?? []
  // The answer decides whether the e-mail block goes out at all; the address in it comes from the
  // state, where the buyer's own word is kept.
  const receiveEmail = model?.customer.receiveEmail
  // Without shipping this is null, and null is sent as it is. A deliveryTimeId of 0 is what leaves
  // delivery_time_option_id out.
  const deliveryTime = model?.shipping ? model.shipping.deliveryTimeId : null

  return {
    shop_id: readInt(launch.shopId),
    ...filled('cookie_order_source', launch.cookieOrderSource),
    ...filledNumber('current_address_id', state.addressId),
    ...filled('current_carrier', state.carrierCode),
    ...(previousPayment && { previous_payment_info: writePayment(previousPayment) }),
    ...(payment?.method && { current_payment_method: writePayment(payment) }),
    ...(Object.keys(paymentVouchers).length > 0 && { current_vouchers_payment_method: paymentVouchers }),
    current_voucher: writeVouchers(state, voucher, isSave),
    ...device(),
    ...filled('otp_code', state.otpCode),
    ...filledList('product_hashes', hashes),
    ...filledList('current_products', state.products.map(writeProduct)),
    ...filled('customer_note', state.note),
    ignore_invalid_product: state.ignoreInvalidProduct,
    ...writeTicket(state),
    ...(receiveEmail && {
      current_receive_email_info: {
        ...filled('receive_email', state.receiveEmail),
        is_disable_suggest_email: receiveEmail.isSuggestionDisabled,
      },
    }),
    ...(model && { order_type: readInt(model.orderType) }),
    version: 5.1,
    ...(state.isFirst && { enable_suggest_last_payment: true }),
    ...(deliveryTime !== 0 && { delivery_time_option_id: deliveryTime }),
    is_agree_installment: true,
    ...filled('group_buy_hash', launch.groupBuyHash),
    ...partnerApps(),
    ...filledList(
      'req_show_payment',
      onlyChosenPayment && shownPayments.length > 0
        ? [payment ? writePayment(payment) : {}]
        : shownPayments.map(writePayment),
    ),
    ...filled('req_station_code', session.station.state?.stationCode),
    ...(launch.isNewBuyerCheckOut && { is_from_onboarding: true }),
  }
}

/** What every marketplace request tells about the phone. */
export const device = () => ({
  zorvo_platform: session.device.state?.os || 'ios',
  device_id: session.device.state?.deviceId || setting('checkout.unknownDeviceId', '100000'),
})

/**
 * As long as the session knows nothing of the installed apps, both flags are false. For Zalo any
 * value other than 'NONE' counts as installed.
 */
export const partnerApps = () => ({
  is_installed_zalo_app: (session.installedApps.state?.zaloAppIsInstalled ?? 'NONE') !== 'NONE',
  is_installed_momo_app: session.installedApps.state?.momoAppIsInstalled ?? false,
})

/**
 * Shipping and promotion vouchers come from the last answer, the shop's voucher from the state,
 * where a choice passed to reload can replace it before it has been answered.
 */
function writeVouchers(
  { launch, model, shopVoucher, isFirst }: CheckoutState,
  asked: RequestOptions['voucher'],
  isSave: boolean,
): JsonObject {
  const { vouchers } = model ?? {}
  // Asking with { code: 'GIAM30K', isManual: true } sends that code as voucher_code. With a
  // removedCode voucher_code is left out and old_voucher_code names the one to take off. When
  // nothing is asked, voucher_code is left out too, while the vouchers in use still go in their
  // own fields.
  const { isManual = false, removedCode } = asked ?? {}
  // A shop's voucher comes beside the code that is in use.
  const code = asked && !removedCode ? (asked.code ?? vouchers?.code) : undefined
  const write = (key: LaunchVoucher, launchCode: string, voucher?: SelectedVoucher): JsonObject => {
    // The code from the launch stands in while isFirst holds and the answer or state has no
    // voucher for this key. Later a missing voucher gives no key, so one that was taken off does
    // not come back through the launch.
    if (!voucher?.code) return isFirst && launchCode ? { [key]: { voucher_code: launchCode } } : {}
    // The server applies those by itself.
    return isSave && voucher.isHidden ? {} : { [key]: writeVoucher(voucher, vouchers) }
  }
  return {
    ...filled('voucher_code', code),
    ...filled('payment_method', vouchers?.paymentMethod),
    is_shop_voucher: false,
    is_manual_input_voucher: isManual,
    ...(isFirst && { enable_suggest_voucher: true }),
    ...filledNumber('tracking_order_source', vouchers?.trackingOrderSource),
    ...filledNumber('redeemed_at', vouchers?.redeemedAt),
    ...filled('old_voucher_code', removedCode),
    ...write('shipping_voucher', launch.shippingVoucher, vouchers?.shipping),
    ...write('promotion_voucher', launch.promotionVoucher, vouchers?.promotion),
    ...write('shop_voucher', launch.shopVoucher, shopVoucher),
  }
}

type LaunchVoucher = 'shipping_voucher' | 'promotion_voucher' | 'shop_voucher'

/**
 * voucher_type and is_hidden are split off so that they stay out of the request. The voucher's own
 * error goes before the general one, and without either error_message is an empty text.
 */
function writeVoucher(voucher: SelectedVoucher, info?: VoucherInfo): JsonObject {
  const { voucher_type, is_hidden, ...written } = SelectedVoucher.write(voucher)
  return { ...written, error_message: voucher.error ?? info?.error ?? '' }
}

function writeProduct({ id, finalPrice, hash, promotion, insurances }: Product): JsonObject {
  // Empty fields are dropped before readInt sees them. The two named keys keep their value as
  // written, all others become numbers; if nothing is left, the product goes without a promotion.
  const deal = Object.entries(FlashDeal.write(promotion))
    .filter(([, value]) => value !== '')
    .map(([key, value]) => [key, key === 'status' || key === 'zorvo_support_code' ? value : readInt(value)])
  return {
    ...filledNumber('product_id', id),
    ...filledNumber('final_price', finalPrice),
    ...filled('hash', hash),
    ...(deal.length > 0 && { promotion: Object.fromEntries(deal) }),
    ...filledList('insurances', insurances.map(ProductInsurance.write)),
  }
}

function writeTicket({ model, useDate }: CheckoutState): JsonObject {
  const { ticket } = model ?? {}
  // A chosen day is enough to send the block, even when the answer held no ticket;
  // is_validate_date is false then.
  if (!ticket && !useDate) return {}
  // The epoch is in milliseconds and the service takes seconds: 1767200400000 becomes
  // '1767200400'. It is text because filledNumber reads text, and it wins over the day in the
  // ticket.
  const chosen = useDate && String(Math.floor(useDate.epoch / 1000))
  return {
    current_ticket_info: {
      ...filledNumber('start_date', ticket?.startDate),
      ...filledNumber('end_date', ticket?.endDate),
      ...filledNumber('use_date', chosen || ticket?.useDate),
      is_validate_date: ticket?.isDateValidated ?? false,
    },
  }
}

/**
 * Empty text counts as unset, just like undefined.
 */
const filled = (key: string, value: string | undefined): JsonObject => (value ? { [key]: value } : {})

/** What the service takes as numbers comes as text. */
const filledNumber = (key: string, value: string | undefined): JsonObject =>
  value ? { [key]: readInt(value) } : {}

const filledList = (key: string, items: readonly unknown[]): JsonObject =>
  items.length > 0 ? { [key]: items } : {}
