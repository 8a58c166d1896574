/*
 * Builds a map of labelled React nodes that show the lucky wheel's buttons, lights, cards, popup
 * and pages. The wheel's data is loaded once while the module is evaluated, and the winners and
 * play guide depend on that load. The reward entries run on the sample object written here, so
 * they stay usable when the load fails. Pages and the popup are wrapped in a button, which puts
 * off their opening until a tap.
 */
import { type ReactNode, useState } from 'react'
import { openPage } from '@/grocery/base/grocery-pages'
import { LKButton } from '@/grocery/games/lucky-wheel/kit/lk-button'
import { disconnected, useLKPopUp } from '@/grocery/games/lucky-wheel/kit/use-lk-pop-up'
import { loadLuckyWheel } from '@/grocery/games/lucky-wheel/load-lucky-wheel'
import { LuckyWheelPlay, RewardInfo } from '@/grocery/games/lucky-wheel/lucky-wheel-entity'
import { LKLights } from '@/grocery/games/lucky-wheel/main/lk-lights'
import { PlayGuide } from '@/grocery/games/lucky-wheel/main/play-guide'
import { WinnersTicker } from '@/grocery/games/lucky-wheel/main/winners-ticker'
import { RewardCard } from '@/grocery/games/lucky-wheel/rewards/reward-card'
import { rootNavigator } from '@/platform/navigation/navigator'

/**
 * A top-level await holds back every module that imports this one until the load settles. A result
 * that isn't ok becomes undefined, so only the entries guarded by wheel turn empty.
 */
const loaded = await loadLuckyWheel()
const wheel = loaded.ok ? loaded.value : undefined

const reward = {
  id: '1',
  cash_back_percent: '30',
  order_amount_description: '200.000đ',
  cash_back_value_description: '60.000đ',
}
/**
 * Kept in the snake_case form the readers take, because it is read twice: inside a play as
 * reward_info, and alone as RewardInfo. The second reward overrides the id, since Cards uses ids
 * as React keys.
 */
const rewardInfo = {
  description: 'Chị đã quay trúng <b>một phần thưởng</b>',
  sub_description: 'Xem cách nhận thưởng',
  rewards: [reward, { ...reward, id: '2' }],
  bottom_sheet_info: { title: 'Nhận thưởng', description: 'Phần thưởng được giữ trong 7 ngày.' },
  buttons: [{ label: 'QUAY TIẾP', is_primary: '1' }],
}
const rulesHtml = wheel?.rulesHtml ?? ''
const win = { play: LuckyWheelPlay.read({ reward_info: rewardInfo }), rulesHtml }
const cards = RewardInfo.read(rewardInfo)

export default {
  Buttons: (
    <div className="flex gap-8">
      <LKButton label="QUAY" onTap={() => {}} />
      <LKButton label="ĐI CHỢ" style="secondary" onTap={() => {}} />
      <LKButton label="CHỌN" style="disable" onTap={() => {}} />
    </div>
  ),
  'Lights, blinking': (
    <div className="relative size-200 rounded-full bg-[#b5331a]">
      <LKLights isBlinking />
    </div>
  ),
  Winners: wheel && <WinnersTicker winners={wheel.buyerWinnings} />,
  'Play guide': wheel && (
    <PlayGuide
      guide={wheel.playGuide}
      onCountdownEnd={() => {}}
      onButtonTap={({ action }) => alert(action)}
    />
  ),
  'Reward cards': <Cards />,
  'Popup, failure': <Opener open={() => rootNavigator.push(<FailurePage />)} />,
  'Page: wheel': <Opener open={() => openPage('luckyWheelLoading')} />,
  'Page: rules': <Opener open={() => openPage('luckyWheelRules', { rulesHtml })} />,
  'Page: cards to pick': (
    <Opener open={() => openPage('luckyWheelResult', { rewardInfo: cards, campaignId: 12, rulesHtml })} />
  ),
  'Page: money won': <Opener open={() => openPage('luckyWheelMoneyReceived', win)} />,
  'Page: gift won': <Opener open={() => openPage('luckyWheelGiftReceived', win)} />,
} satisfies Record<string, ReactNode>

/**
 * The unknown return type accepts callbacks that return a promise as well as those that return
 * nothing; void drops either result.
 */
function Opener({ open }: { open: () => unknown }) {
  return (
    <button
      type="button"
      onClick={() => void open()}
      className="h-48 w-full rounded-8 bg-brand-tint text-brand"
    >
      Mở ra
    </button>
  )
}

/** Popups open above a page. */
function FailurePage() {
  // A hook can run only while a component renders, so the popup needs this pushed page and can't
  // be opened straight from the map.
  const showLKPopUp = useLKPopUp()
  return (
    <main className="size-full bg-[#438719] p-16">
      <Opener open={() => showLKPopUp(disconnected())} />
    </main>
  )
}

function Cards() {
  // Holds a position, not an id. The first card starts selected, while index 1 stays recommended
  // whatever is tapped, so tapping the second card shows both marks together.
  const [selected, setSelected] = useState(0)
  return (
    <div className="flex w-300 items-center gap-8">
      {cards.rewards.map((item, index) => (
        <RewardCard
          key={item.id}
          reward={item}
          index={index}
          isSelected={index === selected}
          isRecommended={index === 1}
          onTap={() => setSelected(index)}
        />
      ))}
    </div>
  )
}
