import { ZvdsBigBtnLabel } from '@/common/ui/kit/zvds-buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import type { CheckoutResultDialogEntity } from '@/grocery/checkout/data/checkout-result-entity'
import { goToUrl } from '@/grocery/core/links/go-to-url'
import { pushAndRemoveUtilPage } from '@/grocery/core/og-router'
import { showOGDialog } from '@/grocery/shared/dialogs/show-og-dialog'
import type { Navigator } from '@/platform/navigation/navigator'
import { useClose } from '@/platform/navigation/use-route'

/** Asks the buyer something in the server's words. */
export const showCheckoutResultDialog = (
  dialog: CheckoutResultDialogEntity,
  navigator: Navigator,
): Promise<unknown> =>
  showOGDialog(<CheckoutResultDialog dialog={dialog} />, { navigator, label: dialog.title || 'Thông báo' })

function CheckoutResultDialog({ dialog }: { dialog: CheckoutResultDialogEntity }) {
  const { title, message, buttons } = dialog
  const close = useClose()
  const run = (action: string) => {
    if (action === '') close()
    else if (action === 'back-to-home') void pushAndRemoveUtilPage('ogHomeV2')
    else void goToUrl(action)
  }
  return (
    <div className="p-16">
      {title && <h2 className="mb-8 font-bold">{title}</h2>}
      <HtmlView html={message} className="text-body" />
      {buttons.length > 0 && (
        <div className="mt-24 flex gap-10">
          {buttons.map(({ label, action }, place) => (
            <ZvdsBigBtnLabel
              key={label}
              label={label}
              style={place === 0 && buttons.length > 1 ? 'Secondary' : 'Primary'}
              className={`min-w-0 flex-1 px-8! ${place === 0 && buttons.length > 1 ? 'border border-line' : ''}`}
              onTap={() => run(action)}
            />
          ))}
        </div>
      )}
    </div>
  )
}
