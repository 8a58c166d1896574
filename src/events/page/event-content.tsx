/*
 * Lays out a loaded event page: a background picture, the scrolling blocks, the app bar over them,
 * a block pinned below and the floating icon. One scroll controller links the parts: the scroller
 * moves it, usePageScroll derives the bar's opacity and the top and far flags from it, and the
 * to-top button uses it. The refs to the main element and the block list let that hook measure
 * them and write style variables that the bar and the blocks read.
 */
import { useRef, useState } from 'react'
import { cartCount } from '@/common/services/cart-count'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { ImageEx } from '@/common/ui/media/image-ex'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { router } from '@/platform/navigation/router'
import { useBloc } from '@/platform/state/use-bloc'
import { BlockView } from '../base/blocks/block-view'
import { isPinnedBelow } from '../base/blocks/page-layout'
import type { EventPage, EventPageState } from '../base/page/event-page'
import { CartIcon, cartAddress } from '../base/shop-app-bar'
import { roundButton, ToTopButton } from '../base/ui/to-top-button'
import { BlockList } from './block-list'
import { FloatIcon } from './float-icon'
import { PageAppBar } from './page-app-bar'
import { shareAddress } from './share-address'
import { usePageScroll } from './use-page-scroll'

interface EventContentProps {
  page: EventPage
  content: NonNullable<EventPageState['content']>
}

/** The page's blocks between its bar and its buttons. */
export function EventContent({ page, content: { info, blocks } }: EventContentProps) {
  const { title, station } = useBloc(page)
  const element = useRef<HTMLElement>(null)
  const list = useRef<HTMLDivElement>(null)
  // Held in state so that every render hands the same controller to the scroller, the hook and the
  // button; a new one would cut them off from each other.
  const [scroll] = useState(() => new ScrollController())
  const firstType = blocks[0]?.layout.type
  const { isAtTop, isFar } = usePageScroll({ page: element, list, scroll, firstType })
  // A page with a cart block shows the cart button in the place where others have the button back
  // to the top.
  const hasCart = blocks.some(({ layout }) => layout.type === 'float_cart')
  // Drawn outside the scroller, so it stays in view. BlockList leaves an empty wrapper at its
  // place, which keeps the list's children in step with the block indexes.
  const pinned = blocks.find(({ layout }) => isPinnedBelow(layout))

  // The cart count is refreshed on the side; only the page's reload is awaited, so a slow count
  // does not hold up the refresh.
  const refresh = async () => {
    void cartCount.refresh()
    await page.reload()
  }
  // The style's `--opacity` is a constant 0, so React leaves alone the value that usePageScroll
  // writes later. That hook finds the bar as a header directly under this element; wrapping
  // PageAppBar would make its measured height 0.
  return (
    <main
      ref={element}
      className="relative isolate flex size-full flex-col bg-white"
      style={{ '--opacity': 0, background: hexToColor(info.backgroundColor, 'white') }}
    >
      <ImageEx url={info.mobileBackgroundImage} className="absolute inset-x-0 top-0 w-full" />
      <div className="relative min-h-0 grow">
        <Scroller controller={scroll}>
          <RefreshIndicator onRefresh={refresh} />
          <BlockList page={page} blocks={blocks} list={list} />
          {blocks.at(-1)?.layout.type !== 'space_block' && (
            <div className="h-[calc(10px+env(safe-area-inset-bottom))]" />
          )}
        </Scroller>
        {hasCart ? <CartButton /> : <ToTopButton scroll={scroll} isShown={isFar} />}
      </div>
      <PageAppBar
        title={title.trim() || page.eventKey}
        info={info}
        shareUrl={info.canShare ? shareAddress(page.url, station?.stationCode) : undefined}
      />
      {pinned && <BlockView key={pinned.key} layout={pinned.layout} />}
      <FloatIcon info={info} isAtTop={isAtTop} />
    </main>
  )
}

const CartButton = () => (
  <button
    type="button"
    aria-label="Giỏ hàng"
    className={roundButton}
    onClick={() => void router.show(cartAddress())}
  >
    <CartIcon />
  </button>
)
