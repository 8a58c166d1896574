import { CloseButton } from '@/common/ui/kit/close-button'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { HtmlView } from '@/common/ui/media/html-view'
import { launchUrl } from '@/platform/device/launch-url'
import type { Topup } from './topup'

/** Floats above the page and says why no money can be collected. */
export const TopupRefusal = ({ refusal, onClose }: { refusal: Topup; onClose: () => void }) => (
  <div
    role="alert"
    className="absolute inset-x-16 bottom-[calc(16px+env(safe-area-inset-bottom))] flex items-start gap-12 rounded-8 bg-brand-tint p-12 shadow-[0_2px_12px_rgb(0_0_0/20%)]"
  >
    <StatusIcon status="error" />
    <div className="min-w-0 grow">
      {refusal.title && <strong>{refusal.title}</strong>}
      <HtmlView html={refusal.message} onLinkTap={(link) => void launchUrl(link)} className="text-body" />
    </div>
    <CloseButton onClose={onClose} size={16} />
  </div>
)
