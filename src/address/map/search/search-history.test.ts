/*
 * Checks the stored list of searched places: its order, its limit of five, how a repeated place is
 * merged and what an unreadable entry gives. Every test starts from emptied preferences, so no
 * place saved by one is seen by the next.
 */
import { beforeEach, expect, test } from 'vitest'
import { buyerPreferences } from '@/common/session/buyer'
import { preferences } from '@/platform/storage/preferences'
import { FoundAddress, getSearchHistory, saveSearchHistory } from './found-address'

beforeEach(() => preferences.clear())

const place = (placeId: string, more: Partial<FoundAddress> = {}) =>
  FoundAddress.make({ placeId, address: `Phố ${placeId}`, ...more })
const ids = () => getSearchHistory().map(({ placeId }) => placeId)

test('keeps the five latest places, each once', () => {
  for (const id of ['1', '2', '3', '4', '5', '6']) saveSearchHistory(place(id))
  expect(ids()).toEqual(['6', '5', '4', '3', '2'])
  // The placeId alone decides what counts as the same place: "4" moves to the front with its new
  // address, and nothing drops out.
  saveSearchHistory(place('4', { address: 'Phố khác' }))
  expect(ids()).toEqual(['4', '6', '5', '3', '2'])
})

test('what another wing knows of a place outlives a search that doesn’t', () => {
  saveSearchHistory(place('1', { lat: '21.03', long: '105.82', goongPlaceId: 'g1' }))
  saveSearchHistory(place('2'))
  saveSearchHistory(place('1', { name: 'Nhà' }))
  expect(getSearchHistory()).toMatchObject([
    { placeId: '1', name: 'Nhà', lat: '21.03', long: '105.82', goongPlaceId: 'g1' },
    { placeId: '2' },
  ])
})

test('an unreadable history is an empty one', () => {
  buyerPreferences.set('SEARCH_HISTORY_KEY', 'x')
  expect(getSearchHistory()).toEqual([])
})
