/*
 * Shows the picture, title, description and button of an empty list from what the server sent. An
 * empty title, description or button text leaves its element out.
 */
import { WideButton } from '@/common/ui/kit/buttons'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import type { EmptyEconomyPacks } from '../economy-packs-api'

interface EmptyPacksProps {
  empty: EmptyEconomyPacks
  /**
   * The explicit undefined lets PackListView hand on its own optional handler without checking it
   * first.
   */
  onButton?: (() => void) | undefined
}

/** A list without packs, in the server's words. */
export const EmptyPacks = ({ empty, onButton }: EmptyPacksProps) => {
  const { image, title, description, buttonText } = empty
  return (
    <div className="text-center">
      <GroceryPicture url={image} fit="contain" className="min-h-210 w-full" />
      <div className="flex flex-col gap-8 p-16">
        {title && <h2 className="text-16 font-medium">{title}</h2>}
        {description && <p className="text-muted">{description}</p>}
        {buttonText && <WideButton label={buttonText} onTap={onButton} className="mt-16" />}
      </div>
    </div>
  )
}
