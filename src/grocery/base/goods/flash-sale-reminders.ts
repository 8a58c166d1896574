import { addCalendarEvent } from '@/platform/device/add-calendar-event'
import { keptIds } from '@/platform/storage/kept-ids'

/** The time slots that the buyer has been given a reminder of. */
export const remindedSlots = keptIds('flash_sale_slot_ids')

/** What a reminder needs of a flash sale's time slot; the times are seconds since 1970. */
interface FlashSaleSlot {
  readonly timeRange: string
  readonly startAt: number
  readonly endAt: number
}

/** Puts the slot into the phone's calendar; answers nothing when that failed. */
export const addFlashSaleEvent = (
  { timeRange, startAt, endAt }: FlashSaleSlot,
  description: string,
): Promise<string | undefined> =>
  addCalendarEvent('online_grocery_app', {
    title: `[Zorvo Flash Sale] ${timeRange}`,
    description,
    startAt,
    // Five minutes longer than told.
    endAt: endAt + 300,
  })
