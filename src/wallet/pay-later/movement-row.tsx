import { DateTime } from '@/platform/format/date-time'
import { formatCurrencyD } from '@/platform/format/money'
import type { Movement } from './pay-later-api'

/** Money that came into the credit or left it. */
export const MovementRow = ({ title, createdDate, amount = 0, direction }: Movement & { title: string }) => (
  <article className="mx-16 flex items-start gap-12 border-line border-b py-12">
    <div className="min-w-0 grow">
      <h3 className="text-14 font-medium">{title}</h3>
      <p className="mt-4 text-12 text-muted">{DateTime.parse(createdDate)?.format('HH:mm - dd/MM/yyyy')}</p>
    </div>
    <b className={`shrink-0 text-14 ${direction === 1 ? 'text-success' : ''}`}>
      {direction === 1 ? '+' : '-'}
      {formatCurrencyD(amount)}
    </b>
  </article>
)
