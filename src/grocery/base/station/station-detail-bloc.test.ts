/*
 * Checks which place the distance is measured from, and what the bloc reports when the request
 * fails. Each test runs the real bloc against a faked network and looks at the request sent or the
 * final state.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test } from 'vitest'
import { FoundAddress, saveSearchHistory } from '@/address/map/search/found-address'
import { setLatitude, setLongitude } from '@/common/session/local-location-manager'
import { preferences } from '@/platform/storage/preferences'
import { groceryShared } from '../core/grocery-shared'
import { StationDetailBloc } from './station-detail-bloc'

// Stored preferences and the searched place outlive a single test, so both are emptied first.
beforeEach(() => {
  preferences.clear()
  groceryShared.searchedPlace.update(undefined)
})

/**
 * Waits for the event to be handled, so the state returned is the one after loading.
 */
const fetched = async (stationCode = 'HN1') => {
  const bloc = new StationDetailBloc()
  await bloc.add({ kind: 'EventFetchStationDetail', stationCode })
  return bloc.state
}

// Half a position sends no query although the phone has one, while a position of 0 and 0 moves on
// to the phone.
test.each([
  ['the last search', { lat: 10.77, lng: 106.7 }, true, '?latitude=10.77&longitude=106.7'],
  ['half a position', { lat: 0, lng: 106.7 }, true, ''],
  ['the place searched for', { placeId: 'Phố Huế' }, true, '?place_id=Ph%E1%BB%91+Hu%E1%BA%BF'],
  ['the phone', { lat: 0, lng: 0 }, true, '?latitude=21&longitude=105'],
  ['the last picked place', undefined, false, '?place_id=p'],
])('the distance is measured from %s', async (_, searched, isFound, query) => {
  const { requests } = answerWith(http.get('*', () => HttpResponse.json({ code: '01', data: {} })))
  saveSearchHistory(FoundAddress.make({ placeId: 'p' }))
  if (isFound) {
    setLatitude(21)
    setLongitude(105)
  }
  groceryShared.searchedPlace.update(searched)
  // The slash in the code must arrive as %2F, which keeps the whole code within one part of the
  // path. With empty data the name reads as ''.
  expect(await fetched('../cart')).toMatchObject({ kind: 'StationDetailLoaded', station: { name: '' } })
  const { pathname, search } = new URL(requests[0]?.url ?? '')
  expect([pathname, search]).toEqual(['/api/v1/qestras/code/..%2Fcart', query])
})

test.each([
  [{ code: 2, message: 'Trạm đã đóng' }, 'Trạm đã đóng'],
  [undefined, 'Không tải được dữ liệu'],
])('tells why there is nothing to see: %j', async (answer, message) => {
  // Without an answer the request itself breaks, which has to give the general message and not a
  // server's.
  answerWith(http.get('*', () => (answer ? HttpResponse.json(answer) : HttpResponse.error())))
  expect(await fetched()).toEqual({ kind: 'Error', message })
})
