/*
 * Lets a buyer rate their orders and look back at earlier ratings. The page owns both lists and
 * shows a spinner until an account is confirmed; without one it gives way to the home. Rating
 * opens another page and waits for its result. A rated order is hidden at once by its number, and
 * both lists are refreshed a second later. They are refreshed as well when the app comes back to
 * the front.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { TabBar } from '@/common/ui/frame/tab-bar'
import { TabController } from '@/common/ui/frame/tab-controller'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { hasAccount, isLogin } from '@/grocery/base/core/buyer'
import { openPage, replacePage } from '@/grocery/base/grocery-pages'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { appInFront, useRoute } from '@/platform/navigation/use-route'
import { useBloc, useBlocListener, useOwnBloc } from '@/platform/state/use-bloc'
import { after } from '@/platform/time/timer'
import { type OrderList, orderList } from './order-list'
import { OrderRatingList } from './order-rating-list'
import { HistoryRatingOrderItem, RatingOrderItem } from './rating-order-item'
import {
  fetchOrderRatingHistoryList,
  fetchOrderWaitRatingList,
  type OrderRatingHistory,
  type OrderWaitRating,
} from './user-rating-api'

/** The orders that the buyer can rate, and what they told of others. */
export default function UserRatingPage() {
  const route = useRoute()
  const waiting = useOwnBloc(() => orderList(fetchOrderWaitRatingList))
  const history = useOwnBloc(() => orderList(fetchOrderRatingHistoryList))
  // Turns true once the buyer is known to have an account, and guards both the tabs and the
  // refresh on return.
  const [isOpen, setIsOpen] = useState(false)
  // Needed besides the refresh: it hides a card at once, and still does if the server's answer
  // holds the order for a while.
  const [rated, setRated] = useState<readonly string[]>([])

  // Names this page's own route as the one to replace.
  const goHome = () => void replacePage('ogHomeV2', {}, { old: route })
  const refresh = () => {
    void waiting.refresh()
    void history.refresh()
  }
  // An effect event sees the latest values, so the effect below can run once with no dependencies.
  const start = useEffectEvent(async () => {
    if (!(await hasAccount())) return goHome()
    setIsOpen(true)
  })
  useEffect(() => void start(), [])
  // The host shows its login above the module, too.
  useBlocListener(appInFront, (isInFront) => {
    // Until the account is settled the function above decides, so a return from the login must
    // neither refresh nor lead home.
    if (!isInFront || !isOpen) return
    // The buyer may have been signed out while the app was behind.
    if (isLogin()) refresh()
    else goHome()
  })

  const rate = async (order: OrderWaitRating, totalStars: number) => {
    const result = await openPage('ogOrderRating', { orderNumber: order.orderNumber, totalStars })
    // Nothing comes back when the buyer leaves without rating; the lists then stay as they are.
    if (!result) return
    // Built on the latest state, because other orders may have been added since this call began to
    // wait.
    setRated((others) => [...others, order.orderNumber])
    // The lists hear of it a moment later.
    after(1000, refresh)
  }

  return (
    <main className="flex size-full flex-col bg-white">
      <PageBar title="Đánh giá của tôi" showBottomBorder />
      {isOpen ? <Tabs {...{ waiting, history, rated }} onRate={rate} /> : <CentredSpinner />}
    </main>
  )
}

interface TabsProps {
  waiting: OrderList<OrderWaitRating>
  history: OrderList<OrderRatingHistory>
  /** The orders that the buyer has rated here. */
  rated: readonly string[]
  onRate: (order: OrderWaitRating, stars: number) => void
}

function Tabs({ waiting, history, rated, onRate }: TabsProps) {
  // Made once by the initialiser, so a new render doesn't reset the chosen tab.
  const [controller] = useState(() => new TabController(2))
  const { index } = useBloc(controller)
  // The server's count, not that of the visible cards: after a rating it stays until the refresh.
  // At 0, or before an answer, the tab shows no number.
  const total = useBloc(waiting, { select: ({ answer }) => answer?.total ?? 0 })
  // Both panels stay mounted and the other one is merely hidden, so switching tabs loses no state.
  // The numbers must match the order of the tab titles.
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
        <OrderRatingList
          list={waiting}
          label="Chờ đánh giá"
          only={({ orderNumber }) => !rated.includes(orderNumber)}
        >
          {(order) => <RatingOrderItem order={order} onRate={(stars) => onRate(order, stars)} />}
        </OrderRatingList>
      </div>
      <div {...panel(1)}>
        <OrderRatingList list={history} label="Lịch sử đánh giá">
          {(order) => <HistoryRatingOrderItem order={order} />}
        </OrderRatingList>
      </div>
    </>
  )
}
