import { HtmlView } from '@/common/ui/media/html-view'
import { goToUrl } from '@/grocery/base/links/go-to-url'

interface FlashSaleRemindingProps {
  /** HTML. */
  description: string
  isReminded: boolean
  onTap: () => void
}

/** Offers to remind the buyer of a time slot. */
export const FlashSaleReminding = ({ description, isReminded, onTap }: FlashSaleRemindingProps) => (
  <div className="flex items-center gap-12 bg-[#fafafa] px-12 py-8">
    <HtmlView
      html={description}
      onLinkTap={(link) => void goToUrl(link)}
      className="min-w-0 grow text-12 text-body"
    />
    <button
      type="button"
      onClick={onTap}
      className={`shrink-0 rounded-4 border p-7 text-12 font-bold ${isReminded ? 'border-transparent bg-line text-body' : 'border-brand-line bg-brand-tint text-brand'}`}
    >
      {isReminded ? 'Đã hẹn nhắc' : 'Nhắc nhở tôi'}
    </button>
  </div>
)
