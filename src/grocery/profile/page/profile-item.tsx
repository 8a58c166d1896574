/*
 * Draws an ordinary row of the menu as one button and leaves what a tap does to the caller. An
 * empty message is the sign that the item can be used; other text disables the button, hides
 * subName and appears underneath.
 */
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { LiteHtml } from '@/grocery/base/ui/lite-html'
import { ProfileBadge } from './profile-badge'
import type { ProfileItemEntity } from './profile-config'
import { ProfileItemMessage } from './profile-item-message'

interface ProfileItemProps {
  item: ProfileItemEntity
  /**
   * Isn't called while the item has a message, as a disabled button gives no click.
   */
  onTap: () => void
}

/** A row of the menu. One with a message can't be used now. */
export const ProfileItem = ({ item, onTap }: ProfileItemProps) => {
  const { name, icon, badge, subName, message } = item
  // The message is a sibling of the button, not its child, so that links in it can still be tapped
  // while the button is disabled.
  return (
    <>
      <button
        type="button"
        data-testid={name}
        disabled={message !== ''}
        onClick={onTap}
        className="w-full px-16 py-12 text-left text-body active:bg-surface disabled:bg-transparent disabled:text-faint"
      >
        <span className="flex items-center gap-8">
          <GroceryPicture url={icon} width={24} height={24} />
          <span className="min-w-0 grow truncate">{name}</span>
          {badge && <ProfileBadge badge={badge} />}
          <ZVResourceImage image="icon24_chevron_right" width={12} height={12} iconColor="currentColor" />
        </span>
        {subName && !message && <LiteHtml html={subName} className="mt-4 pl-32 text-12 text-muted" />}
      </button>
      <ProfileItemMessage html={message} />
    </>
  )
}
