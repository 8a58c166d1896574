/*
 * Puts a heading, a picture and two buttons into a bottom sheet. The first button closes the sheet
 * without a value, while the second just calls `onLearnMore`. Completion therefore tells the
 * caller that the sheet is gone, not whether the buyer went on to learn more.
 */
import { WideButton } from '@/common/ui/kit/buttons'
import { useClose } from '@/platform/navigation/use-route'
import { GroceryPicture } from '../ui/grocery-picture'
import { SheetHeading } from '../ui/sheet-heading'
import { showOGBottomSheet } from '../ui/show-og-bottom-sheet'

interface ShowCaseBottomSheetProps {
  title: string
  imageUrl: string
  /** The sheet stays open below what this opens. */
  onLearnMore: () => void
}

/** Explains something new with a picture. */
export const showShowCaseBottomSheet = (props: ShowCaseBottomSheetProps) =>
  showOGBottomSheet(<ShowCaseBottomSheet {...props} />, { label: props.title })

function ShowCaseBottomSheet({ title, imageUrl, onLearnMore }: ShowCaseBottomSheetProps) {
  const close = useClose()
  // `min-h-0` lets the picture's box shrink below its content, so a tall picture scrolls there
  // instead of pushing the buttons out of the sheet.
  return (
    <section className="flex min-h-0 flex-col pt-16 pb-28">
      <SheetHeading title={title} showBottomBorder showCloseButton={false} />
      <div className="min-h-0 overflow-y-auto overscroll-contain">
        <GroceryPicture url={imageUrl} className="w-full" />
      </div>
      <div className="flex shrink-0 gap-8 border-t border-line px-16 py-8">
        <WideButton style="Secondary" label="Đã hiểu" onTap={() => close()} className="flex-1" />
        <WideButton label="Tìm hiểu ngay" onTap={onLearnMore} className="flex-1" />
      </div>
    </section>
  )
}
