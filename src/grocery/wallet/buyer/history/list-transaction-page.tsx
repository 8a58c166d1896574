/*
 * Shows the wallet's transactions in tabs, with a button in the bar to narrow the time. All tabs
 * draw on one history owned by the page: each passes its own test to a list, which picks the items
 * that belong there. Choosing a time therefore changes every tab at once, while changing tabs
 * alters only which panel is visible.
 */
import { useState } from 'react'
import { showDateRangePicker } from '@/common/ui/dates/show-date-range-picker'
import { TabBar } from '@/common/ui/frame/tab-bar'
import { TabController } from '@/common/ui/frame/tab-controller'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { TabTitle } from '@/grocery/base/ui/tab-title'
import { CalendarDay } from '@/platform/format/calendar-day'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { TransactionItemEntity } from '../wallet-records'
import { showTimeFilter } from './show-time-filter'
import { customTime, defaultTime, windowBetween } from './time-filter'
import { TransactionHistory } from './transaction-history'
import { TransactionList } from './transaction-list'

/** What came into the wallet and left it. */
export default function ListTransactionPage({ tab = 0 }: ArgumentsOf<'ogListTransactionGrelbyWallet'>) {
  const history = useOwnBloc(() => new TransactionHistory())
  // Selects the time alone, so that the page itself follows the filter while the lists are handed
  // the whole history.
  const time = useBloc(history, { select: ({ filter }) => filter.time })
  // `tab` counts only at the first render; after that the controller holds the index.
  const [controller] = useState(() => new TabController(tabs.length, tab))
  const { index } = useBloc(controller)

  // Asks in up to two steps: first for a kind of time, then, for `customTime` only, for the days.
  // Closing either sheet without a choice leaves the history as it was.
  const chooseTime = async () => {
    const chosen = await showTimeFilter(time)
    if (!chosen) return
    // The filters are compared by identity, so the sheet has to return the very objects from
    // `time-filter`.
    if (chosen !== customTime) return history.choose(chosen)
    const today = CalendarDay.today()
    // The calendar reaches from 180 days ago up to today.
    const days = await showDateRangePicker({ first: today.plus(-180), last: today })
    if (days) await history.choose(customTime, windowBetween(...days))
  }

  return (
    <main className="flex size-full flex-col bg-white">
      <PageBar
        title="Lịch sử giao dịch"
        actions={[
          <button
            key="filter"
            type="button"
            aria-label={`Thời gian: ${time.label}`}
            onClick={() => void chooseTime()}
            className="relative flex size-44 items-center justify-center"
          >
            <ZVResourceImage
              image={time === defaultTime ? 'icon24_badge_number' : 'icon24_filtering'}
              width={24}
              height={24}
            />
          </button>,
        ]}
      />
      <TabBar
        controller={controller}
        isScrollable
        label="Giao dịch"
        className="h-40 shrink-0 border-b border-line"
        tabClassName="grow border-b-2 border-transparent px-12 text-muted aria-selected:border-brand aria-selected:font-bold aria-selected:text-brand"
      >
        {tabs.map(({ title }) => (
          <TabTitle key={title} title={title} />
        ))}
      </TabBar>
      {tabs.map(({ title, holds }, at) => (
        <div key={title} role="tabpanel" hidden={at !== index} className="min-h-0 grow">
          <TransactionList history={history} holds={holds} label={title} />
        </div>
      ))}
    </main>
  )
}

/**
 * The position matters, because callers open a tab by its index: 3 is the promotions. The tests
 * overlap on purpose: a failed promotional transaction is held by the first, third and fourth tab.
 * Titles serve as keys and must differ.
 */
const tabs: readonly { title: string; holds: (item: TransactionItemEntity) => boolean }[] = [
  { title: 'Tất cả', holds: () => true },
  { title: 'Thành công', holds: ({ isTransactionSuccess }) => isTransactionSuccess },
  { title: 'Thất bại', holds: ({ isTransactionSuccess }) => !isTransactionSuccess },
  { title: 'Ví khuyến mãi', holds: ({ isExtraWallet }) => isExtraWallet },
]
