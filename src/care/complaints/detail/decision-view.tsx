/*
 * Shows the outcome once the decision has status 3, and until then or otherwise a single row
 * telling where the claim stands. The short form has the kind of remedy and its detail; isFull
 * adds time, amounts and the way of refunding.
 */
import { FactRow } from '../../base/ui/fact-row'
import { timeText } from '../base/time-text'
import { AmountRow } from './amount-row'
import type { PartViewProps } from './part-section'

/** What customer care has decided. */
export function DecisionView({ detail: { claim, decision }, isFull }: PartViewProps) {
  if (!decision) return null
  const { status, data } = decision
  if (status !== 3) {
    // The times differ in origin: a cancellation takes the decision's own, a closing the claim's
    // last update.
    const texts: Readonly<Record<number, string>> = {
      1: 'Đơn hàng đang trong quá trình xử lý khiếu nại',
      2: `Khiếu nại đã được bạn hủy vào lúc ${timeText(data?.time)}`,
      4: `Khiếu nại đã được đóng vào lúc ${timeText(claim.updatedAt)}`,
    }
    return <FactRow label="Trạng thái">{texts[status]}</FactRow>
  }
  // Missing data counts as zero on both sides, which hides both amount rows.
  const { buyerRefund = 0, shopRefund = 0 } = data ?? {}
  return (
    <>
      {isFull && <FactRow label="Thời gian">{timeText(data?.time)}</FactRow>}
      <FactRow label="Hình thức xử lý">{data?.typeText}</FactRow>
      <FactRow label="Chi tiết">{data?.detail}</FactRow>
      {isFull && (
        <>
          {buyerRefund > 0 && <AmountRow label="Số tiền chuyển cho người mua" amount={buyerRefund} />}
          {shopRefund > 0 && <AmountRow label="Số tiền chuyển cho người bán" amount={shopRefund} />}
          <FactRow label="Hình thức hoàn tiền">{data ? data.refundedBy : 'Không hoàn tiền'}</FactRow>
          {data?.isShopAtFault && <b>Lỗi của người bán</b>}
        </>
      )}
    </>
  )
}
