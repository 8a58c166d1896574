import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { MissionContent } from '../goods/offer-records'
import { GroceryPicture } from '../ui/grocery-picture'
import { savePicture } from '../ui/save-picture'
import { SheetHeading } from '../ui/sheet-heading'
import { showOGBottomSheet } from '../ui/show-og-bottom-sheet'
import { SharingMessage } from './sharing-message'

/** Shows a product's QR code for friends to scan, or to keep. */
export function showProductQRCode(url: string, content: MissionContent): void {
  void showOGBottomSheet(
    <section className="flex min-h-0 flex-col pt-16">
      <SheetHeading title={content.title} showBottomBorder />
      <div className="flex min-h-0 flex-col items-center gap-16 overflow-y-auto px-16 pb-32">
        <SharingMessage content={content} />
        <GroceryPicture url={url} alt="Mã QR của sản phẩm" height={370} className="mt-16 max-w-full" />
        <SaveImage url={url} />
      </div>
    </section>,
    { label: content.title },
  )
}

/** Puts a picture into the phone's gallery. */
const SaveImage = ({ url }: { url: string }) => (
  <button
    type="button"
    onClick={() => void savePicture(url)}
    className="flex flex-col items-center gap-4 text-12"
  >
    <ZVResourceImage image="icon16_download" width={24} height={24} iconColor="var(--color-body)" />
    Tải Hình
  </button>
)
