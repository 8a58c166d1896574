import { preferences } from '@/platform/storage/preferences'
import type { CheckoutTooltip } from '../checkout-state'

/* What the page has explained to the buyer. Each is explained once on a phone, and one at a time. */

const glimroKey = 'show_guidance_usage_glimro'
const noteKey = 'show_guidance_note'
const tooltipKeys = { d2d: 'd2d_tooltip', editQuantity: 'edit_quantity_tooltip' }

export const isGlimroExplained = (): boolean => preferences.flag(glimroKey)
export const saveGlimroExplained = (): void => preferences.set(glimroKey, true)

export const isNoteExplained = (): boolean => preferences.flag(noteKey)
export const saveNoteExplained = (): void => preferences.set(noteKey, true)

/** The tooltip for this opening of the page, if there is still one to show. It counts as shown. */
export function nextTooltip(): CheckoutTooltip | undefined {
  if (!isGlimroExplained() || !isNoteExplained()) return undefined
  const next = (['d2d', 'editQuantity'] as const).find((tooltip) => !preferences.flag(tooltipKeys[tooltip]))
  if (next) saveTooltipShown(next)
  return next
}

export const saveTooltipShown = (tooltip: CheckoutTooltip): void =>
  preferences.set(tooltipKeys[tooltip], true)
