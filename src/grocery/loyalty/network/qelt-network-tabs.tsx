/*
 * Shows the ranks as tabs under a header that takes its banner and card from the chosen one. A
 * single tab controller links the parts: the tab bar moves it, the header reads its index, and the
 * panels follow it. Swiping is off, so the panels themselves don't change the tab.
 */
import { TabBarViewClone } from '@/common/ui/frame/tab-bar-view-clone'
import { useTabs } from '@/common/ui/frame/use-tabs'
import { Scroller } from '@/common/ui/scroll/scroller'
import { BaseTabBar } from '@/grocery/base/ui/base-tab-bar'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { QeltLoyaltyAppbar } from '@/grocery/base/ui/qelt-loyalty-appbar'
import { useBloc } from '@/platform/state/use-bloc'
import { QeltLoyaltyMemberCard } from './qelt-loyalty-member-card'
import type { QeltNetworkTabInfo } from './qelt-network-api'
import { TierInformation } from './tier-information'

interface QeltNetworkTabsProps {
  /**
   * Passed on to the app bar, so it stays the same for every rank.
   */
  title: string
  /** At least one; the first is the buyer's own. */
  tabs: readonly QeltNetworkTabInfo[]
}

/** A tab for each rank, below the look of the chosen one. */
export function QeltNetworkTabs({ title, tabs }: QeltNetworkTabsProps) {
  const controller = useTabs(tabs.length)
  // Subscribes to the controller, so that a change of tab renders the header again.
  const { index } = useBloc(controller)
  // Can be undefined for the type checker, hence the guards below.
  const chosen = tabs[index]
  // Position 0 marks the own rank in both header and panels, so the tabs must keep the server's
  // order. Panels are keyed by tabName, which has to differ between ranks.
  return (
    <main className="flex size-full flex-col bg-white">
      <div className="relative isolate shrink-0">
        <GroceryPicture
          url={chosen?.internalBannerUrl}
          fit="fill"
          placeholder={null}
          className="absolute inset-0 -z-1 size-full"
        />
        <QeltLoyaltyAppbar title={title} />
        {chosen && <QeltLoyaltyMemberCard tabInfo={chosen} isOwn={index === 0} />}
        <div className="overflow-hidden rounded-t-8 shadow-[0_-1px_4px_rgb(0_0_0/8%)]">
          <BaseTabBar
            titles={tabs.map(({ tabName }) => tabName)}
            selectedIndex={index}
            onTabChanged={(tab) => controller.animateTo(tab)}
          />
        </div>
      </div>
      <div className="min-h-0 grow">
        <TabBarViewClone controller={controller} isSwipeable={false}>
          {tabs.map((tab, place) => (
            <Scroller key={tab.tabName} className="p-16 pb-[max(24px,env(safe-area-inset-bottom))]">
              <TierInformation tab={tab} isOwn={place === 0} />
            </Scroller>
          ))}
        </TabBarViewClone>
      </div>
    </main>
  )
}
