/*
 * Puts the server's words into a dialog and turns the buyer's choice into a boolean. The large
 * button closes it with true and the close button with false; an end without an answer counts as
 * false too, so callers need to tell just two cases apart.
 */
import { BigButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { showOGDialog } from '@/grocery/base/dialogs/show-og-dialog'
import { useClose } from '@/platform/navigation/use-route'
import type { NotificationConfig } from './notification-config-api'

/**
 * Only the two texts are needed, so a caller can pass its whole config.
 */
type Words = Pick<NotificationConfig, 'allowNotificationTitle' | 'allowNotificationMessage'>

/** Asks a buyer whose phone keeps all notifications away to allow them; true when they want to. */
export const showNotificationSuggestionDialog = async (words: Words): Promise<boolean> =>
  (await showOGDialog<boolean>(<NotificationSuggestionDialog {...words} />, {
    isDismissible: false,
    label: words.allowNotificationTitle,
  })) ?? false

function NotificationSuggestionDialog({ allowNotificationTitle, allowNotificationMessage }: Words) {
  // Must have the same type as `showOGDialog` above, because what `close` is given becomes what
  // the caller awaits.
  const close = useClose<boolean>()
  return (
    <div className="relative flex flex-col items-center px-16 pt-32 pb-16 text-center">
      <CloseButton onClose={() => close(false)} className="absolute top-12 left-12" />
      <ZVResourceImage image="img_chi_dai_notify" width={140} height={140} />
      <h2 className="mt-16 text-16 leading-24 font-medium">{allowNotificationTitle}</h2>
      <p className="mt-8 leading-20 text-body">{allowNotificationMessage}</p>
      <BigButton label="Mở thông báo" onTap={() => close(true)} className="mt-24 w-full" />
    </div>
  )
}
