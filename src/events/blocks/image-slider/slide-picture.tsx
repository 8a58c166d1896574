import { ImageEx } from '@/common/ui/media/image-ex'
import type { ImageItem } from '../../base/blocks/image-item'
import { useItemTap } from '../pictures/use-item-tap'

interface SlidePictureProps {
  item: ImageItem
  fit: 'fill' | 'contain' | 'cover'
  /** A copy for the eye: the keyboard passes it by. */
  isCopy?: boolean
  onTap?: () => void
}

/** A picture that fills its place and leads somewhere, or sets a reminder. */
export function SlidePicture({ item, fit, isCopy = false, onTap }: SlidePictureProps) {
  const tap = useItemTap()(item)
  const picture = <ImageEx url={item.image} alt={item.title} fit={fit} className="block size-full" />
  if (!tap) return picture
  return (
    <button
      type="button"
      tabIndex={isCopy ? -1 : 0}
      aria-label={item.title || 'Xem chi tiết'}
      className="block size-full"
      onClick={() => {
        tap()
        onTap?.()
      }}
    >
      {picture}
    </button>
  )
}
