import { GroceryPicture } from './grocery-picture'

interface RemainImagesProps {
  images: readonly string[]
  maxCount: number
  size?: number
  /** The ground of the number on the last picture. */
  coverClassName?: string
}

/** The first of some products, and how many more there are. */
export const RemainImages = ({
  images,
  maxCount,
  size = 32,
  coverClassName = 'border border-surface bg-ink/50',
}: RemainImagesProps) => (
  <span className="flex shrink-0 gap-4">
    {images.slice(0, maxCount).map((image, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may come twice
      <span key={place} className="relative overflow-hidden rounded-4 bg-white">
        <GroceryPicture url={image} width={size} height={size} fit="contain" />
        {place === maxCount - 1 && images.length > maxCount && (
          <span
            className={`absolute inset-0 flex items-center justify-center rounded-4 font-bold text-white ${size > 32 ? '' : 'text-12'} ${coverClassName}`}
          >
            +{images.length - maxCount}
          </span>
        )}
      </span>
    ))}
  </span>
)
