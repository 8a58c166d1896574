import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'

/** The last tile of a row, which leads to all the others. */
export const EndOfList = ({ onTap }: { onTap: () => void }) => (
  <button type="button" onClick={onTap} className="w-100 shrink-0 pt-4 text-center text-[#133096]">
    <span className="mb-4 flex aspect-9/16 items-center justify-center rounded-4 bg-white">
      <ZVResourceImage image="icon24_circle_chevron_right" width={24} height={24} iconColor="currentColor" />
    </span>
    Khám phá ngay
  </button>
)
