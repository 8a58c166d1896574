/*
 * Loads the history's tabs once on mounting, then shows a tab bar above one list view per tab. The
 * state is either a word or the tabs themselves, so shimmers, the retry view and the histories
 * exclude each other. A tab's `params` go to its view, which gets its activities by them. The bar
 * and the views share one controller and so stay on the same tab.
 */
import { useEffect, useState } from 'react'
import { TabBar } from '@/common/ui/frame/tab-bar'
import { TabBarViewClone } from '@/common/ui/frame/tab-bar-view-clone'
import { useTabs } from '@/common/ui/frame/use-tabs'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { LoadingFailed } from '@/grocery/base/ui/nothing-found'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { Shimmer } from '@/grocery/base/ui/shimmer'
import { fetchHistoryTabs } from '../game-api'
import type { RFGameTab } from '../game-records'
import type { GameSource } from '../pages'
import { RFGameActivityShimmers } from './rf-game-activity-item'
import { RFGameHistoryTabView } from './rf-game-history-tab-view'

/** All that came of the buyer's invitations. */
export default function ReferralGameHistoryPage({
  sourcePageId = '',
  sourceBlockId = '',
}: ArgumentsOf<'ogReferralGameHistoryPage'>) {
  const [tabs, setTabs] = useState<readonly RFGameTab[] | 'loading' | 'failed'>('loading')
  // Serves the first load and the retry alike. Setting 'loading' first takes the failed view away,
  // and its retry button with it, until the answer is in.
  const load = async () => {
    setTabs('loading')
    const answer = await fetchHistoryTabs()
    setTabs(answer.ok ? answer.value : 'failed')
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => void load(), [])

  return (
    <main className="flex size-full flex-col bg-white">
      <PageBar title="Lịch sử hoạt động" showBottomBorder />
      <div className="min-h-0 grow overflow-hidden">
        {tabs === 'loading' ? (
          <Shimmers />
        ) : tabs === 'failed' ? (
          <LoadingFailed image="img_chi1" onRetry={() => void load()} />
        ) : (
          <Histories tabs={tabs} source={{ sourcePageId, sourceBlockId }} />
        )}
      </div>
    </main>
  )
}

/**
 * Is mounted only once the tabs are known, so `useTabs` gets their real count at its first call.
 */
function Histories({ tabs, source }: { tabs: readonly RFGameTab[]; source: GameSource }) {
  const controller = useTabs(tabs.length)
  return (
    <div className="flex size-full flex-col">
      <TabBar
        controller={controller}
        isScrollable
        className="h-48 shrink-0 border-b border-line"
        tabClassName="px-16 aria-selected:font-bold aria-selected:text-brand"
        indicator={<div className="absolute inset-x-16 bottom-0 h-2 bg-brand" />}
      >
        {tabs.map(({ label }) => label)}
      </TabBar>
      <TabBarViewClone controller={controller} className="min-h-0 grow *:h-full">
        {tabs.map(({ params }) => (
          <RFGameHistoryTabView key={params} params={params} source={source} />
        ))}
      </TabBarViewClone>
    </div>
  )
}

/**
 * The row is as high as the tab bar, h-48, so the list below it doesn't move when the tabs arrive.
 * The widths must differ, as they are the keys too.
 */
const Shimmers = () => (
  <>
    <div className="flex h-48 items-center gap-16 px-8">
      {['w-84', 'w-85', 'w-88', 'w-93'].map((width) => (
        <Shimmer key={width} className={`h-32 shrink-0 rounded-4 ${width}`} />
      ))}
    </div>
    <RFGameActivityShimmers count={10} />
  </>
)
