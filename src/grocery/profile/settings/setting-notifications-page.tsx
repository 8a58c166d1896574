/*
 * Shows the notification switches and follows a toggle from the tap to its outcome. The bloc loads
 * the config on mount and its state flows down to the sections; a tap goes back to `changeStatus`,
 * whose outcome leads to nothing, to an error message or to the dialog about the phone's settings.
 * The spinner lies over the list and doesn't replace it, so the switches stay in view while a
 * change is on its way.
 */
import { useEffect } from 'react'
import { Scroller } from '@/common/ui/scroll/scroller'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { handleOpenNotificationSystemSetting } from '@/grocery/base/notifications/suggest-notification'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { hideSnackBar, showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { isOn, type NotificationItemConfig } from './notification-config-api'
import { NotificationSections } from './notification-sections'
import { SettingNotificationBloc } from './setting-notification-bloc'
import { showNotificationSuggestionDialog } from './show-notification-suggestion-dialog'

/** Which notifications the buyer wants to get. */
export default function SettingNotificationsPage() {
  const bloc = useOwnBloc(() => new SettingNotificationBloc())
  const { config, isLoading, hasFailed } = useBloc(bloc)
  useEffect(() => void bloc.fetch(), [bloc])
  // What failed here says nothing to the next page.
  useEffect(() => hideSnackBar, [])

  // `isOn(item)` is the state before the tap: status 1 asks for on, 0 or 2 asks for off.
  const toggle = async (item: NotificationItemConfig) => {
    const outcome = await bloc.changeStatus(item, !isOn(item))
    // The buyer may have left while the answer was on its way; a message or dialog would then turn
    // up on another page.
    if (bloc.isDisposed) return
    if (outcome === 'failed') showSnackBar({ type: 'error', message: notChanged })
    // The settings open only when the dialog answers true. The change isn't sent again afterwards,
    // so the buyer has to tap the switch once more.
    if (outcome === 'notAllowed' && config && (await showNotificationSuggestionDialog(config)))
      await handleOpenNotificationSystemSetting()
  }
  return (
    <main className="flex size-full flex-col bg-white">
      <PageBar title="Cài đặt nhận thông báo" showBottomBorder />
      <div className="relative min-h-0 grow">
        <Scroller className="pb-[env(safe-area-inset-bottom)]">
          {config && <NotificationSections sections={config.notificationSections} onToggle={toggle} />}
          {hasFailed && (
            <NothingFound
              image="img_chi_dai_sorry"
              message="Không tải được trang thử lại bạn nhé"
              buttonText="Thử lại"
              onPressed={() => void bloc.fetch()}
            />
          )}
        </Scroller>
        {isLoading && (
          <div className="absolute inset-0">
            <CentredSpinner />
          </div>
        )}
      </div>
    </main>
  )
}

const notChanged = 'Có lỗi xảy ra, bạn chưa thực hiện được hành động này, thử lại bạn nhé.'
