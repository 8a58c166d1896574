/*
 * Builds captioned React elements that show claim cards, refund notices, progress tracks and an
 * options sheet, fed with fixed answers. The elements are created once, when the module loads,
 * while showOptions runs only on a tap. Both option buttons draw on the same bank list, but the
 * plain one copies just its key and text.
 */
import type { ReactNode } from 'react'
import { CopyableText } from '@/care/base/ui/copyable-text'
import { ProgressTrack } from '@/care/base/ui/progress-track'
import { RefundNotice } from '@/care/base/ui/refund-notice'
import { showOptions } from '@/care/base/ui/show-options'
import { ClaimCards } from '@/care/incidents/claim-cards'
import { claimInfo, settlements } from '../../answers/care/claims'
import { goods } from '../../answers/grocery/goods'
import { icon } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'

const message = 'Khiếu nại của bạn <strong>đã được xử lý</strong>.'

/**
 * The key is the index as text, so Sacombank gets '1', the value that the plain button passes as
 * chosen. Reordering the names would move that choice, and the note with it.
 */
const banks = ['Vietinbank', 'Sacombank', 'Techcombank'].map((text, place) => ({
  key: String(place),
  text,
  imageUrl: icon('bank', { color: '#0F62FE' }),
  note: place === 1 ? 'Nhận tiền trong <b>24 giờ</b>' : '',
}))

/**
 * The four progress steps pass 0, 1, 2 and 4 as current: index 3 is swapped for 4. The satisfies
 * clause checks the values but keeps the literal captions in the type.
 */
export default {
  'Claims of an order': (
    <ClaimCards
      claimInfo={claimInfo(goods.slice(0, 3), ...Object.values(settlements))}
      paymentInfo={undefined}
    />
  ),
  'Refund notices': (
    <div className="flex flex-col gap-12">
      <RefundNotice message={message} />
      <RefundNotice message={message} look="warning" onDetail={() => {}} />
      <RefundNotice message={message} look="error" onDetail={() => {}} />
    </div>
  ),
  Progress: (
    <div className="flex flex-col gap-24">
      {['Đã gửi', 'Đang xử lý', 'Chờ hoàn tiền', 'Hoàn tất'].map((step, place) => (
        <ProgressTrack key={step} title="Khiếu nại" information={step} current={place === 3 ? 4 : place} />
      ))}
      <CopyableText text="KN240601" />
    </div>
  ),
  Options: (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton
        onTap={() =>
          showOptions({ title: 'Ngân hàng', options: banks, searchHint: 'Tìm ngân hàng', isConfirmed: true })
        }
      >
        With a search and a button
      </SpecimenButton>
      <SpecimenButton
        onTap={() =>
          showOptions({
            title: 'Ngân hàng',
            options: banks.map(({ key, text }) => ({ key, text })),
            chosen: '1',
          })
        }
      >
        Plain
      </SpecimenButton>
    </div>
  ),
} satisfies Record<string, ReactNode>
