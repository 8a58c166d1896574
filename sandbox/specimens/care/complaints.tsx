/*
 * Shows what a shop may answer to a complaint and how it may be decided, one entry per status.
 * Each entry wraps the same sample data in the shape that `ClaimDetail.read` takes, so that the
 * views get a detail read from raw fields, with amounts and flags as texts.
 */
import type { ReactNode } from 'react'
import { ClaimDetail } from '@/care/complaints/base/claim-detail'
import { DecisionView } from '@/care/complaints/detail/decision-view'
import { ShopView } from '@/care/complaints/detail/shop-view'

const offer = {
  StoreName: 'Vườn Nhà Mai',
  SellerJudgement: 'Hoàn một phần tiền',
  SellerNoteJudgement: 'Shop xin hoàn tiền hai quả bị dập ạ.',
  BuyerRefundAmount: '90000',
  JudgementBy: '1',
  JudgementType: '5',
  JudgementTypeValue: 'Hoàn tiền',
  ExpiredDate: '2023-11-20T10:00:00',
}

const decision = {
  ClaimStatusDate: '2023-11-21T09:00:00',
  ClaimTypeValue: 'Hoàn tiền',
  JudgementTypeValue: 'Hoàn tiền một phần',
  JudgementByValue: 'Ví Tirsel',
  BuyerRefundAmount: '90000',
  SellerRefundAmount: '60000',
  IsSellerViolation: 'true',
}

/**
 * The offer stays the same for all 14 statuses, so any difference within a list comes from the
 * status alone. `isFull` tells the short list from the long one.
 */
const answers = (isFull: boolean) => (
  <ol className="flex flex-col gap-24">
    {[1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14].map((status) => (
      <li key={status} className="flex flex-col gap-12 text-14 text-body">
        <ShopView
          detail={ClaimDetail.read({ seller_claim_info: { Status: status, Data: offer } })}
          isFull={isFull}
          onHistory={() => {}}
        />
      </li>
    ))}
  </ol>
)

/**
 * Decisions are read from `judgement`, not `seller_claim_info`, have four statuses here and are
 * shown in full only.
 */
export default {
  'A shop’s answers in short': answers(false),
  'A shop’s answers': answers(true),
  Decisions: (
    <ol className="flex flex-col gap-24">
      {[1, 2, 3, 4].map((status) => (
        <li key={status} className="flex flex-col gap-12 text-14 text-body">
          <DecisionView detail={ClaimDetail.read({ judgement: { Status: status, Data: decision } })} isFull />
        </li>
      ))}
    </ol>
  ),
} satisfies Record<string, ReactNode>
