import { CustomerAddress } from '@/address/book/customer-address'
import { TokenInfo } from '@/common/payment/marketplace-payment-groups'
import { bool, int, list, maybe, one, raw, real, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { CheckoutError } from './checkout-error'
import { PaymentInfo } from './payment'
import { ShippingInfo } from './shipping'
import { VoucherInfo } from './vouchers'

/** An insurance of a product, with the buyer's choice. */
export const ProductInsurance = record({
  type: int('insurance_type'),
  premiums: real(),
  quantity: int('qty'),
  vatFee: real('vat_fee_amount'),
  total: real('total_amount'),
  isAutoSelected: bool('auto_select'),
  isSelected: bool('is_selected'),
  code: text('insurance_code'),
})
export type ProductInsurance = Of<typeof ProductInsurance>

/** What an insurance is; the order's products refer to it by its type. */
export const Insurance = record({
  type: int('insurance_type'),
  title: text(),
  feePercent: real('fee_percent'),
  description: text(),
  code: text(),
})
export type Insurance = Of<typeof Insurance>

/** The sale that a product's price comes from. */
export const FlashDeal = record({
  productId: text('product_id'),
  status: text(),
  startAt: text('start_at'),
  supportCode: text('zorvo_support_code'),
  supportAmount: text('zorvo_support_amount'),
  endAt: text('end_at'),
  id: text('flash_deal_id'),
  price: text('flash_deal_price'),
  quantity: text('flash_deal_quantity'),
  remain: text('flash_deal_remain'),
})
export type FlashDeal = Of<typeof FlashDeal>

export const Product = record({
  id: text('product_id'),
  name: text(),
  price: text(),
  finalPrice: text('final_price'),
  quantity: text('qty'),
  hash: text(),
  image: text(),
  smallImage: one(record({ url: text('image_100x100') }), 'image_resize'),
  options: list(record({ name: text(), value: text() }), 'option_data'),
  promotion: one(FlashDeal),
  insurances: list(ProductInsurance),
  isValid: bool('is_valid'),
  statusLabel: text('status_label'),
  isCombo: bool('is_combo_discount'),
  comboParentId: text('combo_parent_product_id'),
  // Where the buyer found it, for analytics.
  slotId: text('slot_id'),
  sourceBlockId: text('source_block_id'),
  sourcePageId: text('source_page_id'),
})
export type Product = Of<typeof Product>

export const ShopInfo = record({
  id: text('shop_id'),
  externalId: text('external_id'),
  name: text(),
  telephone: text(),
  logo: text(),
  icons: list(text()),
})
export type ShopInfo = Of<typeof ShopInfo>

/** A line of the price summary. */
export const TotalLine = record({
  field: text(),
  /** HTML */
  label: text(),
  /** Below 0 for what is taken off. */
  sign: int(),
  value: text(),
})
export type TotalLine = Of<typeof TotalLine>

export const TotalInfo = record({
  grandTotal: text('grand_total'),
  totalCost: text('total_cost'),
  details: list(TotalLine, 'total_detail'),
  /** How a combined payment is divided. */
  summary: list(TotalLine, 'total_summary'),
})
export type TotalInfo = Of<typeof TotalInfo>

/** When an e-voucher can be used, in seconds since 1970. */
export const TicketInfo = record({
  startDate: text('start_date'),
  endDate: text('end_date'),
  useDate: text('use_date'),
  isDateValidated: bool('is_validate_date'),
})
export type TicketInfo = Of<typeof TicketInfo>

/** Where e-vouchers are sent. */
export const ReceiveEmailInfo = record({
  email: text('receive_email'),
  isSuggestionDisabled: bool('is_disable_suggest_email'),
})
export type ReceiveEmailInfo = Of<typeof ReceiveEmailInfo>

export const CustomerData = record({
  customer: one(
    record({
      firstName: text('first_name'),
      lastName: text('last_name'),
      email: text(),
      telephone: text(),
      isPhoneVerified: bool('is_otp_phone'),
    }),
  ),
  badBuyer: one(
    record({
      /** The shop doesn't sell to this buyer. */
      isBlocked: bool('shop_block'),
      /** The buyer has to confirm cash on delivery by a code. */
      needsCode: bool('otp_cod'),
    }),
    'bad_buyer_info',
  ),
  addresses: list(CustomerAddress, 'customer_address'),
  currentAddressId: text('current_address_id'),
  receiveEmail: maybe.one(ReceiveEmailInfo, 'receive_email_info'),
  client: one(record({ ip: text('client_ip') }), 'client_info'),
})
export type CustomerData = Of<typeof CustomerData>

/** The whole checkout, as the service reckons it after each choice. */
export const CheckoutModel = record({
  customer: one(CustomerData, 'customer_data'),
  products: one(
    record({
      products: list(Product),
      hashes: list(text(), 'product_hashes'),
      insurances: list(Insurance),
      /** What can be paid by instalments: requests for payment details send it back. */
      forInstallment: list(raw(), 'product_installment'),
    }),
    'products_checkout',
  ),
  shop: one(ShopInfo, 'shop_info'),
  shipping: maybe.one(ShippingInfo, 'shipping_info'),
  payment: one(PaymentInfo, 'payment_info'),
  total: one(TotalInfo, 'total_info'),
  vouchers: maybe.one(VoucherInfo, 'voucher_info'),
  note: text('customer_note'),
  /** The order can't be placed as it is. */
  isSaveDisabled: bool('disable_save_order'),
  /** "1" goods, "2" goods or e-vouchers by the hidden blocks, "3" e-vouchers. */
  orderType: text('order_type'),
  ticket: maybe.one(TicketInfo, 'ticket_info'),
  installmentConditions: one(
    record({
      /** HTML, as the content. */
      agreeLabel: text('agree_label'),
      title: text('term_condition_title'),
      content: text('term_condition_content'),
    }),
    'installment_term_condition',
  ),
  isAddressHidden: bool('is_hide_shipping_address_block'),
  isShippingHidden: bool('is_hide_shipping_method_block'),
  isEmailHidden: bool('is_hide_email_block'),
  isDateHidden: bool('is_hide_date_block'),
  token: one(TokenInfo, 'token_info'),
  surveyLink: text('link_survey'),
  notice: text('message_notify_checkout'),
})
export type CheckoutModel = Of<typeof CheckoutModel>

/** The answer to every choice. */
export const CheckoutAnswer = record({
  errors: list(CheckoutError),
  /** Nothing where the service only objects. */
  model: maybe.filled(CheckoutModel, 'data'),
  isError: bool('is_error'),
})
export type CheckoutAnswer = Of<typeof CheckoutAnswer>

/** Where the order goes; nothing when the buyer has no address yet. */
export const currentAddress = ({
  customer: { addresses, currentAddressId },
}: CheckoutModel): CustomerAddress | undefined =>
  addresses.find(({ addressId }) => addressId === currentAddressId)

/** Whether this buyer confirms the order by a code before it is placed. */
export const needsOrderCode = ({ customer, payment }: CheckoutModel): boolean =>
  customer.badBuyer.needsCode && payment.current.method === 'cod_payment'
