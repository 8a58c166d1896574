import { Icon } from '@/common/ui/media/icon'
import { useClose } from '@/platform/navigation/use-route'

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
    {showCloseButton && <CloseButton />}
    <h2 className="grow truncate text-center text-16 font-medium">{title}</h2>
  </div>
)

function CloseButton() {
  const close = useClose()
  return (
    <button
      type="button"
      aria-label="Đóng"
      onClick={() => close()}
      className="shrink-0 px-16 py-10 text-body"
    >
      <Icon name="close" />
    </button>
  )
}
