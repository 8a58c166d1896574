import { useEffect, useRef, useState } from 'react'
import { cartCount } from '@/common/services/cart-count'
import { buyerChanged } from '@/common/session/buyer'
import { trackingScreen } from '@/common/tracking/tracking-manager'
import { BackButton, useBackOrExit } from '@/common/ui/frame/back-button'
import { BigButton } from '@/common/ui/kit/buttons'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { ImageEx } from '@/common/ui/media/image-ex'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { showToast } from '@/common/ui/toast/show-toast'
import { actionCloseScreen, actionOpenWebView } from '@/platform/host/native-methods'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { Route } from '@/platform/navigation/route'
import { router } from '@/platform/navigation/router'
import { useRoute } from '@/platform/navigation/use-route'
import { Provide } from '@/platform/state/provide'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { BlockView } from '../base/blocks/block-view'
import { isPinnedBelow } from '../base/blocks/page-layout'
import { EventPage, type EventPageOptions, type EventPageState } from '../base/page/event-page'
import { forgetAnswers } from '../base/services/kept-answers'
import { CartIcon, cartAddress } from '../base/shop-app-bar'
import { EventPageLoading } from '../base/ui/event-page-loading'
import { roundButton, ToTopButton } from '../base/ui/to-top-button'
import { askForStation } from './ask-for-station'
import { BlockList } from './block-list'
import { FloatIcon } from './float-icon'
import { PageAppBar } from './page-app-bar'
import { shareAddress } from './share-address'
import { usePageScroll } from './use-page-scroll'

/** A page that marketing has composed of blocks. Another buyer gets a new one: its blocks know what this one has saved. */
export default function EventDetailPage({ layout, ...options }: EventPageOptions) {
  const [buyer, setBuyer] = useState(0)
  useSignal(buyerChanged, () => setBuyer((count) => count + 1))
  return <BuyersPage key={buyer} {...options} layout={buyer === 0 ? layout : undefined} />
}

function BuyersPage(options: EventPageOptions) {
  const page = useOwnBloc(() => new EventPage(options))
  const { content, hasFailed, isWebPage, needsStation } = useBloc(page)
  const route = useRoute()

  useEffect(() => {
    trackingScreen('EventDetail')
    void page.start()
    return forgetAnswers
  }, [page])
  useSignal(page.reloadFailed, () =>
    showToast('Không tải lại được dữ liệu. Vui lòng thử lại!', { status: 'error' }),
  )

  // An answer may come while the page that the buyer has left is still on its way out.
  const isLeaving = useRef(false)
  useEffect(() => {
    if (!isWebPage || isLeaving.current || !rootNavigator.isOpen(route)) return
    isLeaving.current = true
    // The app may take the module away with the first of the two.
    void leavePage(route, false)
    void actionOpenWebView(page.url)
  })
  useEffect(() => {
    if (needsStation && rootNavigator.isOpen(route)) void askForStation(page, () => void leavePage(route))
  }, [page, route, needsStation])

  if (!content) {
    return (
      <main className="relative size-full bg-white">
        {hasFailed ? <ErrorLoadingPage onRetry={() => void page.reload()} /> : <EventPageLoading />}
        <PlainBackButton />
      </main>
    )
  }
  if (content.blocks.length === 0) return <NoPage />
  return (
    <Provide blocs={[page]}>
      <Content page={page} content={content} />
    </Provide>
  )
}

/** Leaves the page and all that lies above it. The first one leaves the module. */
async function leavePage(route: Route, isAnimated = true): Promise<void> {
  if (rootNavigator.state[0] === route) return actionCloseScreen(isAnimated)
  rootNavigator.popUntil((other) => other === route)
  rootNavigator.close(route)
}

interface ContentProps {
  page: EventPage
  content: NonNullable<EventPageState['content']>
}

function Content({ page, content: { info, blocks } }: ContentProps) {
  const { title, station } = useBloc(page)
  const element = useRef<HTMLElement>(null)
  const list = useRef<HTMLDivElement>(null)
  const [scroll] = useState(() => new ScrollController())
  const firstType = blocks[0]?.layout.type
  const { isAtTop, isFar } = usePageScroll({ page: element, list, scroll, firstType })
  const hasCart = blocks.some(({ layout }) => layout.type === 'float_cart')
  const pinned = blocks.find(({ layout }) => isPinnedBelow(layout))

  const refresh = async () => {
    void cartCount.refresh()
    await page.reload()
  }
  return (
    <main
      ref={element}
      className="relative isolate size-full bg-white"
      style={{ '--opacity': 0, background: hexToColor(info.backgroundColor, 'white') }}
    >
      <ImageEx url={info.mobileBackgroundImage} className="absolute inset-x-0 top-0 w-full" />
      <Scroller controller={scroll}>
        <RefreshIndicator onRefresh={refresh} />
        <BlockList page={page} blocks={blocks} list={list} />
        {blocks.at(-1)?.layout.type !== 'space_block' && (
          <div className="h-[calc(10px+env(safe-area-inset-bottom))]" />
        )}
      </Scroller>
      <PageAppBar
        title={title.trim() || page.eventKey}
        info={info}
        shareUrl={info.canShare ? shareAddress(page.url, station?.stationCode) : undefined}
      />
      {hasCart ? <CartButton /> : <ToTopButton scroll={scroll} isShown={isFar} />}
      {pinned && (
        <div className="absolute inset-x-0 bottom-0 z-3">
          <BlockView key={pinned.key} layout={pinned.layout} />
        </div>
      )}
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

function NoPage() {
  const goBack = useBackOrExit()
  return (
    <main className="flex size-full flex-col items-center justify-center gap-24 bg-white p-16 text-14 text-body">
      <p>Sự kiện không tồn tại!</p>
      <BigButton label="Trở về" onTap={goBack} />
    </main>
  )
}

const PlainBackButton = () => (
  <div className="absolute top-0 left-0 pt-[env(safe-area-inset-top)] text-body">
    <BackButton />
  </div>
)
