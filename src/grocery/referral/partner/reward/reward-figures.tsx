/*
 * Draws one loaded reward as up to three cards: the sums of the period, the receiving account, and
 * a confirmation text when there is one. It only formats what it is given; loading and failures
 * are left to the page that renders it.
 */
import type { ReactNode } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import { formatCurrencyD } from '@/platform/format/money'
import type { RewardDetail } from '../partner-api'
import { PartnerPicture, PictureGround } from '../partner-picture'
import { paymentStatusOf } from '../statuses'

/** How a reward comes about, and where it goes. */
export function RewardFigures({ reward }: { reward: RewardDetail }) {
  // There is a badge for each code: '1' is in progress, '2' is complete, and anything else counts
  // as cancelled. So the status row needs no check for a missing one.
  const status = paymentStatusOf(reward.status)
  // Tax is held as a positive number and gets its minus sign here, from 1 upwards: 50000 is drawn
  // with a leading minus, while 0 stays without one. An empty confirmation leaves out its whole
  // card.
  const { tax, confirmation } = reward
  return (
    <div className="flex flex-col gap-8 p-16">
      <PictureGround name="images/bg_commission_detail.svg" color="white" className="rounded-8 p-16">
        <h2 className="font-bold">Kỳ tháng {reward.period}</h2>
        <dl className="mt-4">
          <Row label="Trạng thái">
            <b
              className="rounded-10 px-8 py-2 text-12"
              style={{ color: status.color, background: status.background }}
            >
              {status.title}
            </b>
          </Row>
          <Row label="Tổng đơn hàng">{Math.round(reward.orderCount).toLocaleString('en-US')}</Row>
          <Row label="Tổng tiền hàng">{formatCurrencyD(reward.orderAmount)}</Row>
          <Row label="Tỷ lệ thưởng">{reward.commissionRate || '0'}</Row>
          <Row label="Tổng tiền thưởng">{formatCurrencyD(reward.commission)}</Row>
          <Row label="Thuế TNCN">
            {tax >= 1 && '-'}
            {formatCurrencyD(tax)}
          </Row>
          <div className="mt-4 border-t border-line pt-4">
            <Row label="Thực nhận">
              <b>{formatCurrencyD(reward.amount)}</b>
            </Row>
          </div>
        </dl>
      </PictureGround>
      <PictureGround name="images/bg_commission_receiver.svg" color="white" className="rounded-8 p-16">
        <h2 className="font-bold">Tài khoản nhận</h2>
        <dl className="mt-4">
          <Row label="Ví Tirsel">
            <b>{reward.receiverPhone}</b>
          </Row>
        </dl>
      </PictureGround>
      {confirmation && (
        <PictureGround
          name="images/bg_confirmation_text.svg"
          color="white"
          className="flex items-center gap-12 rounded-8 p-16"
        >
          <PartnerPicture name="icons/icon57_confirmation.svg" width={57} height={57} className="shrink-0" />
          <HtmlView html={confirmation} className="min-w-0 grow text-12" />
        </PictureGround>
      )}
    </div>
  )
}

/**
 * Renders a term with its description, so it belongs inside a dl. The label keeps its width, and a
 * long value has to give way.
 */
const Row = ({ label, children }: { label: string; children: ReactNode }) => (
  <div className="flex min-h-28 items-center justify-between gap-16">
    <dt className="shrink-0 text-body">{label}</dt>
    <dd className="min-w-0 text-right">{children}</dd>
  </div>
)
