/*
 * Shows a title, a message and buttons that come as data, in a dialog on the given navigator. Each
 * button carries an action as text, which run turns into closing, going home or opening a link. If
 * the title is empty, the heading is left out and the dialog is labelled 'Thông báo' instead.
 */
import { BigButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { showOGDialog } from '@/grocery/base/dialogs/show-og-dialog'
import { openPageAlone } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import type { CheckoutResultDialogEntity } from '@/grocery/base/orders/checkout-result-entity'
import type { Navigator } from '@/platform/navigation/navigator'
import { useClose } from '@/platform/navigation/use-route'

/** Asks the buyer something in the server's words. */
export const showCheckoutResultDialog = (
  dialog: CheckoutResultDialogEntity,
  navigator: Navigator,
): Promise<unknown> =>
  showOGDialog(<CheckoutResultDialog dialog={dialog} />, { navigator, label: dialog.title || 'Thông báo' })

function CheckoutResultDialog({ dialog }: { dialog: CheckoutResultDialogEntity }) {
  // Of two or more buttons the first is Secondary and the others Primary; a lone button is
  // Primary. Labels are the keys, so they must differ.
  const { title, message, buttons } = dialog
  const close = useClose()
  // The empty action must be caught first, or it would reach goToUrl as an empty address.
  const run = (action: string) => {
    if (action === '') close()
    else if (action === 'back-to-home') void openPageAlone('ogHomeV2')
    else void goToUrl(action)
  }
  return (
    <div className="p-16">
      {title && <h2 className="mb-8 font-bold">{title}</h2>}
      <HtmlView html={message} className="text-body" />
      {buttons.length > 0 && (
        <div className="mt-24 flex gap-10">
          {buttons.map(({ label, action }, place) => (
            <BigButton
              key={label}
              label={label}
              style={place === 0 && buttons.length > 1 ? 'Secondary' : 'Primary'}
              className="min-w-0 flex-1 px-8!"
              onTap={() => run(action)}
            />
          ))}
        </div>
      )}
    </div>
  )
}
