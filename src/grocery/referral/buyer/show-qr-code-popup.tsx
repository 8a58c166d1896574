import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { getQRShareLink } from '../invitation/invitation'
import { QRCode } from '../invitation/qr-code'
import type { ReferralBuyerConfig } from './buyer-config'

/** Lets a friend beside the buyer scan the invitation. */
export const showQrCodePopup = (config: ReferralBuyerConfig) =>
  showOGBottomSheet(
    <section className="flex flex-col items-center gap-16 pt-8 pb-32">
      <div className="self-stretch">
        <SheetHeading title={title} showBottomBorder />
      </div>
      <div className="mt-8">
        <QRCode text={getQRShareLink(config)} label={title} size={180} markSize={44} />
      </div>
      <p className="px-16 text-center text-body">Mời bạn quét mã QR để giới thiệu nhanh hơn.</p>
    </section>,
    { label: title },
  )

const title = 'Mã QR của tôi'
