import { Cubit } from '@/platform/state/cubit'
import { useBloc } from '@/platform/state/use-bloc'
import { preferences } from '@/platform/storage/preferences'
import type { Sale } from '../base/products/sale-api'
import type { SaleSlot } from '../base/products/sale-records'

/**
 * The deals of coming slots that the buyer has let the phone remind of: one list for both sales. It is read anew each
 * time, since other web views of the app may have added to it.
 */
export const saleReminders = {
  has: (slotId: number | undefined, dealId: string): boolean =>
    preferences.texts(key).includes(`${slotId}-${dealId}`),

  add(slotId: number | undefined, dealId: string): void {
    if (!saleReminders.has(slotId, dealId))
      preferences.set(key, [...preferences.texts(key), `${slotId}-${dealId}`])
    additions.update((count) => count + 1)
  },

  /** A sale's slots are these now. Once both sales have told theirs, reminders of any other slot leave the device. */
  keepFor(sale: Sale, slots: readonly SaleSlot[]): void {
    // Between two answers a sale may have lost its slots for a moment.
    if (slots.length === 0) return
    offered.set(
      sale,
      slots.map(({ id }) => `${id}`),
    )
    if (offered.size < 2) return
    const ids = [...offered.values()].flat()
    const kept = preferences.texts(key).filter((reminder) => ids.includes(reminder.split('-')[0] ?? ''))
    preferences.set(key, kept)
  },
}

/** Whether a deal is among them, drawn again when it comes to them. */
export const useIsReminded = (slotId: number | undefined, dealId: string): boolean =>
  useBloc(additions, { select: () => saleReminders.has(slotId, dealId) })

const key = 'database_remind'
const additions = new Cubit(0)
const offered = new Map<Sale, readonly string[]>()
