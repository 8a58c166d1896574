import { bool, int, list, maybe, one, text } from '@/platform/json/fields'
import { type Codec, type Of, record } from '@/platform/json/record'
import { careApp } from '../../base/care-app'
import { price } from '../../base/price'
import { Claim, ClaimOrder, isIncident, Judgement } from './claim'
import { claimFields } from './claim-fields'
import { ClaimGroup, ClaimReason, Evidence } from './claim-group'

/** Something to choose. Most are known by a number, the phone networks by a word. */
export const Choice = record(claimFields({ key: int(), code: text('key'), text: text('value') }))
export type Choice = Of<typeof Choice>

/** What one side has to say, and how far that has come. */
const partOf = <T>(data: Codec<T>) => record(claimFields({ data: maybe.filled(data), status: int() }))

const BuyerPart = partOf(
  record(
    claimFields({
      evidences: list(Evidence, 'claimEvidences'),
      reason: text('reasonValue'),
      detail: text('reasonDetail'),
      type: int('claimType'),
      /** What they ask for. */
      typeText: text('claimTypeValue'),
      amount: price('judgementMoney'),
      /** 1: the shop sends the money itself. */
      paidBy: int('judgementBy'),
    }),
  ),
)

const ShopPart = partOf(
  record(
    claimFields({
      shopName: text('storeName'),
      proposal: text('sellerJudgement'),
      detail: text('sellerNoteJudgement'),
      amount: price('buyerRefundAmount'),
      paidBy: int('judgementBy'),
      decision: int('judgementType'),
      decisionText: text('judgementTypeValue'),
      /** Until when the buyer may answer. */
      deadline: maybe.date('expiredDate'),
    }),
  ),
)

const StationPart = partOf(
  record(
    claimFields({
      /** 1 is valid. */
      judgement: int('stationJudgement'),
      judgementText: text('stationJudgementValue'),
      reason: text('stationJudgementCodeValue'),
    }),
  ),
)

const Decision = partOf(
  record(
    claimFields({
      time: maybe.date('claimStatusDate'),
      /** How the claim is handled, and what that means in detail. */
      typeText: text('claimTypeValue'),
      type: int('judgementType'),
      detail: text('judgementTypeValue'),
      refundedBy: text('judgementByValue'),
      buyerRefund: price('buyerRefundAmount'),
      compensation: price('compensationAmount'),
      shopRefund: price('sellerRefundAmount'),
      isShopAtFault: bool('isSellerViolation'),
      /** The order that makes up for it. */
      makeUpOrder: text('supplementalOrder'),
    }),
  ),
)

/** All about one claim. */
export const ClaimDetail = record({
  claim: one(Claim, 'claim_info'),
  /** For buyers; see `orderOf`. */
  order: maybe.filled(ClaimOrder, 'order_detail'),
  buyer: maybe.filled(BuyerPart, 'buyer_claim_info'),
  shop: maybe.filled(ShopPart, 'seller_claim_info'),
  station: maybe.filled(StationPart, 'station_claim_info'),
  decision: maybe.filled(Decision, 'judgement'),
  groups: maybe.filled(record(claimFields({ data: list(ClaimGroup) })), 'claim_sku'),
  /** 1 for an incident of missing products. */
  incident: maybe.filled(record(claimFields({ status: int() })), 'buyer_judgement'),
  history: list(Judgement, 'histories'),
  /** 2: a proposal is turned down by filing another claim. */
  popupAction: int('popup_action'),
  /** Why a pickup station may call it invalid. */
  refusalReasons: list(Choice, 'reasons'),
  /** For further products. */
  claimReasons: list(ClaimReason, 'reason_claim_type'),
})
export type ClaimDetail = Of<typeof ClaimDetail>

export const orderOf = ({ claim, order }: ClaimDetail): ClaimOrder | undefined =>
  careApp === 'buyer' ? order : claim.order

/** What buyers call it, in small letters. */
export const kindOf = ({ claim, buyer }: ClaimDetail): 'sự cố' | 'khiếu nại' =>
  isIncident(buyer?.data?.type) || isIncident(claim.type) ? 'sự cố' : 'khiếu nại'
