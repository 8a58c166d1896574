import { GlimroBadge } from '@/grocery/base/glimro/glimro-badge'
import type { GlimroInfo } from '@/grocery/base/glimro/glimro-info'
import { formatCurrencyD } from '@/platform/format/money'

interface GlimroAvailableProps {
  glimro: Pick<GlimroInfo, 'glimroMax' | 'glimroMaxString' | 'glimroVndConvert'>
  /** Of the value in money. */
  className: string
}

/** The most points that the order takes, and what they are worth. */
export const GlimroAvailable = ({ glimro, className }: GlimroAvailableProps) => (
  <span className="flex min-w-0 items-center gap-4">
    <GlimroBadge text={glimro.glimroMaxString} />
    <span className={`shrink-0 text-11 ${className}`}>
      ({formatCurrencyD(glimro.glimroMax * glimro.glimroVndConvert)})
    </span>
  </span>
)
