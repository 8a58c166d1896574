/*
 * Draws one card of the result page as a toggle button with its order amount and money back. It
 * holds no state: the page says whether it is selected, and a tap only reports back.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { ResourceImage } from '@/grocery/base/resources/resource-image'
import type { RewardEntity } from '../lucky-wheel-entity'

interface RewardCardProps {
  reward: RewardEntity
  /** Each place has its own artwork. */
  index: number
  /**
   * Sets the size, aria-pressed and the artwork together: index 0 changes from
   * img_wheel_reward_1.png to img_wheel_reward_selected_1.png, at full width instead of 93%.
   */
  isSelected: boolean
  /**
   * Adds a badge only; a recommended card isn't selected beforehand.
   */
  isRecommended: boolean
  /**
   * Also called for a card that is already selected, so the parent decides what a repeated tap
   * means.
   */
  onTap: () => void
}

/** A card with money back; the chosen one is larger. */
export const RewardCard = ({ reward, index, isSelected, isRecommended, onTap }: RewardCardProps) => (
  <button
    type="button"
    aria-pressed={isSelected}
    onClick={onTap}
    className={`relative flex flex-col items-center justify-between pt-16 pb-12 text-14 leading-16 font-bold text-white ${isSelected ? 'aspect-[109/227] w-full' : 'aspect-[109/211] w-[93%]'}`}
  >
    <ResourceImage
      name={`img_wheel_reward_${isSelected ? 'selected_' : ''}${index + 1}.png`}
      fit="fill"
      className="absolute inset-0 size-full rounded-8 shadow-[4px_4px_8px_#0000001e]"
    />
    {isRecommended && (
      <ResourceImage
        name="img_wheel_icon_recommend.png"
        alt="Nên chọn"
        width={40}
        height={28}
        className="absolute top-0 left-0"
      />
    )}
    <span className="relative" style={{ color: hexToColor(reward.orderAmountColor, '#fff') }}>
      <span className="block text-12 font-medium">Mua từ</span> {reward.orderAmountDescription}
    </span>
    <span className="relative">
      Hoàn{' '}
      <span
        className="mt-2 block text-16 leading-20"
        style={{ color: hexToColor(reward.cashBackColor, '#fff') }}
      >
        {reward.cashBackValueDescription}
      </span>
    </span>
  </button>
)
