/*
 * Lays out the buyer's request as rows: reason and demand in the short form, and with isFull also
 * the date, the note, the evidence and, at buyer status 1, the proposed refund.
 */
import { FactRow } from '../../base/ui/fact-row'
import { EvidenceStrip } from '../base/evidence-strip'
import { timeText } from '../base/time-text'
import { Note, ProposedRefund } from './amount-row'
import type { PartViewProps } from './part-section'

/** What the buyer has asked for. */
export function BuyerView({ detail: { buyer, claim }, isFull }: PartViewProps) {
  const data = buyer?.data
  // Without the buyer's data the whole part stays empty, the date of the claim included.
  if (!data) return null
  return (
    <>
      {isFull && <FactRow label="Ngày khiếu nại">{timeText(claim.createdAt)}</FactRow>}
      <FactRow label="Lý do">{data.reason}</FactRow>
      <FactRow label="Yêu cầu">{data.typeText}</FactRow>
      {isFull && (
        <>
          {buyer.status === 1 && <ProposedRefund amount={data.amount} paidBy={data.paidBy} />}
          <Note title="Nội dung" text={data.detail} />
          {data.evidences.length > 0 && <EvidenceStrip evidences={data.evidences} />}
        </>
      )}
    </>
  )
}
