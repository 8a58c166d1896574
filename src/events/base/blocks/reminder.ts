import { showToast } from '@/common/ui/toast/show-toast'
import { addCalendarEvent, type CalendarEvent } from '@/platform/device/add-calendar-event'
import { DateTime } from '@/platform/format/date-time'
import { bool, int, maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { Throttling } from '@/platform/time/throttling'

/** A sale that buyers may want to have in their calendar. */
export const ReminderInfo = record({
  title: text('schedule_title'),
  description: text('schedule_note'),
  /** Seconds since 1970. */
  startAt: int('schedule_time_from'),
  endAt: int('schedule_time_to'),
  /** Minutes before. */
  alarm: int('schedule_alert_before'),
})
export type ReminderInfo = Of<typeof ReminderInfo>

/** The members of all records whose tap can set a reminder. */
export const reminderFields = {
  isReminder: bool('is_reminder'),
  reminder: maybe.one(ReminderInfo, 'reminder_info'),
}

/** Puts a sale into the phone's calendar and says how that went. */
export async function remind(event: ReminderInfo | undefined): Promise<void> {
  if (!event) return
  await addToCalendar(event, {
    done: `Quay lại vào lúc ${new DateTime(event.startAt * 1000).format("HH'h'mm dd/MM/yyyy")} nhé`,
    failed: 'Thêm vào lịch không thành công, vui lòng thử lại',
  })
}

/** The same with other words. The second of two quick taps does nothing. */
export async function addToCalendar(
  event: CalendarEvent,
  texts: { done: string; failed: string },
): Promise<void> {
  await taps.throttle(async () => {
    // Without its times it would stand in 1970.
    const isDated = event.startAt > 0 && event.endAt > 0
    const isDone = isDated && (await addCalendarEvent('event', event)) !== undefined
    if (isDone) showToast(texts.done)
    else showToast(texts.failed, { status: 'error' })
  })
}

const taps = new Throttling(1000)
