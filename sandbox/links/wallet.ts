/*
 * Links for the `tirsel` route, each naming a screen in the one segment after `wallet`; a few add
 * a query with a reference, a version or a bank. The segments mix underscores, hyphens and
 * capitals, as in `home_page`, `create-wallet-link` and `bankLink`, so they have to be copied
 * exactly.
 */
import type { KnownLinks } from '../known-links'

/**
 * Has no slash at its end; each link adds its own.
 */
const wallet = 'https://zorvo.example/tirsel'

export default {
  route: 'tirsel',
  links: {
    'Wallet home': `${wallet}/home_page`,
    'Pay an order': `${wallet}/purchase_with_wallet?ref=sandbox&version=4.5`,
    'Link the wallet': `${wallet}/create-wallet-link`,
    'Top up': `${wallet}/stand_alone_topup?ref=sandbox`,
    Withdraw: `${wallet}/stand_alone_withdraw`,
    Transfer: `${wallet}/stand_alone_transfer`,
    'Linked banks': `${wallet}/bankLink`,
    'Wallet account': `${wallet}/stand_alone_info`,
    'Verify identity': `${wallet}/kyc`,
    'Verify a firm': `${wallet}/kyc_ent`,
    'Verify identity in the wallet application': `${wallet}/ekyc`,
    'Pay later': `${wallet}/grelby_paylater`,
    'Sign in as a tester by phone number, in staging': `${wallet}/login`,
    'Sign in as a tester by name, in staging': `${wallet}/zorvoLoginView`,
    'Card shared with a bank': `${wallet}/cobrand?bank=9&app=SANDBOX`,
  },
} satisfies KnownLinks
