import type { Result } from '@/platform/result/result'
import type { WalletFailure } from '../base/client/open-answer'
import type { PageEntries } from '../base/wallet-pages'

declare module '@/wallet/base/wallet-pages' {
  interface Pages {
    /** Invites the user to verify who they are. */
    kyc_introduction: { arguments: object; result: undefined }
    /** What the wallet knows of its user. */
    kyc_info_screen: { arguments: object; result: undefined }
    kyc_account_type: { arguments: object; result: undefined }
    kyc_personal_screen: { arguments: object; result: undefined }
    kyc_enterprise_screen: { arguments: object; result: undefined }
    /** Waits for the end of an upload that has begun, and tells it. */
    kyc_upload: { arguments: { upload: Promise<Result<unknown, WalletFailure>> }; result: undefined }
  }
}

export default {
  kyc_introduction: { load: () => import('./introduction-page') },
  kyc_info_screen: { load: () => import('./account-info-page') },
  kyc_account_type: { load: () => import('./account-type-page') },
  kyc_personal_screen: { load: () => import('./person/person-page') },
  kyc_enterprise_screen: { load: () => import('./firm/firm-page') },
  kyc_upload: { load: () => import('./upload/upload-page') },
} satisfies PageEntries
