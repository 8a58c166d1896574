/*
 * Draws a button for each action of the order and hands a press to ResultSteps. The press is then
 * reported to analytics if the action's type has a name there. Labels serve as keys, so they must
 * differ within one order.
 */
import type { CheckoutResultEntity } from '@/grocery/base/orders/checkout-result-entity'
import { trackPurchaseButton } from '@/grocery/base/tracking/checkout-events'
import type { ResultSteps } from './result-steps'

interface OrderActionsProps {
  actions: CheckoutResultEntity['orderActions']
  steps: ResultSteps
}

/** What the buyer can do about the order, in the server's choice. */
export const OrderActions = ({ actions, steps }: OrderActionsProps) => (
  <div className="flex gap-16 px-16 pt-8 pb-24">
    {actions.map((action) => (
      <button
        key={action.label}
        type="button"
        onClick={() => {
          steps.run(action)
          // Type 1 is reported as order_detail; type 3 has no entry, so its action runs without a
          // report here.
          const buttonName = buttonNames.get(action.type)
          if (buttonName) trackPurchaseButton({ buttonName })
        }}
        className={`h-48 min-w-0 flex-1 truncate rounded-4 px-8 font-bold ${action.isPrimaryBtn ? 'bg-brand text-white' : 'bg-line text-body'}`}
      >
        {action.label}
      </button>
    ))}
  </div>
)

const buttonNames = new Map([
  [1, 'order_detail'],
  [2, 'keep_shopping'],
])
