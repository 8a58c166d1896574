import { preferences } from '@/platform/storage/preferences'
import type { Sale } from '../base/products/sale-api'
import type { SaleCategory, SaleInfo, SaleSession, SaleSlot } from '../base/products/sale-records'

export type SaleLayout = 'grid' | 'list'

export interface SaleState {
  /** A loaded sale stays while it is loaded anew behind what is shown. */
  status: 'loading' | 'loaded' | 'failed'
  /** Absent until it comes; without contents when it can't be had. */
  info: SaleInfo | undefined
  /** Every slot has its categories, in the daily sale the same ones. */
  session: SaleSession
  /** When the session came, in milliseconds since 1970: all its waits count from there. */
  loadedAt: number
  /** The chosen slot's `slotKey`. */
  slot: string
  /** The chosen category, as long as the slot has it. */
  categoryId: number
  /** What the buyer has chosen for every category. */
  layout: SaleLayout | undefined
  /** The selling slot has ended before the buyer's eyes: they are asked to go on to the next. */
  hasEnded: boolean
}

/** Slots are known by this, never by their place: they move up when one ends. */
export const slotKey = ({ id, start }: SaleSlot): string => `${id ?? start}`

export const slotOf = ({ session: { slots }, slot }: SaleState): SaleSlot | undefined =>
  slots.find((one) => slotKey(one) === slot) ?? slots[0]

export function categoryOf(state: SaleState): SaleCategory | undefined {
  const categories = slotOf(state)?.categories ?? []
  return categories.find(({ id }) => id === state.categoryId) ?? categories[0]
}

/** Whether a slot's deals can be bought now. Between sales the first slot is a coming one, too. */
export const isSelling = ({ currentSlot, slots }: SaleSession, slot: SaleSlot | undefined): boolean =>
  currentSlot !== '' && slots[0] !== undefined && slots[0] === slot

/** When a slot begins, or ends if it is selling; in milliseconds since 1970. */
export const clockEnd = ({ loadedAt }: SaleState, slot: SaleSlot): number => loadedAt + slot.waitTime * 1000

export function layoutOf({ layout }: SaleState, category: SaleCategory, place: number): SaleLayout {
  if (layout) return layout
  return (category.viewType || (place === 0 ? 1 : 2)) === 1 ? 'grid' : 'list'
}

/** What the device keeps of a sale, for as long as the next one loads. */
export const keptOf = (sale: Sale) => {
  const [layoutKey, titleKey] = keys[sale]
  return {
    layout(): SaleLayout | undefined {
      const kept = preferences.text(layoutKey).trim()
      if (kept !== '') return kept === 'ds_layout_type_grid' ? 'grid' : 'list'
      return undefined
    },
    keepLayout: (layout: SaleLayout) => preferences.set(layoutKey, `ds_layout_type_${layout}`),
    title: () => preferences.texts(titleKey)[0],
    keepTitle: (title: string) => preferences.set(titleKey, [title]),
  }
}

const keys = {
  flash: ['fs_layout_type', 'default_banner_flash_sale_title'],
  daily: ['ds_layout_type', 'default_banner_daily_sale_title'],
} as const
