/*
 * Stacks the layers of a reward page: background, app bar, scrolling content and confetti. The bar
 * stands outside the scrolling column and so stays in place. The confetti comes last to lie on
 * top, and lets taps through to the page.
 */
import type { ReactNode } from 'react'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { ResourceImage } from '@/grocery/base/resources/resource-image'
import { ClaimRewardAppBar } from '../kit/claim-reward-app-bar'
import { CelebrationBurst } from './celebration-burst'

interface RewardFrameProps {
  rulesHtml: string
  /**
   * Reaches the app bar through the rest props, as rulesHtml does; any further prop not taken out
   * by name would go there too.
   */
  onBack?: () => void
  /** The picture over the upper edge of the congratulation. */
  banner: string
  /**
   * Follows the heading in the scrolling column.
   */
  children: ReactNode
}

/** The festive ground of the pages that show what was won. */
export const RewardFrame = ({ banner, children, ...appBar }: RewardFrameProps) => (
  <main className="relative flex size-full flex-col bg-[#ffeabd]">
    <div aria-hidden="true" className="absolute inset-0">
      <ResourceImage name="img_wheel_bg_pick_reward_page.png" fit="cover" className="size-full" />
    </div>
    <div className="relative">
      <ClaimRewardAppBar {...appBar} />
    </div>
    <div className="relative flex min-h-0 flex-1 flex-col items-center overflow-y-auto pb-[env(safe-area-inset-bottom)]">
      <h1 className="relative mt-16 flex h-70 w-full shrink-0 justify-center">
        <ZVResourceImage image="img_wheel_congrat" width={342} height={70} />
        <ResourceImage name={banner} alt="Chúc mừng" className="absolute inset-x-0 top-0 w-full" />
      </h1>
      {children}
    </div>
    <CelebrationBurst />
  </main>
)
