import type { PageEntries } from '../base/wallet-pages'
import type { TopupResult } from './result-page'
import type { Topup } from './top-up-api'

declare module '@/wallet/base/wallet-pages' {
  interface Pages {
    topup: { arguments: object; result: undefined }
    topup_confirm: { arguments: { topup: Topup }; result: undefined }
    topup_result: { arguments: TopupResult; result: undefined }
  }
}

export default {
  topup: { load: () => import('./top-up-page') },
  topup_confirm: { load: () => import('./confirm-page') },
  topup_result: { load: () => import('./result-page') },
} satisfies PageEntries
