/*
 * Shows the small building blocks of event pages: a loading page, buttons for more items, a
 * tooltip, cut shapes and a covering loading dialog. The shapes are class names added to ordinary
 * elements, and the dialog is driven by a promise from a timer.
 */
import { notchedLeft, notchedRight, skewedEnd } from '@/events/base/ui/cut-shapes'
import { EventPageLoading } from '@/events/base/ui/event-page-loading'
import { InfoTooltip } from '@/events/base/ui/info-tooltip'
import { LoadMoreButton } from '@/events/base/ui/load-more-button'
import { withLoadingDialog } from '@/events/base/ui/with-loading-dialog'
import { SpecimenButton } from '../../specimen-button'

/**
 * Resolves after three seconds and never rejects. It is called inside the tap handler, so the time
 * begins with the tap and not when the module loads.
 */
const wait = () => new Promise((resolve) => setTimeout(resolve, 3000))

/**
 * The voucher's halves sit in a row without a gap, the left one notched on its right and the right
 * one on its left, so the notches meet at the seam.
 */
export default {
  'A page of blocks that is being loaded': (
    <div className="h-500">
      <EventPageLoading />
    </div>
  ),
  'A list’s button for more': (
    <div className="bg-brand">
      <LoadMoreButton onTap={() => {}} />
      <LoadMoreButton label="Xem tất cả 120 sản phẩm" color="#FFF3C4" onTap={() => {}} />
    </div>
  ),
  'A sign that explains itself': (
    <div className="flex justify-center p-60">
      <InfoTooltip label="Điều kiện" text="Mã áp dụng cho đơn từ 99.000đ, không cộng dồn với ưu đãi khác.">
        <span className="flex size-16 items-center justify-center rounded-full border text-11">i</span>
      </InfoTooltip>
    </div>
  ),
  'A cut-off ribbon, and the halves of a voucher': (
    <div className="flex items-center gap-16 bg-surface p-16 text-14">
      <span className={`bg-brand py-4 pr-24 pl-8 text-white ${skewedEnd}`}>Deal sốc</span>
      <div className="flex">
        <span className={`bg-white p-16 ${notchedRight}`}>20K</span>
        <span className={`bg-white p-16 ${notchedLeft}`}>Lưu</span>
      </div>
    </div>
  ),
  'The screen covered while something runs': (
    <SpecimenButton onTap={() => withLoadingDialog(wait())}>Ba giây</SpecimenButton>
  ),
}
