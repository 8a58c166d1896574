import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { DigitCountdown } from '@/grocery/base/countdown/digit-countdown'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import type { GameDuration, RFGameLandingPageData, RFGameRewardInfoEntity } from './landing-page-data'

interface RFGameRewardInfoProps {
  data: Pick<RFGameLandingPageData, 'decorateImage' | 'rewardInfo' | 'gameDuration'>
  onCountdownEnd: () => void
}

/** The reward, decorated, above the time that is left to get it. */
export const RFGameRewardInfo = ({
  data: { decorateImage, rewardInfo, gameDuration },
  onCountdownEnd,
}: RFGameRewardInfoProps) => (
  <section className="relative pb-26">
    <RFGameLandingPageGiftCard reward={rewardInfo} />
    <div aria-hidden="true" className="relative">
      <GroceryPicture url={decorateImage} fit="fill" placeholder={null} className="aspect-375/220 w-full" />
    </div>
    {gameDuration.label && (
      <div className="absolute inset-x-24 bottom-0">
        <RFGameDurationSection duration={gameDuration} onEnd={onCountdownEnd} />
      </div>
    )}
  </section>
)

const RFGameLandingPageGiftCard = ({ reward }: { reward: RFGameRewardInfoEntity }) => (
  <div className="absolute inset-x-43 top-18 aspect-291/155 rounded-8 bg-white p-12">
    <div className="flex h-full flex-col items-center justify-center rounded-4 border-[0.5px] border-[#ffdc83] text-center font-bold text-[#3aaa35]">
      <h2 className="text-14">{reward.title}</h2>
      <p className="mt-12 flex gap-4 text-20 leading-20 font-extrabold">
        <span className="text-[58px] leading-[0.9]">{reward.value}</span>
        {reward.currency}
      </p>
      <p className="mt-4 text-12 leading-18">{reward.description}</p>
    </div>
  </div>
)

function RFGameDurationSection({ duration, onEnd }: { duration: GameDuration; onEnd: () => void }) {
  const { iconUrl, label, remainingTime } = duration
  return (
    <div className="flex items-center justify-center rounded-full bg-white p-4">
      <GroceryPicture
        url={iconUrl}
        width={24}
        height={24}
        placeholder={<ZVResourceImage image="icon_logo_zorvo" width={24} height={24} />}
      />
      <HtmlView html={label} className="mr-6 ml-4" />
      {remainingTime > 0 && (
        <DigitCountdown
          seconds={remainingTime}
          onEnd={onEnd}
          textColor="white"
          boxColor="var(--color-brand)"
          colonColor="var(--color-brand)"
        />
      )}
    </div>
  )
}
