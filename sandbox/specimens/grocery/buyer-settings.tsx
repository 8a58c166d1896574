/*
 * Shows the pages and prompts about a buyer's notifications and birthday. Most examples are
 * buttons, because they open a page, dialog, picker or sheet above the sandbox; the tooltip is
 * drawn in place. The settings page is opened after the network has been chosen, which lets its
 * buttons show the normal, slow and failing cases.
 */
import { showDatePicker } from '@/common/ui/dates/show-date-picker'
import { openPage } from '@/grocery/base/grocery-pages'
import { UpdateDobSuggestion } from '@/grocery/base/home/update-dob-suggestion'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { BirthdayUpdatingSuggestionTooltip } from '@/grocery/profile/birthday/birthday-updating-suggestion-tooltip'
import { UpdateDobSuggestionBottomSheet } from '@/grocery/profile/birthday/update-dob-suggestion-bottom-sheet'
import { showNotificationSuggestionDialog } from '@/grocery/profile/settings/show-notification-suggestion-dialog'
import { CalendarDay } from '@/platform/format/calendar-day'
import { updateDobSuggestion } from '../../answers/grocery/home'
import { choose } from '../../choices'
import { SpecimenButton } from '../../specimen-button'

/**
 * Read once and used by both prompts: the tooltip takes the object whole, while the sheet gets its
 * fields as separate props.
 */
const suggestion = UpdateDobSuggestion.read(updateDobSuggestion)

/**
 * The type of the faults is derived from the parameter of choose, so a new choice there can be
 * passed here without a change.
 */
function openSettings(faults: Partial<Parameters<typeof choose>[0]> = {}) {
  // The faults are spread last and win over the defaults. A call without any restores a good
  // network, undoing what the slow or failing button chose before.
  choose({ network: 'good', failing: '', failsOnce: false, ...faults })
  return openPage('ogSettingNotifications')
}

/**
 * The day is read at the tap, so the range stays right in a sandbox left open past midnight. It
 * runs from the first day of the year 100 years back up to today: in 2030 it would start in 1930.
 * The initial day must lie within it.
 */
const pickDate = () => {
  const today = CalendarDay.today()
  return showDatePicker({
    title: 'Chọn ngày sinh của bạn',
    cancel: 'Huỷ',
    initial: new CalendarDay(1992, 8, 15),
    first: new CalendarDay(today.year - 100, 1, 1),
    last: today,
  })
}

/**
 * Only the settings buttons choose a network; the birthday page opens under whatever was chosen
 * last.
 */
export default {
  SettingNotificationsPage: (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => openSettings()}>Thông báo</SpecimenButton>
      <SpecimenButton onTap={() => openSettings({ network: 'slow' })}>Đang tải</SpecimenButton>
      <SpecimenButton onTap={() => openSettings({ failing: 'noti-config', failsOnce: true })}>
        Không tải được
      </SpecimenButton>
    </div>
  ),
  NotificationSuggestionDialog: (
    <SpecimenButton
      onTap={() =>
        showNotificationSuggestionDialog({
          allowNotificationTitle: 'Chị chưa bật thông báo',
          allowNotificationMessage: 'Bật thông báo để Grelby báo ngay khi hàng về trạm nhé.',
        })
      }
    >
      Mở thông báo
    </SpecimenButton>
  ),
  BirthdayUpdatingPage: (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => openPage('ogBirthdayUpdatingPage')}>Ngày sinh</SpecimenButton>
      <SpecimenButton onTap={pickDate}>Lịch</SpecimenButton>
    </div>
  ),
  BirthdayUpdatingSuggestionTooltip: (
    <BirthdayUpdatingSuggestionTooltip
      suggestion={suggestion}
      onTap={() => void openPage('ogBirthdayUpdatingPage')}
    />
  ),
  UpdateDobSuggestionBottomSheet: (
    <SpecimenButton onTap={() => showOGBottomSheet(<UpdateDobSuggestionBottomSheet {...suggestion} />)}>
      Hỏi ngày sinh
    </SpecimenButton>
  ),
}
