import { openPage } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { event } from '@/grocery/base/tracking/event'
import { text } from '@/grocery/base/tracking/parameters'
import { trackBuyAgain } from '@/grocery/base/tracking/profile-events'
import { toFirebase } from '@/grocery/base/tracking/sinks'
import type { OrderButton } from './order-button'
import { type OrderDetailBloc, reloadOrderListSoon } from './order-detail-bloc'
import { showOrderMessage } from './order-message'

/** What the buttons of an order do. */
export const orderActions = (bloc: OrderDetailBloc) => ({
  async tap({ type, value }: OrderButton): Promise<void> {
    switch (type) {
      case 'rating': {
        bloc.cancelAutoDisplayRatingBottomSheet()
        trackOrderDetailButton({ buttonName: 'rating' })
        const result = await goToUrl(value)
        if (result === 'did_taped_close') reloadOrderListSoon()
        return bloc.add({ kind: 'EventFetchOrderDetail' })
      }
      case 'repurchase':
        trackBuyAgain({ orderNumber: bloc.orderNumber, pageId: 'og_order_detail' })
        return bloc.add({ kind: 'EventRepurchase' })
      case 'received':
        return bloc.add({ kind: 'EventReceived' })
      default:
        await goToUrl(value)
    }
  },

  /** Says so when it is too late. */
  async cancel(): Promise<void> {
    const { order } = bloc.state
    if (!order) return
    const { orderCancelInfo, orderNumber } = order
    const { endsAt = 0, messageExpired: message } = orderCancelInfo
    if (endsAt - Date.now() <= 0) {
      if (message) showOrderMessage({ type: 'info', message }, order)
      return
    }
    let mayBeCancelled = false
    const onLost = () => {
      mayBeCancelled = true
    }
    const result = await openPage('ogOrderCancel', { orderCancelInfo, orderNumber, onLost })
    if (result?.cancelSuccess)
      showOrderMessage({ type: 'success', message: 'Hủy thành công đơn hàng' }, order)
    if (result?.cancelSuccess || mayBeCancelled) bloc.onCancelled()
  },
})

const trackOrderDetailButton = event('og_order_detail_button', toFirebase({ button_name: text }))
