/*
 * Registers the top-up pages twice over: as types, for what each takes and closes with, and as
 * loaders that import a page when it is asked for.
 */
import type { NewCard } from '../base/card-check/link-card'
import type { PageEntries } from '../base/wallet-pages'
import type { TopupResult } from './result-page'
import type { Topup } from './top-up-api'

/**
 * Merges with the shared `Pages` interface, so the names here must match the keys of the entries
 * below.
 */
declare module '@/wallet/base/wallet-pages' {
  interface Pages {
    topup: { arguments: object; result: undefined }
    topup_confirm: { arguments: { topup: Topup }; result: undefined }
    /** Closed with a card that isn't linked. */
    topup_card: { arguments: object; result: NewCard }
    topup_result: { arguments: TopupResult; result: undefined }
  }
}

export default {
  topup: { load: () => import('./top-up-page') },
  topup_confirm: { load: () => import('./confirm-page') },
  topup_card: { load: () => import('./card-page') },
  topup_result: { load: () => import('./result-page') },
} satisfies PageEntries
