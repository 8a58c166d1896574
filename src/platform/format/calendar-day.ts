import { type DateParts, writeDate } from './date-pattern'
import { DateTime } from './date-time'

/** What functions take that ask for a day only. */
export type Day = DateTime | CalendarDay

/**
 * A day of the calendar, in no zone: a birthday, a day of delivery, the day on which a popup was shown.
 *
 * It never changes, compares with `<` and `>`, and rolls over like `DateTime`.
 */
export class CalendarDay implements DateParts {
  readonly year: number
  readonly month: number
  readonly day: number

  constructor(year: number, month: number, day: number) {
    const date = DateTime.utc(year, month, day)
    this.year = date.year
    this.month = date.month
    this.day = date.day
  }

  /** Today in Vietnam, wherever the phone is. */
  static today(): CalendarDay {
    return CalendarDay.inVietnam(DateTime.now())
  }

  /** The day that a moment falls on in Vietnam. */
  static inVietnam(moment: DateTime): CalendarDay {
    const { year, month, day } = moment.toUtc().plus({ hours: 7 })
    return new CalendarDay(year, month, day)
  }

  /** 1 is Monday, 7 Sunday. */
  get weekday(): number {
    return DateTime.utc(this.year, this.month, this.day).weekday
  }

  plus(days: number): CalendarDay {
    return new CalendarDay(this.year, this.month, this.day + days)
  }

  /** The days from another day to this one; negative when the other is later. */
  daysSince(other: CalendarDay): number {
    return this.valueOf() - other.valueOf()
  }

  format(pattern: string): string {
    return writeDate(this, pattern)
  }

  /** Days since 1970 began. */
  valueOf(): number {
    return DateTime.utc(this.year, this.month, this.day).epoch / 86_400_000
  }

  /** "2024-06-05" */
  toString(): string {
    return this.format('yyyy-MM-dd')
  }

  toJSON(): string {
    return this.toString()
  }
}
