/*
 * Lifts the QR code out of the darkened page and explains it in a bubble below, with one button to
 * dismiss the guide and one to follow the tooltip's link. The code is drawn again at the rectangle
 * measured by the caller. Showing the guide sets a preference, which isn't read here: the caller
 * has to check it first.
 */
import type { ReactNode } from 'react'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { useClose } from '@/platform/navigation/use-route'
import { preferences } from '@/platform/storage/preferences'
import type { AffiliateTooltip } from '../shared-info'
import { Arrow, ShowCaseButton, showCase, Tooltip } from './show-case'

/** Points at the buyer's QR code in the search bar, once. `element` draws the code as it lies at `place`. */
export function showQRCodeShowCase(place: DOMRect, element: ReactNode, tooltip: AffiliateTooltip): void {
  // Written before the guide appears, so it counts as shown however the buyer leaves it.
  preferences.set(shownQRCode, true)
  showCase(<QRCodeShowCase place={place} element={element} tooltip={tooltip} />, tooltip.title)
}

/** The preference that tells that it was shown. */
export const shownQRCode = 'shown_qr_code_guidance'

interface QRCodeShowCaseProps {
  place: DOMRect
  element: ReactNode
  tooltip: AffiliateTooltip
}

function QRCodeShowCase({ place, element, tooltip }: QRCodeShowCaseProps) {
  const close = useClose()
  const { title, content, deepLink } = tooltip
  const open = () => {
    close()
    void goToUrl(deepLink)
  }
  // The arrow is 16 wide, so taking 8 from the code's centre centres it: with `left` 300 and
  // `width` 24 it spans 304 to 320. With `place.bottom` at 80 it lies between 88 and 96, where the
  // bubble begins.
  return (
    <>
      <div
        inert
        className="absolute overflow-hidden rounded-4 bg-white text-[#1c8717]"
        style={{ left: place.left, top: place.top, width: place.width, height: place.height }}
      >
        {element}
      </div>
      <Arrow
        className="rotate-180"
        style={{ left: place.left + place.width / 2 - 8, top: place.bottom + 8 }}
      />
      <Tooltip
        title={title}
        content={content}
        className="w-244"
        style={{ right: 56, top: place.bottom + 16 }}
      >
        <ShowCaseButton label="Bỏ qua" onTap={() => close()} />
        <ShowCaseButton label="Trải nghiệm ngay" onTap={open} />
      </Tooltip>
    </>
  )
}
