/*
 * Renders a package's message as a dark bar with an info icon, the text, a button for each action
 * and a cross to close it. It keeps no state and opens nothing itself: a tapped button hands its
 * value to onAction and the cross calls onClose, so the caller decides where the link leads and
 * when the bar goes. Without actions the row of buttons is left out.
 */
import { SmallButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { PackageMessage } from './order-detail'

interface PackageMessageSnackBarProps {
  packageMessage: PackageMessage
  onClose: () => void
  /** Gets the button's link, which may be empty. */
  onAction: (link: string) => void
}

/** Says why something about a package's order can't be changed here, and where it can. */
export const PackageMessageSnackBar = ({
  packageMessage: { message, actionButtons },
  onClose,
  onAction,
}: PackageMessageSnackBarProps) => (
  <div role="status" className="flex items-start rounded-8 bg-ink-soft text-white">
    <span className="py-13 pl-12">
      <ZVResourceImage image="icon16_info_solid" width={16} height={16} iconColor="currentColor" />
    </span>
    <div className="min-w-0 grow p-12">
      <p>{message}</p>
      {actionButtons.length > 0 && (
        <div className="mt-12 flex flex-wrap gap-8">
          {actionButtons.map(({ label, value, isPrimaryBtn }) => (
            <SmallButton
              key={label}
              style={isPrimaryBtn ? 'Primary' : 'Ghost'}
              label={label}
              onTap={() => onAction(value)}
            />
          ))}
        </div>
      )}
    </div>
    <CloseButton onClose={onClose} size={16} className="m-12" />
  </div>
)
