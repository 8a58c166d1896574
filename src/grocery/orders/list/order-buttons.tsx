/*
 * Turns the button data that came with an order into at most three tappable buttons under its
 * card. Entries without a label drop out, and the caller decides whether paying is still on offer
 * and whether the buttons are off. Buying again is handed up through a callback; the others follow
 * the link in their own data.
 */
import { MediumButton } from '@/common/ui/kit/buttons'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { trackBuyAgain } from '@/grocery/base/tracking/profile-events'
import type { ListOrder } from './order-list'

interface OrderButtonsProps {
  order: ListOrder
  /** There is time left to pay it. */
  isPayable: boolean
  /** The time has run out while the buyer looked on. */
  isDisabled: boolean
  onRepurchase: (orderNumber: string) => void
}

/** What the buyer can do about an order: three things at most. */
export function OrderButtons({ order, isPayable, isDisabled, onRepurchase }: OrderButtonsProps) {
  const { orderNumber, orderButton } = order
  const { buttonInvoice, buttonRepayment, buttonRepurchase, buttonFeedback } = orderButton
  // The order here is the priority: with all four labelled and time to pay, feedback is cut; once
  // repayment goes, feedback moves up into third place.
  const buttons = [buttonInvoice, isPayable ? buttonRepayment : undefined, buttonRepurchase, buttonFeedback]
    .flatMap((button) => (button?.label ? [button] : []))
    .slice(0, 3)
  if (buttons.length === 0) return null

  // Chosen by object identity below, so the list must hold buttonRepurchase itself, not a copy.
  const buyAgain = () => {
    trackBuyAgain({ orderNumber, pageId: 'og_my_order' })
    onRepurchase(orderNumber)
  }
  return (
    <div className="overflow-x-auto border-t border-line [scrollbar-width:none]">
      <div className="ml-auto flex w-fit gap-8 px-16 py-8">
        {buttons.map((button) => (
          <MediumButton
            key={button.label}
            label={button.label}
            style={isDisabled ? 'Disable' : button.isPrimary ? 'Primary' : 'Secondary'}
            onTap={button === buttonRepurchase ? buyAgain : () => void goToUrl(button.value)}
          />
        ))}
      </div>
    </div>
  )
}
