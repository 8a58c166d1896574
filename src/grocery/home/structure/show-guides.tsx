import type { RefObject } from 'react'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { showAffiliateShowCase } from '../popups/show-affiliate-show-case'
import { showQRCodeShowCase } from '../popups/show-qr-code-show-case'
import type { AffiliateTooltip, SharedInfo } from '../shared-info'

/** Explains the buyer's QR code, if the search bar has it. */
export async function showGuideToQrCode(
  qrCode: RefObject<Element | null>,
  scroller: ScrollController,
  tooltip: AffiliateTooltip,
): Promise<void> {
  if (!qrCode.current) return
  await scroller.animateTo(0, timing)
  // The buyer may have scrolled on.
  if (!qrCode.current?.isConnected || scroller.offset > 0) return
  const picture = <ZVResourceImage image="icon16_qrcode" width={28} height={28} iconColor="currentColor" />
  showQRCodeShowCase(qrCode.current.getBoundingClientRect(), picture, tooltip)
}

/** Explains how to share a product, at the first one of the block that has a mission. */
export async function showGuideToMissions(
  block: RefObject<Element | null>,
  scroller: ScrollController,
  info: SharedInfo,
): Promise<void> {
  const label = block.current?.querySelector('[data-testid="share_product_label"]')
  if (!label) return
  await scroller.animateTo(label.getBoundingClientRect().bottom + 250 - innerHeight + scroller.offset, timing)
  // Its card may stand further along the row.
  label.scrollIntoView({ inline: 'center', block: 'nearest' })
  if (label.isConnected) showAffiliateShowCase(label.getBoundingClientRect(), <Copy of={label} />, info)
}

const timing = { duration: 100, easing: 'ease-in-out' }

/** Draws what stands elsewhere on the page once more. */
const Copy = ({ of }: { of: Element }) => (
  <div
    ref={(host) => host?.replaceChildren(of.cloneNode(true))}
    className="flex"
    style={{ width: of.getBoundingClientRect().width }}
  />
)
