/*
 * Draws the buyer's picture as a circle, alone or, with onTap, inside a button with a camera
 * badge.
 */
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'

interface ProfileAvatarProps {
  url: string
  size: number
  /** The buyer changes the picture. */
  onTap?: () => void
}

export function ProfileAvatar({ url, size, onTap }: ProfileAvatarProps) {
  // Has the same size as the picture, so that the layout doesn't shift when one takes the place of
  // the other.
  const unknown = <ZVResourceImage image="icon24_avatar_profile_default" width={size} height={size} />
  const picture = (
    <span className="block overflow-hidden rounded-full bg-white">
      <GroceryPicture url={url} width={size} height={size} fit="cover" placeholder={unknown} />
    </span>
  )
  // Without onTap there must be no button, or the small picture in the bar would be announced as
  // something to tap.
  if (!onTap) return picture
  return (
    <button type="button" aria-label="Đổi ảnh đại diện" onClick={onTap} className="relative shrink-0">
      {picture}
      <span className="absolute right-0 bottom-0 flex size-24 items-center justify-center rounded-full bg-white shadow-sm">
        <ZVResourceImage image="icon16_camera_create" width={16} height={16} />
      </span>
    </button>
  )
}
