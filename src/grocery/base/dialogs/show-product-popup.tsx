/*
 * Shows a pop-up about a product with at most two buttons, and hands the tapped action object back
 * through `close`. Unlike a dialog that insists on an answer, it keeps the default dismissal, so
 * callers must expect undefined when the buyer turns away. The close button is laid over the
 * picture and appears only together with it.
 */
import { MediumWideButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { HtmlView } from '@/common/ui/media/html-view'
import { useClose } from '@/platform/navigation/use-route'
import type { ProductPopUpAction, ProductPopupEntity } from '../goods/offer-records'
import { GroceryPicture } from '../ui/grocery-picture'
import { showOGDialog } from './show-og-dialog'

/** Shows what a server has to say about a product, and completes with the action that the buyer takes. */
export const showProductPopup = (popup: ProductPopupEntity): Promise<ProductPopUpAction | undefined> =>
  showOGDialog(<ProductPopup {...popup} />, { label: popup.title })

function ProductPopup({ image, title, message, actions }: ProductPopupEntity) {
  const close = useClose<ProductPopUpAction>()
  // `length` is that of the sliced list: one action has place 0 = 1 - 1 and is Primary; of three,
  // the third is dropped and the second is Primary. An action without a label draws nothing but
  // still counts, so the other keeps its style.
  return (
    <div className="relative">
      {image && (
        <>
          <GroceryPicture url={image} className="aspect-video w-full" />
          <CloseButton className="absolute top-16 left-16" />
        </>
      )}
      <div className="px-16 pt-24 pb-16">
        {title && <h2 className="mb-8 text-16 font-medium">{title}</h2>}
        <HtmlView html={message} />
        <div className="mt-24 flex gap-8">
          {/* One action is the main one; of two, the second is. */}
          {actions
            .slice(0, 2)
            .map((action, place, { length }) =>
              action.label ? (
                <MediumWideButton
                  key={action.label}
                  style={place === length - 1 ? 'Primary' : 'Secondary'}
                  label={action.label}
                  onTap={() => close(action)}
                  className="min-w-0 flex-1"
                />
              ) : null,
            )}
        </div>
      </div>
    </div>
  )
}
