/*
 * Shows the slots as one row of tabs and the categories of the chosen slot as another, with a deal
 * list under each category. Both tab controllers are fed from the landing's state, and their
 * listeners hand the buyer's choices back to the landing, which brings a new state. The listeners
 * also keep the trackers in step: cards are told out when the buyer turns elsewhere, and told
 * again once the scroller rests. Taps on banners are sorted here into moves within the sale, links
 * out of it and the sale's rules.
 */
import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react'
import { sendEventToFireBase } from '@/common/tracking/tracking-manager'
import { FoldingTabs } from '@/common/ui/frame/folding-tabs'
import { TabBar } from '@/common/ui/frame/tab-bar'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { actionDeepLinkZorvo } from '@/platform/host/native-methods'
import { getFirstPath, isOwnHost, parseAddress } from '@/platform/navigation/address'
import { shake } from '@/platform/navigation/shake'
import { useBloc, useBlocListener, useSignal } from '@/platform/state/use-bloc'
import { Throttling } from '@/platform/time/throttling'
import { after } from '@/platform/time/timer'
import type { SlotBanner } from '../../base/products/sale-records'
import { slotTime, slotTitle } from '../../base/products/slot-texts'
import type { SaleLanding } from '../sale-landing'
import { categoryOf, layoutOf, type SaleState, slotKey, slotOf } from '../sale-state'
import { CategoryFilter } from '../views/category-filter'
import { FloatingButtons } from '../views/floating-buttons'
import { LayoutSwitch } from '../views/layout-switch'
import { ListEnd } from '../views/list-end'
import { RefreshDeals } from '../views/refresh-deals'
import { showSaleRules } from '../views/rules-sheet'
import { saleGround } from '../views/sale-ground'
import { SlotClock } from '../views/slot-clock'
import { useFold } from '../views/use-fold'
import { useSaleTabs } from '../views/use-sale-tabs'
import { type DealImpressions, increaseSessionOrder } from './deal-impressions'
import { DealList } from './deal-list'
import { SlotBanners } from './slot-banners'

interface FlashSaleTabsProps {
  landing: SaleLanding
  state: SaleState
  scroll: ScrollController
  header: RefObject<HTMLDivElement | null>
  /**
   * Shared by all lists, so that turning to another tab can tell out the cards of the one before.
   */
  impressions: DealImpressions
}

