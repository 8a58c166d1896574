import type { Result } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import type { CareFailure } from '../../base/services/care-client'
import { isGroceryClaim } from '../base/claim'
import type { ClaimDetail } from '../base/claim-detail'
import { failureParameters, trackClaim } from '../base/claim-tracking'
import { fetchClaim } from '../base/claims-api'
import { lookUpOrder, lookUpShipment } from '../base/order-lookup'
import { fetchHistory, type JudgementHistory } from './judgement-api'

interface ShownClaimState {
  isLoading: boolean
  /** The last one stays when a newer can't be loaded. */
  detail?: ClaimDetail
  failure?: CareFailure | undefined
  /** What both sides have said, for marketplace claims. */
  history?: JudgementHistory
}

/** The claim that a page shows, with the pages above it. */
export class ShownClaim extends Cubit<ShownClaimState> {
  readonly #id: number
  readonly #orderNumber: string | undefined
  #newest: Promise<unknown> | undefined

  constructor(id: number, orderNumber: string | undefined) {
    super({ isLoading: true })
    this.#id = id
    this.#orderNumber = orderNumber
  }

  /** With `isOutdated`, what is shown goes when it can't be loaded anew: it offers what has been done. */
  async load({ isOutdated = false } = {}): Promise<Result<ClaimDetail, CareFailure>> {
    this.update((state) => ({ ...state, isLoading: true, failure: undefined }))
    const request = fetchClaim(this.#id, this.#orderNumber)
    this.#newest = request
    const answer = await request
    if (this.#newest !== request || this.isDisposed) return answer
    if (!answer.ok) {
      const { failure } = answer
      trackClaim('view_claim_detail_fail', { claim_id: this.#id, ...failureParameters(failure) })
      this.update(({ detail, ...state }) => ({
        ...state,
        isLoading: false,
        failure,
        ...(detail && !isOutdated && { detail }),
      }))
      return answer
    }
    const detail = answer.value
    const { claim, buyer } = detail
    trackClaim('view_claim_detail_success', {
      claim_id: this.#id,
      claim_type: claim.type,
      claim_type_value: claim.typeText || (buyer?.data?.typeText ?? ''),
    })
    this.update((state) => ({ ...state, isLoading: false, detail }))
    if (!isGroceryClaim(claim)) {
      void this.loadHistory()
      if (claim.exchangeOrder) void lookUpShipment(claim.exchangeOrder)
      // Brings the products' pictures and the shop's account, which the chat needs.
      if (claim.orderNumber) void lookUpOrder(claim.orderNumber)
    }
    return answer
  }

  /** Of the claim that was found: the link may know only its order. */
  async loadHistory(): Promise<Result<JudgementHistory, CareFailure> | undefined> {
    const { detail } = this.state
    if (!detail) return undefined
    const answer = await fetchHistory(detail.claim.id)
    if (answer.ok) this.update((state) => ({ ...state, history: answer.value }))
    return answer
  }
}
