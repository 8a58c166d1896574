import { CloseButton } from '@/common/ui/kit/close-button'

interface ToolbarProps {
  title: string
  showBottomBorder?: boolean
  /** It closes the sheet or dialog that the bar stands in. */
  showCloseButton?: boolean
}

/** The title of a sheet or a dialog. */
export const SheetHeading = ({ title, showBottomBorder = false, showCloseButton = true }: ToolbarProps) => (
  <div
    className={`flex h-44 shrink-0 items-center bg-white ${showCloseButton ? 'pr-56' : 'px-16'} ${showBottomBorder ? 'border-b border-line' : ''}`}
  >
    {showCloseButton && <CloseButton className="mx-16 my-10" />}
    <h2 className="grow truncate text-center text-16 font-medium">{title}</h2>
  </div>
)
