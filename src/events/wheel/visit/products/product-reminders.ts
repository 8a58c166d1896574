import { addCalendarEvent, type CalendarEvent, hasCalendarEvent } from '@/platform/device/add-calendar-event'
import { Cubit } from '@/platform/state/cubit'
import type { Wheel } from '../../base/wheel-records'
import { wheelTitle } from '../../base/wheel-settings'
import { wheelAddress } from '../../kit/wheel-addresses'
import type { WheelProduct } from './wheel-products'

/** Which offers of the coming slot the phone's calendar reminds of, as far as it has been asked. */
export class ProductReminders extends Cubit<Readonly<Record<number, boolean>>> {
  readonly #asked = new Set<number>()
  readonly #saving = new Set<number>()

  constructor() {
    super({})
  }

  /** Looks into the calendar, once for each offer. */
  async look(id: number, event: CalendarEvent): Promise<void> {
    if (id in this.state || this.#asked.has(id)) return
    this.#asked.add(id)
    const isSaved = await hasCalendarEvent(event)
    this.#asked.delete(id)
    // It may have been saved meanwhile.
    this.update((saved) => ({ [id]: isSaved, ...saved }))
  }

  /** True when this tap has saved it. After a failure the next one tries again. */
  async save(id: number, event: CalendarEvent): Promise<boolean> {
    if (this.state[id] || this.#saving.has(id)) return false
    this.#saving.add(id)
    const isSaved = (await addCalendarEvent('event', event)) !== undefined
    this.#saving.delete(id)
    if (isSaved) this.update((saved) => ({ ...saved, [id]: true }))
    return isSaved
  }
}

/** The coming slot, for the calendar; nothing when nobody knows its times. */
export function eventOf({ productId }: WheelProduct, { meta }: Wheel): CalendarEvent | undefined {
  const { nextSlotId, nextStartAt, nextEndAt } = meta
  if (!nextStartAt || !nextEndAt) return undefined
  const address = new URL(wheelAddress('sale'))
  address.searchParams.set('slotId', `${nextSlotId ?? 0}`)
  address.searchParams.set('trackid', `${productId}`)
  return { title: wheelTitle('sale'), description: address.href, startAt: nextStartAt, endAt: nextEndAt }
}
