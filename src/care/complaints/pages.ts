import type { PageEntries } from '../base/care-pages'
import type { Judgement } from './base/claim'
import type { Choice } from './base/claim-detail'
import type { ClaimPart } from './detail/part-section'
import type { ShownClaim } from './detail/shown-claim'

declare module '@/care/base/care-pages' {
  interface Pages {
    /** Where the app's link leads: the list, a claim, a form for one. */
    claimLink: { arguments: { link: string }; result: undefined }
    /** The buyer's claims. */
    claims: { arguments: object; result: undefined }
    /** One claim by its id or, where that is `unknownClaim`, by its order. */
    claimDetail: { arguments: { id: number; orderNumber?: string | undefined }; result: undefined }
    claimPart: { arguments: { part: ClaimPart; shown: ShownClaim }; result: undefined }
    judgementHistory: {
      arguments: { judgements: readonly Judgement[]; orderNumber: string }
      result: undefined
    }
    /** True when the claim may have changed. */
    stationAnswer: {
      arguments: { claimId: number; isValid: boolean; reasons: readonly Choice[] }
      result: true
    }
  }
}

export default {
  claimLink: { load: () => import('./claim-link') },
  claims: { load: () => import('./list/claims-page') },
  claimDetail: { load: () => import('./detail/claim-detail-page') },
  claimPart: { load: () => import('./detail/claim-part-page') },
  judgementHistory: { load: () => import('./detail/history-page') },
  stationAnswer: { load: () => import('./detail/station-answer-page') },
} satisfies PageEntries
