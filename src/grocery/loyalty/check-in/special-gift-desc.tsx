/*
 * Explains a special gift in a sheet: a fixed heading, a scrolling middle with the picture and the
 * server's HTML texts, and a fixed button that closes it. The texts share one small wrapper, which
 * sends tapped links to the app's internal deep links.
 */
import { WideButton } from '@/common/ui/kit/buttons'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { HtmlView } from '@/common/ui/media/html-view'
import { goToInternalDeepLink } from '@/grocery/base/core/grocery-channel'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { useClose } from '@/platform/navigation/use-route'
import type { SpecialGiftDescription } from './daily-check-in-board-entity'

/** What a special gift holds and how the buyer gets it. Stands in a sheet. */
export function SpecialGiftDesc({ description }: { description: SpecialGiftDescription }) {
  const close = useClose()
  // An empty note leaves out its tinted box altogether, icon included.
  const { giftImage, prizeDesc, howToGetDesc, note } = description
  // The middle part may shrink below its content and scrolls, so the button stays in view however
  // long the texts are.
  return (
    <section className="flex min-h-0 flex-col pt-16">
      <SheetHeading title="Hộp quà bí mật" />
      <div className="min-h-0 overflow-y-auto overscroll-contain">
        <GroceryPicture url={giftImage} width={112} height={112} className="mx-auto" />
        <Html html={prizeDesc} className="px-16 py-12" />
        <Html html={howToGetDesc} className="px-16" />
        {note && (
          <div className="m-16 flex gap-12 rounded-8 bg-info-tint p-12">
            <StatusIcon status="information" color="#133096" />
            <Html html={note} className="min-w-0 grow" />
          </div>
        )}
      </div>
      <div className="shrink-0 border-t border-line px-16 py-8">
        <WideButton label="Đã hiểu" onTap={() => close()} />
      </div>
    </section>
  )
}

/**
 * Table cells are aligned to the top, so that a short cell starts level with a long one beside it.
 */
const Html = ({ html, className }: { html: string; className: string }) => (
  <HtmlView
    html={html}
    onLinkTap={(link) => void goToInternalDeepLink(link)}
    className={`[&_td]:align-top ${className}`}
  />
)
