/*
 * Loads one period's reward and its orders side by side, and shows them as a single list with the
 * figures above it. The figures decide what the page shows: until they are there, a spinner or an
 * error with a retry takes the place of the list. An answer that succeeds without a reward ends in
 * a dialog, and then the referral page takes this one's place. A refresh fetches both parts again
 * but keeps the old figures if theirs can't be had.
 */
import { useEffect, useEffectEvent } from 'react'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { showConfirmDialog } from '@/grocery/base/dialogs/show-confirm-dialog'
import { type ArgumentsOf, replacePage } from '@/grocery/base/grocery-pages'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { formatCurrencyD } from '@/platform/format/money'
import { useRoute } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { ListHeading } from '../list-heading'
import { ListPage } from '../list-page'
import { fetchReward } from '../partner-api'
import { partnerFailureText } from '../partner-client'
import { trackPartnerReward } from '../partner-events'
import { rewardOrders } from '../partner-lists'
import { OrderRow } from '../person-row'
import { useOfflineNotice } from '../use-offline-notice'
import { RewardFigures } from './reward-figures'

/** What a partner got for one period, and the orders that have earned it. */
export default function RewardPage({
  commissionDetailId: id = '',
  sourcePageId = '',
}: ArgumentsOf<'partnerReward'>) {
  useOfflineNotice()
  const reward = useOwnBloc(() => new Fetched(() => fetchReward(id)))
  const orders = useOwnBloc(() => rewardOrders(id))
  const { isLoading, answer } = useBloc(reward)
  const { items } = useBloc(orders)
  const route = useRoute()

  // Runs for the first load, for a retry and for a refresh; only the refresh passes its own fetch.
  const load = useOneAtATime(async (fetch?: Parameters<typeof reward.load>[0]) => {
    await reward.load(fetch)
    // Read from the bloc, since the answer of the enclosing render dates from before the load.
    const { answer } = reward.state
    // Goes on only for a successful answer that holds no reward. Failures stop here, because the
    // page draws them itself with a retry button.
    if (!answer?.ok || answer.value) return
    await showConfirmDialog({
      image: 'packages/gr_referral/assets/images/img1x.png',
      description: 'Đã có lỗi xảy ra, vui lòng thử lại sau bạn nhé.',
      buttonText: 'Đồng ý',
    })
    // Waits for the dialog to close, so the partner has read the reason before the page changes.
    void replacePage('partnerReferral', { type: 'invite_users', sourcePageId }, { old: route })
  })
  const start = useEffectEvent(() => {
    trackPartnerReward({ sourcePageId })
    void orders.open()
    load()
  })
  useEffect(() => start(), [])

  const refresh = () => {
    // What is shown stays when that fails.
    load(async () => {
      // When this fails after an earlier success, the earlier answer is handed back as the result,
      // and the page goes on showing its figures. The failure itself is passed on only if there
      // was no answer before.
      const next = await fetchReward(id)
      return next.ok ? next : (reward.state.answer ?? next)
    })
    // The list is given the promise of the orders alone; the figures load beside it without being
    // waited for.
    return orders.refresh()
  }

  return (
    <main className="flex size-full flex-col bg-surface">
      <PageBar title="Chi tiết tiền thưởng" showBottomBorder />
      <div className="min-h-0 grow">
        {answer?.ok && answer.value ? (
          <ListPage
            list={orders}
            label={title}
            above={
              <>
                <RewardFigures reward={answer.value} />
                {items.length > 0 && <ListHeading title={title} />}
              </>
            }
            empty={null}
            onRefresh={refresh}
          >
            {(order) => (
              <OrderRow order={order}>
                <span className="text-faint">{formatCurrencyD(order.amount)}</span>
                <b>+{formatCurrencyD(order.commission)}</b>
              </OrderRow>
            )}
          </ListPage>
        ) : isLoading ? (
          <CentredSpinner />
        ) : (
          answer &&
          !answer.ok && (
            <ErrorLoadingPage message={partnerFailureText(answer.failure)} onRetry={() => load()} />
          )
        )}
      </div>
    </main>
  )
}

const title = 'Chi tiết đơn hàng'
