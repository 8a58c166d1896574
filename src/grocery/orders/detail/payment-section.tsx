/*
 * Renders an order's costs as a list that can be folded. Folded, it shows the payment date, the
 * grand total and the means of payment; unfolded, the summaries and detail lines stand above the
 * total and the date is hidden. Detail lines pass through DetailRow, which picks their look and
 * explanation, and the rows end in Row, the shared pair of label and value. The fold is the only
 * state; the rest is read from the order.
 */
import { type ReactNode, useState } from 'react'
import { InfoButton } from '@/common/ui/kit/info-button'
import { HtmlView } from '@/common/ui/media/html-view'
import { GlimroBadge } from '@/grocery/base/glimro/glimro-badge'
import { GlimroInfo } from '@/grocery/base/glimro/glimro-info'
import { showGlimroDetailEarn } from '@/grocery/base/glimro/show-glimro-detail-earn'
import { openPage } from '@/grocery/base/grocery-pages'
import { nameWithCard } from '@/grocery/base/orders/payment-records'
import { TransferInfo } from '@/grocery/base/transfer/transfer-info'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { MoreToggle } from '@/grocery/base/ui/more-toggle'
import type { OrderDetail, TotalInfo } from './order-detail'

interface PaymentSectionProps {
  order: OrderDetail
  /** The time to pay the order has run out. */
  isTimedOut: boolean
}

/** What the order costs, and how it is paid. */
export function PaymentSection({ order, isTimedOut }: PaymentSectionProps) {
  // The date row needs both its label and its value; with either one empty it is left out, folded
  // or not.
  const { totalInfo, labelOrderPaymentDate, valueOrderPaymentDate, paymentInfo } = order
  // The details for a transfer show only while isTimedOut is false, so they vanish once the time
  // to pay has run out, whereas the name of the method stays.
  const { label, logo, name, card, transfer } = paymentInfo
  const [isExpanded, setIsExpanded] = useState(false)
  return (
    <section aria-label="Thanh toán" className="bg-white px-16 pt-16">
      <dl className="flex flex-col gap-12">
        {isExpanded && (
          <>
            {totalInfo.totalSummaries.map((row) => (
              <Row key={row.label + row.value} label={row.label}>
                <HtmlView html={row.value} />
              </Row>
            ))}
            {totalInfo.totalDetails.map((row) => (
              <DetailRow key={row.label + row.value} row={row} order={order} />
            ))}
          </>
        )}
        {!isExpanded && labelOrderPaymentDate && valueOrderPaymentDate && (
          <Row label={labelOrderPaymentDate}>
            <strong className="text-16">{valueOrderPaymentDate}</strong>
          </Row>
        )}
        <Row label={totalInfo.labelGrandTotal}>
          <strong className="text-16 text-brand">{totalInfo.valueGrandTotal}</strong>
        </Row>
        <Row label={label}>
          <span className="inline-flex items-center gap-4">
            {logo && (
              <GroceryPicture
                url={logo}
                width={24}
                height={24}
                placeholder={null}
                className="-my-4 shrink-0"
              />
            )}
            <strong>{nameWithCard(name, card)}</strong>
          </span>
        </Row>
      </dl>
      {transfer && !isTimedOut && (
        <div className="mt-12">
          <TransferInfo transfer={transfer} />
        </div>
      )}
      <MoreToggle isExpanded={isExpanded} onToggle={() => setIsExpanded(!isExpanded)} />
    </section>
  )
}

interface DetailRowProps {
  row: TotalInfo['totalDetails'][number]
  order: OrderDetail
}

/** Vouchers and points can be explained. */
function DetailRow({ row: { label, value, isVoucher, isGlimro }, order }: DetailRowProps) {
  // Both explanations belong to the whole order, not to the row, so two voucher lines would open
  // the same detail.
  const { voucherDetail, glimroInfo } = order
  // Tested before isGlimro, so a row with both flags is drawn as a voucher. An empty title passes
  // undefined as onExplain, and Row then shows no info button.
  if (isVoucher) {
    const explain = () => void openPage('VoucherRedeemPage', { voucher: undefined, detail: voucherDetail })
    return (
      <Row label={label} onExplain={voucherDetail.voucherForProduct.title ? explain : undefined}>
        <strong>{value}</strong>
      </Row>
    )
  }
  if (isGlimro) {
    // The order of the spreads matters: what is read from an empty object comes first, and the
    // order's own glimroInfo replaces each field that it has.
    const explain = () => void showGlimroDetailEarn({ ...GlimroInfo.read({}), ...glimroInfo })
    return (
      <Row label={label} onExplain={glimroInfo.titleEarnGlimro ? explain : undefined}>
        <GlimroBadge text={value} />
      </Row>
    )
  }
  return (
    <Row label={label}>
      <strong>{value}</strong>
    </Row>
  )
}

interface RowProps {
  label: string
  /**
   * The info button is there only when this is given.
   */
  onExplain?: (() => void) | undefined
  children: ReactNode
}

const Row = ({ label, onExplain, children }: RowProps) => (
  <div className="flex items-center justify-between gap-12">
    <dt className="flex shrink-0 items-center gap-4 text-body">
      {label}
      {onExplain && <InfoButton label={`Chi tiết ${label}`} onTap={onExplain} />}
    </dt>
    <dd className="flex min-w-0 justify-end text-right">{children}</dd>
  </div>
)
