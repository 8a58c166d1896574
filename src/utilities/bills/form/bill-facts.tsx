import type { Bill } from '../../base/orders/bill'
import { codeLabelOf } from '../bill-kind'

/** Whose bill it is; what isn't known is left out. */
export function BillFacts({ kind, bill }: { kind: string; bill: Bill | undefined }) {
  const rows = [
    ['Nhà cung cấp', bill?.providerName],
    ['Khách hàng', bill?.customerName],
    [codeLabelOf(kind), bill?.customerId],
    ['Địa chỉ', bill?.address],
  ] as const
  return (
    <dl className="flex flex-col gap-12 text-14 text-utility-ink">
      {rows.map(([name, value]) => value && <BillFact key={name} name={name} value={value} />)}
    </dl>
  )
}

export const BillFact = ({ name, value }: { name: string; value: string }) => (
  <div className="flex justify-between gap-12">
    <dt>{name}</dt>
    <dd className="w-1/2 shrink-0 break-words text-right">{value}</dd>
  </div>
)
