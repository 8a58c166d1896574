/*
 * Shows small display pieces side by side: badges, avatars, text with an emoji, star ratings and
 * framed images. Nothing here keeps state; the two shared pictures are made once at module load
 * and passed in wherever a case needs one. Cases mostly come in pairs that differ in one prop, so
 * its effect can be compared.
 */
import { Avatar } from '@/common/ui/kit/avatar'
import { NumberBadge, SmallBadgeLabel } from '@/common/ui/kit/badges'
import { EmojiText } from '@/common/ui/kit/emoji-text'
import { FramedImage, type ImageRatio } from '@/common/ui/kit/framed-image'
import { RatingBar, StarRating } from '@/common/ui/kit/star-rating'
import { emoji } from '../../pictures'

const shop = emoji('convenience-store', { background: '#fef6f1' })
/**
 * At 320 by 180 this picture has the proportions 16:9, unlike the shop picture, which is made
 * without a size.
 */
const basket = emoji('shopping-cart', { background: '#eaf6ee', width: 320, height: 180 })

/**
 * The type rejects a misspelt ratio, but it doesn't notice one that is left out, so a new ratio
 * has to be added here by hand. The names also serve as keys and must not repeat.
 */
const ratios: ImageRatio[] = [
  'ZvdsImageCircle',
  'ZvdsImage11',
  'ZvdsImage916',
  'ZvdsImage43',
  'ZvdsImage41',
  'ZvdsImage169',
  'ZvdsImage329',
  'ZvdsImage649',
]

/**
 * The avatars cover a full name, a single short word and an empty name, with and without a
 * picture. Ratings use different scales: 7.5 out of 10 is the same share as 3.75 out of 5. The two
 * RatingBar values, 4.3 and 4.6, lie on either side of a half star. An empty imageUrl stands for a
 * missing picture in the frames.
 */
export default {
  'NumberBadge, SmallBadgeLabel': (
    <div className="flex items-center gap-12">
      <NumberBadge number="3" />
      <NumberBadge number="12" />
      <SmallBadgeLabel label="Yêu thích" backgroundColor="var(--color-brand)" textColor="white" />
      <SmallBadgeLabel
        label="Đã dùng"
        backgroundColor="var(--color-surface)"
        textColor="var(--color-muted)"
      />
    </div>
  ),
  Avatar: (
    <div className="flex items-center gap-12">
      <Avatar name="Tiệm Nhà Mộc" imageUrl={shop} />
      <Avatar name="Tiệm Nhà Mộc" />
      <Avatar name="Ổi" />
      <Avatar name="Vườn rau" imageUrl="https://pictures.zorvo.example/emoji/none.svg" />
      <Avatar name="Tiệm Nhà Mộc" imageUrl={shop} isSmallAvatarSize />
      <Avatar name="Tiệm Nhà Mộc" isSmallAvatarSize />
      <Avatar name="" isSmallAvatarSize />
    </div>
  ),
  EmojiText: (
    <div className="flex w-160 flex-col gap-12">
      <EmojiText text="Cam sành Hà Giang loại một, túi hai ký, giao ngay trong ngày" />
      <EmojiText
        text="Cam sành Hà Giang loại một, túi hai ký, giao ngay trong ngày"
        image={emoji('tangerine')}
        imageWidth={16}
      />
    </div>
  ),
  'StarRating, RatingBar': (
    <div className="flex flex-col items-start gap-12">
      <StarRating rating={7.5} maxRating={10} starSize={11} />
      <StarRating
        rating={4.5}
        maxRating={5}
        starSize={20}
        starSpacing={1}
        showMaxRating
        labelStyle="rounded-16 bg-[#13babd] text-20 font-bold text-white"
        duration={1500}
      />
      <StarRating rating={3.5} maxRating={5} starSize={20} showLabel={false} />
      <RatingBar rating={4.3} />
      <RatingBar rating={4.6} />
    </div>
  ),
  'FramedImage, without a picture': (
    <div className="flex flex-wrap items-start gap-12">
      {ratios.map((ratio) => (
        <FramedImage key={ratio} ratio={ratio} sizeWidth={72} imageUrl="" />
      ))}
      <FramedImage ratio="ZvdsImage11" sizeWidth={24} imageUrl="" />
    </div>
  ),
  'FramedImage, with a picture': (
    <div className="flex items-start gap-12">
      <FramedImage ratio="ZvdsImage169" sizeWidth={240} imageUrl={basket} />
      <FramedImage ratio="ZvdsImageCircle" sizeWidth={72} imageUrl={shop} />
    </div>
  ),
}
