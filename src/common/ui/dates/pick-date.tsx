import { useState } from 'react'
import { showSheet } from '@/common/ui/popup/show-sheet'
import type { CalendarDay } from '@/platform/format/calendar-day'
import { useClose } from '@/platform/navigation/use-route'
import { DateWheels, dayWithin } from './date-wheels'

interface DateRange {
  first: CalendarDay
  last: CalendarDay
  /** What the button says that takes the day. */
  confirm?: string
  /** Its colour, as a CSS colour. */
  color?: string
}

/** Lets the buyer choose a day on wheels; answers nothing when they turn back. */
export const pickDate = (initial: CalendarDay, range: DateRange): Promise<CalendarDay | undefined> =>
  showSheet<CalendarDay>(<DateSheet initial={dayWithin(initial, range.first, range.last)} range={range} />, {
    label: 'Chọn ngày',
    radius: 0,
    enableDrag: false,
  })

function DateSheet({
  initial,
  range: { confirm = 'Chọn', color = 'var(--color-primary)', ...range },
}: {
  initial: CalendarDay
  range: DateRange
}) {
  const close = useClose<CalendarDay>()
  const [day, setDay] = useState(initial)
  return (
    <>
      <div className="flex h-44 justify-between bg-white font-semibold text-16">
        <button type="button" className="px-16 text-muted" onClick={() => close()}>
          Hủy
        </button>
        <button type="button" className="px-16" style={{ color }} onClick={() => close(day)}>
          {confirm}
        </button>
      </div>
      <DateWheels value={day} {...range} onChange={setDay} />
    </>
  )
}
