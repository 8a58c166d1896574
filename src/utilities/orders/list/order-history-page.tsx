/*
 * Loads the filter options once, then shows the buyer's orders in tabs made from the categories
 * among them. The chosen filter is kept here and passed down to OrderTabs, while the filter button
 * opens the sheet with the statuses from the same answer. Until the options have arrived there are
 * neither tabs nor a filter button, only a spinner or an error page with a retry.
 */
import { useEffect, useState } from 'react'
import { LinkedBuyerPage } from '@/common/session/linked-buyer-page'
import { logEvent } from '@/common/tracking/digital-goods/tracking-delegate'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { dateText } from '@/platform/format/date-texts'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { OrderTabs } from './order-tabs'
import { fetchFilterOptions, type OrderFilter } from './orders-api'

const title = 'Đơn hàng của tôi'

/** The buyer's orders of all services; `tab` says whose are shown first. */
export default function OrderHistoryPage({ tab }: { tab?: string }) {
  return (
    <LinkedBuyerPage title={title}>
      <OrderHistory tab={tab} />
    </LinkedBuyerPage>
  )
}

function OrderHistory({ tab }: { tab: string | undefined }) {
  const options = useOwnBloc(() => new Fetched(fetchFilterOptions))
  const { isLoading, answer } = useBloc(options)
  // Serves the first load and the retry alike. The page counts as shown only if load resolves to
  // something truthy, so a retry that works is logged as well.
  const load = async () => {
    if (await options.load()) logShown()
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked for once
  useEffect(() => void load(), [])
  // Starts with no status and no days, so the first requests are for orders of any state and time.
  const [filter, setFilter] = useState<OrderFilter>({})
  const found = answer?.ok ? answer.value : undefined

  const changeFilter = useOneAtATime(async () => {
    logEvent('utilities_order_history_filter', { action: 'click' })
    // Imported on demand, so the sheet's code is first needed when the button is pressed.
    const { showFilterSheet } = await import('./filter-sheet')
    const chosen = await showFilterSheet(filter, found?.statuses ?? [])
    // Turning back gives undefined: the filter and its lists stay as they are, and no 'apply' is
    // logged.
    if (!chosen) return
    logFilter(chosen)
    // OrderTabs keys its lists by the filter's content, so a changed filter starts them over from
    // the first page.
    setFilter(chosen)
    logShown()
  })

  return (
    <BannerPage
      title={title}
      leading={<BackButton />}
      actions={
        found && [
          <BouncingButton
            key="filter"
            label="Bộ lọc chi tiết"
            scaleFactor={0.9}
            onPressed={changeFilter}
            className="flex size-40 items-center justify-center"
          >
            <ImageEx url="assets/ic_filter.svg" color="white" className="size-20" />
          </BouncingButton>,
        ]
      }
    >
      {found ? (
        <OrderTabs categories={found.categories} firstTab={tab} filter={filter} />
      ) : isLoading ? (
        <CentredSpinner />
      ) : (
        <ErrorLoadingPage onRetry={() => void load()} />
      )}
    </BannerPage>
  )
}

const logShown = () => logEvent('utilities_order_history', { source: 'from_landing', action: 'load' })

/**
 * Parts that weren't chosen are left out of the event altogether, and so is a status whose id is
 * empty.
 */
function logFilter({ status, from, to }: OrderFilter): void {
  logEvent('utilities_order_history_filter', {
    action: 'apply',
    eventTime: Date.now(),
    ...(status?.id && { status: status.id }),
    ...(from && { fromDate: dateText(from) }),
    ...(to && { toDate: dateText(to) }),
  })
}
