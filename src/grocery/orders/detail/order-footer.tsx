/*
 * Shows the buttons that `placeButtons` assigns to the footer and reports taps to the parent,
 * which carries them out. The cancel button has a component and a callback of its own, because it
 * needs the moment at which cancelling ends.
 */
import { WideButton } from '@/common/ui/kit/buttons'
import { CancelOrderButton } from './cancel/cancel-order-button'
import { type OrderButton, placeButtons } from './order-button'
import type { OrderDetail } from './order-detail'

interface OrderFooterProps {
  order: OrderDetail
  /** The time to pay the order has run out. */
  isTimedOut: boolean
  onTap: (button: OrderButton) => void
  onCancel: () => void
}

/** What the buyer can do about the order: three things at most. */
export function OrderFooter({ order, isTimedOut, onTap, onCancel }: OrderFooterProps) {
  // The pay button is taken out after the places were given, so no other button moves up into its
  // place. If it was the only one, the whole bar disappears with its border.
  const footer = placeButtons(order.buttons).footer.filter(({ type }) => !isTimedOut || type !== 'repayment')
  if (footer.length === 0) return null
  return (
    <footer className="flex shrink-0 gap-8 border-t border-line bg-white px-16 pt-8 pb-[calc(8px+env(safe-area-inset-bottom))] *:min-w-0 *:flex-1">
      {footer.map((button) =>
        button.type === 'cancel' ? (
          <CancelOrderButton key="cancel" endsAt={order.orderCancelInfo.endsAt} onTap={onCancel} />
        ) : (
          <WideButton
            key={button.type}
            label={button.label}
            style={button.isPrimary ? 'Primary' : 'Secondary'}
            onTap={() => onTap(button)}
          />
        ),
      )}
    </footer>
  )
}
