import { CardMetaData, type Cards } from '../../base/orders/card-meta-data'
import type { OrderHistoryDetail } from '../../base/orders/order-history-detail'

/** Whether the cards of an order are shown only for a code that the buyer gets by SMS. */
export const areBehindCode = ({ metadata }: OrderHistoryDetail): boolean => metadata?.isUseOTP === 1

/** The cards that an order brings itself, if it has any. */
export const cardsOf = ({ metadata }: OrderHistoryDetail): readonly Cards[] | undefined =>
  CardMetaData.read(metadata).cards
