/*
 * Prepares a grocery claim: it loads the order, works out which products and reasons are open, and
 * pairs them with the function that files the result. A new claim and an extension take different
 * ways to load and to file, but both end in `basisOf`, so the form needn't know which one it
 * serves. Failures are returned as results.
 */
import { fail, mapResult, ok, type Result } from '@/platform/result/result'
import type { CareFailure } from '../../../base/services/care-client'
import { type ClaimOrder, productsOf } from '../../base/claim'
import { orderOf } from '../../base/claim-detail'
import type { ClaimGroup, ClaimProduct, ClaimReason, NewClaimGroup } from '../../base/claim-group'
import { trackClaim } from '../../base/claim-tracking'
import { extendClaim, fetchClaim } from '../../base/claims-api'
import { type AlreadyClaimed, checkOrder } from '../check-order'
import type { NothingToClaim } from '../claim-start'
import { type FiledClaim, fileGroups, findFiled } from '../file-claim'
import { type File, fileOnce } from '../file-once'
import type { GroceryClaimPurpose } from '../pages'
import { openProducts } from './draft-groups'

/** What a claim on single products begins with. */
export interface ClaimBasis {
  order: ClaimOrder
  /** Those that may still be claimed. */
  products: readonly ClaimProduct[]
  reasons: readonly ClaimReason[]
  /**
   * Files all groups of the claim together; how that is done was settled when the basis was
   * loaded.
   */
  file: File<readonly NewClaimGroup[], FiledClaim>
}

export function fetchBasis(
  purpose: GroceryClaimPurpose,
): Promise<Result<ClaimBasis, CareFailure | AlreadyClaimed | NothingToClaim>> {
  return purpose.purpose === 'extend' ? basisOfClaim(purpose.claimId) : basisOfOrder(purpose)
}

async function basisOfOrder(order: { orderNumber: string; orderType: string }) {
  const check = await checkOrder(order.orderNumber, order.orderType)
  if (!check.ok) return check
  const { claimedGroups, reasons } = check.value
  // The number of groups claimed before is fixed here, at loading, and handed to `findFiled` for
  // its search.
  return basisOf(check.value.order, claimedGroups, {
    reasons,
    file: fileOnce(
      (groups) => fileGroups(order, groups),
      () => findFiled(order, claimedGroups.length),
    ),
  })
}

async function basisOfClaim(id: number) {
  const answer = await fetchClaim(id)
  if (!answer.ok) return answer
  const detail = answer.value
  const order = orderOf(detail)
  // An extension needs both the claim's permission and an order to take products from.
  if (!detail.claim.isExtendable || !order)
    return fail({
      kind: 'nothing' as const,
      message: 'Bạn không thể bổ sung sản phẩm cho khiếu nại này.',
    })
  const claimedGroups = detail.groups?.data ?? []
  // Extending makes no new claim, so the answer is the same id, without a time of creation.
  const claim = { id, createdAt: undefined }
  // The first function sends the groups. The second looks whether they have arrived, by comparing
  // the number of groups with that at loading: with 2 before, 3 now means filed, while 2 means
  // not.
  return basisOf(order, claimedGroups, {
    reasons: detail.claimReasons,
    file: fileOnce(
      async (groups) => {
        const sent = await extendClaim(id, groups)
        trackClaim('update_claim', { claim_id: id })
        return mapResult(sent, () => claim)
      },
      async () =>
        mapResult(await fetchClaim(id), ({ groups }) =>
          (groups?.data.length ?? 0) > claimedGroups.length ? claim : undefined,
        ),
    ),
  })
}

function basisOf(
  order: ClaimOrder,
  claimedGroups: readonly ClaimGroup[],
  basis: Pick<ClaimBasis, 'reasons' | 'file'>,
): Result<ClaimBasis, NothingToClaim> {
  // Lines that are fully claimed drop out and others keep the rest of their quantity, so an empty
  // list means that nothing is left to claim.
  const products = openProducts(productsOf(order), claimedGroups)
  if (products.length > 0) return ok({ order, products, ...basis })
  return fail({
    kind: 'nothing',
    title: 'Không thể tạo thêm khiếu nại',
    message: `Bạn đã tạo khiếu nại cho mã đơn hàng ${order.number} với toàn bộ sản phẩm và không thể tạo thêm khiếu nại.`,
  })
}