/** The slots as tabs, and under each its banners and the categories with their deals. */
export function FlashSaleTabs({ landing, state, scroll, header, impressions }: FlashSaleTabsProps) {
  const { session, info } = state
  const { slots } = session
  // Either may be missing, as when the sale has no slots. The places below are then 0, and a
  // single page without deals stands in for the lists.
  const [slot, category] = [slotOf(state), categoryOf(state)]
  const categories = slot?.categories ?? []
  // indexOf compares by identity, so the slot has to be the very object that is in the session's
  // list; an equal copy would give -1.
  const place = slot ? slots.indexOf(slot) : 0
  const categoryPlace = category ? categories.indexOf(category) : 0

  const slotTabs = useSaleTabs(slots.map(slotKey), place)
  // The slot is part of the key because categories with the same id may occur in several slots.
  // With no slot there are no categories either, so no key is made from a missing slot. Without a
  // category the tabs get the single key none, the same as that of their only child.
  const categoryKeys = categories.map(({ id }) => `${slot && slotKey(slot)}/${id}`)
  const categoryTabs = useSaleTabs(categoryKeys, categoryPlace)
  // Taken from the controller and not from the landing's state, so the list on show is the one
  // that the tabs stand at.
  const chosen = useBloc(categoryTabs).index

  // A change of slot is heard twice. While it is under way the cards are told out and the landing
  // takes the slot; once it has settled only the click is tracked.
  useBlocListener(slotTabs, ({ index, isChanging }) => {
    const next = slots[index]
    // Reads the landing afresh, since the state from the props is that of the last render.
    if (!isChanging) return trackClick(landing.state)
    impressions.tellAllOut()
    after(200, increaseSessionOrder)
    if (next) landing.chooseSlot(next)
  })
  // Here the landing takes the category at both calls, but the tracking waits until the change has
  // settled. A swipe across several categories is thus not counted for those that were merely
  // passed.
  useBlocListener(categoryTabs, ({ index, isChanging }) => {
    const next = categories[index]
    if (next) landing.chooseCategory(next)
    if (isChanging) return
    impressions.tellAllOut()
    trackClick(landing.state, next?.sortType)
    after(200, increaseSessionOrder)
  })
  const restedAt = useRef(0)
  // For example, a scroll from 0 to 900 tells and keeps 900; a tap that ends at 900 afterwards
  // does nothing.
  useSignal(scroll.ended, () => {
    // A tap ends, too, and has moved nothing.
    if (scroll.offset === restedAt.current) return
    restedAt.current = scroll.offset
    // The short wait lets cards report that they have entered or left before the difference is
    // told.
    after(60, () => impressions.tell())
  })

  const pages = useRef<HTMLDivElement>(null)
  // The banner of the slot that a first tap leads to would take a second one.
  const [taps] = useState(() => new Throttling(1000))
  const followBanner = (banner?: SlotBanner) => {
    // The sale's own banner calls this without an argument. The link type is then missing, and the
    // tap falls through to the rules.
    const { linkType, url = '' } = banner ?? {}
    // Type 1 is always sought within this sale, type 2 only if its address leads here. If the
    // landing can't follow the link, the page shakes as an answer to the tap. Other links of type
    // 2 go to the host, and all other types open the rules, if there are any.
    if (linkType === 1 || (linkType === 2 && leadsHere(url))) {
      if (!landing.follow(url)) shake(pages.current)
    } else if (linkType === 2) void actionDeepLinkZorvo(url)
    else if (info?.rules) void showSaleRules(info.rules)
  }

  // A new scroller stands at its beginning, and nobody has heard of that.
  useEffect(() => scroll.scrolled.send(), [scroll])

  return (
    <div ref={pages} className="relative min-h-0 grow">
      <FoldingTabs
        tabs={categoryTabs}
        keys={category ? categoryKeys : ['none']}
        scroll={scroll}
        header={
          <div ref={header} className={`pb-8 ${saleGround}`}>
            <TabBar
              controller={slotTabs}
              isScrollable
              label="Khung giờ"
              className="mb-10 h-50 px-4"
              tabClassName="min-w-80 px-12 text-white aria-selected:text-[#ffd133]"
              indicator={<span className="absolute inset-x-12 bottom-0 h-2 rounded-2 bg-[#ffd133]" />}
            >
              {slots.map((one) => (
                <span key={slotKey(one)} className="flex flex-col items-center gap-4">
                  <b className="text-15 leading-18">{slotTime(one)}</b>
                  <span className="text-12 leading-14">{slotTitle(one, session)}</span>
                </span>
              ))}
            </TabBar>
            <SlotBanners
              key={state.slot}
              banners={slot?.banners ?? []}
              info={info}
              onTap={(banner) => taps.throttle(() => followBanner(banner))}
            />
            <SlotClock state={state} className="mt-8 justify-end px-16 text-black" />
          </div>
        }
        bar={
          category && (
            <PinnedShadow scroll={scroll} header={header}>
              <CategoryFilter categories={categories} tabs={categoryTabs} />
            </PinnedShadow>
          )
        }
      >
        {slot && category
          ? categories.map((one, at) => (
              <DealList
                key={one.id}
                landing={landing}
                slot={slot}
                category={one}
                form={layoutOf(state, one, at)}
                isChosen={at === chosen}
                impressions={impressions}
              />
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

interface PinnedShadowProps extends Pick<FlashSaleTabsProps, 'scroll' | 'header'> {
  children: ReactNode
}

/** Lies under what stays at the top, once lists pass below it. */
const PinnedShadow = ({ scroll, header, children }: PinnedShadowProps) => (
  <div className={useFold(scroll, header) === 'folded' ? 'shadow-[0_2px_2px_#0000005e]' : ''}>{children}</div>
)

/** Whether a link leads to a place in this sale. */
function leadsHere(url: string): boolean {
  // An address without a host, or one that can't be parsed, is judged by its path alone. One with
  // a host must also belong to the app's own hosts, so a flash-sale path on a foreign site is not
  // taken for this sale.
  const host = parseAddress(url)?.host
  return getFirstPath(url) === 'flash-sale' && (!host || isOwnHost(host))
}

/**
 * The sort type of a category comes from the caller; without one that of the slot's parameters is
 * used. Missing ids are sent as empty texts, never as the word undefined.
 */
function trackClick(state: SaleState, sortType?: string): void {
  const slot = slotOf(state)
  const told = {
    slot_id: `${slot?.id ?? ''}`,
    category_group_id: `${categoryOf(state)?.id ?? ''}`,
    sort_type: sortType ?? slot?.parameters.sort_type,
  }
  sendEventToFireBase(told, 'flash_sale_page_click')
}
