/*
 * Shows the sale's slots as one row of tabs and the chosen slot's categories as another, with a
 * list of deals for each category. The landing's state decides which slot and category are chosen,
 * and both tab controllers get their place from it. Taps on a slot go back through chooseSlot,
 * changes of category through a listener on the controller that chips and lists share. A sale
 * without a slot or category gets a single empty pane instead.
 */
import { type RefObject, useState } from 'react'
import { FoldingTabs } from '@/common/ui/frame/folding-tabs'
import { TabBar } from '@/common/ui/frame/tab-bar'
import type { TabController } from '@/common/ui/frame/tab-controller'
import { ImageEx } from '@/common/ui/media/image-ex'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { DateTime } from '@/platform/format/date-time'
import { useBloc, useBlocListener } from '@/platform/state/use-bloc'
import type { SaleCategory } from '../../base/products/sale-records'
import { ToTopButton } from '../../base/ui/to-top-button'
import { DailyDeals } from '../daily/daily-deals'
import { trackDailySale } from '../daily/track-daily-sale'
import type { SaleLanding } from '../sale-landing'
import { categoryOf, clockEnd, isSelling, slotKey, slotOf } from '../sale-state'
import { ListEnd } from '../views/list-end'
import { RefreshDeals } from '../views/refresh-deals'
import { SaleBanner, usualBannerRatio } from '../views/sale-banner'
import { saleGround } from '../views/sale-ground'
import { SlideClock } from '../views/slide-clock'
import { useFold } from '../views/use-fold'
import { useSaleTabs } from '../views/use-sale-tabs'
import { OldDealCard } from './old-deal-card'

interface OldSaleTabsProps {
  landing: SaleLanding
  /**
   * The page's bar has the same controller; here it moves the folding tabs, the fold and the
   * button to the top.
   */
  scroll: ScrollController
  /**
   * Set on the block of slots and banner, which useFold and the page's bar refer to.
   */
  header: RefObject<HTMLDivElement | null>
  onBanner: () => void
}

/** The slots, the banner with the chosen one's clock, and the categories with their deals. */
export function OldSaleTabs({ landing, scroll, header, onBanner }: OldSaleTabsProps) {
  const state = useBloc(landing)
  const { session, info } = state
  const { slots } = session
  // Either may be undefined. Then there are no categories or no chosen one, and the rows fall back
  // to place 0.
  const [slot, category] = [slotOf(state), categoryOf(state)]
  const categories = slot?.categories ?? []
  // indexOf compares by identity, so slotOf has to hand out an object from this very array: a copy
  // would give -1. The same goes for categoryOf below.
  const slotTabs = useSaleTabs(slots.map(slotKey), slot ? slots.indexOf(slot) : 0)
  const categoryKeys = categories.map(({ id }) => id)
  const tabs = useSaleTabs(categoryKeys, category ? categories.indexOf(category) : 0)
  // Taken from the controller, because the landing learns of a tab change made here only through
  // the listener below.
  const chosen = useBloc(tabs).index
  // Hears the controller's states during a change as well as after it. Repeated calls do no harm,
  // since chooseCategory returns early for the category on show; that also keeps landing and
  // controller from setting each other in a circle. Tracking waits until isChanging is false, so a
  // change under way isn't counted.
  useBlocListener(tabs, ({ index, isChanging }) => {
    const next = categories[index]
    // With no categories the one pane is 'none' at place 0, where categories[0] is undefined:
    // there is nothing to choose or track.
    if (!next) return
    landing.chooseCategory(next)
    if (!isChanging) trackDailySale('select_filter', { filter_name: next.name })
  })
  // Starts at the usual ratio, until SaleBanner reports another through onRatio.
  const [ratio, setRatio] = useState(usualBannerRatio)
  // Only decides whether the button to the top is shown.
  const fold = useFold(scroll, header)

  return (
    <div className="relative min-h-0 grow">
      <FoldingTabs
        tabs={tabs}
        keys={category ? categoryKeys : ['none']}
        scroll={scroll}
        header={
          <div ref={header} className={`pb-8 ${saleGround}`}>
            <TabBar
              controller={slotTabs}
              isScrollable
              label="Khung giờ"
              className="mb-10 h-50"
              tabClassName={`${tabWidths[slots.length] ?? 'w-1/4'} text-white aria-selected:text-[#ffd133]`}
              indicator={<span className="absolute inset-x-0 bottom-0 h-2 bg-[#ffd133]" />}
              onTap={(place) => {
                const next = slots[place]
                // Changes the slot alone: the category's id stays, and as the daily sale has the
                // same categories in every slot, the buyer remains in the same one. A tap on the
                // chosen slot does nothing.
                if (next) landing.chooseSlot(next)
              }}
            >
              {slots.map((one) => (
                <span key={slotKey(one)} className="flex flex-col items-center gap-4">
                  <b className="text-15 leading-18">{DateTime.parse(one.start)?.format('d/M')}</b>
                  <span className="text-12 leading-14">
                    {isSelling(session, one) ? 'Đang bán' : 'Sắp bán'}
                  </span>
                </span>
              ))}
            </TabBar>
            {info?.banner.link !== '' && (
              <div className="relative">
                <SaleBanner info={info} ratio={ratio} onRatio={setRatio} onTap={onBanner} />
                {slot && (
                  <div className="pointer-events-none absolute right-24 bottom-7 flex items-center gap-4 rounded-6 bg-ink/50 pl-6 text-10 text-white">
                    {isSelling(session, slot) ? 'Kết thúc trong' : 'Bắt đầu trong'}
                    <SlideClock
                      endsAt={clockEnd(state, slot)}
                      onEnd={() => trackDailySale('change_time_slot', { time_slot_id: slot.id })}
                      boxClassName="bg-black text-white"
                      className="text-12"
                    />
                  </div>
                )}
              </div>
            )}
          </div>
        }
        bar={category && <CategoryChips categories={categories} tabs={tabs} />}
      >
        {slot && category
          ? categories.map((one, at) => (
              <div key={one.id} className="pt-8">
                <RefreshDeals landing={landing} />
                <DailyDeals
                  landing={landing}
                  slot={slot}
                  category={one}
                  layout={at === 0 ? 'grid' : 'list'}
                  isChosen={at === chosen}
                  Card={OldDealCard}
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
      <ToTopButton scroll={scroll} isShown={fold === 'folded'} />
    </div>
  )
}

/** By the number of slots; more than two leave a part of the next one in sight. */
const tabWidths: Readonly<Record<number, string>> = { 1: 'w-9/10', 2: 'w-2/5' }

/**
 * Needs no tap handler: its controller is the one that the folding tabs use, so a tapped chip
 * moves the lists and reaches the listener in OldSaleTabs.
 */
const CategoryChips = ({
  categories,
  tabs,
}: {
  /**
   * In the order of the lists, since the controller knows a tab by its index.
   */
  categories: readonly SaleCategory[]
  tabs: TabController
}) => (
  <TabBar
    controller={tabs}
    isScrollable
    label="Nhóm sản phẩm"
    className="h-53 bg-white px-4 py-10 font-bold text-12 text-muted"
    tabClassName="mx-4 flex items-center gap-4 rounded-20 border border-line px-8 transition-colors aria-selected:border-brand-tint aria-selected:bg-brand-tint aria-selected:text-brand"
  >
    {categories.map(({ id, name, iconActive }) => (
      <span key={id} className="flex items-center gap-4 whitespace-nowrap">
        <ImageEx url={iconActive} className="size-18" />
        {name}
      </span>
    ))}
  </TabBar>
)
