/*
 * Puts the achievements and the newest rewards above the list of orders, all in one scrolling
 * page. The orders' bloc feeds most of it: its answer carries the achievements, and its filter and
 * items decide on the heading and on what an empty list says. The two reward lists are opened here
 * but drawn by their own block. Filtering and the full reward history open in sheets whose code is
 * imported on the first tap.
 */
import { useEffect, useState } from 'react'
import { isFiltering, recentMonths } from '@/grocery/base/history-filter/history-filter'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { formatCurrencyD } from '@/platform/format/money'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useRoute } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { EmptyList } from '../empty-list'
import { ListHeading } from '../list-heading'
import { ListPage } from '../list-page'
import type { PartnerOrder } from '../partner-api'
import type { NewestRewards, PartnerOrders } from '../partner-lists'
import { OrderRow } from '../person-row'
import { isLostOrder, orderStatusChoices, orderStatusOf } from '../statuses'
import { AchievementsCard } from './achievements-card'
import { NewestRewardsBlock } from './newest-rewards'

interface RewardsTabProps {
  orders: PartnerOrders
  recent: NewestRewards
  chart: NewestRewards
  /**
   * Stays undefined until the config has loaded, and also when that fails.
   */
  guidelineLink: string | undefined
  track: (action: 'filter' | 'purchase_history') => void
  onOpen: (id: string) => void
  onScrolled: () => void
}

/** What the partner earns, by period and by order. */
export function RewardsTab({ orders, recent, chart, guidelineLink, track, ...actions }: RewardsTabProps) {
  const { status, items, filter, answer } = useBloc(orders)
  const isFiltered = isFiltering(filter)
  // They stay in sight while another part of the history is loaded.
  const [achievements, setAchievements] = useState(answer)
  // Set during render, so React renders again at once with the new answer. The comparison ends
  // that after one round, and a missing answer never wipes what is shown.
  if (answer && answer !== achievements) setAchievements(answer)
  useEffect(() => {
    void recent.open()
    void chart.open()
  }, [recent, chart])

  const route = useRoute()
  // The sheets' files may come late: the partner has tapped again by then, or has left.
  const choose = useOneAtATime(async () => {
    track('filter')
    const { showHistoryFilter } = await import('@/grocery/base/history-filter/show-history-filter')
    // The import takes time. If another page lies on top by now, the sheet would open over the
    // wrong one.
    if (!rootNavigator.isTop(route)) return
    // The sheet starts from the filter in force, so a second visit changes the last choice instead
    // of starting anew.
    const chosen = await showHistoryFilter(filter, {
      months: recentMonths({ hasPresent: false }),
      statuses: orderStatusChoices,
    })
    // Closed without a choice, the sheet leaves the list and its filter as they are.
    if (!chosen) return
    showSnackBar({ type: 'success', message: 'Đã áp dụng bộ lọc', duration: 1000 })
    void orders.load(chosen)
  })
  const showAll = useOneAtATime(async () => {
    track('purchase_history')
    const { showRewards } = await import('./show-rewards')
    if (!rootNavigator.isTop(route)) return
    const id = await showRewards()
    // Without an id, no reward was tapped, and the partner stays on this tab.
    if (id) actions.onOpen(id)
  })

  return (
    <ListPage
      list={orders}
      label={title}
      above={
        <>
          <AchievementsCard achievements={achievements} />
          <NewestRewardsBlock
            recent={recent}
            chart={chart}
            isAlone={status === 'loaded' && items.length === 0 && !isFiltered}
            onOpen={actions.onOpen}
            onShowAll={showAll}
          />
          {(items.length > 0 || isFiltered) && (
            <ListHeading title={title} filter={{ isOn: isFiltered, onTap: choose }} />
          )}
        </>
      }
      empty={
        isFiltered ? (
          <NothingFound
            image="img_chi_dai_not_found"
            title="Chưa tìm thấy kết quả bạn mong muốn"
            message="Thử nhập từ khóa hoặc thay đổi bộ lọc bạn nhé."
            buttonText="Thay đổi bộ lọc"
            onPressed={choose}
          />
        ) : (
          <EmptyList title="Bạn chưa có lịch sử nhận thưởng" guidelineLink={guidelineLink} />
        )
      }
      // Pulled down, the page shows all again.
      onRefresh={() => {
        void recent.refresh()
        void chart.refresh()
        // Loading with an empty filter drops the one in force; without a filter a plain refresh
        // does. Only the orders' promise is returned, so the pull doesn't wait for the rewards or
        // the chart.
        return isFiltered ? orders.load({}) : orders.refresh()
      }}
      onScrolled={actions.onScrolled}
    >
      {(order) => <HistoryRow order={order} />}
    </ListPage>
  )
}

const title = 'Lịch sử đơn hàng'

function HistoryRow({ order }: { order: PartnerOrder }) {
  // Undefined for an unknown code; the row then shows the reward without a badge. A lost order,
  // code '3', keeps its badge but has its amount in a faint colour.
  const status = orderStatusOf(order.status)
  return (
    <OrderRow order={order}>
      {status && (
        <b
          className="rounded-10 px-8 py-2 text-12"
          style={{ color: status.color, background: status.background }}
        >
          {status.title}
        </b>
      )}
      <b className={isLostOrder(order.status) ? 'text-faint' : ''}>+{formatCurrencyD(order.commission)}</b>
    </OrderRow>
  )
}
