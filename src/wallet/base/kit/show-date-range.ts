import { type DateRange, showDateRangePicker } from '@/common/ui/dates/show-date-range-picker'
import { CalendarDay } from '@/platform/format/calendar-day'

interface HistoryDays {
  /** What is filtered by now. */
  initial?: DateRange | undefined
  /** The buyer wants to see every day again. */
  onClear: () => void
}

/** Asks for which days a history is to be shown: thirty at most. */
export const showDateRange = (days: HistoryDays): Promise<DateRange | undefined> =>
  showDateRangePicker({
    ...days,
    // The wallet's first transactions.
    first: new CalendarDay(2012, 9, 1),
    last: CalendarDay.today(),
    longest: { days: 30, note: 'Lưu ý: Các giao dịch tìm kiếm không vượt quá 30 ngày' },
    confirm: 'Tìm kiếm',
    color: 'var(--color-wallet)',
  })
