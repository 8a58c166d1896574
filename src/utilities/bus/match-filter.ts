import { normalizeString } from '@/platform/format/search-text'

/** Whether a place's words hold what was typed, marks and letter case aside: "ha noi" is found in "Hà Nội". */
export function matchFilter(words: string | undefined, typed: string): boolean {
  return normalizeString(words ?? '').includes(normalizeString(typed))
}
