import type { ReactNode } from 'react'
import type { PageEntries } from '@/grocery/base/grocery-pages'
import { int, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const WalletArguments = record({
  sourcePageId: text('source_page_id'),
  /** The balance as the page before shows it. */
  prevWalletBalance: text('prev_wallet_balance'),
})

const HistoryArguments = record({ tab: int() })

/** What the wallet's page adds to a way of topping up that has a page of its own. */
export interface WithinWallet {
  title?: string
  /** Stands above the page's content. */
  header?: ReactNode
  /** Takes the place of going back one page. */
  onBack?: () => void
}

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    ogGrelbyWallet: { arguments: Partial<Of<typeof WalletArguments>>; result: undefined }
    /** The tabs are all, successful, failed, and those of the promotions' balance. */
    ogListTransactionGrelbyWallet: { arguments: Partial<Of<typeof HistoryArguments>>; result: undefined }
    ogNearestRechargeLocation: { arguments: WithinWallet & { lat: number; long: number }; result: undefined }
    /** Lets somebody collect the money at the buyer's home. */
    TopupPage: {
      arguments: { phoneNumber: string; limitNote: number; minAmount: number; maxAmount: number }
      result: undefined
    }
  }
}

export default {
  ogGrelbyWallet: { read: WalletArguments.read, load: () => import('./grelby-wallet-page') },
  ogListTransactionGrelbyWallet: {
    read: HistoryArguments.read,
    load: () => import('./history/list-transaction-page'),
  },
  ogNearestRechargeLocation: { load: () => import('./recharge/nearest-recharge-location-page') },
  TopupPage: { load: () => import('./at-home/topup-page') },
} satisfies PageEntries
