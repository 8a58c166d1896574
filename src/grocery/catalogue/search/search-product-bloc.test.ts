/*
 * Drives the bloc by hand on a fake clock, against a service that answers short words last, to
 * show that neither a pause too short nor a late answer changes what is found.
 */
import { delay, HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, expect, test, vi } from 'vitest'
import { toProducts } from '@/grocery/base/goods/list-feed'
import { fakeHost } from '@/platform/host/fake-host'
import { SearchProductBloc } from './search-product-bloc'

afterEach(() => void vi.useRealTimers())

test('of what is typed quickly over a slow service only the last word counts', async () => {
  vi.useFakeTimers()
  fakeHost()
  const { requests } = answerWith(
    http.get('*/product/search', async ({ request }) => {
      const product_name = new URL(request.url).searchParams.get('product_name') ?? ''
      // The shorter the word, the longer the search.
      await delay(5000 / product_name.length)
      return ogAnswer({ list: [{ product_id: '1', product_name }] })
    }),
    http.get('*/config/app', () => HttpResponse.error()),
  )
  // Requests without a product name, such as the one for the configuration, drop out here.
  const asked = () => requests.flatMap(({ url }) => new URL(url).searchParams.get('product_name') ?? [])
  const search = new SearchProductBloc({})
  const found = () => toProducts(search.listing.feeds).map(({ name }) => name)
  search.loadData()

  search.type('t')
  await vi.advanceTimersByTimeAsync(200)
  search.type('tr')
  await vi.advanceTimersByTimeAsync(400)
  // 't' stood for 200 ms only, less than the pause of 300, so it was never asked for.
  expect(asked()).toEqual(['tr'])
  search.type('tr ')
  search.type('trứng')
  // Without its blank this is the keyword already searched, so the waiting 'trứng' is cancelled
  // and nothing takes its place.
  search.type(' tr')
  await vi.advanceTimersByTimeAsync(400)
  expect(asked()).toEqual(['tr'])
  search.type('trứng gà')
  // Eight letters take 300 + 625 ms; 'tr', asked earlier, needs 2500 and is still on its way.
  await vi.advanceTimersByTimeAsync(1500)
  expect(found()).toEqual(['trứng gà'])
  // Now the answer to 'tr' has come as well, and is dropped.
  await vi.advanceTimersByTimeAsync(5000)
  expect(found()).toEqual(['trứng gà'])

  // What was asked for before the field was emptied comes too late.
  search.type('gạo')
  await vi.advanceTimersByTimeAsync(400)
  search.type('')
  await vi.advanceTimersByTimeAsync(9000)
  expect(search.state.isHistoryShown).toBe(true)
  expect(search.listing.state.kind).toBe('ProductListingInvisible')
})
