import { SmallButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { SuggestNotificationSnackBar } from '@/grocery/base/notifications/suggest-notification'

interface NotificationSuggestionSnackBarProps {
  suggestion: SuggestNotificationSnackBar
  onPrimary: () => void
  onSecondary: () => void
  onClose: () => void
}

/** Asks the buyer on top of the page to allow notifications. */
export const NotificationSuggestionSnackBar = ({
  suggestion: { text, primaryButtonText, secondaryButtonText },
  onPrimary,
  onSecondary,
  onClose,
}: NotificationSuggestionSnackBarProps) => (
  <aside className="bg-line pb-8">
    <div className="flex gap-12 bg-white p-16 pr-0">
      <ZVResourceImage image="icon16_info_blue" width={16} height={16} className="mt-1" />
      <div className="min-w-0 grow">
        <p className="text-body">{text}</p>
        <div className="mt-12 flex items-center gap-16">
          <SmallButton style="Secondary" label={primaryButtonText} onTap={onPrimary} />
          <button type="button" onClick={onSecondary} className="-m-8 p-8 text-12 font-bold text-body">
            {secondaryButtonText}
          </button>
        </div>
      </div>
      <CloseButton onClose={onClose} size={16} className="mx-14 mb-14 self-start text-muted" />
    </div>
  </aside>
)
