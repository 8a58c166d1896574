import { StatusIcon } from '@/common/ui/kit/status-icon'
import { HtmlView } from '@/common/ui/media/html-view'
import { Icon } from '@/common/ui/media/icon'
import { launchUrl } from '@/platform/device/launch-url'
import type { TopupEntity } from '../wallet-records'

/** Floats above the page and says why no money can be collected. */
export const TopupRefusal = ({ refusal, onClose }: { refusal: TopupEntity; onClose: () => void }) => (
  <div
    role="alert"
    className="absolute inset-x-16 bottom-[calc(16px+env(safe-area-inset-bottom))] flex items-start gap-12 rounded-8 bg-brand-tint p-12 shadow-[0_2px_12px_rgb(0_0_0/20%)]"
  >
    <StatusIcon status="error" />
    <div className="min-w-0 grow">
      {refusal.title && <strong>{refusal.title}</strong>}
      <HtmlView html={refusal.message} onLinkTap={(link) => void launchUrl(link)} className="text-body" />
    </div>
    <button
      type="button"
      aria-label="Đóng"
      onClick={onClose}
      className="relative size-16 shrink-0 after:absolute after:-inset-12"
    >
      <Icon name="close" className="size-16" />
    </button>
  </div>
)
