import { nested, rows } from '@/grocery/base/goods/product-fields'
import { bool, int, maybe, or, text } from '@/platform/json/fields'
import { readInt } from '@/platform/json/readers'
import { type Field, type Of, record } from '@/platform/json/record'

/** A button below a server's message. */
export const FlashSaleAction = record({
  label: text(),
  deepLink: text('deep_link'),
  isPrimary: bool('is_primary'),
  actionType: text('action_type'),
  /** After so many seconds it presses itself; it doesn't below 1. */
  remainingTime: or(maybe.int('remaining_time'), -1),
})
export type FlashSaleAction = Of<typeof FlashSaleAction>

/** What the server has to say in place of the sale, or above it. */
export const FlashSaleErrorInfoEntity = record({
  title: text(),
  description: text(),
  type: text(),
  image: text(),
  actions: rows(nested(FlashSaleAction)),
})
export type FlashSaleErrorInfoEntity = Of<typeof FlashSaleErrorInfoEntity>

/** Where the server wants it to be shown: above the sale, or in its place. */
export function placeOf({
  title,
  description,
  type,
}: FlashSaleErrorInfoEntity): 'popup' | 'page' | undefined {
  if (type === 'popup') return title && description ? 'popup' : undefined
  return title || description ? 'page' : undefined
}

/** Tells that a time slot is over. */
export const FlashSalePopUp = record({
  title: text(),
  description: text(),
  image: text(),
  buttonText: text('button_text'),
})
export type FlashSalePopUp = Of<typeof FlashSalePopUp>

export const FlashSaleCateTab = record({
  id: text(),
  name: text(),
  /** They ask for its products, as a query. */
  params: text(),
})
export type FlashSaleCateTab = Of<typeof FlashSaleCateTab>

export const FlashSaleReminder = record({
  isOn: bool('is_on'),
  title: text(),
  /** HTML. */
  remindMessage: text('remind_message'),
  action: nested(FlashSaleAction),
})
export type FlashSaleReminder = Of<typeof FlashSaleReminder>

type FlashSaleTabStatus = 'active' | 'incoming' | 'other'

const status = (key?: string): Field<FlashSaleTabStatus> => ({
  key,
  read(value) {
    const number = readInt(value)
    return number === 1 ? 'active' : number === 2 ? 'incoming' : 'other'
  },
  write: (value) => ({ active: '1', incoming: '2', other: '' })[value],
})

/** A part of the day with goods and prices of its own. */
export const FlashSaleTabEntity = record({
  slotId: text('slot_id'),
  name: text(),
  deepLink: text('deep_link'),
  status: status(),
  statusText: text('status_text'),
  /** In seconds since 1970. */
  startAt: int('start_at'),
  endAt: int('end_at'),
  /** Seconds until its status changes; none are counted when it is 0. */
  remainingTime: int('remaining_time'),
  bannerUrl: text('banner_url'),
  tabs: rows(nested(FlashSaleCateTab)),
  timeRange: text('time_range'),
  /** HTML. */
  reminderDescription: text('reminder_description'),
  reminders: rows(nested(FlashSaleReminder), 'reminder'),
})
export type FlashSaleTabEntity = Of<typeof FlashSaleTabEntity>

export const FlashSaleData = record({
  title: nested(record({ label: text(), icon: text() })),
  errorInfo: nested(FlashSaleErrorInfoEntity, 'error_info'),
  popUp: nested(FlashSalePopUp, 'pop_up'),
  algo: text(),
  slots: rows(nested(FlashSaleTabEntity), 'list'),
})
export type FlashSaleData = Of<typeof FlashSaleData>
