import { formatAmountText } from '@/platform/format/money'
import { billTitleOf, isLoan } from '../bill-kind'
import { type FoundBills, firstBill } from '../found-bills'
import { BillFact, BillFacts } from './bill-facts'
import { Card } from './card'

/** What was found for the customer's code. */
export function BillCard({ kind, found }: { kind: string; found: FoundBills }) {
  const bill = firstBill(found)
  return (
    <Card title={billTitleOf(kind)}>
      <BillFacts kind={kind} bill={bill} />
      {!found.isPrepaid && (
        <dl className="mt-12 flex flex-col gap-12 empty:hidden">
          {found.bills.map(({ month = '', amount, maxAmount }, place) => (
            <BillFact
              // biome-ignore lint/suspicious/noArrayIndexKey: two may be for the same month
              key={place}
              name={`Kỳ hóa đơn ${month}`}
              value={formatAmountText((isLoan(kind) ? bill?.maxAmount : amount) ?? maxAmount ?? '')}
            />
          ))}
        </dl>
      )}
    </Card>
  )
}
