import { strict } from '@/platform/json/fields'
import { Cards } from '../../base/orders/card-meta-data'
import type { OrderHistoryDetail } from '../../base/orders/order-history-detail'

/** Whether the cards of an order are shown only for a code that the buyer gets by SMS. */
export const areBehindCode = ({ metadata }: OrderHistoryDetail): boolean => metadata?.isUseOTP === 1

/** The cards that an order brings itself; nothing when it has none, or unreadable ones. */
export function cardsOf({ metadata }: OrderHistoryDetail): readonly Cards[] | undefined {
  try {
    return strict.list(Cards).read(metadata?.cards)
  } catch {
    return undefined
  }
}
