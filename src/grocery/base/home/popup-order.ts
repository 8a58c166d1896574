import { buyerPreferences } from '@/common/session/buyer'
import { DateTime } from '@/platform/format/date-time'
import { bool, list, maybe, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { preferences } from '@/platform/storage/preferences'

/*
 * Decides which of the home's popups may come now: in the server's order, each once a day, with a pause between two of
 * them. Where the buyer stands in the order is kept until the next day.
 */

let popupPriorities: readonly string[] = []
let currentIndex = -1
let intervalSeconds = 1800

interface PopupOrder {
  readonly priorities: readonly string[]
  /** Seconds between two popups; the last known ones when it isn't above 0. */
  readonly interval: number
}

/** Takes over the order, and goes on where the buyer was today. */
export function initDataFromConfig({ priorities, interval }: PopupOrder): void {
  popupPriorities = priorities
  if (interval > 0) intervalSeconds = interval
  const last = LastCheckedPopupData.read(buyerPreferences.json(lastChecked))
  const { isCheckAllPopup, popupType } = isToday(last.date) ? last : LastCheckedPopupData.make()
  currentIndex = isCheckAllPopup ? -1 : Math.max(priorities.indexOf(popupType), 0)
}

/** The popup that may come now, if any. It stays in turn until it was shown or left out. */
export function getCanShowPopup(): string | undefined {
  while (isShownToday(popupPriorities[currentIndex])) nextNeedToShowPopup()
  return hasPaused() ? popupPriorities[currentIndex] : undefined
}

/** Leaves out the popup that is in turn. */
export function nextNeedToShowPopup(): void {
  const isLast = currentIndex >= popupPriorities.length - 1
  currentIndex = isLast ? -1 : currentIndex + 1
  const popupType = popupPriorities[currentIndex] ?? ''
  buyerPreferences.set(
    lastChecked,
    LastCheckedPopupData.write({ date: DateTime.now(), popupType, isCheckAllPopup: isLast }),
  )
}

/** A popup has come up. One that isn't the home's names no type: the others merely keep their distance from it. */
export function onPopupShown(type?: string): void {
  preferences.set(lastShown, seconds())
  if (type === undefined) return
  if (popupPriorities[currentIndex] === type) nextNeedToShowPopup()
  const popups = new Set([...shownToday(), type])
  buyerPreferences.set(
    alreadyShown,
    AlreadyShownPopupData.write({ date: DateTime.now(), checkedPopups: [...popups] }),
  )
}

const LastCheckedPopupData = record({
  date: maybe.date(),
  popupType: text('popup_type'),
  /** Nothing is left for today. */
  isCheckAllPopup: bool('is_check_all_popup'),
})

const AlreadyShownPopupData = record({
  date: maybe.date(),
  checkedPopups: list(text(), 'already_shown_popups'),
})

const lastChecked = 'last_checked_popup_data'
const alreadyShown = 'already_shown_popup_type_data'
const lastShown = 'latest_time_show_popup'

function hasPaused(): boolean {
  const passed = seconds() - preferences.number(lastShown)
  // A time in the future comes from a clock that was set wrong.
  return passed > intervalSeconds || passed < 0
}

function shownToday(): readonly string[] {
  const { date, checkedPopups } = AlreadyShownPopupData.read(buyerPreferences.json(alreadyShown))
  return isToday(date) ? checkedPopups : []
}

const isShownToday = (type: string | undefined) => type !== undefined && shownToday().includes(type)

const isToday = (date: DateTime | undefined) =>
  date !== undefined && new Date(date.epoch).toDateString() === new Date().toDateString()

const seconds = () => Math.floor(Date.now() / 1000)
