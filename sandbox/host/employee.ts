import type { HostAnswers } from '@/platform/host/contract'
import { buyer } from '../host-state'

/** The account that the buyer has at their employer's. */
export default {
  '/channel/tirsel.plugin': {
    'account:signInWithGoogle': () => ({
      idToken: 'sandbox-id-token',
      accessToken: 'sandbox-access-token',
      email: buyer.email,
    }),
  },
} satisfies HostAnswers
