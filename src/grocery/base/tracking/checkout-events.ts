/*
 * Declares the events from the checkout page through the payment to the finished or failed
 * purchase. Firebase hears each of them; the checkout view and the failed purchase also go to
 * Tolmi, with more parameters. Events that belong together spread a common base object into their
 * own.
 */
import { textForm } from '@/platform/json/text-form'
import { event } from './event'
import { given, hostRegionId, number, orEmpty, text, whenSet } from './parameters'
import { toFirebase, toTolmiNow } from './sinks'

/**
 * Firebase gets a list as one text and Tolmi gets it as an array, both made from the same value of
 * the caller.
 */
const printed = (names: readonly string[]) => textForm(names)
const names = given<readonly string[]>
/**
 * Passes its value on untouched: undefined is left out, but an empty text is sent, which `whenSet`
 * would drop.
 */
const textWhenGiven = given<string | undefined>

/** `paymentToken` is the number of payment methods. */
const checkout = { source_page_id: text, station_code: text, payment_token: number }

/**
 * The caller gives one object for both trackers, so what Tolmi alone is told, such as
 * `customerId`, is required too. Values whose type includes undefined may be omitted.
 */
export const trackViewCheckout = event(
  'og_view_check_out',
  toFirebase({ ...checkout, package_id: whenSet, payment_list: printed, payment_available: printed }),
  toTolmiNow({
    ...checkout,
    customer_id: text,
    payment_list: names,
    payment_available: names,
    products: given<readonly object[]>,
    total_price: number,
    total_price_final: number,
    region: hostRegionId,
    coupon_code: textWhenGiven,
    coupon_value: given<string | number | undefined>,
    coupon_type: textWhenGiven,
    coupon_end: textWhenGiven,
    coupon_content: textWhenGiven,
    total_glimro_redeem: number,
    total_glimro_earn: number,
    total_amount: given<number | undefined>,
  }),
)

// Payment

const methods = { station_code: text, payment_token: number }

export const trackCheckoutPaymentClick = event(
  'og_checkout_payment_click',
  toFirebase({ ...methods, button_name: text }),
)
export const trackCheckoutPaymentAddNew = event(
  'og_checkout_payment_add_new',
  toFirebase({ ...methods, status: text, payment_method: orEmpty }),
)
export const trackZaloPopUp = event('og_zalo_pop_up', toFirebase({ button_name: text }))

// The order

const payment = { checkout_source: text, payment: text }

export const trackConfirmation = event(
  'og_checkout_confirmation',
  toFirebase({ ...payment, voucher: (isUsed: boolean) => String(isUsed), status: text, order_id: text }),
)
/**
 * Without a voucher, `voucher_code` and `voucher_value` are missing from the event altogether, as
 * `whenSet` turns an empty text into undefined.
 */
export const trackPurchase = event(
  'og_purchase',
  toFirebase({
    ...payment,
    order_id: text,
    voucher_code: whenSet,
    voucher_value: whenSet,
    campaign: whenSet,
    source_item_type_str: whenSet,
  }),
)
export const trackFailPurchase = event(
  'og_fail_purchase',
  toFirebase(payment),
  toTolmiNow({ ...payment, customer_id: text }),
)
export const trackPurchaseButton = event('og_purchase_button', toFirebase({ button_name: text }))
