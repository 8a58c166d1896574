import type { Notice } from '@/grocery/base/core/notices'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { placeButtons } from './order-button'
import type { OrderDetail } from './order-detail'

/** How far a message on the order's page stands above its lower edge: clear of the buttons. */
export const messageBottom = (order: OrderDetail | undefined): number =>
  order && placeButtons(order.buttons).footer.length > 0 ? 88 : 8

/** The snack bar keeps some distance by itself. */
export const showOrderMessage = (notice: Notice, order: OrderDetail | undefined): void =>
  showSnackBar({ ...notice, bottomPadding: messageBottom(order) - 10 })
