/*
 * Checks the order, the uniqueness and the limit of seven of the saved keywords, and that
 * unreadable entries are left out.
 */
import { expect, test } from 'vitest'
import { buyerPreferences } from '@/common/session/buyer'
import { preferences } from '@/platform/storage/preferences'
import { getSearchHistory, saveSearchHistory } from './search-history'

const keywords = () => getSearchHistory().map(({ keyword }) => keyword)

// Each case lists keywords in the order of saving, the oldest first; the expected text starts with
// the newest.
test.each([
  ['a new one comes first', ['b', 'a'], 'a b'],
  ['one that is there moves up', ['c', 'a', 'b', 'a'], 'a b c'],
  ['letter case counts', ['Trứng', 'trứng'], 'trứng Trứng'],
  ['the eighth drops the oldest', ['1', '2', '3', '4', '5', '6', '7', '8'], '8 7 6 5 4 3 2'],
  ['of seven, a known one keeps all', ['1', '2', '3', '4', '5', '6', '7', '3'], '3 7 6 5 4 2 1'],
])('%s', (_, saved, expected) => {
  // Keeps keywords saved by one case out of the next.
  preferences.clear()
  for (const keyword of saved) saveSearchHistory(keyword)
  expect(keywords().join(' ')).toBe(expected)
})

test('what can’t be read counts as no history', () => {
  // Of the three entries only the object with a keyword survives; the bare string and the number
  // are dropped without losing the rest.
  buyerPreferences.set('LOCAL_SEARCH_PRODUCT_HISTORY_KEY', ['trứng', { keyword: 'sữa' }, 7])
  expect(keywords()).toEqual(['sữa'])
  buyerPreferences.set('LOCAL_SEARCH_PRODUCT_HISTORY_KEY', '')
  expect(keywords()).toEqual([])
})
