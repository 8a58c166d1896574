import { bool, int, list, maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { ErrorAction } from './checkout-error'

export type VoucherKind = 'shipping' | 'promotion' | 'shop'

/** A voucher that the buyer may choose, or that can't be used for this order. */
export const Voucher = record({
  code: text('voucher_code'),
  /** The server's word; "cashback_zorvo" gives money back. `voucherKind` sorts them. */
  type: text('voucher_type'),
  /** HTML when it holds "span". */
  endDate: text('end_date_value'),
  productImage: text('product_image'),
  productName: text('product_name'),
  usedTimeLabel: text('voucher_used_time_label'),
  usedTimeDetail: text('voucher_used_time_detail'),
  conditionLabel: text('voucher_condition_label'),
  /** HTML */
  conditionDetail: text('voucher_condition_detail'),
  /** Not empty for those that the server suggests. */
  bestLabel: text('label_best_voucher'),
  /** HTML */
  message: text('voucher_message'),
  name: text('voucher_name'),
  /** A label of the type "icon" is a picture. */
  labels: list(record({ type: text(), value: text(), image: text() }), 'voucher_labels'),
  unableToSelect: bool('unable_to_select'),
  errorActions: list(ErrorAction, 'error_actions'),
  detailErrorActions: list(ErrorAction, 'voucher_detail_error_actions'),
  /** HTML */
  detailMessage: text('voucher_detail_message'),
})
export type Voucher = Of<typeof Voucher>

export function voucherKind({ type }: { type: string }): VoucherKind {
  if (type === 'shipping') return 'shipping'
  return type === 'voucher_shop' ? 'shop' : 'promotion'
}

/** A voucher that was chosen for the order; the server has refused it when its value is 0. */
export const SelectedVoucher = record({
  code: text('voucher_code'),
  text: text('voucher_text'),
  error: maybe.text('error_message'),
  value: int('voucher_value'),
  maxValue: int('voucher_max_value'),
  suggestedMessage: text('suggested_message'),
  expiredAt: int('expired_at'),
  type: text('voucher_type'),
  /** Chosen by the server, without the buyer's knowledge. */
  isHidden: bool('is_hidden'),
  isAutoRedeem: bool('is_auto_redeem'),
  isAutoRedeemPaymentMethod: bool('is_auto_redeem_payment_method'),
})
export type SelectedVoucher = Of<typeof SelectedVoucher>

export const isRefused = (voucher?: SelectedVoucher): voucher is SelectedVoucher => voucher?.value === 0

/** The vouchers of an answer; also what the buyer's next request says about them. */
export const VoucherInfo = record({
  shipping: maybe.one(SelectedVoucher, 'shipping_voucher'),
  promotion: maybe.one(SelectedVoucher, 'promotion_voucher'),
  shop: maybe.one(SelectedVoucher, 'shop_voucher'),
  wallet: list(Voucher, 'voucher_wallet_list'),
  unavailable: list(Voucher, 'zorvo_voucher_unavailable'),
  shopUnavailable: list(Voucher, 'shop_voucher_unavailable'),
  error: text(),
  code: text('voucher_code'),
  value: text('voucher_value'),
  subTotal: text('sub_total'),
  campaignCode: text('voucher_campaign_code'),
  suggestedMessage: text('suggested_message'),
  trackingOrderSource: text('tracking_order_source'),
  redeemedAt: text('redeemed_at'),
  inputLabel: text('label_input_voucher'),
  maxLabel: text('label_max_voucher'),
  shopButtonLabel: text('label_button_shop_voucher'),
  shopHint: text('shop_voucher_hint'),
  paymentMethod: text('payment_method'),
  isShopVoucher: bool('is_shop_voucher'),
  isCaptchaEnabled: bool('is_enable_captcha'),
})
export type VoucherInfo = Of<typeof VoucherInfo>

/** The vouchers chosen for the order, in the order in which their errors count. */
export const selectedVouchers = ({ shipping, promotion, shop }: VoucherInfo): SelectedVoucher[] =>
  [shipping, promotion, shop].filter((voucher) => voucher !== undefined)

/** Why the service refuses a chosen voucher, in HTML; nothing for those that the buyer doesn't know of. */
export function refusalIn(info: VoucherInfo): string | undefined {
  const refused = selectedVouchers(info).find((voucher) => isRefused(voucher) && !voucher.isHidden)
  return refused && (refused.error ?? info.error)
}

/**
 * The vouchers of the wallet that are in use for the order: for each kind the first with the chosen code, unless the
 * server has refused it.
 */
export function vouchersInUse({ wallet, shipping, promotion, shop }: VoucherInfo): Set<Voucher> {
  const find = (chosen: SelectedVoucher | undefined, isOfKind: (voucher: Voucher) => boolean) =>
    chosen && chosen.value !== 0
      ? wallet.find((voucher) => voucher.code === chosen.code && isOfKind(voucher))
      : undefined
  const isShipping = (voucher: Voucher) => voucherKind(voucher) === 'shipping'
  const found = [
    find(shipping, isShipping),
    find(promotion, (voucher) => !isShipping(voucher)),
    find(shop, () => true),
  ]
  return new Set(found.filter((voucher) => voucher !== undefined))
}
