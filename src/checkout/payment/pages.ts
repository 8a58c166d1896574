import type { CheckoutAnswer } from '@/checkout/base/checkout-model'
import type { PageEntries } from '@/checkout/base/checkout-pages'
import type { PayLater } from '@/checkout/base/payment'
import { popUp } from '@/platform/navigation/wing-pages'
import type { PayLaterChoice } from './choose-payment'

declare module '@/checkout/base/checkout-pages' {
  interface Pages {
    /** Answers with whom the buyer wants to pay later. */
    payLater: { arguments: { offer: PayLater }; result: PayLaterChoice }
    /** Takes a new card for a term at a bank. Answers what the service says to an order that is paid so. */
    installmentCard: { arguments: { bankId: number; period: number }; result: CheckoutAnswer }
  }
}

export default {
  paymentMethods: { load: () => import('./methods/payment-methods-page') },
  payLater: { load: () => import('./pay-later/pay-later-page') },
  installmentCard: { load: () => import('./installments/installment-card-page') },
  orderCode: { load: () => import('./order-code/order-code-page') },
  latePayment: { load: () => import('./pay-order/late-payment-page') },
  payOrder: { load: () => import('./pay-order/pay-order-page'), route: { ...popUp, lasting: true } },
} satisfies PageEntries
