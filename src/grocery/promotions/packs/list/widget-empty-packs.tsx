/*
 * Shows an empty list's picture and, below it, whichever of title, description and button text the
 * server filled in. Without a button text there is no button, even when a handler is given.
 */
import { ZvdsBtnWide } from '@/common/ui/kit/zvds-buttons'
import { OGImage } from '@/grocery/shared/kit/og-image'
import type { EmptyEconomyPacksEntity } from '../economy-packs-api'

interface WidgetEmptyPacksProps {
  empty: EmptyEconomyPacksEntity
  /**
   * A caller may pass undefined outright, so an optional handler can be handed on as it is.
   */
  onButton?: (() => void) | undefined
}

/** A list without packs, in the server's words. */
export const WidgetEmptyPacks = ({ empty, onButton }: WidgetEmptyPacksProps) => {
  const { image, title, description, buttonText } = empty
  return (
    <div className="text-center">
      <OGImage url={image} fit="contain" className="min-h-210 w-full" />
      <div className="flex flex-col gap-8 p-16">
        {title && <h2 className="text-16 font-medium">{title}</h2>}
        {description && <p className="text-muted">{description}</p>}
        {buttonText && <ZvdsBtnWide label={buttonText} onTap={onButton} className="mt-16" />}
      </div>
    </div>
  )
}
