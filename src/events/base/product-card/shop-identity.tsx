/*
 * Draws a seller's line in one of two sizes, 40 or 24 high, with or without a picture. The style
 * picks the size, the picture and the indents; the name is cut to one line in all of them.
 */
import { Avatar } from '@/common/ui/kit/avatar'
import { ClampedText } from '@/common/ui/kit/clamped-text'

export type ShopIdentityStyle =
  | 'smallAvatarWithIconBadge'
  | 'bigAvatarWithIconBadge'
  | 'bigAvatarWithIconBadgeAddress'
  | 'noAvatarWithIconBadge'

interface ShopIdentityProps {
  style: ShopIdentityStyle
  avatarUrl: string
  shopName: string
}

/** Who sells: the shop's picture and name on one line. The big forms keep room for more below the name. */
export function ShopIdentity({ style, avatarUrl, shopName }: ShopIdentityProps) {
  // Goes by the start of the style's name, so a new style beginning with "big" takes the tall
  // form. Only that form gets the yellow dot on the picture, and its two styles are drawn alike.
  const isBig = style.startsWith('big')
  return (
    <div className={`flex gap-8 bg-white ${isBig ? 'h-40 items-start' : 'h-24 items-center'}`}>
      {style !== 'noAvatarWithIconBadge' && (
        <div className="relative shrink-0">
          <Avatar imageUrl={avatarUrl} name={shopName} isSmallAvatarSize={!isBig} />
          {isBig && (
            <span className="absolute right-0 bottom-0 size-12 rounded-full border-2 border-white bg-[#ffc600]" />
          )}
        </div>
      )}
      <div
        className={`min-w-0 pr-12 ${isBig ? 'pt-3' : ''} ${style === 'noAvatarWithIconBadge' ? 'pl-8' : ''}`}
      >
        <ClampedText className="text-14 font-bold text-body" maxLines={1}>
          {shopName}
        </ClampedText>
      </div>
    </div>
  )
}
