import { list, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { MessageEntity } from '../core/message-entity'
import { rows } from '../goods/product-fields'
import { checkoutClient } from './checkout-client'
import { PaymentMethodEntity, paymentMethodToJson } from './payment-records'
import { isZaloInstalled, paymentSupport } from './payment-support'

export interface ReqPaymentFromCard {
  /** A saved card; 0 for none. */
  cardOneClickId: number
  grandTotal?: number | undefined
  extraGrandTotal?: number | undefined
  currentPaymentMethod?: PaymentMethodEntity | undefined
  paymentType?: number
  isFromRepayment?: boolean
  regionId?: number | undefined
}

export const PaymentMethodsByCard = record({
  iconPaymentMethods: list(text(), 'icon_payment_methods'),
  showPaymentMethods: rows(PaymentMethodEntity, 'show_payment_methods'),
  topMessage: one(MessageEntity, 'top_message'),
})
export type PaymentMethodsByCard = Of<typeof PaymentMethodsByCard>

/** Which methods can pay an amount, or go with a card. `isLoadData` is the opening of the list. */
export async function fetchPaymentMethodFromCard(
  { currentPaymentMethod: current, ...request }: ReqPaymentFromCard,
  { isLoadData = false } = {},
) {
  const body = {
    card_one_click_id: request.cardOneClickId,
    grand_total: request.grandTotal ?? 0,
    extra_grand_total: request.extraGrandTotal,
    is_extra_grelby_wallet: true,
    payment_type: request.paymentType ?? 0,
    is_installed_zalo_app: isZaloInstalled({ whenUnknown: true }),
    platform: 'android',
    is_from_repayment: request.isFromRepayment,
    region_id: request.regionId,
    ...(isLoadData && { is_change_payment_method: true }),
    ...(current && { current_payment_method: codesOf(current) }),
    ...(await paymentSupport()),
  }
  return checkoutClient.post('/checkout/get-payment-methods-by-card', body, {
    as: PaymentMethodsByCard,
  })
}

/** The server recognises a method by its codes. */
const codesOf = ({ card, cardId, paymentMethod, paymentType, bankId }: PaymentMethodEntity) => ({
  ...paymentMethodToJson({ card, cardId, paymentMethod, paymentType, bankId }),
  pop_up_message_top_up: null,
  supported_banks: null,
})
