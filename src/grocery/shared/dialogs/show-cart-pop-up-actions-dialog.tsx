/*
 * Puts a question from the server to the buyer and hands back the action chosen. The dialog is
 * opened as not dismissible, and each button closes it with its own action, so the caller gets the
 * whole record and not just its value.
 */
import { ZvdsBigBtnLabel, ZvdsBtnWideMd } from '@/common/ui/kit/zvds-buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import type { CartPopUpActionEntity, CartPopUpEntity } from '@/grocery/cart/cart-records'
import { useClose } from '@/platform/navigation/use-route'
import { OGImage } from '../kit/og-image'
import { showOGDialog } from './show-og-dialog'

/** Shows what the server wants decided before the checkout, and completes with the buyer's decision. */
export const showCartPopUpActionsDialog = (
  popup: CartPopUpEntity,
): Promise<CartPopUpActionEntity | undefined> =>
  showOGDialog(<CartPopUpActions {...popup} />, { isDismissible: false, label: popup.title })

function CartPopUpActions({ image, title, message, actions }: CartPopUpEntity) {
  const close = useClose<CartPopUpActionEntity>()
  // One action gets a wide button, several get a row of smaller ones, and none gets no button. The
  // row is drawn in reverse, [a, b] as b and then a, and set to the right, so the server's first
  // action stands last. There `buttonStyle` makes position 1 'Primary' and position 2 'Secondary'.
  const [first, ...others] = actions
  return (
    <>
      {image && <OGImage url={image} className="aspect-video w-full" />}
      <div className="px-16 pt-24 pb-16">
        {title && <h2 className="mb-8 text-16 font-medium">{title}</h2>}
        <HtmlView html={message} className="text-body" />
        {first && others.length === 0 && (
          <ZvdsBtnWideMd label={first.label} onTap={() => close(first)} className="mt-24" />
        )}
        {others.length > 0 && (
          <div className="mt-24 flex flex-wrap justify-end gap-8">
            {actions.toReversed().map((action) => (
              <ZvdsBigBtnLabel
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
export const buttonStyle = ({ position }: CartPopUpActionEntity): 'Primary' | 'Secondary' =>
  position % 2 === 0 ? 'Secondary' : 'Primary'
