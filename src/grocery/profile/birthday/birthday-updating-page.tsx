/*
 * Asks for a date of birth and sends it to the server. The date picker opens by itself on the
 * first frame and again on a press of the field; the chosen day is only kept here until the button
 * below sends it. A success is shown for a moment before the page closes, whereas a failure leaves
 * the page open for another try. Each way out hands the caller whether the update succeeded.
 */
import { useState } from 'react'
import { showDatePicker } from '@/common/ui/dates/show-date-picker'
import { WideButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { Scroller } from '@/common/ui/scroll/scroller'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { convertToTitleCase } from '@/grocery/base/core/convert-to-title-case'
import { genderTitle } from '@/grocery/base/core/grocery-shared'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { CalendarDay } from '@/platform/format/calendar-day'
import { useBackHandler, useClose, useLifecycle } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { pause } from '@/platform/time/timer'
import { updateBirthday } from './update-birthday'

/** Lets the buyer tell their date of birth, and closes with whether they did. */
export default function BirthdayUpdatingPage() {
  const close = useClose<{ isUpdated: boolean }>()
  // Where the picker starts, and also what is sent if the buyer picks nothing.
  const [birthday, setBirthday] = useState(new CalendarDay(2000, 1, 1))
  const [isPicking, setIsPicking] = useState(false)
  // Kept as state for those who leave by themselves while the success message still shows.
  const [isUpdated, setIsUpdated] = useState(false)

  const leave = () => close({ isUpdated })
  // The system's way back must give the same result as the close button, so it goes through leave.
  useBackHandler(() => {
    leave()
    return true
  })

  const pick = async () => {
    setIsPicking(true)
    // Bounds the choice: with today in 2024, the days run from 1 January 1924 to today, so no
    // future day can be picked.
    const today = CalendarDay.today()
    const picked = await showDatePicker({
      title: 'Chọn ngày sinh của bạn',
      cancel: 'Huỷ',
      initial: birthday,
      first: new CalendarDay(today.year - 100, 1, 1),
      last: today,
    })
    setIsPicking(false)
    // Without a picked day the earlier one stays.
    if (picked) setBirthday(picked)
  }
  useLifecycle({ onFirstFrame: pick })

  const update = useOneAtATime(async () => {
    // This isUpdated is the server's answer and hides the state of the same name within the
    // function.
    const { isUpdated, message } = await withSpinner(updateBirthday(birthday))
    // An empty message shows no snack bar, whether the update succeeded or not.
    if (message !== '') {
      const type = isUpdated ? 'success' : 'error'
      showSnackBar({ type, message, duration: 1000, bottomPadding: 80 })
    }
    if (!isUpdated) return
    // Set before the pause, so that leaving during it already reports the success.
    setIsUpdated(true)
    // As long as the snack bar's duration, so that it can be read before the page goes.
    await pause(1000)
    // Uses the answer's own isUpdated, which is true here; the outer one still has its value from
    // the render in which this function was made.
    close({ isUpdated })
  })

  return (
    <main className="flex size-full flex-col bg-white pt-[env(safe-area-inset-top)] pb-[env(safe-area-inset-bottom)]">
      <CloseButton onClose={leave} className="m-12" />
      <Scroller className="min-h-0 grow px-16 pb-24">
        <div className="flex flex-col items-center text-center">
          <ZVResourceImage image="img_birthday_cake" width={160} height={160} />
          <h1 className="mt-24 text-20 leading-28 font-bold">Cập nhật ngày sinh</h1>
          <p className="mt-8 leading-20 text-balance text-body">
            Grelby sẽ gửi cho {convertToTitleCase(genderTitle())} phần quà nhỏ để chúc mừng ngày đặc biệt này
            đấy.
          </p>
        </div>
        <div className="mt-32">
          <p id="birthday" className="text-12 font-bold text-muted">
            Ngày sinh
          </p>
          <button
            type="button"
            aria-describedby="birthday"
            onClick={pick}
            className={`mt-8 flex h-48 w-full items-center justify-between rounded-4 border px-12 text-16 ${isPicking ? 'border-focus' : 'border-line-strong'}`}
          >
            {birthday.format('d/M/yyyy')}
            <ZVResourceImage image="icon16_calendar" width={16} height={16} />
          </button>
        </div>
      </Scroller>
      <div className="border-t border-line p-16">
        <WideButton label="Cập nhật ngay" onTap={update} />
      </div>
    </main>
  )
}
