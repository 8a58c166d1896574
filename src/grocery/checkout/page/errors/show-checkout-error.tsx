/*
 * Shows an order's error in a bottom sheet and resolves to the action string of the tapped button.
 * The string travels from the server's `errorAction` through the button's `close` call to the
 * promise, and this code doesn't interpret it. Whether there are any buttons also decides how the
 * sheet can be left.
 */
import { BigButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import type { ErrorAction, ErrorEntity } from '@/grocery/base/dialogs/error-entity'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { useClose } from '@/platform/navigation/use-route'

/** Shows what the server has against the order, and answers the `action` of the tapped button. */
export const showCheckoutError = (error: ErrorEntity): Promise<string | undefined> => {
  // Without a button there would be no way out.
  const isFree = error.errorAction.length === 0
  // With at least one button the buyer has to pick: tapping outside and going back are both
  // switched off, and dragging is off in either case. A sheet without buttons can be dismissed,
  // and then the promise gives undefined, so callers must handle that.
  return showOGBottomSheet<string>(<BottomSheetCheckoutError error={error} />, {
    isDismissible: isFree,
    closesOnBack: isFree,
    enableDrag: false,
    background: 'var(--color-surface)',
    label: error.title,
  })
}

/**
 * The heading and the buttons keep their size while the part between them scrolls, so a long list
 * of products can't push the buttons out of view. The close button follows the same rule as
 * `isFree` above and has to stay in step with it: it appears only when there are no actions.
 */
export function BottomSheetCheckoutError({ error }: { error: ErrorEntity }) {
  const { title, image, message, products, errorAction } = error
  return (
    <section className="flex min-h-0 flex-col">
      <div className="shrink-0 rounded-t-8 bg-white pt-16">
        <SheetHeading title={title} showBottomBorder showCloseButton={errorAction.length === 0} />
      </div>
      <div className="flex min-h-0 flex-col items-center overflow-y-auto overscroll-contain p-16">
        {image && <GroceryPicture url={image} alt="" width={140} height={140} fit="contain" />}
        {message && <HtmlView html={message} className="w-full pt-16 pb-24 text-center" />}
        {products.length > 0 && (
          <ul className="flex w-full flex-col gap-8 pb-8">
            {products.map((product, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the products have no ids, and their order stays
              <ItemErrorProduct key={place} {...product} />
            ))}
          </ul>
        )}
      </div>
      <Actions actions={errorAction} />
    </section>
  )
}

/**
 * Takes its type from the error's own product list, so a change to that entity shows up here. Long
 * names are cut after two lines.
 */
const ItemErrorProduct = ({ image, name }: ErrorEntity['products'][number]) => (
  <li className="flex items-center gap-8 rounded-8 bg-white p-8">
    <GroceryPicture url={image} alt="" width={56} height={56} fit="contain" />
    <p className="line-clamp-2 text-body">{name}</p>
  </li>
)

/** There is room for two. */
function Actions({ actions }: { actions: readonly ErrorAction[] }) {
  // Closes the surrounding sheet with a value; the string type matches the one given to
  // `showOGBottomSheet`.
  const close = useClose<string>()
  // Avoids an empty white bar at the bottom of the sheet. Of three actions, only the first two in
  // the server's order are drawn, each taking half of the width, and a single one fills it.
  if (actions.length === 0) return null
  return (
    <div className="flex shrink-0 gap-8 bg-white px-16 py-8">
      {actions.slice(0, 2).map(({ label, action, isPrimaryBtn }) => (
        <BigButton
          key={label + action}
          style={isPrimaryBtn ? 'Primary' : 'Ghost'}
          label={label}
          className="min-w-0 flex-1"
          onTap={() => close(action)}
        />
      ))}
    </div>
  )
}
