import { goodsFailureText } from '@/common/services/goods-client'
import { mayHaveActed } from '@/platform/http/outcome-of'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import type { Cards } from '../../base/orders/card-meta-data'
import { fetchOrder } from '../../base/orders/order-history-api'
import { type CardOrder, turnMark } from './card-codes-api'
import { cardsOf } from './cards-of'

/** The cards of an order, which the buyer marks as used. */
export class CardMarks extends Cubit<readonly Cards[]> {
  /** Says why a mark didn't change. */
  readonly failed = new Signal<string>()
  readonly order: CardOrder
  readonly #turning = new Set<number>()

  constructor(order: CardOrder) {
    super(order.cards)
    this.order = order
  }

  /** Marks the card at a place, or takes its mark away. */
  async turn(place: number): Promise<void> {
    const card = this.state[place]
    if (!card || this.#turning.has(place)) return
    this.#turning.add(place)
    const answer = await turnMark(card.serialId)
    if (answer.ok) this.#mark(place, !card.isUsed)
    else if (mayHaveActed(answer.failure)) await this.#lookUp(place, card)
    else this.failed.send(goodsFailureText(answer.failure))
    this.#turning.delete(place)
  }

  /** Another call would turn the mark back: the order tells how it stands, unless its cards lie behind a code. */
  async #lookUp(place: number, { serialId, isUsed = false }: Cards): Promise<void> {
    const order = await fetchOrder(this.order.id ?? '')
    const found = order.ok && cardsOf(order.value)?.find((card) => serialId && card.serialId === serialId)
    if (found) this.#mark(place, found.isUsed)
    if (!found)
      this.failed.send('Chưa rõ mã thẻ đã được đánh dấu hay chưa. Bạn vui lòng mở lại đơn hàng để kiểm tra.')
    else if ((found.isUsed ?? false) === isUsed) this.failed.send('Đã có lỗi xảy ra. Bạn vui lòng thử lại!')
  }

  #mark(place: number, isUsed: boolean | undefined): void {
    this.update((cards) => cards.map((card, at) => (at === place ? { ...card, isUsed } : card)))
  }
}
