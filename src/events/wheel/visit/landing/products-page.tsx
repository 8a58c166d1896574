/*
 * Shows two tabs, each with a product list of its own, over one shared set of reminders. The tab
 * controller comes from the caller, which can so choose a tab from outside; its index tells each
 * tab whether it is chosen.
 */
import { useState } from 'react'
import { TabBar } from '@/common/ui/frame/tab-bar'
import { TabBarViewClone } from '@/common/ui/frame/tab-bar-view-clone'
import type { TabController } from '@/common/ui/frame/tab-controller'
import { useBloc } from '@/platform/state/use-bloc'
import type { WheelGame } from '../../base/wheel-game'
import { ProductReminders } from '../products/product-reminders'
import { ProductTab } from '../products/product-tab'
import { createProductList } from '../products/wheel-products'

interface ProductsPageProps {
  game: WheelGame
  tabs: TabController
  /** Of the link by which the buyer came. */
  trackId: string | undefined
  /**
   * Passed to both tabs, which go back to their top when it turns false.
   */
  isInSight: boolean
}

/** What sells in the open time slot, and what will in the next one. */
export function ProductsPage({ game, tabs, trackId, isInSight }: ProductsPageProps) {
  // Place 0 is the open slot, place 1 the next one. Made once and kept in state, so a new render
  // or a change of tab does not lose the loaded pages.
  const [lists] = useState(() => [createProductList(trackId), createProductList(trackId)] as const)
  const [reminders] = useState(() => new ProductReminders())
  // A tab loads its products only while its place equals this index.
  const { index } = useBloc(tabs)
  return (
    <div className="flex size-full flex-col pt-[calc(56px+env(safe-area-inset-top))]">
      <TabBar
        controller={tabs}
        className="h-56 shrink-0 border-white/36 border-b-2 text-16 text-white"
        tabClassName="aria-selected:text-[#ffeb3b]"
        indicator={<span className="-bottom-2 absolute inset-x-0 h-2 bg-[#ffeb3b]" />}
      >
        {['Đang bán', 'Sắp bán']}
      </TabBar>
      <div className="min-h-0 grow">
        <TabBarViewClone controller={tabs}>
          {lists.map((list, place) => (
            <ProductTab
              // biome-ignore lint/suspicious/noArrayIndexKey: a tab is its place
              key={place}
              game={game}
              list={list}
              reminders={reminders}
              isComing={place === 1}
              isChosen={index === place}
              isInSight={isInSight}
            />
          ))}
        </TabBarViewClone>
      </div>
    </div>
  )
}
