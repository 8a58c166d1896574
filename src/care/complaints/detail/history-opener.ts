import { openPage } from '../../base/care-pages'
import { type ClaimDetail, orderOf } from '../base/claim-detail'
import type { JudgementHistory } from './judgement-api'

/** What opens the page of what both sides have said; nothing when they haven't. The claim itself tells some of it. */
export function historyOpener(detail: ClaimDetail, history: JudgementHistory | undefined) {
  const judgements = history?.judgements.length ? history.judgements : detail.history
  if (judgements.length === 0) return undefined
  return () => openPage('judgementHistory', { judgements, orderNumber: orderOf(detail)?.number ?? '' })
}
