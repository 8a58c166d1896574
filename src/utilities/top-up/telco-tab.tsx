import type { ReactNode } from 'react'
import { SuggestBanner } from '@/common/help/suggest-banner'
import type { Order } from '@/common/payment/order'
import { RedeemBanner } from '@/common/redeem/redeem-banner'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { useBloc } from '@/platform/state/use-bloc'
import type { Category } from '../base/catalogue/category'
import type { Catalogue } from './catalogue'
import { RecentOrders } from './recent-orders'

interface TelcoTabProps {
  category: Category
  catalogue: Catalogue
  load: () => Promise<unknown>
  /** The earlier order that is being repeated. */
  repeatedId: string | undefined
  onRepeat: (order: Order) => void
  onPay: () => void
  children: ReactNode
}

/** What the homes of credit, data and cards have in common. */
export function TelcoTab({
  category: { id = '' },
  catalogue,
  load,
  repeatedId,
  onRepeat,
  onPay,
  children,
}: TelcoTabProps) {
  const { status, recentOrders } = useBloc(catalogue)
  const { userStatus } = useTirselUser()
  if (status === 'loading') return <Loading />
  if (status === 'failed') {
    return (
      <div className="flex min-h-360 grow flex-col justify-center">
        <ErrorLoadingPage onRetry={() => void load()} />
      </div>
    )
  }
  return (
    <>
      <RefreshIndicator onRefresh={load} />
      <div className="flex grow flex-col gap-12 p-12">
        <RedeemBanner category={id} />
        <RecentOrders category={id} orders={recentOrders} selectedId={repeatedId} onRepeat={onRepeat} />
        {children}
        <SuggestBanner category={id === 'data-card' ? 'scratch-card' : id} position="category" />
      </div>
      <div className="sticky bottom-0 z-1">
        <BottomButton
          label={userStatus === 'NotLinked' ? 'Xác thực để tiếp tục' : 'Mua ngay'}
          onTap={onPay}
        />
      </div>
    </>
  )
}

const Loading = () => (
  <div className="flex flex-col gap-12 p-12" aria-busy="true">
    {[0, 1, 2].map((place) => (
      <div key={place} className="flex flex-col gap-12 rounded-4 bg-white p-12">
        <ShimmerContainer className="h-20 w-80 rounded-14" />
        <ShimmerContainer className="h-50 rounded-14" />
      </div>
    ))}
  </div>
)
