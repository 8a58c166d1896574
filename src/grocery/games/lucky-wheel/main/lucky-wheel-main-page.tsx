/*
 * Shows the wheel, the buyer's turns, the latest winners and the steps that earn more turns. The
 * bloc holds the state and useLuckyWheel supplies the actions on it, while the controller moves
 * the wheel's element directly, without rendering. A turn can begin at the centre button or at a
 * step of the guide; both go through play(). The status then decides what is dimmed, locked and
 * blinking until the turn has been dealt with.
 */
import { useState } from 'react'
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { HtmlView } from '@/common/ui/media/html-view'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { isLogin } from '@/grocery/base/core/buyer'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { ResourceImage } from '@/grocery/base/resources/resource-image'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { ClaimRewardAppBar } from '../kit/claim-reward-app-bar'
import { LKButton } from '../kit/lk-button'
import { LKLights } from './lk-lights'
import { LuckyWheelBloc } from './lucky-wheel-bloc'
import { PlayGuide } from './play-guide'
import { useLuckyWheel } from './use-lucky-wheel'
import { LKButtonCenter } from './wheel-button'
import { WinnersTicker } from './winners-ticker'

/** The wheel, and how to win turns at it. */
export default function LuckyWheelMainPage(props: ArgumentsOf<'luckyWheel'>) {
  // Made from the wheel that the loading page has fetched. A guest may come without one: then
  // there are 0 turns, no guide and no winners, and the login button is shown.
  const bloc = useOwnBloc(() => new LuckyWheelBloc(props.wheel))
  const { wheel, turns, status, isReloading } = useBloc(bloc)
  const { controller, start, signIn, expire } = useLuckyWheel(bloc)
  const [scroll] = useState(() => new ScrollController())
  const isSpinning = status === 'playing'
  // Unlike isSpinning, this also covers the time in which the wheel rests on its result.
  // Scrolling, the guide and the app bar stay locked until the status is idle again. It also keeps
  // the coloured wheel in place after the last turn: turns is 0 by then, but the picture changes
  // only once the dimming ends.
  const isDimmed = status !== 'idle'

  // Back to the top first, as the guide's buttons lie below the wheel and the page can't be
  // scrolled by hand once the turn has begun. The turn starts when the scrolling is over.
  const play = async () => {
    await scroll.animateTo(0, { duration: 300, easing: 'ease' })
    await start()
  }

  // Sizes follow the width of the container. At 360 px the title is (360 - 32) * 0.4614, about 151
  // px high, and the padding is 151 * 0.65 - 16, about 82 px. The title starts 16 px above the
  // safe area and ends near 135, so it overlaps the wheel's square by some 53 px. The dark layer
  // lies at z-1, beneath the title and the wheel at z-2, which therefore stay bright; the spinner
  // at z-3 covers everything while the wheel is reloaded.
  return (
    <main className="@container relative size-full overflow-hidden bg-[#438719]">
      <div aria-hidden="true" className="absolute inset-0">
        <ResourceImage name="img_wheel_bg_page.png" fit="cover" className="size-full" />
      </div>
      <Scroller
        controller={scroll}
        className={`[--title:calc((100cqw-32px)*0.4614)] ${isDimmed ? 'overflow-y-hidden!' : ''}`}
      >
        <div className="relative min-h-full overflow-x-clip pt-[calc(env(safe-area-inset-top)+var(--title)*0.65-16px)] pb-[calc(32px+env(safe-area-inset-bottom))]">
          {isDimmed && <div className="absolute inset-0 z-1 bg-black/70" />}
          <h1 className="absolute top-[calc(env(safe-area-inset-top)-16px)] left-1/2 z-2 h-(--title) w-[calc((100cqw-32px)*0.85)] -translate-x-1/2">
            <ResourceImage
              name="img_wheel_title.png"
              alt="Vòng quay may mắn"
              fit="cover"
              className="size-full"
            />
          </h1>
          <div className="relative z-2 flex h-[100cqw] items-center justify-center">
            {vouchers.map(({ name, place }) => (
              <ResourceImage key={place} name={name} className={`absolute ${place}`} />
            ))}
            <div className="relative flex size-[calc(100cqw-32px)] items-center justify-center">
              <div ref={controller.attach} className="size-full will-change-transform">
                <ResourceImage
                  name={turns < 1 && !isDimmed ? 'img_wheel_default.png' : 'img_wheel.png'}
                  className="size-full"
                />
              </div>
              <LKLights isBlinking={isSpinning} />
              <LKButtonCenter canPlay={turns > 0 && !wheel?.errMsg} onTap={() => void play()} />
            </div>
          </div>
          <div inert={isDimmed} className="flex flex-col items-center">
            <HtmlView
              html={wheel?.buyerPlayTurn ?? ''}
              onLinkTap={(link) => void goToUrl(link)}
              className="px-16 text-center text-16 leading-20 text-white"
            />
            {!isLogin() && <LKButton label="ĐĂNG NHẬP" onTap={() => void signIn()} className="mt-24 px-24" />}
          </div>
          {wheel && (
            <div inert={isDimmed} className="pt-24">
              <WinnersTicker winners={wheel.buyerWinnings} />
              <PlayGuide
                guide={wheel.playGuide}
                onCountdownEnd={() => isLogin() && expire()}
                onButtonTap={({ action, deeplink }) => void (action === 'spin' ? play() : goToUrl(deeplink))}
              />
            </div>
          )}
        </div>
      </Scroller>
      <div inert={isDimmed} className={`absolute inset-x-0 top-0 z-2 ${isDimmed ? 'opacity-30' : ''}`}>
        <ClaimRewardAppBar rulesHtml={wheel?.rulesHtml ?? ''} />
      </div>
      {isReloading && (
        <div role="status" className="absolute inset-0 z-3 flex items-center justify-center bg-black/12">
          <BrandSpinner />
        </div>
      )}
    </main>
  )
}

/** They lie around the wheel, partly behind it. */
const vouchers = [
  { name: 'img_wheel_voucher_bottom_left_2.png', place: 'bottom-40 -left-12 h-70 w-85' },
  { name: 'img_wheel_voucher_top_left.png', place: 'top-16 left-0 h-55 w-78' },
  { name: 'img_wheel_voucher_bottom_left.png', place: 'bottom-0 left-0 h-70 w-85' },
  { name: 'img_wheel_voucher_top_left.png', place: '-right-8 bottom-0 h-80 w-120' },
]
