/*
 * Draws a menu item's label in the colours that the server sends as hex texts.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import type { BadgeEntity } from './profile-config'

/** A coloured label behind the name of a menu item. */
export const ProfileBadge = ({
  badge: { iconUrl, text, backgroundColor, textColor },
}: {
  /**
   * Empty texts count as absent: no iconUrl leaves out the icon, and no textColor gives the muted
   * colour instead of a converted one.
   */
  badge: BadgeEntity
}) => (
  <span
    className="flex shrink-0 items-center gap-8 rounded-full px-12 py-4 font-bold"
    style={{
      background: hexToColor(backgroundColor, 'white'),
      color: textColor ? hexToColor(textColor, 'white') : 'var(--color-muted)',
    }}
  >
    {iconUrl && <GroceryPicture url={iconUrl} width={16} height={16} fit="cover" />}
    {text}
  </span>
)
