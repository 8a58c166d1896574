/*
 * Turns a pop-up from the server into a dialog that neither a tap beside it nor the system's back
 * closes, so the promise waits for one of its buttons. The tapped action object itself is handed
 * to `close` and comes out of `showOGDialog`. A lone action gets a button of its own whatever its
 * position, while several share a row and are styled by `buttonStyle`.
 */
import { BigButton, MediumWideButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { useClose } from '@/platform/navigation/use-route'
import type { CartPopUp, CartPopUpAction } from '../cart/cart-records'
import { GroceryPicture } from '../ui/grocery-picture'
import { showOGDialog } from './show-og-dialog'

/** Shows what the server wants decided before the checkout, and completes with the buyer's decision. */
export const showCartPopUpActionsDialog = (popup: CartPopUp): Promise<CartPopUpAction | undefined> =>
  showOGDialog(<CartPopUpActions {...popup} />, { isDismissible: false, label: popup.title })

function CartPopUpActions({ image, title, message, actions }: CartPopUp) {
  const close = useClose<CartPopUpAction>()
  // Splitting off the first action tells the layouts apart: `others` is empty for a lone action.
  // With two or more the row draws the whole list from the end, so [A, B] appears as B, A.
  const [first, ...others] = actions
  return (
    <>
      {image && <GroceryPicture url={image} className="aspect-video w-full" />}
      <div className="px-16 pt-24 pb-16">
        {title && <h2 className="mb-8 text-16 font-medium">{title}</h2>}
        <HtmlView html={message} className="text-body" />
        {first && others.length === 0 && (
          <MediumWideButton label={first.label} onTap={() => close(first)} className="mt-24" />
        )}
        {others.length > 0 && (
          <div className="mt-24 flex flex-wrap justify-end gap-8">
            {actions.toReversed().map((action) => (
              <BigButton
                key={action.value}
                style={buttonStyle(action)}
                label={action.label}
                onTap={() => close(action)}
              />
            ))}
          </div>
        )}
      </div>
    </>
  )
}

/** Among several buttons the server marks the main ones with an odd position. */
export const buttonStyle = ({ position }: CartPopUpAction): 'Primary' | 'Secondary' =>
  position % 2 === 0 ? 'Secondary' : 'Primary'
