/*
 * Tests which keywords reach the server and which are answered from what is already shown. A mock
 * answers each request with both places and stations, or breaks the connection while `isFailing`
 * is set, and the tests compare the recorded addresses. Events of the bloc wait for each other,
 * which the tests use to place a failure or a clearing between two searches.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test } from 'vitest'
import { preferences } from '@/platform/storage/preferences'
import { SearchAddressBloc } from './search-address-bloc'

const predictions = [
  {
    description: '54 Liễu Giai, Hà Nội',
    place_id: 'p',
    structured_formatting: { main_text: '54 Liễu Giai' },
  },
]
let isFailing = false
let requests: ReturnType<typeof answerWith>['requests']

// The handler reads `isFailing` at each request, so a test can switch it midway.
beforeEach(() => {
  preferences.clear()
  isFailing = false
  ;({ requests } = answerWith(
    http.get('*', () =>
      isFailing
        ? HttpResponse.error()
        : HttpResponse.json({ code: 0, data: { predictions, stations: [{ code: 'HN1' }] } }),
    ),
  ))
})

/**
 * Does what the field does: the text is noted first, as a change of the search type starts from
 * it, and then searched for.
 */
const typing = (bloc: SearchAddressBloc) => (keyword: string) => {
  bloc.type(keyword)
  return bloc.add({ kind: 'SearchAddressEvent', keyword })
}
const sent = () => requests.map(({ url }) => new URL(url)).map(({ pathname, search }) => pathname + search)

test('searches once for each keyword, again after a failure or an emptied field', async () => {
  const bloc = new SearchAddressBloc({ extra_queries: 'a=1', city_id: 5 })
  const type = typing(bloc)
  // Two letters are too few for an address, so this sends nothing.
  await type('li')
  isFailing = true
  await type('lieu')
  expect(bloc.state.searchAddressStatus).toBe('empty')
  isFailing = false
  await type('lieu')
  await type('lieu')
  expect(bloc.state.addressList).toMatchObject([{ name: '54 Liễu Giai', address: '54 Liễu Giai, Hà Nội' }])
  // Of the three searches for 'lieu', the failed one and the next are sent; the last is already
  // known.
  expect(sent()).toEqual(Array(2).fill('/api/v1/place/autocomplete?a=1&session_token=&input=lieu&city_id=5'))

  // Emptied while the search still runs.
  const late = type('giai')
  // Queued behind the running search, it forgets 'giai' after the answer, so the same keyword is
  // sent again: two more requests, four in all.
  bloc.clearKeyword()
  await late
  await type('giai')
  expect(sent()).toHaveLength(4)
  expect(bloc.state.searchAddressStatus).toBe('loaded')

  // Back to what was found before a failure.
  isFailing = true
  // The failure also forgets 'giai', so going back searches anew instead of staying on `empty`.
  await type('giai phong')
  isFailing = false
  await type('giai')
  expect(bloc.state.searchAddressStatus).toBe('loaded')
})

test('the other kind of search begins with what is typed', async () => {
  const bloc = new SearchAddressBloc({ cabinet_type: 3 })
  await typing(bloc)('lan')
  isFailing = true
  await bloc.add({ kind: 'SearchTypeChangedEvent', searchType: 'station' })
  // The change of type starts its search without waiting for it. This event queues behind that
  // search, so awaiting it makes sure the failure has happened.
  await bloc.add({ kind: 'SearchHideTooltip' })
  isFailing = false
  await typing(bloc)('lan')
  expect(bloc.state).toMatchObject({ searchStationStatus: 'loaded', searchAddressStatus: 'loaded' })
  // The first request was the search for an address and is skipped. The two left are the failed
  // search for stations and its repetition.
  expect(sent().slice(1)).toEqual(
    Array(2).fill('/api/v1/qestras/search?city_id=0&search_name=lan&cabinet_type=3'),
  )
})

test('searches belong together until a place is picked', () => {
  const first = new SearchAddressBloc()
  first.refreshSessionToken()
  const second = new SearchAddressBloc()
  second.refreshSessionToken()
  expect(second.sessionToken).toBe(first.sessionToken)
  second.clearSessionToken()
  // The stored token is empty now, so the first bloc makes a new one instead of keeping its own.
  first.refreshSessionToken()
  expect(first.sessionToken).not.toBe('')
  expect(first.sessionToken).not.toBe(second.sessionToken)
})
