/*
 * Shows the points history in three tabs over one shared list. The page owns the history and the
 * tab controller: the bar tells the controller which tab to move to, and the controller's index in
 * turn marks the selected title. Each tab's list filters the same history by its type.
 */
import { TabBarViewClone } from '@/common/ui/frame/tab-bar-view-clone'
import { useTabs } from '@/common/ui/frame/use-tabs'
import { BaseTabBar } from '@/grocery/base/ui/base-tab-bar'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { glimroHistory } from './glimro-history'
import { TransactionList } from './transaction-list'

/** What the buyer's points came from, and what they were spent on. */
export default function GlimroTransactionPage() {
  // Created once here and not per tab, so pages fetched in one tab are already there in the
  // others.
  const history = useOwnBloc(glimroHistory)
  const controller = useTabs(tabs.length)
  const { index } = useBloc(controller)
  return (
    <main className="flex size-full flex-col bg-white">
      <PageBar title="Lịch sử giao dịch" />
      <BaseTabBar
        titles={tabs.map(({ title }) => title)}
        selectedIndex={index}
        onTabChanged={(tab) => controller.animateTo(tab)}
      />
      <div className="min-h-0 grow">
        <TabBarViewClone controller={controller} isSwipeable={false}>
          {tabs.map(({ title, type }) => (
            <TransactionList key={title} history={history} type={type} />
          ))}
        </TabBarViewClone>
      </div>
    </main>
  )
}

/**
 * The order fixes the tab indices for both bar and views. An undefined type means no filter, and
 * as const keeps 'used' and 'received' as the literal types that TransactionList demands.
 */
const tabs = [
  { title: 'Tất cả', type: undefined },
  { title: 'Đã dùng', type: 'used' },
  { title: 'Đã nhận', type: 'received' },
] as const
