import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { Scroller } from '@/common/ui/scroll/scroller'
import { GlimroBadge } from '@/grocery/base/glimro/glimro-badge'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { formatCurrency } from '@/platform/format/money'
import type { TransactionItemEntity } from './transactions-api'

/** All about one transaction of the buyer's points. */
export const GlimroTransactionDetailPage = ({ transaction }: { transaction: TransactionItemEntity }) => (
  <main className="flex size-full flex-col bg-surface">
    <PageBar title="Chi tiết giao dịch" />
    <div className="min-h-0 grow">
      <Scroller className="flex flex-col gap-8 p-8 pb-[max(8px,env(safe-area-inset-bottom))]">
        <section className="flex flex-col items-center gap-8 rounded-8 bg-white px-48 py-24 text-center">
          <p className="flex items-center gap-4 rounded-full bg-success-tint py-4 pr-12 pl-8 text-12">
            <ZVResourceImage image="icon24_tick_circle" width={16} height={16} />
            {transaction.transactionResult}
          </p>
          <GlimroBadge text={formatCurrency(transaction.glimroAmount)} />
          <h2 className="font-bold text-info">{transaction.transactionName}</h2>
          <p className="text-12 text-muted">{transaction.transactionTime}</p>
        </section>
        {transaction.informations.length > 0 && (
          <dl className="divide-y divide-line rounded-8 bg-white px-16">
            {transaction.informations.map(({ label, value, isOrderDetail }) => (
              <div key={label} className="flex justify-between gap-16 py-12">
                <dt className="text-muted">{label}</dt>
                <dd className="max-w-180 text-right font-bold">
                  {isOrderDetail ? (
                    <button
                      type="button"
                      className="line-clamp-2 w-full text-right text-info underline"
                      onClick={() => void goToUrl(transaction.orderDetails)}
                    >
                      {value}
                    </button>
                  ) : (
                    <span className="line-clamp-2">{value}</span>
                  )}
                </dd>
              </div>
            ))}
          </dl>
        )}
      </Scroller>
    </div>
  </main>
)
