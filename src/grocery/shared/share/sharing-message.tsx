import type { MissionContentEntity } from '@/grocery/product/offer-records'
import { OGImage } from '../kit/og-image'
import { OGLiteHtml } from '../kit/og-lite-html'

/** What the buyer gets for sharing. */
export const SharingMessage = ({ content: { icon, sharingMessage } }: { content: MissionContentEntity }) =>
  sharingMessage && (
    <div className="mt-16 flex items-center gap-8 rounded-8 bg-[#eaffe9] px-12 py-8">
      {icon && <OGImage url={icon} placeholder={null} width={16} height={16} className="shrink-0" />}
      <OGLiteHtml html={sharingMessage} className="min-w-0 text-14" />
    </div>
  )
