import { type DateParts, isRealDate, readDate, writeDate } from './date-pattern'

export interface Duration {
  days?: number
  hours?: number
  minutes?: number
  seconds?: number
  milliseconds?: number
}

/**
 * A moment, read on Vietnam's clocks or in UTC: what is sold here leaves, comes and ends there, wherever the phone is. It
 * never changes, and compares with `<` and `>`.
 *
 * `DateTime.local` and `DateTime.utc` roll over: month 13 is January of the next year, day 0 the last of the month
 * before.
 */
export class DateTime implements DateParts {
  /** Milliseconds since 1970 began in UTC. */
  readonly epoch: number
  readonly isUtc: boolean
  // Its UTC parts are the parts of this date in its own zone.
  readonly #parts: Date

  constructor(epoch: number, { isUtc = false } = {}) {
    this.epoch = new Date(epoch).getTime()
    this.isUtc = isUtc
    this.#parts = new Date(isUtc ? this.epoch : this.epoch + ahead)
  }

  static now(): DateTime {
    return new DateTime(Date.now())
  }

  static local(...parts: Parameters<typeof utcDate>): DateTime {
    return new DateTime(utcDate(...parts).getTime() - ahead)
  }

  static utc(...parts: Parameters<typeof utcDate>): DateTime {
    return new DateTime(utcDate(...parts).getTime(), { isUtc: true })
  }

  /**
   * Reads ISO-8601: a date, or date and time after "T" or a blank. With a zone ("Z", "+07:00") it is in UTC, without
   * one local.
   */
  static parse(text?: string | null): DateTime | undefined {
    const match = ISO.exec(text ?? '')
    if (!match) return undefined
    const [year = 0, month = 0, day = 0, hour = 0, minute = 0, second = 0] = match
      .slice(1, 7)
      .map((part) => Number(part ?? 0))
    if (!isRealDate({ year, month, day, hour, minute, second })) return undefined
    const [fraction = '', zone, sign, zoneHours = 0, zoneMinutes = 0] = match.slice(7)
    const millisecond = Number(fraction.slice(0, 3).padEnd(3, '0'))
    if (!zone) return DateTime.local(year, month, day, hour, minute, second, millisecond)
    const ahead = (Number(zoneHours) * 60 + Number(zoneMinutes)) * (sign === '-' ? -1 : 1)
    return DateTime.utc(year, month, day, hour, minute - ahead, second, millisecond)
  }

  /** Reads a local date in a pattern such as "dd/MM/yyyy"; see `readDate`. */
  static read(text: string | null | undefined, pattern: string): DateTime | undefined {
    const date = readDate(text ?? '', pattern)
    return date && DateTime.local(date.year, date.month, date.day, date.hour, date.minute, date.second)
  }

  get year(): number {
    return this.#parts.getUTCFullYear()
  }

  /** 1 to 12 */
  get month(): number {
    return this.#parts.getUTCMonth() + 1
  }

  get day(): number {
    return this.#parts.getUTCDate()
  }

  get hour(): number {
    return this.#parts.getUTCHours()
  }

  get minute(): number {
    return this.#parts.getUTCMinutes()
  }

  get second(): number {
    return this.#parts.getUTCSeconds()
  }

  get millisecond(): number {
    return this.#parts.getUTCMilliseconds()
  }

  /** 1 is Monday, 7 Sunday. */
  get weekday(): number {
    return this.#parts.getUTCDay() || 7
  }

  toLocal(): DateTime {
    return this.isUtc ? new DateTime(this.epoch) : this
  }

  toUtc(): DateTime {
    return this.isUtc ? this : new DateTime(this.epoch, { isUtc: true })
  }

  /** A day is 24 hours here. For days of the calendar use `DateTime.local` or `CalendarDay`. */
  plus(duration: Duration): DateTime {
    return new DateTime(this.epoch + millisecondsOf(duration), this)
  }

  minus(duration: Duration): DateTime {
    return new DateTime(this.epoch - millisecondsOf(duration), this)
  }

  /** Written in a pattern such as "HH:mm dd/MM/yyyy"; see `writeDate`. */
  format(pattern: string): string {
    return writeDate(this, pattern)
  }

  valueOf(): number {
    return this.epoch
  }

  /** ISO-8601 with milliseconds, and with "Z" in UTC: what `parse` reads. */
  toString(): string {
    if (Number.isNaN(this.epoch)) return ''
    const text = this.#parts.toISOString()
    return this.isUtc ? text : text.slice(0, -1)
  }

  toJSON(): string {
    return this.toString()
  }
}

/** Vietnam's clocks know no summer time. */
const ahead = 7 * 3_600_000

const ISO =
  /^(\d{4})-?(\d\d)-?(\d\d)(?:[T ](\d\d)(?::?(\d\d)(?::?(\d\d)(?:[.,](\d+))?)?)? ?(Z|([+-])(\d\d):?(\d\d)?)?)?$/i

// `Date.UTC` would take the year 99 for 1999.
function utcDate(year: number, month = 1, day = 1, hour = 0, minute = 0, second = 0, millisecond = 0): Date {
  const date = new Date(0)
  date.setUTCFullYear(year, month - 1, day)
  date.setUTCHours(hour, minute, second, millisecond)
  return date
}

function millisecondsOf({
  days = 0,
  hours = 0,
  minutes = 0,
  seconds = 0,
  milliseconds = 0,
}: Duration): number {
  return (((days * 24 + hours) * 60 + minutes) * 60 + seconds) * 1000 + milliseconds
}
