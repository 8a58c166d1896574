/*
 * Draws the warning as a tinted box with a small arrow on top, and ties its button to a way out
 * that depends on the type of warning.
 */
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { goToStationsPage } from '@/grocery/base/dialogs/go-to-stations-page'
import type { WarningInfo } from '@/grocery/base/goods/product-detail'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import type { PDBloc } from '../pd-bloc'

interface WarningProps {
  page: PDBloc
  warning: WarningInfo
}

/** Says why the product can't be had, and leads to what can. */
export function ProductNotice({ page, warning: { type, title, content, labelButton } }: WarningProps) {
  // For a missing station the order matters: the stations page is awaited, and the product is
  // loaded anew only if that page gives a truthy answer, as a buyer who backs out has changed
  // nothing. Once the new detail has no warning, BasicInfo stops drawing this box. Types other
  // than the two named here match no branch, so a tap does nothing.
  const act = async () => {
    if (type === 'outOfStock') await goToUrl(groceryAddresses.WEB_HOME_URL())
    else if (type === 'notHaveStation' && (await goToStationsPage())) await page.fetchProductDetail()
  }
  // The button depends on its label alone and not on the type, so an empty label leaves a notice
  // without a button.
  return (
    <div className="pt-5">
      <div className="mr-16 ml-auto h-8 w-16 bg-warning-tint [clip-path:polygon(50%_0,100%_100%,0_100%)]" />
      <div className="flex gap-12 rounded-8 bg-warning-tint p-12 text-body">
        <ZVResourceImage image="icon16_warning_solid" width={16} height={16} className="shrink-0" />
        <div className="flex min-w-0 flex-col items-start gap-8">
          <p className="font-bold">{title}</p>
          {content && <p>{content}</p>}
          {labelButton && (
            <button
              type="button"
              onClick={() => void act()}
              className="relative rounded-4 bg-white px-12 py-8 font-bold after:absolute after:-inset-6 active:brightness-96"
            >
              {labelButton}
            </button>
          )}
        </div>
      </div>
    </div>
  )
}
