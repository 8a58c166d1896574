import type { PaymentSourceChoice, PaymentSourceScreenProps } from '@/common/payment/payment-source-screen'
import type { PageEntries } from '../utility-pages'
import type { PaidOrder } from './paid-order'

declare module '../utility-pages' {
  interface Pages {
    paymentMethods: { arguments: PaymentSourceScreenProps; result: PaymentSourceChoice }
    paymentResult: { arguments: { order: PaidOrder }; result: undefined }
  }
}

export default {
  confirmPayment: { load: () => import('./confirm/confirm-page') },
  paymentMethods: {
    load: async () => ({
      default: (await import('@/common/payment/payment-source-screen')).PaymentSourceScreen,
    }),
  },
  paymentResult: { load: () => import('./result/result-page') },
} satisfies PageEntries
