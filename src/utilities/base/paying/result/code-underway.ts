import { readText } from '@/platform/json/readers'
import type { OrderDetail } from '../../orders/order-detail'

/** Says that a paid card's code or a ticket's is still on its way, if it is. */
export function codeUnderway(order: OrderDetail, categoryId: string): string | undefined {
  if (order.status !== 'success' || hasCode(order, categoryId)) return undefined
  return tickets.includes(order.category ?? '')
    ? 'Mã đặt chỗ đang được gửi tới bạn'
    : `Mã ${order.categoryName ?? ''} đang được gửi tới bạn`
}

const tickets = ['bus-ticket', 'train', 'air-ticket', 'air-ticket-intl']

/** Goods without a code have all they need. */
function hasCode({ metadata }: OrderDetail, categoryId: string): boolean {
  switch (categoryId) {
    case 'scratch-card':
    case 'data-card':
      return metadata !== undefined
    case 'bus-ticket':
    case 'cinema':
      return metadata?.ticketCode !== ''
    case 'train':
      return metadata?.bookingCode !== ''
    case 'air-ticket':
    case 'air-ticket-intl':
      return readText(metadata?.flightData?.bookingID) !== ''
    default:
      return true
  }
}
