import { calculateDaysFromMonth } from '@/platform/format/calendar'
import type { CalendarDay } from '@/platform/format/calendar-day'
import type { BookingCalendar } from './booking-calendar'

export interface MonthControlModel {
  /** The month's first day. */
  month: CalendarDay
  /** The list of its holidays is open. */
  isShowHoliday: boolean
}

/** What is picked on the calendar of a booking. */
export interface DayPickerModel {
  /** The day of the way back is being picked. */
  isReturn: boolean
  positionSelected: number
  startDate?: CalendarDay | undefined
  returnDate?: CalendarDay | undefined
}

/** The state of a page on which the days of a booking are picked. */
export interface CalendarControlModel {
  id: 'loading' | 'doneLoading' | 'error'
  bookingCalendar?: BookingCalendar | undefined
  /** The months shown, once the calendar has loaded. */
  monthControlList?: readonly MonthControlModel[] | undefined
  /** Days show the lowest fare. */
  isShowLowestCalendar: boolean
  dayPicker: DayPickerModel
  startAirPort?: string | undefined
  desAirPort?: string | undefined
  /** How many days from today can be booked. */
  limitationDays: number
  categoryId?: string | undefined
}

type Opened = Partial<DayPickerModel> &
  Pick<CalendarControlModel, 'startAirPort' | 'desAirPort' | 'categoryId'>

/** How the calendar opens for a service, before it has loaded. */
export function openedCalendar({
  categoryId,
  startAirPort,
  desAirPort,
  isReturn = false,
  positionSelected = 0,
  startDate,
  returnDate,
}: Opened): CalendarControlModel {
  return {
    id: 'loading',
    isShowLowestCalendar: categoryId === 'air-ticket' || categoryId === 'air-ticket-intl',
    dayPicker: { isReturn, positionSelected, startDate, returnDate },
    startAirPort,
    desAirPort,
    limitationDays: categoryId === 'train' ? 101 : calculateDaysFromMonth(15),
    categoryId,
  }
}
