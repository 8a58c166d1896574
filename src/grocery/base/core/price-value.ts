import { parseWhole } from '@/platform/json/readers'

/** The amount in a price as it is written, "10.000đ"; 0 for an empty text, nothing for one that is no price. */
export function priceValue(text: string): number | undefined {
  return text === '' ? 0 : parseWhole(text.replace(/[.đ₫]/g, ''))
}
