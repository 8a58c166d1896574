import type { PageEntries } from '@/grocery/base/grocery-pages'
import type { WithinWallet } from '../buyer/pages'
import type { AccountInfo } from './online-api'
import { PartnerInfo } from './partner/partner-info'

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    /**
     * Puts money into the wallet with a card or the e-wallet. It closes with "success" as soon as money has arrived. Within the
     * wallet it stays open for more.
     */
    GrelbyWalletTopup: {
      arguments: WithinWallet & {
        isWithinWallet?: boolean
        /** What the order lacks, in the server's words. */
        amountMissing?: string
        disableChangePhoneNumber?: boolean
      }
      result: 'success'
    }
    /** Whose wallets this buyer has topped up. */
    GrelbyWalletTopupHistory: { arguments: Record<never, never>; result: undefined }
    GrelbyWalletOrderDetail: { arguments: { orderCode: string }; result: undefined }
    /** The people kept for further top-ups. Closed with the chosen one. */
    GrelbyWalletRecentContactList: {
      arguments: {
        /** Called for everyone who is taken out, while the page is still open. */
        onRemoved?: (contact: AccountInfo) => void
      }
      result: AccountInfo
    }
    /** Asks the server unless it is told the phone number. */
    GrelbyWalletPartnerInfo: { arguments: Partial<PartnerInfo>; result: undefined }
  }
}

export default {
  GrelbyWalletTopup: { load: () => import('./topup-form-page') },
  GrelbyWalletTopupHistory: { load: () => import('./history/topup-history-page') },
  GrelbyWalletOrderDetail: { load: () => import('./history/topup-detail-page') },
  GrelbyWalletRecentContactList: { load: () => import('./phone-book/phone-book-page') },
  GrelbyWalletPartnerInfo: {
    read: PartnerInfo.read,
    load: () => import('./partner/partner-info-page'),
  },
} satisfies PageEntries
