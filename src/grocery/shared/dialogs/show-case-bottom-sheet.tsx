/*
 * Shows a title, a picture and two buttons in a bottom sheet. The first button closes the sheet,
 * the second just calls `onLearnMore`.
 */
import { ZvdsBtnWide } from '@/common/ui/kit/zvds-buttons'
import { useClose } from '@/platform/navigation/use-route'
import { OGImage } from '../kit/og-image'
import { OGToolbar } from '../kit/og-toolbar'
import { showOGBottomSheet } from '../kit/show-og-bottom-sheet'

interface ShowCaseBottomSheetProps {
  /**
   * Stands in the toolbar and also serves as the label of the sheet.
   */
  title: string
  imageUrl: string
  /** The sheet stays open below what this opens. */
  onLearnMore: () => void
}

/** Explains something new with a picture. */
export const showShowCaseBottomSheet = (props: ShowCaseBottomSheetProps) =>
  showOGBottomSheet(<ShowCaseBottomSheet {...props} />, { label: props.title })

/**
 * The picture alone scrolls: `min-h-0` lets its box become lower than the picture, and `shrink-0`
 * keeps the row of buttons at its full height below it, however tall the picture is.
 */
function ShowCaseBottomSheet({ title, imageUrl, onLearnMore }: ShowCaseBottomSheetProps) {
  const close = useClose()
  return (
    <section className="flex min-h-0 flex-col pt-16 pb-28">
      <OGToolbar title={title} showBottomBorder showCloseButton={false} />
      <div className="min-h-0 overflow-y-auto overscroll-contain">
        <OGImage url={imageUrl} className="w-full" />
      </div>
      <div className="flex shrink-0 gap-8 border-t border-line px-16 py-8">
        <ZvdsBtnWide style="Secondary" label="Đã hiểu" onTap={() => close()} className="flex-1" />
        <ZvdsBtnWide label="Tìm hiểu ngay" onTap={onLearnMore} className="flex-1" />
      </div>
    </section>
  )
}
