import type { PageEntries } from '@/grocery/base/grocery-pages'
import type { AccountInfoEntity } from '../online/online-api'
import { PartnerInfoEntity } from './partner-info-entity'

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    /** Whose wallets this buyer has topped up. */
    GrelbyWalletTopupHistory: { arguments: Record<never, never>; result: undefined }
    GrelbyWalletOrderDetail: {
      arguments: {
        orderCode: string
        /** Takes the place of going back one page. */
        onBack?: () => void
      }
      result: undefined
    }
    /** The people kept for further top-ups. Closed with the chosen one. */
    GrelbyWalletRecentContactList: {
      arguments: {
        /** Called for everyone who is taken out, while the page is still open. */
        onRemoved?: (contact: AccountInfoEntity) => void
      }
      result: AccountInfoEntity
    }
    /** Asks the server unless it is told the phone number. */
    GrelbyWalletPartnerInfo: { arguments: Partial<PartnerInfoEntity>; result: undefined }
  }
}

export default {
  GrelbyWalletTopupHistory: { load: () => import('./history/grelby-wallet-topup-history-screen') },
  GrelbyWalletOrderDetail: { load: () => import('./history/grelby-wallet-order-detail-screen') },
  GrelbyWalletRecentContactList: {
    load: () => import('./phone-book/grelby-wallet-recent-contact-list-screen'),
  },
  GrelbyWalletPartnerInfo: {
    read: PartnerInfoEntity.read,
    load: () => import('./grelby-wallet-partner-info-screen'),
  },
} satisfies PageEntries
