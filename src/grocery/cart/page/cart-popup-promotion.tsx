/*
 * Draws the popup that the cart's state holds, with its message as HTML and a button for each
 * suggested action. A tap goes to the cart first and then to CartCheckout, which carries the
 * action out.
 */
import { SmallWideButton } from '@/common/ui/kit/buttons'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { HtmlView } from '@/common/ui/media/html-view'
import { buttonStyle } from '@/grocery/base/dialogs/show-cart-pop-up-actions-dialog'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { CartBloc } from './cart-bloc'
import { CartCheckout } from './cart-checkout'

/** What the server suggests before the checkout; it floats above the cart, which can be used meanwhile. */
export function CartPopupPromotion() {
  const cart = useProvided(CartBloc)
  const checkout = useProvided(CartCheckout)
  const popup = useBloc(cart, { select: (state) => state.popup })
  if (!popup) return null

  const { message, actions } = popup
  // A lone action is drawn as primary and only as wide as its label needs; several share the width
  // equally and take their style from buttonStyle. They stand in reverse, so [a, b] is drawn as b,
  // a, on a copy that leaves the state's own order alone.
  const isAlone = actions.length === 1
  return (
    <aside className="absolute inset-x-12 bottom-12 z-3 flex gap-12 rounded-8 bg-white p-12 shadow-[0_2px_12px_rgb(15_30_41/24%)]">
      <span className="pt-2">
        <StatusIcon status="warning" />
      </span>
      <div className="min-w-0 grow">
        <HtmlView html={message} className="text-body" />
        <div className="mt-12 flex gap-8">
          {actions.toReversed().map((action) => (
            <SmallWideButton
              key={action.value}
              style={isAlone ? 'Primary' : buttonStyle(action)}
              label={action.label}
              onTap={() => {
                // Comes before the action, so that this call without a popup can't replace one
                // that the action brings up.
                cart.showPopup()
                void checkout.act(action)
              }}
              className={
                isAlone ? 'w-fit! px-12 text-12! font-medium!' : 'h-auto! min-h-32 min-w-0 flex-1 p-4'
              }
            />
          ))}
        </div>
      </div>
    </aside>
  )
}
