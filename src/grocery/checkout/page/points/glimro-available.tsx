import type { GlimroInfoEntity } from '@/grocery/shared/glimro/glimro-info-entity'
import { GlimroWidget } from '@/grocery/shared/glimro/glimro-widget'
import { formatCurrencyD } from '@/platform/format/money'

interface GlimroAvailableProps {
  glimro: Pick<GlimroInfoEntity, 'glimroMax' | 'glimroMaxString' | 'glimroVndConvert'>
  /** Of the value in money. */
  className: string
}

/** The most points that the order takes, and what they are worth. */
export const GlimroAvailable = ({ glimro, className }: GlimroAvailableProps) => (
  <span className="flex min-w-0 items-center gap-4">
    <GlimroWidget text={glimro.glimroMaxString} />
    <span className={`shrink-0 text-11 ${className}`}>
      ({formatCurrencyD(glimro.glimroMax * glimro.glimroVndConvert)})
    </span>
  </span>
)
