import { segment } from '@/platform/http/address'
import { int, list } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { careClient } from '../../base/services/care-client'
import { Claim } from '../base/claim'
import { claimFields } from '../base/claim-fields'

/** The claims that are going on, and those that have ended. */
export type ClaimTab = 'processing' | 'complete'

/* These keys are the same for both apps. */
const ClaimPage = record({
  claims: list(Claim, 'ClaimData'),
  /** How many claims each tab has. */
  processing: int('ProcessCount'),
  complete: int('CompleteCount'),
})
export type ClaimPage = Of<typeof ClaimPage>

export const fetchClaims = (tab: ClaimTab, page: number) =>
  careClient('claims').get('managed-claims-v2', { query: { tab, page }, as: ClaimPage })

export interface CancelReason {
  id: number
  note?: string | undefined
}

export const cancelClaim = (claimId: number, { id, note }: CancelReason) =>
  careClient('claims').delete(`managed-claims/${segment(claimId)}`, {
    body: { reason_id: id, ...(note && { note }) },
    as: record(claimFields({ claimId: int(), claimStatus: int() })),
  })
