/*
 * Loads one claim and shows it in the grocery or the shop layout, with a spinner or a retry view
 * while there is no detail. The page makes its own ShownClaim and passes it down, so the views and
 * buttons below work on the same state that this page listens to. The kind of claim also decides
 * the title, the look and whether there is a footer.
 */
import { useEffect } from 'react'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { showToast } from '@/common/ui/toast/show-toast'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { careFailureText } from '../../base/services/care-failure'
import { CarePage } from '../../base/ui/care-page'
import { FailedLoading } from '../../base/ui/failed-loading'
import { isGroceryClaim } from '../base/claim'
import { type ClaimDetail, kindOf } from '../base/claim-detail'
import { trackClaim } from '../base/claim-tracking'
import { GroceryClaimButtons, GroceryClaimView } from './grocery-claim-view'
import { ShopClaimView } from './shop-claim-view'
import { ShownClaim } from './shown-claim'

interface ClaimDetailPageProps {
  id: number
  orderNumber?: string | undefined
}

/** What became of a claim, and what the buyer can do about it. */
export default function ClaimDetailPage({ id, orderNumber }: ClaimDetailPageProps) {
  const shown = useOwnBloc(() => new ShownClaim(id, orderNumber))
  const { isLoading, detail, failure } = useBloc(shown)
  useEffect(() => {
    trackClaim('view_claim_detail', { claim_id: id })
    void shown.load()
  }, [shown, id])

  // The refresh indicator is rendered only beside a detail, and that branch has no view for
  // failures, so a failed refresh is told in a toast.
  const refresh = async () => {
    const answer = await shown.load()
    if (!answer.ok) showToast(careFailureText(answer.failure), { status: 'warning' })
  }
  // False while there is no detail, so the page starts out red and without a footer.
  const isGrocery = detail !== undefined && isGroceryClaim(detail.claim)
  return (
    <CarePage
      title={titleOf(detail)}
      look={isGrocery ? 'white' : 'red'}
      name="cec_detail_claim_screen"
      footer={isGrocery && <GroceryClaimButtons shown={shown} detail={detail} />}
    >
      {detail ? (
        <>
          <RefreshIndicator onRefresh={refresh} />
          {isGrocery ? (
            <GroceryClaimView shown={shown} detail={detail} />
          ) : (
            <ShopClaimView shown={shown} detail={detail} />
          )}
        </>
      ) : isLoading ? (
        <CentredSpinner />
      ) : (
        <FailedLoading failure={failure} onRetry={() => void shown.load()} />
      )}
    </CarePage>
  )
}

/**
 * Shop claims share one title. For a grocery claim that isn't a 'khiếu nại', incident status 1
 * gives 'Chi tiết đơn hàng thiếu'; another status, or no incident, gives 'Kết quả xử lý'.
 */
function titleOf(detail: ClaimDetail | undefined): string {
  if (!detail) return ''
  if (!isGroceryClaim(detail.claim)) return 'Chi tiết yêu cầu'
  if (kindOf(detail) === 'khiếu nại') return 'Chi tiết khiếu nại'
  return detail.incident?.status === 1 ? 'Chi tiết đơn hàng thiếu' : 'Kết quả xử lý'
}
