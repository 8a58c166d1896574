import type { ReactNode } from 'react'
import { ActionArrow } from '@/common/ui/kit/action-arrow'
import type { ClaimDetail } from '../base/claim-detail'

/** A claim by those who have a say in it. */
export type ClaimPart = 'buyer' | 'shop' | 'station' | 'decision'

export const partTitles: Record<ClaimPart, string> = {
  buyer: 'Yêu cầu của tôi',
  shop: 'Phản hồi của Shop',
  station: 'Xác nhận của Grelby Station',
  decision: 'Kết quả xử lý',
}

export interface PartViewProps {
  detail: ClaimDetail
  /** All there is to tell, on a page of its own. */
  isFull: boolean
}

interface PartSectionProps {
  part: ClaimPart
  onOpen: () => void
  children: ReactNode
}

/** A part in short, under a title that opens it. */
export const PartSection = ({ part, onOpen, children }: PartSectionProps) => (
  <section className="flex flex-col gap-12 border-b border-line px-16 py-12 last:border-0">
    <h2 className="text-16 font-medium text-ink">
      <button type="button" onClick={onOpen} className="flex w-full items-center justify-between gap-8">
        {partTitles[part]}
        <ActionArrow size={20} />
      </button>
    </h2>
    {children}
  </section>
)
