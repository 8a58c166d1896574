import type { HostAnswers } from '@/platform/host/contract'

/** An Android phone with a card in Google Pay, whose sheet the buyer confirms at once. */
export default {
  '/pay-sheet': {
    available: 'google_pay',
    pay: { paymentMethodData: { tokenizationData: { token: 'sandbox-google-token' } } },
  },
} satisfies HostAnswers
