/*
 * Keeps the buyer's last seven keywords in their preferences: saving reads the present list, puts
 * the new keyword in front and writes it all back.
 */
import { buyerPreferences } from '@/common/session/buyer'
import { text } from '@/platform/json/fields'
import { readList } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'

/** Something that the buyer looked for. */
export const SearchHistory = record({ keyword: text() })
export type SearchHistory = Of<typeof SearchHistory>

/** The last keywords, newest first. */
export const getSearchHistory = (): readonly SearchHistory[] =>
  readList(buyerPreferences.json(key))
    .map(SearchHistory.read)
    .filter(({ keyword }) => keyword !== '')

export function saveSearchHistory(keyword: string): void {
  const others = getSearchHistory().filter((one) => one.keyword !== keyword)
  // A keyword looked for again moves to the front instead of standing twice; an eighth one drops
  // the oldest.
  buyerPreferences.set(key, [{ keyword }, ...others].slice(0, 7).map(SearchHistory.write))
}

const key = 'LOCAL_SEARCH_PRODUCT_HISTORY_KEY'
