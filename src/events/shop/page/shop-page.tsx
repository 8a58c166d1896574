/*
 * Builds the page of one shop around a Shop bloc, which it owns and provides to the parts below.
 * Starting the bloc fills the state from which the page chooses between a sketch, an error with a
 * retry, and a ShopTab for each menu entry. The bloc's scroll controller is shared: FoldingTabs
 * gets it, while page and toolbar work out from it how far the header is folded. A call from the
 * host app refreshes the cart count.
 */
import { type CSSProperties, useEffect, useState } from 'react'
import { cartCount } from '@/common/services/cart-count'
import { FoldingTabs } from '@/common/ui/frame/folding-tabs'
import { useTabs } from '@/common/ui/frame/use-tabs'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { useStatusBar } from '@/platform/device/status-bar'
import { channel } from '@/platform/host/host'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { Provide } from '@/platform/state/provide'
import { useBloc, useBlocListener, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { ToTopButton } from '../../base/ui/to-top-button'
import { Shop } from '../base/shop'
import type { ShopAnswers, ShopVisit } from '../base/shop-api'
import { MenuItem } from '../base/shop-menu'
import { ShopSketch } from '../tabs/shop-sketch'
import { ShopTab } from '../tabs/shop-tab'
import { foldOf, isFarDown } from './fold'
import { MenuBar } from './menu-bar'
import { ShopHeader } from './shop-header'
import { Toolbar } from './toolbar'

/**
 * Merged into the contract's own ModuleCalls interface. The key is the channel and the method,
 * joined by a space, just as they are passed to channel and listen below.
 */
declare module '@/platform/host/contract' {
  interface ModuleCalls {
    /** The buyer has changed the cart elsewhere in the app. */
    '/channel/checkout updateCartShopHome'(): void
  }
}

/** A shop of the marketplace: its header folds over tabs, of which each keeps its place. */
export default function ShopPage({ visit, answers }: { visit: ShopVisit; answers?: ShopAnswers }) {
  const shop = useOwnBloc(() => new Shop(visit, answers))
  const { menu, details, keptBlocks, hasFailed } = useBloc(shop)
  useEffect(() => void shop.start(), [shop])
  useEffect(
    () => channel('/channel/checkout').listen('updateCartShopHome', () => void cartCount.refresh()),
    [],
  )

  // A shop without tabs says that it has nothing.
  const shown = menu?.tabs.length ? menu.tabs : [MenuItem.read({})]
  // Keys and the children of FoldingTabs have to match in number and order, so the time before the
  // menu has a single key for its single child. A repeated type gets its place added: the types a,
  // b, a give "a", "b" and "a 2".
  const keys = menu ? keysOf(shown) : ['coming']
  const tabs = useTabs(keys.length, shop.firstTab, keys)
  useSignal(shop.tabWanted, (place) => tabs.animateTo(place))
  useBlocListener(tabs, hideKeyboard)

  const [{ isFolded, isFar }, setPlace] = useState({ isFolded: false, isFar: false })
  useSignal(shop.scroll.scrolled, () => {
    // On a page 420 pixels wide the picture is 180 high, so isFolded turns true at an offset of
    // 140, and isFar beyond 180 + 28 + 300 = 508.
    const place = { isFolded: foldOf(shop.scroll) === 1, isFar: isFarDown(shop.scroll) }
    // Handing back the last object lets React skip the render. Scrolling thus renders the page
    // anew only when one of the two flags changes, not at every step.
    setPlace((last) => (last.isFolded === place.isFolded && last.isFar === place.isFar ? last : place))
  })
  useStatusBar({ icons: isFolded || !details ? 'dark' : 'light' })

  return (
    <Provide blocs={[shop]}>
      <main
        className="relative size-full overflow-clip bg-surface"
        style={{ '--toolbar': 'calc(56px + env(safe-area-inset-top))' } as CSSProperties}
      >
        <FoldingTabs
          tabs={tabs}
          keys={keys}
          scroll={shop.scroll}
          top="var(--toolbar)"
          header={<ShopHeader />}
          bar={!hasFailed && <MenuBar menu={menu} tabs={tabs} />}
        >
          {menu
            ? shown.map((tab, place) => <ShopTab key={keys[place]} tab={tab} />)
            : [
                hasFailed ? (
                  <div key="coming" className="grow py-40">
                    <ErrorLoadingPage onRetry={() => void shop.start()} />
                  </div>
                ) : (
                  <ShopSketch key="coming" tabType={visit.tabType} blocks={keptBlocks} />
                ),
              ]}
        </FoldingTabs>
        <Toolbar />
        <ToTopButton scroll={shop.scroll} isShown={isFar} />
      </main>
    </Provide>
  )
}

/** By their types, so that a tab stays the same when others come or go. */
const keysOf = (tabs: readonly MenuItem[]): readonly string[] =>
  tabs.map(({ type }, place) =>
    tabs.findIndex((tab) => tab.type === type) === place ? type : `${type} ${place}`,
  )
