/*
 * Reads what has been said about a claim and sends the buyer's answer to an offer. Failures come
 * back as results for the caller to handle, and both answers are read as a Claim.
 */
import { segment } from '@/platform/http/address'
import { list, maybe } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { ok, type Result } from '@/platform/result/result'
import { type CareFailure, careClient } from '../../base/services/care-client'
import { careAnswer } from '../../base/services/open-care-answer'
import { Claim, Judgement } from '../base/claim'
import { claimFields } from '../base/claim-fields'

/**
 * A refusal by way of a new claim goes on only when earlier is set.
 */
export interface JudgementHistory {
  judgements: readonly Judgement[]
  /** Of the claim before this one, on the same order. */
  earlier: Judgement | undefined
}

/**
 * The first reader is for the data, the second for the metadata, where the earlier judgement is
 * called oldHistoryClaim.
 */
const HistoryAnswer = careAnswer(
  list(Judgement),
  record(claimFields({ earlier: maybe.filled(Judgement, 'oldHistoryClaim') })),
)

export async function fetchHistory(claimId: number): Promise<Result<JudgementHistory, CareFailure>> {
  const answer = await careClient('claims', { whole: true }).get(`judgement-history/${segment(claimId)}`, {
    as: HistoryAnswer,
  })
  if (answer.ok) return ok({ judgements: answer.value.data, earlier: answer.value.metaData.earlier })
  // An empty answer means nobody has said anything yet, so it becomes a successful, empty history;
  // other failures are passed on unchanged.
  return answer.failure.kind === 'empty' ? ok({ judgements: [], earlier: undefined }) : answer
}

/**
 * Accepting needs nothing beyond the claim id in the path, so no body is sent.
 */
export const sendAcceptance = (claimId: number) =>
  careClient('claims').post(`managed-claims/${segment(claimId)}/accept`, undefined, { as: Claim })

/** The service wants a whole claim beside the reason, though nothing but the reason counts. */
export const sendRefusal = (claimId: number, reason: string) =>
  careClient('claims').post(
    `managed-claims/${segment(claimId)}/deny`,
    {
      BuyerNote: reason,
      ClaimId: claimId,
      ClaimInfo: {
        ClaimType: 0,
        PhoneBy: 0,
        Reason: 0,
        Note: reason,
        AmountRefund: 0,
        JudgementBy: 0,
        BankID: 0,
        BankBranch: '',
        AccountName: '',
        AccountNumber: '',
        CardType: '',
      },
    },
    { as: Claim },
  )
