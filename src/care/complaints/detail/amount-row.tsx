import { formatCurrencyD } from '@/platform/format/money'
import { FactRow } from '../../base/ui/fact-row'

/** An amount that counts, in red. */
export const AmountRow = ({ label, amount }: { label: string; amount: number }) => (
  <FactRow label={label} color="#EE2624">
    {formatCurrencyD(amount)}
  </FactRow>
)

/** What the buyer is to get back; nothing when that is nothing. */
export const ProposedRefund = ({ amount, paidBy }: { amount: number; paidBy?: number | undefined }) =>
  amount >= 1 && (
    <>
      <AmountRow label="Số tiền đề xuất" amount={amount} />
      {paidBy === 1 && <p className="text-warning">Lưu ý: Shop sẽ chịu chi phí chuyển khoản là 22.000đ</p>}
    </>
  )

/** What somebody wrote. */
export const Note = ({ title, text }: { title: string; text: string }) => (
  <div className="text-body">
    <b>{title}:</b>
    {text.trim() && <p className="mt-4 whitespace-pre-line wrap-anywhere">{text}</p>}
  </div>
)
