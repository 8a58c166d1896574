/*
 * Shows a station's transactions page by page, narrowed by a tab or by a range of days. The filter
 * lives in the `PagedList`: tabs and the date picker call `entries.load` with a changed copy of
 * it, and the title is drawn from the filter in its state. Entries are ordered newest first, which
 * keeps those of one day together, so a heading is drawn where the day differs from the row above.
 */
import { type DateRange, showDateRangePicker } from '@/common/ui/dates/show-date-range-picker'
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { TabBar } from '@/common/ui/frame/tab-bar'
import { useTabs } from '@/common/ui/frame/use-tabs'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { CalendarDay } from '@/platform/format/calendar-day'
import { PagedList } from '@/platform/state/paged-list'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { PageFrame } from '../../../base/kit/page-frame'
import type { Pages } from '../../../base/wallet-pages'
import { StationColors } from '../station-colors'
import { EmptyHistory } from './empty-history'
import { dayOf, type Entry, newestFirst } from './entry'
import { EntryRow } from './entry-row'
import { type EntryFilter, fetchEntries } from './fetch-entries'

const pageSize = 20

/** All transactions of a station's wallet, or those of one kind or of some days. */
export default function StationHistoryPage({ types = [] }: Pages['station_history']['arguments']) {
  // The first load uses the type of the first tab. Without `types` it is undefined, which
  // `fetchEntries` sends as null.
  const entries = useOwnBloc(
    () =>
      new PagedList<Entry, readonly Entry[], EntryFilter>({
        fetch: (page, filter) => fetchEntries(page, pageSize, filter),
        itemsOf: (page) => page,
        // A full page means that there may be more. With 20 rows another page is asked for, with
        // 19 the list ends; exactly 40 entries cost a third, empty page.
        hasMore: (page) => page.length >= pageSize,
        idOf: ({ id }) => id,
        order: newestFirst,
        filter: { type: types[0]?.stationType },
      }),
  )
  const filter = useBloc(entries, { select: (state) => state.filter })
  const tabs = useTabs(types.length)
  // Spreading the current filter keeps the chosen type when the days change, just as the tabs keep
  // the days. The way to clear is offered once days are set.
  const chooseDays = async () => {
    const days = await showDateRangePicker({
      first: new CalendarDay(2023, 1, 1),
      last: CalendarDay.today(),
      initial: filter.days,
      title: 'Chọn thời gian',
      confirm: 'Áp dụng',
      color: 'var(--color-success)',
      ...(filter.days && { onClear: () => void entries.load({ ...entries.state.filter, days: undefined }) }),
    })
    // The filter is read after the picker has closed, so the load starts from the state at that
    // moment. A picker closed without days leaves the list as it is.
    if (days) void entries.load({ ...entries.state.filter, days })
  }
  return (
    <StationColors>
      <PageFrame
        title={titleOf(filter.days)}
        isStill
        className="bg-surface"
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
      >
        <div className="flex h-full flex-col">
          {types.length > 0 && (
            <TabBar
              controller={tabs}
              isScrollable
              label="Loại giao dịch"
              className="h-48 shrink-0 bg-white"
              tabClassName="shrink-0 px-16 text-14 text-body aria-selected:font-bold aria-selected:text-wallet"
              indicator={<span className="absolute inset-x-0 bottom-0 h-2 bg-wallet" />}
              onTap={(index) =>
                void entries.load({ ...entries.state.filter, type: types[index]?.stationType })
              }
            >
              {types.map(({ stationTitle }) => stationTitle)}
            </TabBar>
          )}
          <div className="min-h-0 grow">
            <PagedListView
              list={entries}
              label="Giao dịch"
              empty={<EmptyHistory />}
              end={<p className="py-16 text-center text-12 text-muted">Bạn đã xem hết danh sách</p>}
            >
              {(entry, index, above) => (
                <>
                  {index === 0 && <TaxNotice />}
                  {dayOf(entry) !== (above && dayOf(above)) && (
                    <h2 className="px-16 py-8 text-12 font-bold text-muted">{dayOf(entry)}</h2>
                  )}
                  <EntryRow entry={entry} types={types} />
                </>
              )}
            </PagedListView>
          </div>
        </div>
      </PageFrame>
    </StationColors>
  )
}

/** "Lịch sử giao dịch (01-20/11)" */
function titleOf(days: DateRange | undefined): string {
  const title = 'Lịch sử giao dịch'
  return days ? `${title} (${days[0].format('dd')}-${days[1].format('dd/MM')})` : title
}

/**
 * Drawn by the row builder above index 0, so it scrolls with the list and doesn't appear when the
 * list is empty.
 */
const TaxNotice = () => (
  <p className="flex gap-8 bg-info-tint px-16 py-12 text-12 leading-18">
    <StatusIcon status="information" />
    Các giao dịch này đang được tạm giữ 10% thuế TNCN. Zorvo sẽ hoàn trả thuế vào kỳ tính thưởng cuối cùng của
    tháng nếu tổng thưởng &lt; 2.000.000đ
  </p>
)
