import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import type { EconomyPackEntity } from '../economy-pack-entity'

/** How much a pack saves. */
export const SavingBadge = ({
  savingIcon,
  savingText,
}: Pick<EconomyPackEntity, 'savingIcon' | 'savingText'>) =>
  (savingIcon || savingText) && (
    <p className="mb-4 flex items-center gap-4 text-12 leading-16 font-bold text-brand">
      {savingIcon && (
        <GroceryPicture url={savingIcon} placeholder={null} width={16} height={16} className="shrink-0" />
      )}
      {savingText}
    </p>
  )
