/*
 * Lays out the categories as panes, each with the banner, the bar of slots and its deals. Choices
 * go round in a circle: a tab controller or a tapped slot tells `landing`, and the new state comes
 * back through the props and decides the slot and category anew. The panes share one controller
 * for the slots and one banner ratio, so they look alike when swiped between. The chosen pane's
 * header is what the shadow and the floating buttons are given along with the scrolling.
 */
import { type ReactNode, type RefObject, useRef, useState } from 'react'
import { FoldingTabs } from '@/common/ui/frame/folding-tabs'
import { TabBar } from '@/common/ui/frame/tab-bar'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { useBloc, useBlocListener } from '@/platform/state/use-bloc'
import { slotTitle } from '../../base/products/slot-texts'
import type { SaleLanding } from '../sale-landing'
import { categoryOf, layoutOf, type SaleState, slotKey, slotOf } from '../sale-state'
import { CategoryFilter } from '../views/category-filter'
import { FloatingButtons } from '../views/floating-buttons'
import { LayoutSwitch } from '../views/layout-switch'
import { ListEnd } from '../views/list-end'
import { RefreshDeals } from '../views/refresh-deals'
import { SaleBanner, usualBannerRatio } from '../views/sale-banner'
import { useFold } from '../views/use-fold'
import { useSaleTabs } from '../views/use-sale-tabs'
import { DailyDeals } from './daily-deals'
import { trackDailySale } from './track-daily-sale'

interface DailySaleTabsProps {
  landing: SaleLanding
  state: SaleState
  /**
   * The same controller that the page gives to its top bar.
   */
  scroll: ScrollController
  onBanner: () => void
}

/** The categories as tabs, and in each the banner, the slots and the deals of the chosen one. */
export function DailySaleTabs({ landing, state, scroll, onBanner }: DailySaleTabsProps) {
  const { session, info } = state
  const { slots } = session
  // Either can be missing. Then no category bar or layout switch is drawn, and a single pane with
  // the end of an empty list takes the place of the deals.
  const [slot, category] = [slotOf(state), categoryOf(state)]
  const categories = slot?.categories ?? []
  // `indexOf` compares by identity, so the category has to be an object out of this slot's own
  // array. With no category the place is 0.
  const categoryPlace = category ? categories.indexOf(category) : 0

  const slotTabs = useSaleTabs(slots.map(slotKey), slot ? slots.indexOf(slot) : 0)
  const categoryKeys = categories.map(({ id }) => id)
  // The keys and the place are handed over together, because another slot can bring other
  // categories.
  const tabs = useSaleTabs(categoryKeys, categoryPlace)
  // The pane on show is told by the controller and not by `state`, so the header and the lists
  // follow the tabs directly.
  const chosen = useBloc(tabs).index
  // The category is chosen at each notice, but analytics hear of it only when the change is over,
  // so a swipe under way isn't counted.
  useBlocListener(tabs, ({ index, isChanging }) => {
    const next = categories[index]
    // An index can lie outside the present categories, such as 3 when the slot has two; nothing is
    // chosen then.
    if (!next) return
    landing.chooseCategory(next)
    if (!isChanging) trackDailySale('select_filter', { filter_name: next.name })
  })

  const header = useRef<HTMLDivElement>(null)
  // Kept above the panes: a ratio that one banner reports sizes the banners of the others too, so
  // the height doesn't jump between categories.
  const [ratio, setRatio] = useState(usualBannerRatio)
  // Drawn in each category's pane, but only the chosen one gets the ref, so `header` points at
  // what the buyer sees. If the others had it too, the last one mounted would be measured.
  const headerOf = (isChosen: boolean) => (
    <div ref={isChosen ? header : undefined} className="pt-8 pb-12">
      <SaleBanner info={info} ratio={ratio} onRatio={setRatio} onTap={onBanner} />
      <TabBar
        controller={slotTabs}
        isScrollable
        label="Khung giờ"
        className="mt-12 h-28 px-4 text-14 text-muted"
        tabClassName="group px-12 aria-selected:font-bold aria-selected:text-brand"
        onTap={(place) => {
          // A tap gives a place in `slots`, and the slot found there goes to `landing`, which is
          // what changes the deals in the panes.
          const next = slots[place]
          if (next) landing.chooseSlot(next)
        }}
      >
        {slots.map((one) => (
          <span key={slotKey(one)} className="flex flex-col items-center gap-8 leading-18">
            {slotTitle(one, session, true)}
            <span className="h-2 w-20 bg-brand opacity-0 transition-opacity duration-200 group-aria-selected:opacity-100" />
          </span>
        ))}
      </TabBar>
    </div>
  )

  // `keys` and the panes have to match one to one. With categories there is a pane for each id;
  // without them the single key 'none' belongs to the single pane that says so.
  return (
    <div className="relative min-h-0 grow">
      <FoldingTabs
        tabs={tabs}
        keys={category ? categoryKeys : ['none']}
        scroll={scroll}
        bar={
          category && (
            <ScrolledShadow scroll={scroll} header={header}>
              <CategoryFilter categories={categories} tabs={tabs} />
            </ScrolledShadow>
          )
        }
      >
        {slot && category
          ? categories.map((one, at) => (
              <div key={one.id}>
                <RefreshDeals landing={landing} />
                {headerOf(at === chosen)}
                <DailyDeals
                  landing={landing}
                  slot={slot}
                  category={one}
                  layout={layoutOf(state, one, at)}
                  isChosen={at === chosen}
                />
              </div>
            ))
          : [
              <div key="none">
                <RefreshDeals landing={landing} />
                <ListEnd count={0} />
              </div>,
            ]}
      </FoldingTabs>
      <FloatingButtons scroll={scroll} header={header}>
        {category && (
          <LayoutSwitch
            layout={layoutOf(state, category, categoryPlace)}
            onChange={(layout) => landing.chooseLayout(layout)}
          />
        )}
      </FloatingButtons>
    </div>
  )
}

/**
 * Both are needed to tell the fold: `useFold` answers 'open' while no shadow is wanted, and any
 * other answer draws it.
 */
interface ScrolledShadowProps {
  scroll: ScrollController
  /**
   * Empty until a header is mounted.
   */
  header: RefObject<HTMLDivElement | null>
  children: ReactNode
}

/** Lies under the categories as soon as the page passes below them. */
const ScrolledShadow = ({ scroll, header, children }: ScrolledShadowProps) => (
  <div
    className={`transition-shadow duration-100 ${useFold(scroll, header) === 'open' ? '' : 'shadow-[0_2px_2px_#0000005e]'}`}
  >
    {children}
  </div>
)
