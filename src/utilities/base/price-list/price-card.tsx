import type { ReactNode, Ref } from 'react'
import { BaseCard } from '@/common/ui/kit/base-card'

interface PriceCardProps {
  title?: string
  /** Why nothing can be ordered yet. */
  error?: string
  children: ReactNode
  ref?: Ref<HTMLElement>
}

/** Where the buyer chooses a price. */
export const PriceCard = ({ title = 'Chọn mệnh giá', error, children, ref }: PriceCardProps) => (
  <section ref={ref} aria-label={title}>
    <BaseCard className="p-12 text-utility-ink">
      <h2 className="mb-12 font-bold text-14">{title}</h2>
      {error && (
        <p role="alert" className="-mt-4 mb-8 text-12 text-primary">
          {error}
        </p>
      )}
      {children}
    </BaseCard>
  </section>
)
