import { type ReactNode, useState } from 'react'
import { showSheet } from '@/common/ui/popup/show-sheet'
import type { CalendarDay } from '@/platform/format/calendar-day'
import type { DateTime } from '@/platform/format/date-time'
import { useClose } from '@/platform/navigation/use-route'
import { DateWheels, dayWithin } from './date-wheels'
import { type TimeRange, TimeWheels, timeWithin } from './time-wheels'

interface Look {
  /** What the button says that takes what is chosen. */
  confirm?: string
  /** Its colour, as a CSS colour. */
  color?: string
}

interface DateRange extends Look {
  first: CalendarDay
  last: CalendarDay
}

/** Lets the buyer choose a day on wheels; answers nothing when they turn back. */
export const pickDate = (initial: CalendarDay, range: DateRange): Promise<CalendarDay | undefined> =>
  show('Chọn ngày', dayWithin(initial, range.first, range.last), range, (value, onChange) => (
    <DateWheels value={value} first={range.first} last={range.last} onChange={onChange} />
  ))

/** The same for a time, with or without its day. */
export const pickTime = (initial: DateTime, range: TimeRange & Look): Promise<DateTime | undefined> =>
  show('Chọn giờ', timeWithin(initial, range), range, (value, onChange) => (
    <TimeWheels value={value} range={range} onChange={onChange} />
  ))

type Wheels<T> = (value: T, onChange: (value: T) => void) => ReactNode

const show = <T,>(label: string, initial: T, look: Look, wheels: Wheels<T>): Promise<T | undefined> =>
  showSheet<T>(<WheelSheet {...{ initial, wheels }} {...look} />, { label, radius: 0, enableDrag: false })

interface WheelSheetProps<T> extends Look {
  initial: T
  wheels: Wheels<T>
}

function WheelSheet<T>({
  initial,
  wheels,
  confirm = 'Chọn',
  color = 'var(--color-primary)',
}: WheelSheetProps<T>) {
  const close = useClose<T>()
  const [value, setValue] = useState(initial)
  return (
    <>
      <div className="flex h-44 justify-between bg-white font-semibold text-16">
        <button type="button" className="px-16 text-muted" onClick={() => close()}>
          Hủy
        </button>
        <button type="button" className="px-16" style={{ color }} onClick={() => close(value)}>
          {confirm}
        </button>
      </div>
      {wheels(value, (next) => setValue(() => next))}
    </>
  )
}
