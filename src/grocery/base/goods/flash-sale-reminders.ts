import { preferences } from '@/platform/storage/preferences'
import { addCalendarEvent } from './add-calendar-event'

/** What a reminder needs of a flash sale's time slot; the times are seconds since 1970. */
interface FlashSaleSlot {
  readonly timeRange: string
  readonly startAt: number
  readonly endAt: number
}

/** Whether the buyer has been given a reminder of this slot. */
export const checkSlotIdIsExisted = (slotId: string): boolean => remindedSlots().includes(slotId)

export function saveFlashIncomingSlotId(slotId: string): void {
  if (!checkSlotIdIsExisted(slotId)) preferences.set(key, [...remindedSlots(), slotId].join())
}

/** Puts the slot into the phone's calendar; answers nothing when that failed. */
export const addFlashSaleEvent = (
  { timeRange, startAt, endAt }: FlashSaleSlot,
  description: string,
): Promise<string | undefined> =>
  addCalendarEvent({ title: `[Zorvo Flash Sale] ${timeRange}`, description, startAt, endAt })

const key = 'flash_sale_slot_ids'

// Ids are compared whole: the slot "1" isn't reminded of because "12" is.
const remindedSlots = () => preferences.text(key).split(',').filter(Boolean)
