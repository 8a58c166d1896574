import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { fetchFilterStation, filterQuery, searchStation } from './station-api'

const answer = { code: 0, data: { stations: [{ code: 'HN1', distance: '1.2' }], suggest_stations: null } }

test.each<[string, () => Promise<unknown>, string]>([
  [
    'only what is known is sent',
    () => searchStation({ latitude: 0, longitude: 0, placeId: '', searchName: 'cô lan', cabinetType: 0 }),
    '/api/v1/qestras/search?cabinet_type=0&search_name=c%C3%B4+lan',
  ],
  [
    'the caller’s parameters come first',
    () => searchStation({ cityId: 1, extraParams: { extra_queries: 'a=1&b=2', city_id: 5 } }),
    '/api/v1/qestras/search?a=1&b=2&city_id=5&extra_queries=a%3D1%26b%3D2',
  ],
  [
    'a filter that isn’t set leaves the region alone',
    () => searchStation({ cityId: 1, extraParams: filterQuery({ cabinetType: 3, cityId: undefined }) }),
    '/api/v1/qestras/search?city_id=1&cabinet_type=3',
  ],
  [
    'goods are looked up near the buyer’s station',
    () => fetchFilterStation({ latitude: 21, longitude: 105, cityId: 1, cabinetType: 3 }),
    '/api/v1/qestras/search?action=1&cabinet_type=3&city_id=1&latitude=21&longitude=105',
  ],
  [
    'half a position is none',
    () => fetchFilterStation({ latitude: 0, longitude: 105, deliveryTimestamp: '170' }),
    '/api/v1/qestras/search?action=1&city_id=0&delivery_timestamp=170',
  ],
])('%s', async (_, search, address) => {
  const { requests } = answerWith(http.get('*', () => HttpResponse.json(answer)))
  // These services answer with any code.
  expect(await search()).toMatchObject({
    ok: true,
    value: { stations: [{ code: 'HN1', distance: 1.2 }], suggestStations: [], emptyTitle: '' },
  })
  const { pathname, search: query } = new URL(requests[0]?.url ?? '')
  expect(pathname + query).toBe(address)
})
