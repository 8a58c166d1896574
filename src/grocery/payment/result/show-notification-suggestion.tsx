/*
 * Shows a bottom sheet that asks for notifications and opens their settings page. It can't be
 * dismissed or dragged away, so its one button is the way on. The promise goes back to the caller,
 * which waits for it before it decides about the next reminder.
 */
import { WideButton } from '@/common/ui/kit/buttons'
import { openPage } from '@/grocery/base/grocery-pages'
import type { SuggestNotificationBottomSheet } from '@/grocery/base/notifications/suggest-notification'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { useClose } from '@/platform/navigation/use-route'

/** Asks to allow notifications, and leads to their settings. */
export const showNotificationSuggestion = (words: SuggestNotificationBottomSheet): Promise<unknown> =>
  showOGBottomSheet(<NotificationSuggestionBottomSheet words={words} />, {
    isDismissible: false,
    enableDrag: false,
    barrierColor: 'rgb(15 30 41 / 50%)',
    label: words.title,
  })

function NotificationSuggestionBottomSheet({ words }: { words: SuggestNotificationBottomSheet }) {
  const close = useClose()
  // The sheet closes only after openPage has settled. The hook that showed it checks afterwards
  // whether the suggestion is still needed, so closing first could let that check run before the
  // buyer has changed anything.
  const openSettings = async () => {
    await openPage('ogSettingNotifications')
    close()
  }
  return (
    <section className="pt-8">
      <SheetHeading title={words.title} />
      {/* This sheet has no second button: its text is the address of the picture. */}
      <GroceryPicture
        url={words.secondaryButtonText}
        alt=""
        fit="cover"
        className="mx-16 mt-8 aspect-video w-[calc(100%-32px)] rounded-8"
      />
      <p className="px-24 py-12 text-body">{words.subText}</p>
      <div className="p-16">
        <WideButton label={words.primaryButtonText} onTap={() => void openSettings()} />
      </div>
    </section>
  )
}
