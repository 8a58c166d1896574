import { useState } from 'react'
import type { DateRange } from '@/common/ui/dates/show-date-range-picker'
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { TabBar } from '@/common/ui/frame/tab-bar'
import { TabBarViewClone } from '@/common/ui/frame/tab-bar-view-clone'
import { useTabs } from '@/common/ui/frame/use-tabs'
import type { Result } from '@/platform/result/result'
import { PagedList } from '@/platform/state/paged-list'
import { useOwnBloc } from '@/platform/state/use-bloc'
import type { WalletFailure } from '../base/client/open-answer'
import { PageFrame } from '../base/kit/page-frame'
import { showDateRange } from '../base/kit/show-date-range'
import { fetchCashback } from './cashback'
import { type Entry, type EntryPage, type Period, periodOf } from './entry'
import { EntryRow } from './entry-row'
import { fetchTransactions } from './transactions'

/** All that came into the wallet and left it, or what of that fell on some days. */
export default function TransactionsPage() {
  const tabs = useTabs(2)
  const [days, setDays] = useState<DateRange>()
  const chooseDays = async () => {
    const chosen = await showDateRange({ initial: days, onClear: () => setDays(undefined) })
    if (chosen) setDays(chosen)
  }
  const shownDays = days?.map((day) => day.format('dd/MM/yyyy')).join(' - ')
  return (
    <PageFrame
      title="Lịch sử giao dịch"
      actions={[
        <button
          key="days"
          type="button"
          onClick={() => void chooseDays()}
          className="h-44 px-16 text-14 font-medium text-wallet"
        >
          Lọc
        </button>,
      ]}
      isStill
    >
      <div className="flex h-full flex-col">
        <TabBar
          controller={tabs}
          label="Tài khoản"
          className="h-44 shrink-0 border-line border-b"
          tabClassName="text-14 text-muted aria-selected:font-bold aria-selected:text-wallet"
          indicator={<span className="absolute inset-x-16 bottom-0 h-2 bg-wallet" />}
        >
          {['Ví Tirsel', 'Khuyến mại']}
        </TabBar>
        {shownDays && (
          <p className="shrink-0 bg-wallet-tint px-16 py-8 text-13 text-body">Giao dịch ngày {shownDays}</p>
        )}
        <div className="min-h-0 grow">
          {/* Other days make another history. */}
          <TabBarViewClone controller={tabs} key={shownDays}>
            {[
              <History key="main" label="Giao dịch ví Tirsel" days={days} fetch={fetchTransactions} />,
              <History key="cashback" label="Giao dịch khuyến mại" days={days} fetch={fetchCashback} />,
            ]}
          </TabBarViewClone>
        </div>
      </div>
    </PageFrame>
  )
}

interface HistoryProps {
  label: string
  days: DateRange | undefined
  fetch: (page: number, period: Period) => Promise<Result<EntryPage, WalletFailure>>
}

function History({ label, days, fetch }: HistoryProps) {
  const entries = useOwnBloc(
    () =>
      new PagedList({
        fetch: (page) => fetch(page, periodOf(days)),
        itemsOf: ({ entries }: EntryPage) => entries,
        hasMore: ({ isLast }) => !isLast,
        idOf: ({ id }) => id,
      }),
  )
  return (
    <PagedListView
      list={entries}
      label={label}
      empty={<p className="p-32 text-center text-14 text-muted">Bạn chưa có giao dịch nào</p>}
    >
      {(entry, _, above) => (
        <>
          {monthOf(entry) !== (above && monthOf(above)) && (
            <h2 className="bg-surface px-16 py-8 text-13 font-medium text-body">Tháng {monthOf(entry)}</h2>
          )}
          <EntryRow {...entry} />
        </>
      )}
    </PagedListView>
  )
}

const monthOf = ({ time }: Entry): string => time.format('MM/yyyy')
