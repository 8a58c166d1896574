/*
 * Shows a won gift by laying its picture and value text over a background image. The whole of the
 * props goes on to RewardReceived, which puts this picture between the texts and buttons of the
 * same play.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { ResourceImage } from '@/grocery/base/resources/resource-image'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { RewardReceived } from './reward-received'

export default function LuckyWheelGiftReceivedPage(props: ArgumentsOf<'luckyWheelGiftReceived'>) {
  // Only the first reward is shown. An empty list leaves it undefined, which the optional chaining
  // below tolerates.
  const [reward] = props.play.rewardInfo.rewards
  return (
    <RewardReceived {...props}>
      <ResourceImage name="img_gift_background.png" className="size-full" />
      <div className="absolute inset-x-12 top-16 flex flex-col items-center">
        <GroceryPicture
          url={reward?.giftImageUrl}
          width={110}
          height={110}
          placeholder={<ZVResourceImage image="image_default" width={110} height={110} />}
        />
        <p
          className="mt-4 line-clamp-2 text-center text-20 leading-24 font-bold"
          style={{ color: hexToColor(reward?.cashBackColor, '#fff') }}
        >
          {reward?.cashBackValueDescription}
        </p>
      </div>
    </RewardReceived>
  )
}
