/*
 * Keeps the list of saved bills in step with the server. Pages are loaded into a PagedList, a bill
 * is looked up again before it is paid, and a removed row is hidden by its id in the state until
 * the list has been read afresh. Failures and bills with nothing due go out as notices, while a
 * good lookup hands back a BillOrder. Two news signals also refresh the list, until dispose ends
 * both subscriptions.
 */
import { goodsFailureText } from '@/common/services/goods-client'
import { Cubit } from '@/platform/state/cubit'
import { PagedList } from '@/platform/state/paged-list'
import { Signal } from '@/platform/state/signal'
import { Category } from '../../base/catalogue/category'
import { refreshHomeWidget } from '../../base/refresh-home-widget'
import { billOrdered, savedBillsChanged } from '../bill-news'
import { canBePaid, findBills, nothingDue } from '../found-bills'
import type { BillOrder } from '../order/bill-order'
import { trackSavedBill, trackSavedBills } from '../track-bills'
import {
  type SavedBills as Answer,
  fetchSavedBills,
  removeSavedBill,
  type SavedBill,
} from './saved-bills-api'

/** Why a saved bill isn't paid, or not removed. */
export interface SavedBillNotice {
  title: string
  message: string
  /** An order that exists for it. */
  orderId?: string | undefined
}

/** The bills of customers that the buyer has paid before, by what is being removed. */
export class SavedBills extends Cubit<{ removed: ReadonlySet<string> }> {
  readonly notice = new Signal<SavedBillNotice>()
  readonly list = new PagedList<SavedBill, Answer>({
    fetch: async (page) => {
      const answer = await fetchSavedBills(page)
      // Later pages don't count, and #track lets just the first good answer through, so a refresh
      // doesn't log the list again.
      if (answer.ok && page === 1) this.#track(answer.value)
      return answer
    },
    itemsOf: ({ bills }) => bills,
    idOf: savedBillId,
  })
  #isTracked = false
  readonly #unsubscribe: readonly (() => void)[]

  constructor() {
    super({ removed: new Set() })
    const refresh = () => void this.list.refresh()
    this.#unsubscribe = [savedBillsChanged.listen(refresh), billOrdered.listen(refresh)]
  }

  #track({ totalBill, bills }: Answer): void {
    if (!this.#isTracked) trackSavedBills(totalBill, bills)
    this.#isTracked = true
  }

  /** Asks what is due now; nothing when there is nothing to pay, which the notice then tells. */
  async find(bill: SavedBill, by: 'pay' | 'check'): Promise<BillOrder | undefined> {
    if (by === 'pay') trackSavedBill('pay', bill)
    const { category: kind, customerId, productId, providerId, providerName, checkoutVersion } = bill
    const answer = await findBills({ kind, customerId, productId, providerId })
    if (!answer.ok) {
      // An empty failure text gives way to the fallback too, which ?? would let through.
      this.notice.send({ title: failed, message: answer.failure || unknownBill })
      return undefined
    }
    const found = answer.value
    const isDue = canBePaid(found)
    if (by === 'check') trackSavedBill(isDue ? 'check_pay' : 'check_nobill', bill)
    // The row shows an older answer. When the new one disagrees about isDue, the list is read
    // again without holding up the result.
    if (isDue !== bill.isDue) void this.list.refresh()
    if (!isDue) {
      const { title = 'Thông báo', responseMessage: message = nothingDue, orderId } = found
      this.notice.send({ title, message, orderId })
      return undefined
    }
    refreshHomeWidget()
    return {
      category: Category.make({ id: kind, checkoutVersion, rootGroupId: 'billing-service' }),
      provider: { providerId, productId, providerName },
      customerId,
      found,
      isSaved: true,
    }
  }

  /** The row goes at once, and comes back when the server keeps it. */
  async remove(bill: SavedBill): Promise<void> {
    const id = savedBillId(bill)
    this.#mark(id, true)
    const answer = await removeSavedBill(bill)
    if (answer.ok) {
      refreshHomeWidget()
      // What follows has moved up: the next page would begin too late.
      const refreshed = await this.list.refresh()
      // If the refresh fails, the list may still hold the removed row, so its id stays marked and
      // the row stays hidden.
      if (refreshed.ok) this.#mark(id, false)
      return
    }
    this.#mark(id, false)
    this.notice.send({ title: failed, message: goodsFailureText(answer.failure) })
  }

  #mark(id: string, isRemoved: boolean): void {
    // Copied rather than changed in place, so whoever holds the earlier state keeps the set it
    // saw.
    const removed = new Set(this.state.removed)
    if (isRemoved) removed.add(id)
    else removed.delete(id)
    this.update({ removed })
  }

  override dispose(): void {
    super.dispose()
    for (const unsubscribe of this.#unsubscribe) unsubscribe()
    this.list.dispose()
  }
}

/**
 * JSON keeps the borders between the parts: joined plainly, 'a' + 'bc' and 'ab' + 'c' would be the
 * same id. Bills that agree in all three parts count as one row.
 */
export const savedBillId = ({ category, providerId, customerId }: SavedBill): string =>
  JSON.stringify([category, providerId, customerId])

const failed = 'Đã có lỗi xảy ra'
const unknownBill = 'Rất tiếc! chúng tôi không thể kiểm tra thông tin hóa đơn này.'
