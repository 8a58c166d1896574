/*
 * Shows a campaign's popup in a layer, after counting it and reporting the impression. A popup of
 * type `sharing` gets its own view; the others show a picture that leads to the deep link. Whether
 * the buyer taps the picture or closes the popup, the way out passes through `leave`, which stores
 * the wish not to see it again.
 */
import { useState } from 'react'
import { CloseButton } from '@/common/ui/kit/close-button'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import {
  trackCloseHomePopup,
  trackHomePopupClick,
  trackHomePopupImpression,
} from '@/grocery/base/tracking/home-banner-events'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useClose } from '@/platform/navigation/use-route'
import type { EventPopupEntity } from './event-popup-entity'
import { countEventPopup, hidePopupInNDays } from './event-popup-memory'
import { PopupLayer, showPopupLayer } from './popup-layer'
import { SharingPopup } from './sharing-popup'

/** Shows a campaign's popup and counts it. */
export function showEventPopup(popup: EventPopupEntity): void {
  countEventPopup(popup.id)
  trackHomePopupImpression(popup.trackingInfo)
  const View = popup.type === 'sharing' ? SharingPopup : EventPopup
  void showPopupLayer(<View popup={popup} />, 'Ưu đãi')
}

function EventPopup({ popup }: { popup: EventPopupEntity }) {
  const { id, image, backgroundImage, deeplink, hideDays, trackingInfo } = popup
  const closeRoute = useClose()
  const [isHidden, setIsHidden] = useState(false)

  // The checkbox is stored only here, so ticking and unticking it leaves no trace. With `hideDays`
  // at 0 there is no checkbox, `isHidden` stays false and nothing is stored.
  const leave = () => {
    if (isHidden) hidePopupInNDays(id, hideDays)
    closeRoute()
  }
  const close = () => {
    trackCloseHomePopup(trackingInfo)
    leave()
  }
  // A ticked box counts here as well: a buyer who follows the offer may still have asked not to
  // see it again. The popup is closed before the link is followed.
  const open = () => {
    trackHomePopupClick(trackingInfo)
    leave()
    void goToUrl(deeplink)
  }

  return (
    <PopupLayer backgroundImage={backgroundImage} onClose={close}>
      <CloseButton onClose={close} className="m-16 self-end text-white" />
      <button type="button" aria-label="Xem ưu đãi" onClick={open} className="relative min-h-0">
        <GroceryPicture url={image} placeholder={null} className="max-h-full max-w-full" />
      </button>
      {hideDays > 0 && (
        <label className="relative flex w-full items-center gap-8 px-16 py-12 text-white">
          <input
            type="checkbox"
            checked={isHidden}
            onChange={() => setIsHidden(!isHidden)}
            className="size-24 rounded-2 accent-brand"
          />
          Không hiển thị lại trong {hideDays} ngày.
        </label>
      )}
    </PopupLayer>
  )
}
