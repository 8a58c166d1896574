/*
 * Puts the wheel and the products on two snapping pages of one scroller, and derives the rest from
 * where that scroller stands. Each scroll signal updates the place, and the place decides which
 * page is inert, which bar lies on top, whether the floating buttons are there and what going back
 * does. Buttons never set the page themselves: they scroll, and the place follows.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { useTabs } from '@/common/ui/frame/use-tabs'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { useBackHandler } from '@/platform/navigation/use-route'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import { preferences } from '@/platform/storage/preferences'
import { after } from '@/platform/time/timer'
import type { WheelGame } from '../../base/wheel-game'
import { Bobbing } from '../../kit/bobbing'
import { showHandTutorial, wantsHandTutorial } from '../../kit/hand-tutorial'
import { WheelPicture } from '../../kit/wheel-picture'
import { MainWheel } from '../../play/main-wheel'
import { WheelBackground } from '../../play/wheel-background'
import { useWheelMenu } from '../use-wheel-menu'
import type { WheelVisit } from '../wheel-visit'
import { firstTab } from './first-tab'
import { FloatingButtons } from './floating-buttons'
import { GameBar } from './game-bar'
import { ProductsBar } from './products-bar'
import { ProductsPage } from './products-page'
import { useTutorial } from './use-tutorial'

interface SaleLandingProps {
  game: WheelGame
  link: WheelVisit['link']
}

/** The sales' wheel, and below it a second page with what is cheaper meanwhile. */
export function SaleLanding({ game, link }: SaleLandingProps) {
  const [scroll] = useState(() => new ScrollController())
  // Written only by the scroll signal below, so it tells where the buyer is, not where a button
  // has sent them.
  const [place, setPlace] = useState({ page: 0, isBetween: false })
  // Worked out once from the wheel as it was on arrival: turns or slots loaded later do not move
  // the buyer. Undefined means to stay at the wheel.
  const [first] = useState(() => firstTab(link, game.state.wheel))
  const tabs = useTabs(2, first)
  // While play is 'playing' the scroller's overflow is hidden, so a swipe cannot carry the wheel
  // away in mid-spin.
  const { light, play } = useBloc(game)
  const openMenu = useWheelMenu('sale')

  // Each page is as high as the scroller: at a height of 700, show(1) scrolls to 700 and show(0)
  // to 0. Does nothing while the scroller is not mounted.
  const show = (page: 0 | 1) =>
    scroll.current?.scrollTo({ top: page * scroll.current.clientHeight, behavior: 'smooth' })
  const begin = useEffectEvent(() => show(1))
  useEffect(() => {
    // The result of after is handed to React as the effect's cleanup, for a buyer who leaves
    // within the 300.
    if (first !== undefined) return after(300, () => begin())
  }, [first])
  useSignal(scroll.scrolled, () => {
    const { offset, maxOffset } = scroll
    // With a maxOffset of 700 this holds from above 70 to below 630; the top bar is faded out and
    // inert meanwhile, which hides the change from one bar to the other.
    const isBetween = offset > 70 && maxOffset - offset > 70
    setPlace((last) => {
      // With a maxOffset of 700 the products count as shown from 699 on, and the wheel below 350.
      // From 350 to 699 the last page stays, so the page does not flicker around one border.
      const page = offset >= maxOffset - 1 ? 1 : offset < maxOffset / 2 ? 0 : last.page
      // Handing back the same object lets React skip the render, as scrolling signals far more
      // often than the place changes.
      return last.page === page && last.isBetween === isBetween ? last : { page, isBetween }
    })
  })
  const areProductsShown = place.page === 1
  // True is returned only when the products were shown and the page scrolls back to the wheel.
  useBackHandler(() => {
    if (areProductsShown) show(0)
    return areProductsShown
  })
  useEffect(() => {
    // However the products were reached, by swipe, button or link, the tutorial need not point at
    // them again.
    if (areProductsShown) preferences.set(productsUnknown, false)
  }, [areProductsShown])

  useTutorial(() => {
    const [showsHand, showsProducts] = [wantsHandTutorial('sale'), preferences.flag(productsUnknown, true)]
    // A visit that begins with a tab gets no tutorial, as it is about to scroll away from the
    // wheel.
    if (first === undefined && (showsHand || showsProducts))
      return showHandTutorial('sale', { showsHand, showsProducts })
  })

  return (
    <main className="relative size-full overflow-hidden">
      <WheelBackground wheel="sale" light={light} />
      <div
        aria-hidden="true"
        className={`absolute inset-0 bg-linear-to-b from-[#b3140b] to-[#6d0812] transition-opacity duration-500 ${areProductsShown ? '' : 'opacity-0'}`}
      >
        <WheelPicture
          wheel="sale"
          name="graphic_elements/bg_sku.png"
          fit="cover"
          className="size-full"
          instead={null}
        />
      </div>
      <Scroller
        controller={scroll}
        className={`snap-y snap-mandatory [scrollbar-width:none] *:h-full *:overflow-hidden *:snap-start *:snap-always ${play === 'playing' ? 'overflow-y-hidden!' : ''}`}
      >
        <section inert={areProductsShown}>
          <MainWheel
            game={game}
            onMenu={openMenu}
            onSpin={() => show(0)}
            onProducts={() => {
              // This way leads to the open slot, whichever tab was chosen last; the hint below
              // scrolls and leaves the tab alone.
              tabs.animateTo(0)
              show(1)
            }}
            hint={<ProductsHint onTap={() => show(1)} />}
          />
        </section>
        <section inert={!areProductsShown} aria-label="Sản phẩm giảm giá">
          <ProductsPage game={game} tabs={tabs} trackId={link.trackid} isInSight={areProductsShown} />
        </section>
      </Scroller>
      <div
        inert={place.isBetween}
        className={`absolute inset-x-0 top-0 transition-opacity duration-200 ${place.isBetween ? 'opacity-0' : ''}`}
      >
        {areProductsShown ? <ProductsBar onBack={() => show(0)} /> : <GameBar game={game} />}
      </div>
      {areProductsShown && <FloatingButtons game={game} onBack={() => show(0)} />}
    </main>
  )
}

/** Until the buyer has found them once. */
const productsUnknown = 'LuckySaleProductTutorKey'

/**
 * Does by a tap what its text asks for by a swipe.
 */
const ProductsHint = ({ onTap }: { onTap: () => void }) => (
  <button
    type="button"
    className="block w-full px-30 text-center text-13 text-white leading-16"
    onClick={onTap}
  >
    <span className="block truncate">Vuốt lên để xem sản phẩm giảm giá</span>
    <Bobbing way={0.3} easing="ease-in-out">
      <svg
        viewBox="0 0 24 24"
        className="mx-auto size-20 fill-none stroke-2 stroke-current"
        aria-hidden="true"
      >
        <path d="M5 9l7 7 7-7" />
      </svg>
    </Bobbing>
  </button>
)
