import { encode } from 'uqr'
import { ZorvoLogo } from '@/common/ui/kit/zorvo-logo'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { getQRShareLink, type ReferralBuyerConfigEntity } from './buyer-config-entity'

/** Lets a friend beside the buyer scan the invitation. */
export const showQrCodePopup = (config: ReferralBuyerConfigEntity) =>
  showOGBottomSheet(
    <section className="flex flex-col items-center gap-16 pt-8 pb-32">
      <div className="self-stretch">
        <SheetHeading title={title} showBottomBorder />
      </div>
      <QRCode text={getQRShareLink(config)} />
      <p className="px-16 text-center text-body">Mời bạn quét mã QR để giới thiệu nhanh hơn.</p>
    </section>,
    { label: title },
  )

const title = 'Mã QR của tôi'

/** With the brand's mark in the middle: the code can be read without what it covers. */
function QRCode({ text }: { text: string }) {
  const { data: modules } = encode(text, { ecc: 'H', border: 0 })
  const dark = modules.flatMap((row, y) => row.flatMap((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : [])))
  return (
    <div className="relative mt-8 size-180">
      <svg
        viewBox={`0 0 ${modules.length} ${modules.length}`}
        shapeRendering="crispEdges"
        role="img"
        aria-label={title}
        className="size-full"
      >
        <path d={dark.join('')} />
      </svg>
      <span className="absolute inset-0 m-auto flex size-44 items-center justify-center rounded-8 bg-white">
        <ZorvoLogo width={30} height={34} />
      </span>
    </div>
  )
}
