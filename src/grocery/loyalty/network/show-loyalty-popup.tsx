/*
 * Shows a popup's picture, title and HTML text in a dialog opened with isDismissible false, so the
 * content brings its own ways out: a close button in the corner and a wide button below the text.
 * The title serves twice, as the dialog's label and as the heading inside it. Links in the
 * description go to goToUrl, and tapping one doesn't call close here.
 */
import { WideButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { HtmlView } from '@/common/ui/media/html-view'
import { showOGDialog } from '@/grocery/base/dialogs/show-og-dialog'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useClose } from '@/platform/navigation/use-route'
import type { PopupEntity } from './qelt-network-api'

/** Tells members the news. */
export const showLoyaltyPopup = (popup: PopupEntity) =>
  showOGDialog(<LoyaltyPopup popup={popup} />, { isDismissible: false, label: popup.title })

function LoyaltyPopup({ popup: { headerImage, title, description } }: { popup: PopupEntity }) {
  const close = useClose()
  return (
    <div className="relative">
      <GroceryPicture url={headerImage} fit="fill" placeholder={null} className="min-h-44 w-full" />
      <CloseButton className="absolute top-12 left-12" />
      <div className="p-16">
        <h2 className="text-16 font-medium">{title}</h2>
        <HtmlView
          html={description}
          onLinkTap={(link) => void goToUrl(link)}
          className="mt-8 mb-16 leading-20"
        />
        <WideButton label="Đã hiểu" onTap={() => close()} />
      </div>
    </div>
  )
}
