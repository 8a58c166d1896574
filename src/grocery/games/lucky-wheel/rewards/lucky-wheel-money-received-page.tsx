/*
 * Shows won money as a picture with the amount written over its lower part, and leaves the texts
 * and buttons around it to RewardReceived.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { ResourceImage } from '@/grocery/base/resources/resource-image'
import { RewardReceived } from './reward-received'

/** Money, which is in the buyer's wallet by now. */
export default function LuckyWheelMoneyReceivedPage(props: ArgumentsOf<'luckyWheelMoneyReceived'>) {
  // The first reward stands for the whole win; it is undefined for an empty list, hence the
  // optional chaining.
  const [reward] = props.play.rewardInfo.rewards
  return (
    <RewardReceived {...props}>
      <ResourceImage name="img_wheel_money_reward.png" className="size-full" />
      <p
        className="absolute inset-x-0 bottom-32 text-center text-20 leading-24 font-bold"
        style={{ color: hexToColor(reward?.cashBackColor, '#fff') }}
      >
        Nhận {reward?.cashBackValueDescription}
      </p>
    </RewardReceived>
  )
}
