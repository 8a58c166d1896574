import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { goToUrl } from '@/grocery/base/links/go-to-url'

/** Below an item of the menu: what keeps the buyer from using it. */
export const ProfileItemMessage = ({ html }: { html: string }) =>
  html && (
    <div className="mx-16 mb-12 flex gap-12 rounded-8 bg-warning-tint p-12">
      <ZVResourceImage
        image="icon16_warning_solid"
        width={16}
        height={16}
        iconColor="var(--color-warning)"
        className="shrink-0"
      />
      <HtmlView html={html} onLinkTap={(link) => void goToUrl(link)} className="min-w-0 text-muted" />
    </div>
  )
