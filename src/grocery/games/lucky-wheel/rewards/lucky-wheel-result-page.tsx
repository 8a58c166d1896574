/*
 * Lets the buyer choose one of the won cards and sends that choice to the server. A tap on a card
 * only marks it, and the choice can change until the button below sends it. Success leads home; a
 * failure shows a popup and keeps the page with its selection. Going back brings up a reminder
 * that no card has been picked yet.
 */
import { useRef, useState } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import { gender, genderTitle } from '@/grocery/base/core/grocery-shared'
import { openHome } from '@/grocery/base/core/use-way-home'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { LKButton } from '../kit/lk-button'
import { disconnected, useLKPopUp } from '../kit/use-lk-pop-up'
import { pickReward } from '../lucky-wheel-api'
import { RewardCard } from './reward-card'
import { RewardFrame } from './reward-frame'

/** Cards with money back on a later order, of which the buyer picks one. */
export default function LuckyWheelResultPage(props: ArgumentsOf<'luckyWheelResult'>) {
  const { rewardInfo, campaignId, rulesHtml } = props
  const { description, rewards, indexRecommend } = rewardInfo
  // An index into rewards, with -1 for no choice yet. It makes the button look disabled, and pick
  // finds no reward at -1 and returns.
  const [selected, setSelected] = useState(-1)
  // A ref changes at once, while state would wait for the next render, so a quick second tap sends
  // no second request.
  const isPicking = useRef(false)
  const showLKPopUp = useLKPopUp()

  const pick = async () => {
    const reward = rewards[selected]
    if (!reward || isPicking.current) return
    isPicking.current = true
    const answer = await pickReward(reward.id, campaignId)
    // Released before the answer is looked at, so that after a failure the same card can be sent
    // again.
    isPicking.current = false
    if (answer.ok) openHome()
    else await showLKPopUp(disconnected())
  }

  return (
    <RewardFrame
      rulesHtml={rulesHtml}
      onBack={() => void showLKPopUp({ title: 'notification', message: reminder() })}
      banner={`img_wheel_refund_${rewards[0]?.cashBackPercent ?? 0}.png`}
    >
      <HtmlView html={description} className="mt-16 px-38 text-center leading-20 text-body" />
      <ul className="mt-16 flex aspect-[3/2.2] w-full shrink-0 items-center justify-evenly px-8">
        {rewards.map((reward, index) => (
          <li key={reward.id} className="flex w-[calc((100%-16px)/3)] justify-center">
            <RewardCard
              reward={reward}
              index={index}
              isSelected={index === selected}
              isRecommended={index === indexRecommend}
              onTap={() => setSelected(index)}
            />
          </li>
        ))}
      </ul>
      <LKButton
        label="CHỌN THẺ"
        style={selected < 0 ? 'disable' : 'primary'}
        onTap={() => void pick()}
        className="mt-16 mb-24 shrink-0 px-24"
      />
    </RewardFrame>
  )
}

const reminder = () =>
  `<b>${gender()} chưa chọn thẻ hoàn tiền</b><br>Chọn 1 thẻ trước khi mua đơn hàng để được hoàn tiền ${genderTitle()} nhé.`
