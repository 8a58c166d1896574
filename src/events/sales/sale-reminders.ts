import { Cubit } from '@/platform/state/cubit'
import { useBloc } from '@/platform/state/use-bloc'
import { preferences } from '@/platform/storage/preferences'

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
}

/** Whether a deal is among them, drawn again when it comes to them. */
export const useIsReminded = (slotId: number | undefined, dealId: string): boolean =>
  useBloc(additions, { select: () => saleReminders.has(slotId, dealId) })

const key = 'database_remind'
const additions = new Cubit(0)
