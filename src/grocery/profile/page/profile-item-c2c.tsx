/*
 * Draws one menu item as a titled block of tiles that scroll sideways. Taps don't go back to the
 * menu: the button in the title row and the tiles each hand their own deeplink to goToUrl. A
 * message takes the place of the line under the title and appears below the tiles, but it disables
 * nothing here, unlike in ProfileItem.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { LiteHtml } from '@/grocery/base/ui/lite-html'
import { SidewaysList } from '@/grocery/base/ui/sideways-list'
import { ProfileBadge } from './profile-badge'
import type { ProfileItemEntity, ProfileSubItemEntity } from './profile-config'
import { ProfileItemMessage } from './profile-item-message'

/** The marketplace's utilities: a row of tiles, each with its own link. */
export const ProfileItemC2C = ({ item }: { item: ProfileItemEntity }) => {
  // The 48px in the tile width are the paddings 16 and 8 plus three gaps of 8. In a block 360
  // wide, four tiles get 312 / 4 = 78 each and fill it exactly; with five or more, 312 / 3.7 is
  // about 84, so the fourth is cut off at the edge and hints at scrolling.
  const { name, icon, badge, subName, message, deeplink, subItems } = item
  return (
    <section data-testid={name} className="@container pt-12 pb-16">
      <div className="flex items-center gap-8 px-16 text-body">
        <GroceryPicture url={icon} width={24} height={24} />
        <h2 className="min-w-0 grow truncate font-bold">{name}</h2>
        {badge && <ProfileBadge badge={badge} />}
        <button
          type="button"
          onClick={() => void goToUrl(deeplink)}
          className="relative shrink-0 text-info after:absolute after:-inset-12"
        >
          Xem tất cả
        </button>
      </div>
      {subName && !message && <LiteHtml html={subName} className="mt-4 pr-16 pl-48 text-12 text-muted" />}
      {/* Of more than four, the next one looks out at the edge. */}
      <SidewaysList
        className={`mt-16 gap-8 pr-8 pl-16 [--tile:calc((100cqw-48px)/var(--tiles))] ${subItems.length > 4 ? '[--tiles:3.7]' : '[--tiles:4]'}`}
      >
        {subItems.map((subItem, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: tiles may share their text
          <li key={place} className="size-(--tile) shrink-0">
            <ProfileSubItem subItem={subItem} />
          </li>
        ))}
      </SidewaysList>
      <ProfileItemMessage html={message} />
    </section>
  )
}

/**
 * Works only inside the list above, which sets --tile: the icon is 0.46 of it, about 36 for a tile
 * of 78.
 */
const ProfileSubItem = ({
  subItem: { iconUrl, text, backgroundColor, deeplink },
}: {
  subItem: ProfileSubItemEntity
}) => (
  <button
    type="button"
    onClick={() => void goToUrl(deeplink)}
    className="flex size-full flex-col items-center gap-4 rounded-8 px-2 pt-8"
    style={{ background: hexToColor(backgroundColor) }}
  >
    <GroceryPicture url={iconUrl} className="size-[calc(var(--tile)*0.46)]" />
    <span className="line-clamp-2 text-12 leading-14">{text}</span>
  </button>
)
