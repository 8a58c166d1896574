/*
 * Draws one category as a button with its picture, its name on at most two lines and an optional
 * label in the corner. The highlight is carried by aria-current alone: the colours follow from it,
 * and the sheet finds the tile to scroll to by it. When not highlighted the attribute is left out,
 * since the value "false" would still match that search. Runs of spaces in a name shrink to one.
 */
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { IconEntity } from '../goods/icons'
import { GroceryPicture } from '../ui/grocery-picture'

interface TabCatProps {
  icon: IconEntity
  isHighlighted: boolean
  onTap: () => void
}

/** A category with its picture. */
export const TabCat = ({ icon: { name, image, labelImage }, isHighlighted, onTap }: TabCatProps) => (
  <button
    type="button"
    aria-current={isHighlighted || undefined}
    onClick={onTap}
    className="relative flex h-114 w-full flex-col items-center rounded-8 bg-[#fafafa] p-4 text-ink aria-current:bg-[#a61a19] aria-current:text-white"
  >
    <GroceryPicture
      url={image}
      fit="cover"
      placeholder={<ZVResourceImage image="image_default" width="100%" />}
      className="aspect-square w-full max-w-70 rounded-6"
    />
    <span className="mt-4 line-clamp-2 w-full text-12 leading-16">{name.replace(/ +/g, ' ')}</span>
    {labelImage && (
      <span className="absolute top-0 right-0">
        <GroceryPicture
          url={labelImage}
          placeholder={<ZVResourceImage image="icon_logo_zorvo" width={20} height={16} />}
          className="h-16 min-w-16"
        />
      </span>
    )}
  </button>
)
