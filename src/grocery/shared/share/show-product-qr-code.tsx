/*
 * Shows the picture of a QR code in a bottom sheet, with the reward for sharing above it and a
 * button to save it below. The address must already be known, as nothing is fetched for it here.
 * The same address serves the picture and the button, so what is saved is what the buyer sees.
 */
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { MissionContentEntity } from '@/grocery/product/offer-records'
import { OGImage } from '../kit/og-image'
import { OGToolbar } from '../kit/og-toolbar'
import { savePicture } from '../kit/save-picture'
import { showOGBottomSheet } from '../kit/show-og-bottom-sheet'
import { SharingMessage } from './sharing-message'

/** Shows a product's QR code for friends to scan, or to keep. */
export function showProductQRCode(url: string, content: MissionContentEntity): void {
  // The sheet's end isn't waited for: the caller goes on at once and learns nothing of how it was
  // closed.
  void showOGBottomSheet(
    <section className="flex min-h-0 flex-col pt-16">
      <OGToolbar title={content.title} showBottomBorder />
      <div className="flex min-h-0 flex-col items-center gap-16 overflow-y-auto px-16 pb-32">
        <SharingMessage content={content} />
        <OGImage url={url} alt="Mã QR của sản phẩm" height={370} className="mt-16 max-w-full" />
        <WidgetSaveImage url={url} />
      </div>
    </section>,
    { label: content.title },
  )
}

/** Puts a picture into the phone's gallery. */
const WidgetSaveImage = ({ url }: { url: string }) => (
  <button
    type="button"
    onClick={() => void savePicture(url)}
    className="flex flex-col items-center gap-4 text-12"
  >
    <ZVResourceImage image="icon16_download" width={24} height={24} iconColor="var(--color-body)" />
    Tải Hình
  </button>
)
