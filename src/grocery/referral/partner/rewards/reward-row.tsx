/*
 * Draws one period's reward as a button with a coloured dot, the month and the amount. A reward
 * with an empty id is dimmed and disabled, and rewardColourOf gives its dot no colour.
 */
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { formatCurrencyD } from '@/platform/format/money'
import type { Reward } from '../partner-api'
import { rewardColourOf } from '../statuses'

interface RewardRowProps {
  reward: Reward
  /**
   * Gets the reward's id, which is never empty, since a row without one can't be tapped.
   */
  onTap: (id: string) => void
}

/** What the partner got for a period. Where that was nothing, there is nothing to open. */
export const RewardRow = ({ reward, onTap }: RewardRowProps) => (
  <button
    type="button"
    disabled={reward.id === ''}
    onClick={() => onTap(reward.id)}
    className="flex h-48 w-full items-center gap-12 bg-white px-16"
    style={{ opacity: reward.id === '' ? 0.4 : undefined }}
  >
    <span className="size-16 shrink-0 rounded-full" style={{ background: rewardColourOf(reward)?.color }} />
    <span className="min-w-0 grow truncate text-left">Tháng {reward.period}</span>
    <b>{formatCurrencyD(reward.amount)}</b>
    <ZVResourceImage image="icon24_chevron_right" width={24} height={24} />
  </button>
)
