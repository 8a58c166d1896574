import { EconomyStep } from '@/grocery/base/economy-steps/economy-step'
import { nested, rows } from '@/grocery/base/goods/product-fields'
import { CalendarDay } from '@/platform/format/calendar-day'
import { DateTime } from '@/platform/format/date-time'
import { bool, int, list, one, text } from '@/platform/json/fields'
import { readInt } from '@/platform/json/readers'
import { type Field, type Of, record } from '@/platform/json/record'

export const AdditionalInfo = record({
  title: text(),
  /** HTML texts with their icons. */
  descriptions: rows(record({ iconUrl: text('icon_url'), text: text() })),
})
export type AdditionalInfo = Of<typeof AdditionalInfo>

/** Seconds since 1970, as the service sends moments. */
const moment = (key?: string): Field<DateTime> => ({
  key,
  read: (value) => new DateTime(readInt(value) * 1000),
  write: secondsOf,
})

/** A day on which a delivery is received; `isDisable` ones can't be taken back. */
export const SelectedDay = record({ isDisable: bool('is_disable'), dateTime: moment('timestamp') })
export type SelectedDay = Of<typeof SelectedDay>

/** When the deliveries of a saving package can be received, and what is chosen already. */
export const DeliveryDate = record({
  title: text(),
  /** HTML. */
  description: text(),
  steps: rows(EconomyStep),
  additionalInfo: one(AdditionalInfo, 'additional_information'),
  isShowFromDayToDay: bool('is_show_delivery_info'),
  fromDateTime: moment('from_date'),
  toDateTime: moment('to_date'),

  /** The server's first, then the buyer's in the order of their taps. */
  selectedDays: list(nested(SelectedDay), 'delivery_dates'),
  /** The station is closed then, or full. */
  stationOffTimes: list(moment(), 'station_off_times'),
  totalNumberDeliveries: int('total_number_deliveries'),
  totalNumberDeliveriesText: text('total_number_deliveries_text'),
  /** How many days lie between two deliveries at least. */
  duration: int(),

  /** What the buyer hears about a tap that changes nothing. */
  stationOffWarningText: text('station_off_warning_text'),
  chooseTodayText: text('choose_today_text'),
  lessThanDurationText: text('less_than_duration_text'),
  exceedTimesReceiveText: text('exceed_times_receive_text'),
  chooseMissingDateText: text('choose_missing_date_text'),
})
export type DeliveryDate = Of<typeof DeliveryDate>

export function secondsOf({ epoch }: DateTime): number {
  return Math.floor(epoch / 1000)
}

/** Goods are received in Vietnam, on its days, wherever the buyer's phone is. */
export const dayOf = (moment: DateTime): CalendarDay => CalendarDay.inVietnam(moment)
