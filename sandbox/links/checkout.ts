/*
 * Links for the `payment_result` route, one with an order in its query and one without.
 */
import type { KnownLinks } from '../known-links'

const result = 'https://zorvo.example/payment/success'

export default {
  route: 'payment_result',
  links: {
    'An order that waits for its payment': `${result}?order=100000003`,
    'Without an order': result,
  },
} satisfies KnownLinks
