/*
 * Shows a campaign's picture with a button that gives way to a row of share targets. A tap on a
 * target is tracked first; then the picture is saved, or a short link is fetched and handed to the
 * chosen app or the system's share sheet. The link is fetched at the first target that needs it
 * and kept for the later ones while the popup is open.
 */
import { useRef, useState } from 'react'
import { CloseButton } from '@/common/ui/kit/close-button'
import type { NameImage } from '@/common/ui/media/name-image'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { fetchShortLink } from '@/grocery/base/share/fetch-short-link'
import { trackCloseHomePopup, trackHomePopupClick } from '@/grocery/base/tracking/home-banner-events'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { savePicture } from '@/grocery/base/ui/save-picture'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { shareToFacebook, shareToSystem, shareToZalo } from '@/platform/device/social-share'
import { useClose } from '@/platform/navigation/use-route'
import type { EventPopupEntity } from './event-popup-entity'
import { PopupLayer } from './popup-layer'

/** A campaign's picture that the buyer sends to friends. */
export function SharingPopup({ popup }: { popup: EventPopupEntity }) {
  const { image, backgroundImage, buttonImage, buttonName, metaData, trackingInfo } = popup
  const closeRoute = useClose()
  const [isSharing, setIsSharing] = useState(false)
  // A ref and not state, because nothing on the screen depends on the link.
  const shortLink = useRef('')

  // Serves both the close button and a tap on the dark layer, so either way of leaving is tracked.
  const close = () => {
    trackCloseHomePopup(trackingInfo)
    closeRoute()
  }
  // Opens only the row of targets; nothing is shared or fetched yet.
  const choose = () => {
    trackHomePopupClick(trackingInfo, { button: buttonName })
    setIsSharing(true)
  }
  const getShortLink = async () => {
    // Fetches only while no link is held. An empty answer isn't kept as a link, so the next tap
    // tries again, whereas after a success Zalo and then Facebook get the same one.
    shortLink.current ||= await withSpinner(fetchShortLink(metaData), { isShowBackground: true })
    if (!shortLink.current) showSnackBar({ type: 'error', message: 'Có lỗi xảy ra vui lòng thử lại sau!' })
    return shortLink.current
  }
  // Doesn't close the popup, so the buyer can choose another target afterwards.
  const share = async (target: ShareTarget) => {
    trackHomePopupClick(trackingInfo, { button: target })
    // Saving the picture needs no link, so it branches off before one is fetched.
    if (target === 'download') return download(image)
    const link = await getShortLink()
    // The error has already been shown by `getShortLink`.
    if (!link) return
    if (target === 'more') return void shareToSystem(link)
    const answer = await (target === 'zalo'
      ? shareToZalo('Zorvo', '', link)
      : shareToFacebook('', link, { isPartner: false }))
    // Success and an empty answer stay silent; any other text is shown to the buyer as it came.
    if (answer && answer !== 'Success') showSnackBar({ type: 'info', message: answer })
  }

  return (
    <PopupLayer backgroundImage={backgroundImage} onClose={close}>
      <CloseButton onClose={close} className="m-16 self-end text-white" />
      <div className="relative px-16">
        <GroceryPicture url={image} className="max-h-[60vh] w-full rounded-8" />
      </div>
      <div className="relative h-112 w-full">
        {isSharing ? (
          <ShareTargets onShare={share} />
        ) : (
          <button
            type="button"
            aria-label="Chia sẻ"
            onClick={choose}
            className="mx-16 mt-16 w-[calc(100%-32px)]"
          >
            <GroceryPicture url={buttonImage} className="w-full rounded-8" />
          </button>
        )}
      </div>
    </PopupLayer>
  )
}

/** They name the taps in analytics, too. */
type ShareTarget = 'zalo' | 'facebook' | 'download' | 'more'

/**
 * The order here is the order on the screen. `size` is that of the icon inside its circle, which
 * is the same for all four.
 */
const targets: readonly { target: ShareTarget; label: string; icon: NameImage; size: number }[] = [
  { target: 'zalo', label: 'Zalo', icon: 'icon36_share_zalo', size: 32 },
  { target: 'facebook', label: 'Facebook', icon: 'icon36_share_facebook', size: 32 },
  { target: 'download', label: 'Tải hình', icon: 'icon16_download', size: 24 },
  { target: 'more', label: 'Khác', icon: 'icon24_more', size: 24 },
]

/**
 * Only reports the tapped target; what it leads to is decided in `share`.
 */
const ShareTargets = ({ onShare }: { onShare: (target: ShareTarget) => void }) => (
  <ul className="flex justify-between px-16 pt-32 pb-8">
    {targets.map(({ target, label, icon, size }) => (
      <li key={target}>
        <button type="button" onClick={() => onShare(target)} className="flex flex-col items-center gap-8">
          <span className="flex size-48 items-center justify-center rounded-full bg-white">
            <ZVResourceImage image={icon} width={size} height={size} />
          </span>
          <span className="leading-16 text-white">{label}</span>
        </button>
      </li>
    ))}
  </ul>
)

/**
 * Saves the campaign's picture itself, not the background or the button's picture.
 */
const download = (image: string) => withSpinner(savePicture(image), { isShowBackground: true })
