import { payingUser } from '@/common/session/goods-authorization'
import type { Service } from '../base/frame/services'
import type { OrderDetail } from '../base/orders/order-detail'
import { formPlace } from './bill-kind'
import { billOrdered } from './bill-news'
import { BillTab } from './form/bill-tab'
import { quickBill } from './order/quick-bill'
import { opensSavedBills } from './saved/opens-saved-bills'
import { SavedBillsPage } from './saved/saved-bills-page'
import { trackPurchase } from './track-bills'

export default {
  Tab: BillTab,
  async open(link, category) {
    if (!category) return undefined
    const checkout = await quickBill(link, category)
    if (checkout) return { checkout }
    const hasPage = opensSavedBills(link, category.id ?? '', await payingUser())
    return hasPage ? { page: <SavedBillsPage link={link} /> } : undefined
  },
  onStatus(order) {
    trackPurchase(order)
    if (order.status === 'success' || order.status === 'inprogress')
      billOrdered.send({ kind: order.category, customerId: order.metadata?.customerCode })
  },
  placeAgain: placeToPayAgain,
  againLabels: { more: 'Thanh toán thêm', again: 'Thanh toán lại' },
  /** Bills have no ticket; but a paid one that is looked at needs no form any more. */
  ticketOf({ category, metadata }) {
    billOrdered.send({ kind: category, customerId: String(metadata?.customerCode ?? '') })
    return undefined
  },
} satisfies Service

/** What went wrong is looked up once more; otherwise the form begins afresh. */
function placeToPayAgain({
  category = 'electric-bill',
  status,
  metadata,
  provider = '',
}: OrderDetail): string {
  const isOver = status === 'success' || status === 'inprogress'
  return formPlace(category, {
    mkh: isOver ? '' : (metadata?.customerCode ?? ''),
    ncc: isOver ? '' : provider,
  })
}
