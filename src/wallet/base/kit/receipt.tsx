import type { ReactNode } from 'react'
import { TicketDividePainter } from '@/common/ui/media/ticket-divide-painter'
import { formatCurrencyD } from '@/platform/format/money'

interface ReceiptProps {
  /** Above the tear line: how it ended. */
  head: ReactNode
  /** The colour of the page behind it, as a CSS colour. */
  ground?: string
  children: ReactNode
}

/** A paper ticket in two parts, notched where it is torn. */
export const Receipt = ({ head, ground = 'var(--color-surface)', children }: ReceiptProps) => (
  <section className="overflow-hidden rounded-10 bg-white">
    <div className="px-16 pt-40 pb-12 text-center">{head}</div>
    <TicketDividePainter
      circleRadius={10}
      lineColor="var(--color-line)"
      circleColor={ground}
      className="h-20"
      skipDashes={2}
    />
    <div className="px-16 pt-12 pb-16">{children}</div>
  </section>
)

export interface Detail {
  label: string
  /** A row without one isn't there. */
  value: ReactNode
}

/** What a transaction is about, row by row. */
export const Details = ({ rows }: { rows: readonly Detail[] }) => (
  <dl className="flex flex-col gap-10">
    {rows
      .filter(({ value }) => value !== undefined && value !== '')
      .map(({ label, value }) => (
        <div key={label} className="flex justify-between gap-16">
          <dt className="shrink-0 text-14 text-muted">{label}</dt>
          <dd className="min-w-0 text-right text-13 font-bold break-words">{value}</dd>
        </div>
      ))}
  </dl>
)

/** The amount of what is to be confirmed, on top of its page. */
export const AmountHeading = ({ amount, label = 'Số tiền' }: { amount: number; label?: string }) => (
  <p className="py-24 text-center">
    <span className="block text-14 text-muted">{label}</span>
    <b className="mt-4 block text-28">{formatCurrencyD(amount)}</b>
  </p>
)

/** The end of a paper slip that was torn off: it stands between what it says and the page's foot. */
export const TornEdge = ({ className = 'h-80' }: { className?: string }) => (
  <div aria-hidden="true" className={className} style={{ background: tornEdge }} />
)

// Half discs of 12 pixels, 5 apart, on a grey that fades out.
const tornEdge =
  'radial-gradient(circle at 6px 6px, #efefef 5.5px, transparent 6px) -6px 0 / 17px 6px repeat-x, linear-gradient(#efefef 10%, white 50%) 0 6px no-repeat'
