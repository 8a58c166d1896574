/*
 * Lets the buyer pick a span of days from a scrolling calendar in a bottom sheet. The picker holds
 * the chosen start and end; the months only draw them and report taps, which `tap` turns into a
 * new start or an end. Confirming closes the sheet with the pair and so completes the promise,
 * while cancelling closes it without a value.
 */
import { useLayoutEffect, useRef, useState } from 'react'
import { BigButton } from '@/common/ui/kit/buttons'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { daysOfMonth, weekdayNames } from '@/platform/format/calendar'
import { CalendarDay } from '@/platform/format/calendar-day'
import { useClose } from '@/platform/navigation/use-route'

/** The first and the last day, both included. */
export type DateRange = readonly [first: CalendarDay, last: CalendarDay]

interface DateRangePickerProps {
  /** The days that can be chosen; `last` is chosen at first. */
  first: CalendarDay
  /**
   * Its month is also the last one drawn, so it sets where the calendar ends.
   */
  last: CalendarDay
}

/** Shows a calendar and completes with the days between two taps. */
export const showDateRangePicker = (props: DateRangePickerProps): Promise<DateRange | undefined> =>
  showOGBottomSheet<DateRange>(<DateRangePicker {...props} />, { label: title, enableDrag: false })

const title = 'Chọn khoảng thời gian'

function DateRangePicker({ first, last }: DateRangePickerProps) {
  const close = useClose<DateRange>()
  const [start, setStart] = useState(last)
  // Undefined while the second tap is awaited. Confirming in that state takes the start for both
  // ends, so the result is always a full pair.
  const [end, setEnd] = useState<CalendarDay | undefined>(last)
  const months = useRef<HTMLDivElement>(null)
  // Jumps to the latest month at the bottom before the first paint; in an ordinary effect the
  // oldest month could flash up first.
  useLayoutEffect(() => {
    months.current?.scrollTo(0, months.current.scrollHeight)
  }, [])

  // With the start on the 10th and no end, a tap on the 15th completes 10 to 15, and a second tap
  // on the 10th gives that single day. A tap on the 8th becomes the new start instead, so the end
  // never precedes the start. Once a range is complete, any tap begins another.
  const tap = (day: CalendarDay) => {
    if (!end && day >= start) return setEnd(day)
    setStart(day)
    setEnd(undefined)
  }
  return (
    <section className="flex h-[80dvh] min-h-0 flex-col pt-8">
      <SheetHeading title={title} />
      <dl className="flex shrink-0 gap-8 px-16 pt-8 pb-12">
        <ChosenDay label="Ngày bắt đầu" day={start} />
        <ChosenDay label="Ngày kết thúc" day={end} />
      </dl>
      <div
        aria-hidden="true"
        className="grid shrink-0 grid-cols-7 border-b border-line px-16 pb-8 text-center"
      >
        {weekdayNames.map((weekday) => (
          <span key={weekday} className="text-12 text-muted">
            {weekday}
          </span>
        ))}
      </div>
      <div ref={months} className="min-h-0 grow overflow-y-auto overscroll-contain px-16 pb-16">
        {monthsBetween(first, last).map((month) => (
          <Month key={+month} {...{ month, first, last, start, end }} onTap={tap} />
        ))}
      </div>
      <footer className="flex shrink-0 gap-8 border-t border-line px-16 py-8">
        <BigButton style="Secondary" label="Huỷ bỏ" onTap={() => close()} className="flex-1" />
        <BigButton label="Xác nhận" onTap={() => close([start, end ?? start])} className="flex-1" />
      </footer>
    </section>
  )
}

const ChosenDay = ({ label, day }: { label: string; day: CalendarDay | undefined }) => (
  <div className="flex-1 rounded-8 border border-line px-12 py-8">
    <dt className="text-12 text-muted">{label}</dt>
    <dd className={`mt-4 text-16 ${day ? 'font-medium' : 'text-faint'}`}>
      {day?.format('dd/MM/yyyy') ?? 'Chọn ngày'}
    </dd>
  </div>
)

interface MonthProps extends DateRangePickerProps {
  /** Its first day. */
  month: CalendarDay
  start: CalendarDay
  end: CalendarDay | undefined
  /**
   * Called only for days from `first` to `last`, as the buttons of the others are disabled.
   */
  onTap: (day: CalendarDay) => void
}

/**
 * While `end` is missing it defaults to `start`, so a half-chosen range is drawn as one day,
 * rounded on both sides. Only day 1 is given a grid column, that of the month's weekday; the days
 * after it flow on from there.
 */
const Month = ({ month, first, last, start, end = start, onTap }: MonthProps) => (
  <>
    <h3 className="pt-16 pb-8 font-bold">
      Tháng {month.month}, {month.year}
    </h3>
    <ul className="grid grid-cols-7 gap-y-4">
      {daysOfMonth(month).map((day) => {
        // The plus signs turn the days into numbers. Comparing the objects with `===` would ask
        // for the same instance, whereas `>=` and `<=` convert by themselves.
        const isEnd = +day === +start || +day === +end
        const isWithin = day >= start && day <= end
        return (
          <li
            key={day.day}
            style={{ gridColumnStart: day.day === 1 ? month.weekday : undefined }}
            className={`flex justify-center ${isWithin ? 'bg-brand-tint' : ''} ${+day === +start ? 'rounded-l-20' : ''} ${+day === +end ? 'rounded-r-20' : ''}`}
          >
            <button
              type="button"
              aria-label={day.format('d/M/yyyy')}
              aria-pressed={isWithin}
              disabled={day < first || day > last}
              onClick={() => onTap(day)}
              className={`size-40 rounded-full disabled:text-faint ${isEnd ? 'bg-brand font-bold text-white' : ''}`}
            >
              {day.day}
            </button>
          </li>
        )
      })}
    </ul>
  </>
)

/**
 * Counts both end months: from November 2025 to February 2026 it is 12 + 2 - 11 + 1 = 4. The month
 * numbers then run 11, 12, 13, 14, so this relies on `CalendarDay` to carry those above 12 into
 * the next year.
 */
const monthsBetween = (first: CalendarDay, last: CalendarDay): readonly CalendarDay[] =>
  Array.from(
    { length: (last.year - first.year) * 12 + last.month - first.month + 1 },
    (_, index) => new CalendarDay(first.year, first.month + index, 1),
  )
