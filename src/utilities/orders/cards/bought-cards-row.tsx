/*
 * Shows a row on successful orders that opens the page of bought cards. Where the codes are
 * protected, each press requests a code and has the buyer enter it in a sheet, which yields the
 * cards; otherwise the cards come straight from the order. Either way the page receives a
 * CardMarks.
 */
import { goodsFailureText } from '@/common/services/goods-client'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { showToast } from '@/common/ui/toast/show-toast'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import type { OrderHistoryDetail } from '../../base/orders/order-history-detail'
import { BlockItem } from '../../base/orders/order-history-items'
import { openPage } from '../../base/utility-pages'
import { CardOrder, requestCode } from './card-codes-api'
import { CardMarks } from './card-marks'
import { areBehindCode, cardsOf } from './cards-of'
import { showCodeSheet } from './code-sheet'

/** Leads from an order to the cards that were bought with it. */
export function BoughtCardsRow({ order }: { order: OrderHistoryDetail }) {
  // Their page may be opened again: by then the order no longer tells which ones are marked.
  const known = useOwnBloc(() => new CardMarks(cardOrderOf(order)))
  const open = useOneAtATime(async () => {
    // Protected cards get a new CardMarks at each opening, while the others reuse the one kept by
    // this row, marks included.
    const marks = areBehindCode(order) ? await askForCards(order.id ?? '') : known
    if (marks) void openPage('boughtCards', { marks })
  })
  // Stands after the hooks, which React needs to run in the same order on each render.
  if (order.orderStatus !== 'ORDERSUCCESS') return null
  return (
    <BlockItem className="px-16 py-8">
      <div className="flex w-full items-center justify-between">
        <h2 className="font-bold text-14 text-utility-ink">Thẻ đã mua</h2>
        <button type="button" onClick={() => open()} className="-my-8 py-12 text-12 text-info">
          Xem chi tiết
        </button>
      </div>
    </BlockItem>
  )
}

/**
 * Undefined means that no page should open: either the request failed, which a toast reports, or
 * the sheet gave no cards.
 */
async function askForCards(orderId: string): Promise<CardMarks | undefined> {
  const code = await withSpinner(requestCode(orderId))
  if (!code.ok) {
    showToast(goodsFailureText(code.failure), { status: 'error' })
    return undefined
  }
  const cards = await showCodeSheet(orderId, code.value)
  return cards && new CardMarks(cards)
}

/**
 * Without readable cards the list is empty, and the page then shows its text about missing codes.
 */
function cardOrderOf(order: OrderHistoryDetail): CardOrder {
  const { id, category, provider, providerImage } = order
  return CardOrder.make({ id, category, provider, providerImage, cards: cardsOf(order) ?? [] })
}
