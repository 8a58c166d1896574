/*
 * Opens a bottom sheet with a heading, a scrolling list of icon-and-text rows and a button that
 * closes it. The info object is spread into the sheet's props, and its title serves twice, as the
 * visible heading and as the sheet's label.
 */
import { WideButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { useClose } from '@/platform/navigation/use-route'
import type { AdditionalInfo } from './delivery-date'

/** Explains how the deliveries of a package are received. */
export const showReceivingInfo = (info: AdditionalInfo) =>
  showOGBottomSheet(<ReceivingInfoBottomSheet {...info} />, { label: info.title })

/**
 * Only the list scrolls: min-h-0 lets it shrink below its content, while the footer keeps its
 * height and stays in view. Rows are keyed by their text, so the texts of one info have to differ.
 */
function ReceivingInfoBottomSheet({ title, descriptions }: AdditionalInfo) {
  const close = useClose()
  return (
    <section className="flex min-h-0 flex-col pt-16">
      <SheetHeading title={title} showBottomBorder />
      <ul className="flex min-h-0 flex-col gap-12 overflow-y-auto overscroll-contain p-16">
        {descriptions.map(({ iconUrl, text }) => (
          <li key={text} className="flex shrink-0 items-start gap-12">
            <GroceryPicture url={iconUrl} width={16} height={16} className="mt-2 shrink-0" />
            <HtmlView html={text} className="min-w-0 grow leading-20 text-body" />
          </li>
        ))}
      </ul>
      <div className="shrink-0 border-t border-line px-16 py-8">
        <WideButton label="Đã hiểu" onTap={() => close()} />
      </div>
    </section>
  )
}
