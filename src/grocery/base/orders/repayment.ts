import { buyerLeft, thisBuyer } from '@/common/session/buyer'
import { bool, int, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { ErrorEntity } from '../dialogs/error-entity'
import { nested } from '../goods/product-fields'
import { checkoutClient } from './checkout-client'
import { ReqCustomerInfo } from './customer-records'
import { PaymentMethodEntity, paymentMethodToJson, TirselInfo } from './payment-records'
import { isZaloInstalled, paymentSupport } from './payment-support'
import { SavedOrder } from './saved-order'
import { refreshZaloApps } from './zalo-pay'

/** An order that is still to be paid. */
export const Repayment = record({
  orderNumber: text('order_number'),
  isError: bool('is_error'),
  errors: list(nested(ErrorEntity)),
  reqCustomerInfo: nested(ReqCustomerInfo, 'customer_info'),
  /** It goes to the door. */
  isD2d: bool('is_d2d'),
  stationInfo: nested(
    record({
      title: text(),
      stationCode: text('station_code'),
      stationName: text('station_name'),
      stationPhone: text('station_phone'),
      fullAddress: text('full_address'),
      deliveryDurationNote: text('delivery_duration_note'),
    }),
    'station_info',
  ),
  productsInfo: list(
    nested(
      record({
        productName: text('product_name'),
        productImage: text('product_image'),
        productPrice: text('product_price'),
        productAttributes: list(nested(record({ label: text(), value: text() })), 'product_attribute'),
      }),
    ),
    'products_info',
  ),
  paymentInfo: nested(
    record({
      currentPaymentMethod: nested(PaymentMethodEntity, 'current_payment_method'),
      isChangePaymentMethod: bool('is_change_payment_method'),
      warningChangePaymentMethod: text('warning_change_payment_method'),
      labelPaymentMethod: text('label_payment_method'),
      namePaymentMethod: text('name_payment_method'),
      cardPaymentMethod: text('card_payment_method'),
      logoPaymentMethod: text('logo_payment_method'),
      errorMessage: text('error_message'),
    }),
    'payment_info',
  ),
  isOffChangePaymentMethod: bool('is_off_change_payment_method'),
  totalInfo: nested(
    record({
      subTotal: int('sub_total'),
      promotionVoucherAmount: int('promotion_voucher_amount'),
      grandTotal: int('grand_total'),
      labelGrandTotal: text('label_grand_total'),
      extraGrandTotal: int('extra_grand_total'),
    }),
    'total_info',
  ),
  tirselInfo: nested(TirselInfo, 'tirsel_info'),
  regionId: int('region_id'),
})
export type Repayment = Of<typeof Repayment>

export async function getRepaymentInfo(orderNumber: string) {
  const body = {
    is_installed_zalo_app: isZaloInstalled({ whenUnknown: false }),
    order_number: orderNumber,
    zorvo_platform: 'android',
    ...(await paymentSupport()),
  }
  return checkoutClient.post('/checkout/repayment/info', body, { as: Repayment })
}

interface RepaymentChoice {
  orderNumber: string
  currentPaymentMethod?: PaymentMethodEntity | undefined
}

/** Answers with the order as it is with another payment method. */
export async function changeRepaymentPaymentMethod(repayment: RepaymentChoice) {
  const body = await repaymentBody(repayment)
  return checkoutClient.post('/checkout/repayment/info', body, { as: Repayment })
}

/** Prepares another payment of the order. */
export async function saveOrderRepayment(repayment: RepaymentChoice) {
  const isHere = thisBuyer()
  // What the buyer has installed since the first payment decides how the server takes this one.
  await refreshZaloApps()
  const body = await repaymentBody(repayment)
  if (!isHere()) return buyerLeft
  return checkoutClient.post('/checkout/repayment/save-order', body, { as: SavedOrder })
}

const repaymentBody = async ({ orderNumber, currentPaymentMethod }: RepaymentChoice) => ({
  zorvo_platform: 'android',
  order_number: orderNumber,
  current_payment_method: paymentMethodToJson({ bankId: 0, ...currentPaymentMethod }),
  ...(await paymentSupport()),
})
