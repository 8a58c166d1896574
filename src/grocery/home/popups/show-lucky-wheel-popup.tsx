/*
 * Shows the lucky wheel's banner in a popup layer. A tap on the banner closes the popup and
 * follows its deep link; the close button and the layer only close it.
 */
import { CloseButton } from '@/common/ui/kit/close-button'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useClose } from '@/platform/navigation/use-route'
import { PopupLayer, showPopupLayer } from './popup-layer'

interface LuckyWheel {
  imageUrl: string
  deeplink: string
}

/** Invites to the lucky wheel with a banner below the app bar. */
export const showLuckyWheelPopup = (wheel: LuckyWheel): void =>
  void showPopupLayer(<LuckyWheelPopup {...wheel} />, 'Vòng quay may mắn')

function LuckyWheelPopup({ imageUrl, deeplink }: LuckyWheel) {
  const close = useClose()
  // Closing comes first, so the popup is already on its way out when the link opens. The link
  // isn't awaited, as nothing here depends on how it ends.
  const open = () => {
    close()
    void goToUrl(deeplink)
  }
  return (
    <PopupLayer onClose={() => close()}>
      <div className="absolute inset-x-0 top-[calc(72px+env(safe-area-inset-top))]">
        <button type="button" aria-label="Vòng quay may mắn" onClick={open} className="mt-12 w-full">
          <GroceryPicture url={imageUrl} fit="cover" placeholder={null} className="w-full" />
        </button>
        <CloseButton onClose={() => close()} className="absolute top-16 right-16 text-white" />
      </div>
    </PopupLayer>
  )
}
