import { segment } from '@/platform/http/address'
import { text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { fail, type Result } from '@/platform/result/result'
import { careApp } from '../../base/care-app'
import { type CareFailure, careClient } from '../../base/services/care-client'
import { ClaimDetail } from './claim-detail'
import { claimFields } from './claim-fields'
import { type NewClaimGroup, writeClaimGroup } from './claim-group'

/** Links and answers that know an order but not its claim have this id. */
export const unknownClaim = 1

/** A claim by its id or, where that isn't known, by its order. */
export async function fetchClaim(
  id: number,
  orderNumber?: string,
): Promise<Result<ClaimDetail, CareFailure>> {
  const path = { buyer: 'managed-claims-v3', station: 'get-claim' }[careApp]
  const isByOrder = id === unknownClaim
  const answer = await careClient('claims').get(`${path}/${isByOrder && !orderNumber ? '' : segment(id)}`, {
    query: isByOrder && orderNumber ? { orderNumber } : {},
    as: ClaimDetail,
  })
  if (!answer.ok) return answer
  const { id: found, number } = answer.value.claim
  return found || number ? answer : fail({ kind: 'empty' })
}

/** Adds products to a grocery claim, under reasons of their own. Sent once: when there is no answer, look it up. */
export const extendClaim = (id: number, groups: readonly NewClaimGroup[]) =>
  careClient('claims').post(
    { buyer: 'managed-claims-update-sku', station: 'claims-update-sku' }[careApp],
    { claim_id: id, claim_sku: groups.map(writeClaimGroup) },
    { as: record(claimFields({ claimId: text() })) },
  )
