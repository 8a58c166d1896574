import { useEffect, useEffectEvent, useState } from 'react'
import { TabBar } from '@/common/ui/frame/tab-bar'
import { TabController } from '@/common/ui/frame/tab-controller'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { isLogin, login } from '@/grocery/base/core/buyer'
import { openPage, replacePage } from '@/grocery/base/grocery-pages'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { appInFront, useRoute } from '@/platform/navigation/use-route'
import { useBloc, useBlocListener, useOwnBloc } from '@/platform/state/use-bloc'
import { after } from '@/platform/time/timer'
import { OrderRatingList } from './order-rating-list'
import { OrderRatingListCubit } from './order-rating-list-cubit'
import { HistoryRatingOrderItem, RatingOrderItem } from './rating-order-item'
import {
  fetchOrderRatingHistoryList,
  fetchOrderWaitRatingList,
  type OrderRatingHistoryEntity,
  type OrderWaitRatingEntity,
} from './user-rating-api'

/** The orders that the buyer can rate, and what they told of others. */
export default function UserRatingPage() {
  const route = useRoute()
  const waiting = useOwnBloc(() => new OrderRatingListCubit(fetchOrderWaitRatingList))
  const history = useOwnBloc(() => new OrderRatingListCubit(fetchOrderRatingHistoryList))
  const [isOpen, setIsOpen] = useState(false)

  const goHome = () => void replacePage('ogHomeV2', {}, { old: route })
  const load = () => {
    void waiting.load()
    void history.load()
  }
  const start = useEffectEvent(async () => {
    if (!isLogin() && !(await login())) return goHome()
    setIsOpen(true)
    load()
  })
  useEffect(() => void start(), [])
  // The host shows its login above the module, too.
  useBlocListener(appInFront, (isInFront) => {
    if (!isInFront || !isOpen) return
    if (isLogin()) load()
    else goHome()
  })

  const rate = async (order: OrderWaitRatingEntity, totalStars: number) => {
    const result = await openPage('ogOrderRating', { orderNumber: order.orderNumber, totalStars })
    if (!result) return
    void waiting.refreshSoon(order)
    after(500, () => void history.refresh())
  }

  return (
    <main className="flex size-full flex-col bg-white">
      <PageBar title="Đánh giá của tôi" showBottomBorder />
      {isOpen ? <Tabs waiting={waiting} history={history} onRate={rate} /> : <CentredSpinner />}
    </main>
  )
}

interface TabsProps {
  waiting: OrderRatingListCubit<OrderWaitRatingEntity>
  history: OrderRatingListCubit<OrderRatingHistoryEntity>
  onRate: (order: OrderWaitRatingEntity, stars: number) => void
}

function Tabs({ waiting, history, onRate }: TabsProps) {
  const [controller] = useState(() => new TabController(2))
  const { index } = useBloc(controller)
  const total = useBloc(waiting).pages.at(-1)?.total ?? 0
  const panel = (at: number) => ({
    role: 'tabpanel',
    hidden: at !== index,
    className: 'min-h-0 grow bg-surface',
  })
  return (
    <>
      <TabBar
        controller={controller}
        label="Đánh giá của tôi"
        className="h-48 shrink-0 border-b border-line"
        tabClassName="border-b-2 border-transparent text-body aria-selected:border-brand aria-selected:font-bold aria-selected:text-brand"
      >
        {[total > 0 ? `Chờ đánh giá (${total})` : 'Chờ đánh giá', 'Lịch sử đánh giá']}
      </TabBar>
      <div {...panel(0)}>
        <OrderRatingList cubit={waiting} label="Chờ đánh giá">
          {(order) => <RatingOrderItem order={order} onRate={(stars) => onRate(order, stars)} />}
        </OrderRatingList>
      </div>
      <div {...panel(1)}>
        <OrderRatingList cubit={history} label="Lịch sử đánh giá">
          {(order) => <HistoryRatingOrderItem order={order} />}
        </OrderRatingList>
      </div>
    </>
  )
}
