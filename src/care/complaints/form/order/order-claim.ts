import type { JsonObject } from '@/platform/json/json-object'
import type { Choice } from '../../base/claim-detail'
import { type ClaimReason, writeEvidence } from '../../base/claim-group'
import type { OrderCheck } from '../../base/order-check'
import { type ClaimPhoto, evidencesOf, photoProblem } from '../../photos/photo-uploads'
import { accountProblem, type BankAccount, type PhoneAccount, refundMethods } from './refund'

/** A claim on a whole order while it is being written. What a choice makes useless stays, and isn't sent. */
export interface OrderClaim extends Partial<PhoneAccount> {
  reason?: ClaimReason | undefined
  /** What is asked for: see `typeOf`. */
  typeId?: number | undefined
  amount: number
  method?: Choice | undefined
  bank?: BankAccount | undefined
  detail: string
  photos: readonly ClaimPhoto[]
}

export interface ClaimedOrder {
  orderNumber: string
  /** Needs no more than a reason. */
  isGrocery: boolean
  check: OrderCheck
}

const moneyBack = 5
/** Orders that were paid on delivery: the others get their money back the way it came. */
const paidOnDelivery = 8

/** What the buyer asks for. Where the reason leaves no choice, that is chosen. */
export function typeOf({ reason, typeId }: OrderClaim, isGrocery: boolean) {
  const types = reason?.claimTypes ?? []
  return isGrocery || types.length === 1 ? types[0] : types.find(({ id }) => id === typeId)
}

export const wantsMoney = (claim: OrderClaim, { isGrocery }: ClaimedOrder): boolean =>
  !isGrocery && typeOf(claim, isGrocery)?.id === moneyBack

export const choosesMethod = ({ check }: ClaimedOrder): boolean => check.order.paymentType === paidOnDelivery

/** The first thing that keeps a claim from being sent. */
export function problemOf(claim: OrderClaim, order: ClaimedOrder): string | undefined {
  if (!claim.reason) return 'Vui lòng chọn lý do khiếu nại.'
  if (order.isGrocery) return photoProblem(claim.photos)
  if (!typeOf(claim, false)) return 'Vui lòng chọn yêu cầu khiếu nại.'
  const refund = wantsMoney(claim, order) ? refundProblem(claim, order) : undefined
  if (refund) return refund
  if (!claim.detail.trim()) return 'Vui lòng nhập chi tiết lý do yêu cầu khiếu nại.'
  if (claim.photos.length === 0) return 'Vui lòng tải lên ít nhất một hình ảnh liên quan sản phẩm khiếu nại.'
  return photoProblem(claim.photos, 'Hình ảnh liên quan sản phẩm khiếu nại đang được tải lên.')
}

function refundProblem(claim: OrderClaim, order: ClaimedOrder): string | undefined {
  const { amount, method, bank, account, network } = claim
  if (amount < 1000) return 'Số tiền hoàn lại phải lớn hơn hoặc bằng 1.000đ.'
  if (amount > order.check.order.total)
    return 'Số tiền nhận lại phải nhỏ hơn hoặc bằng số tiền thanh toán đơn hàng.'
  if (!choosesMethod(order)) return undefined
  switch (method?.key) {
    case undefined:
      return 'Vui lòng chọn phương thức hoàn tiền.'
    case refundMethods.wallet:
      return account ? undefined : 'Vui lòng chọn tài khoản Tirsel nhận hoàn tiền.'
    case refundMethods.bank:
      return bank && !accountProblem(bank) ? undefined : 'Vui lòng điền thông tin ngân hàng nhận hoàn tiền.'
    case refundMethods.topUp:
    case refundMethods.card:
      if (!account) return 'Vui lòng chọn số điện thoại nhận hoàn tiền.'
      return network ? undefined : 'Vui lòng chọn nhà mạng nhận hoàn tiền.'
    default:
      return undefined
  }
}

/** As the claim service takes it. */
export function written(claim: OrderClaim, order: ClaimedOrder): JsonObject {
  const { reason, detail, photos, amount } = claim
  const refund = refundOf(claim, order)
  return {
    order_claim_type: order.isGrocery ? 2 : 1,
    from_source: 3,
    order_number: order.orderNumber,
    claim_type: typeOf(claim, order.isGrocery)?.id ?? 0,
    reason: reason?.id ?? 0,
    reason_detail: detail,
    amount_refund: refund ? amount : 0,
    judgement_by: refund?.method ?? 0,
    phone_by: refund?.account ?? 0,
    card_type: refund?.network ?? '',
    account_number: refund?.bank?.number ?? '',
    account_name: refund?.bank?.holder ?? '',
    bank_branch: refund?.bank?.branch ?? '',
    bank_id: Number(refund?.bank?.bank?.key ?? 0),
    claim_evidence: evidencesOf(photos).map(writeEvidence),
  }
}

interface Refund {
  method: number
  account?: number | undefined
  network?: string | undefined
  bank?: BankAccount | undefined
}

/** Where the money goes: only what the chosen way needs. */
function refundOf(claim: OrderClaim, order: ClaimedOrder): Refund | undefined {
  if (!wantsMoney(claim, order)) return undefined
  if (!choosesMethod(order)) return { method: refundMethods.wallet, account: 1 }
  const method = claim.method?.key ?? 0
  if (method === refundMethods.bank) return { method, bank: claim.bank }
  const account = claim.account?.key
  return method === refundMethods.wallet
    ? { method, account }
    : { method, account, network: claim.network?.code }
}

/** What analytics learn of a claim: neither its words nor whose account it names. */
export const summaryOf = ({ reason_detail, claim_evidence, bank_id, bank_branch, ...claim }: JsonObject) => ({
  from_source: claim.from_source,
  claim_type: claim.claim_type,
  reason: claim.reason,
  reason_detail: `length = ${String(reason_detail).length}`,
  amount_refund: claim.amount_refund,
  judgement_by: claim.judgement_by,
  phone_by: claim.phone_by,
  card_type: claim.card_type,
  bank_info: `bank_id: ${bank_id} - bank_branch: ${bank_branch}`,
  claim_evidences: `${Array.isArray(claim_evidence) ? claim_evidence.length : 0} files`,
})
