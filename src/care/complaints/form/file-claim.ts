import { int, maybe } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'
import { mapResult, ok, type Result } from '@/platform/result/result'
import { careApp } from '../../base/care-app'
import { careLinks, leaveFor } from '../../base/care-links'
import { replacePage } from '../../base/care-pages'
import { type CareFailure, careClient } from '../../base/services/care-client'
import { claimFields } from '../base/claim-fields'
import { type NewClaimGroup, writeClaimGroup } from '../base/claim-group'
import { failureParameters, trackClaim } from '../base/claim-tracking'
import { unknownClaim } from '../base/claims-api'
import { checkOrder, orderKind } from './check-order'

/** A claim that was just filed. Its id is 0 while only its order is known. */
export const FiledClaim = record(claimFields({ id: int('claimId'), createdAt: maybe.date('createdDate') }))
export type FiledClaim = Of<typeof FiledClaim>

interface ClaimedOrder {
  orderNumber: string
  orderType: string
}

/** Files a claim on single products, under one reason or more. */
export const fileGroups = ({ orderNumber, orderType }: ClaimedOrder, groups: readonly NewClaimGroup[]) =>
  file(orderNumber, { buyer: 'managed-claims-v2', station: 'create-claim' }[careApp], {
    from_source: { buyer: 3, station: 11 }[careApp],
    order_number: orderNumber,
    order_claim_type: orderKind(orderType),
    claim_type: 7,
    claim_sku: groups.map(writeClaimGroup),
  })

/** Files a claim on a whole order. Analytics learn of `summary` when it fails. */
export const fileOrderClaim = (orderNumber: string, body: JsonObject, summary: JsonObject) =>
  file(orderNumber, 'managed-claims-v2', body, summary)

async function file(
  orderNumber: string,
  path: string,
  body: JsonObject,
  summary: JsonObject = {},
): Promise<Result<FiledClaim, CareFailure>> {
  const answer = await careClient('claims').post(path, body, { as: FiledClaim })
  const order = { order_number: orderNumber }
  if (answer.ok) trackClaim('create_claim_success', { ...order, claim_id: answer.value.id })
  else trackClaim('create_claim_fail', { ...summary, ...order, ...failureParameters(answer.failure) })
  return answer
}

/** Finds a claim whose answer never came. `before` is how many reasons the order had been claimed for. */
export async function findFiled(
  { orderNumber, orderType }: ClaimedOrder,
  before: number,
): Promise<Result<FiledClaim | undefined, unknown>> {
  const check = await checkOrder(orderNumber, orderType)
  if (!check.ok && check.failure.kind === 'claimed')
    return ok({ id: check.failure.claimId, createdAt: undefined })
  return mapResult(check, ({ claimedGroups }) =>
    claimedGroups.length > before ? { id: 0, createdAt: undefined } : undefined,
  )
}

/** Leads from a form to the claim: the buyers' app shows it in the module anew. */
export async function openFiledClaim(id: number, orderNumber: string): Promise<void> {
  if (careApp === 'station') {
    await replacePage('claimDetail', { id: id || unknownClaim, orderNumber })
    return
  }
  await leaveFor(
    id
      ? careLinks.claim(id)
      : `${careLinks.claim(unknownClaim)}?order_number=${encodeURIComponent(orderNumber)}`,
  )
}
