import { actionUpdateBirthdayFlag } from '@/grocery/base/core/grocery-channel'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import type { CalendarDay } from '@/platform/format/calendar-day'
import { DateTime } from '@/platform/format/date-time'
import { text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'

/** Sends the date of birth. The message tells the buyer what came of it, and may be empty after a success. */
export async function updateBirthday({
  year,
  month,
  day,
}: CalendarDay): Promise<{ isUpdated: boolean; message: string }> {
  const seconds = Math.trunc(DateTime.local(year, month, day).epoch / 1000)
  const answer = await groceryClient.post(
    '/profile',
    { birthday: seconds },
    { as: record({ message: text() }) },
  )
  if (answer.ok) {
    void actionUpdateBirthdayFlag()
    return { isUpdated: true, message: answer.value.message }
  }
  const refusal = answer.failure.kind === 'refused' ? answer.failure.message : ''
  return { isUpdated: false, message: refusal || 'Có lỗi bạn ơi, thử lại bạn nhé.' }
}
