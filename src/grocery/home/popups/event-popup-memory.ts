import { buyerPreferences } from '@/common/session/buyer'
import { int, map, maybe } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import type { EventPopupEntity } from './event-popup-entity'

/* What is remembered of each campaign's popup for the buyer: how often it was shown, and until when it is put away. */

const EventPopupSavedData = record({
  displayCount: int('display_count'),
  /** Milliseconds since 1970. */
  displayDate: maybe.int('display_date'),
})
type EventPopupSavedData = Of<typeof EventPopupSavedData>

const SavedPopups = map(EventPopupSavedData)
const key = 'event_popup_data'

/** Whether the popup may come once more. */
export function canShowEventPopup({ id, displayLimit }: EventPopupEntity): boolean {
  const { displayCount, displayDate = 0 } = savedOf(id)
  return displayCount < displayLimit && displayDate <= Date.now()
}

export const countEventPopup = (id: string): void =>
  save(id, ({ displayCount }) => ({ displayCount: displayCount + 1 }))

export const hidePopupInNDays = (id: string, days: number): void =>
  save(id, () => ({ displayDate: Date.now() + days * 86_400_000 }))

/** Forgets the popups that the server no longer sends. */
export function updateEventPopupData(ids: readonly string[]): void {
  buyerPreferences.set(key, SavedPopups.write(new Map([...savedPopups()].filter(([id]) => ids.includes(id)))))
}

const savedPopups = () => SavedPopups.read(buyerPreferences.json(key))
const savedOf = (id: string) => savedPopups().get(id) ?? EventPopupSavedData.make()

function save(id: string, change: (saved: EventPopupSavedData) => Partial<EventPopupSavedData>): void {
  const saved = savedOf(id)
  buyerPreferences.set(
    key,
    SavedPopups.write(new Map([...savedPopups(), [id, { ...saved, ...change(saved) }]])),
  )
}
