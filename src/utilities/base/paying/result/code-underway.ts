import { factsOf } from '../../frame/services'
import type { OrderDetail } from '../../orders/order-detail'

/** Says that a paid card's code or a ticket's is still on its way, if it is. */
export function codeUnderway({ status, metadata, categoryName = '' }: OrderDetail, categoryId: string) {
  const { hasCode, codeName = categoryName } = factsOf(categoryId) ?? {}
  if (status !== 'success' || !hasCode || hasCode(metadata)) return undefined
  return `Mã ${codeName} đang được gửi tới bạn`
}
