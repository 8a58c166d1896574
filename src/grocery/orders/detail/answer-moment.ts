/*
 * Turns the moments that an order's bloc reports into dialogs, messages and pages. Where the buyer
 * has to choose, it waits for the choice and sends the matching event back to the bloc, which
 * closes the circle. Several paths end without an event and leave the order as it is.
 */
import { showEndPromotionDialog } from '@/grocery/base/dialogs/show-end-promotion-dialog'
import { openPage } from '@/grocery/base/grocery-pages'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { buyAgain } from '../parts/buy-again'
import { type OrderDetailBloc, type OrderDetailMoment, reloadOrderListSoon } from './order-detail-bloc'
import { showOrderMessage } from './order-message'
import { showOrderDetailRatingBottomSheet } from './show-order-detail-rating-bottom-sheet'

interface OrderDetailScreen {
  bloc: OrderDetailBloc
  /** Nothing lies above the order's page. */
  isOnTop: () => boolean
}

/** Tells or asks the buyer what has come out of a request. */
export async function answerMoment(moment: OrderDetailMoment, screen: OrderDetailScreen): Promise<void> {
  const { bloc } = screen
  const { orderNumber } = bloc
  switch (moment.kind) {
    case 'RepurchaseLoaded':
      return buyAgain({ orderNumber, answer: moment.answer, ref: 'og_order_detail' })

    case 'StationToConfirm': {
      // Going back fetches the order anew, while confirming sends the same choice again, this time
      // with isConfirmed set. Any other result, such as none at all, changes nothing.
      const { question, choice } = moment
      const action = await showEndPromotionDialog(question)
      if (action === 'back_previous_station') return bloc.add({ kind: 'EventFetchOrderDetail' })
      if (action === 'confirm_change_station')
        return bloc.add({ kind: 'EventUpdateStation', choice, isConfirmed: true })
      return
    }

    case 'StationChanged':
      return showOrderMessage(
        { type: 'success', message: 'Đổi điểm nhận hàng thành công.' },
        bloc.state.order,
      )

    case 'Refused':
      return showSnackBar({ type: 'error', message: moment.message, duration: 5000 })

    case 'ShowOrderRatingBottomSheet': {
      // Checked once, before the sheet opens: if something lies above the order, the moment is
      // dropped and not kept for later.
      if (!screen.isOnTop()) return
      const result = await showOrderDetailRatingBottomSheet(moment.rating, orderNumber)
      // Without a result nothing is reloaded. Otherwise the order is fetched again in both cases;
      // a close also has the order list reloaded, while another result opens the rating page. That
      // page isn't awaited, so the fetch doesn't wait for the buyer to finish there.
      if (!result) return
      if (result === 'did_taped_close') reloadOrderListSoon()
      else void openPage('ogUserRatingPage')
      return bloc.add({ kind: 'EventFetchOrderDetail' })
    }
  }
}
