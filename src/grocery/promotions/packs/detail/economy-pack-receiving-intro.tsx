import { Divider } from '@/common/ui/kit/divider'
import type { EconomyPackDetail } from '../economy-pack-detail'

/** When a pack would be received. */
export const EconomyPackReceivingIntro = ({ pack }: { pack: EconomyPackDetail }) => (
  <>
    <section className="flex items-start justify-between gap-16 p-16">
      <h2 className="shrink-0 font-bold">Thời gian nhận hàng</h2>
      <div className="min-w-0 text-right">
        <p>{pack.dateReceiptText}</p>
        <p className="mt-2 text-12 leading-16 text-muted">{pack.dateReceiptDescription}</p>
      </div>
    </section>
    <Divider size="HorizontalFilled" />
  </>
)
