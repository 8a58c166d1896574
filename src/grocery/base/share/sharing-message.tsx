import type { MissionContent } from '../goods/offer-records'
import { GroceryPicture } from '../ui/grocery-picture'
import { LiteHtml } from '../ui/lite-html'

/** What the buyer gets for sharing. */
export const SharingMessage = ({ content: { icon, sharingMessage } }: { content: MissionContent }) =>
  sharingMessage && (
    <div className="mt-16 flex items-center gap-8 rounded-8 bg-[#eaffe9] px-12 py-8">
      {icon && <GroceryPicture url={icon} placeholder={null} width={16} height={16} className="shrink-0" />}
      <LiteHtml html={sharingMessage} className="min-w-0 text-14" />
    </div>
  )
