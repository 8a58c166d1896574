import { FDottedLine } from '@/common/ui/kit/f-dotted-line'
import type { VoucherCampaignEntity } from './voucher-campaign-section'

interface VoucherCampaignItemProps {
  voucher: VoucherCampaignEntity
  onSave: () => void
  onUse: () => void
}

/** A voucher as a ticket whose stub saves it, or uses a saved one. */
export function VoucherCampaignItem({ voucher, onSave, onUse }: VoucherCampaignItemProps) {
  const { button, title, subTitle, caption, isSaved, isUsed, remainingQuantity } = voucher
  const isDisabled = isUsed || remainingQuantity < 1
  const look = isDisabled
    ? 'text-faint'
    : isSaved
      ? 'border border-brand-line bg-brand-tint text-brand'
      : 'bg-line text-body'
  return (
    <div className="drop-shadow-[-1px_0_1px_rgb(158_158_158/45%)]">
      <div className={`flex h-64 rounded-8 ${isDisabled ? 'bg-surface' : 'bg-white'} ${notches}`}>
        <div className={`flex flex-col justify-center px-12 ${isDisabled ? 'text-faint' : 'text-body'}`}>
          <p className={`whitespace-nowrap ${isDisabled ? '' : 'text-[#d5600c]'}`}>
            <strong>{title}</strong>
            <span className="text-12">{caption}</span>
          </p>
          <p className="text-12 font-medium whitespace-nowrap">{subTitle}</p>
        </div>
        <span className="self-center">
          <FDottedLine height={52} strokeWidth={0.5} dashLength={5} lineSpace={4} />
        </span>
        <button
          type="button"
          disabled={isDisabled}
          onClick={isSaved ? onUse : onSave}
          className="flex w-48 items-center justify-center"
        >
          <span className={`rounded-4 px-4 py-6 text-12 leading-14 font-bold ${look}`}>{button.label}</span>
        </button>
      </div>
    </div>
  )
}

/** Half a circle is cut out at either end of the tear line: one circle of a pattern as high as the ticket. */
const notches =
  'mask-[radial-gradient(circle_4px_at_calc(100%-48px)_50%,transparent_97%,black)] mask-position-[0_32px]'
