/*
 * Compares the bodies that product and sale requests send with literal ones, and checks what
 * becomes of the answers. `answerWith` records the requests in the order in which they go out, so
 * calls whose bodies are compared as a list are awaited one by one. Kept answers are module state
 * that outlives a test, hence each test starts by forgetting them.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import { forgetAnswers } from '../services/kept-answers'
import { fetchFilteredProducts, fetchProducts } from './product-lists'
import { fetchDailyDeals, fetchFlashDeals, fetchSaleSession, fetchSlotDeals } from './sale-api'

const url = 'https://zorvo.example/event/products?page=2&source_block_id=7'
const products = [{ id: 1 }]

beforeEach(() => {
  fakeHost({})
  forgetAnswers()
})

test('asks for lists with what the layout, the buyer and the address say', async () => {
  const { requests } = answerWith(
    http.post('*', () => HttpResponse.json({ error: false, data: { products } })),
  )
  const option = (value: string, isActive = true) => ({ text: value, value, isActive })
  const filters = [
    { name: 'brand', label: 'Hãng', options: [option('sony', false), option('lg')] },
    { name: 'price', label: 'Giá', options: [option('0')] },
  ]
  const parameters = { limit: 10, sort: null }
  // The address's page 2 wins over the argument's page 1 here, while the filtered list below sends
  // its own page 3. The null `sort` goes out in neither.
  await fetchProducts({ url, parameters, page: 1, query: 'nồi' })
  await fetchFilteredProducts({ url, parameters, page: 3, category: '12', filters })
  // A static list sends each filter under its own name, even the value "0". The other form joins
  // them into `filter` and drops "0", so the price alone leaves it empty.
  await fetchFilteredProducts({ url, page: 1, filters, isStatic: true })
  await fetchFilteredProducts({ url, page: 1, filters: filters.slice(1) })

  expect(requests.map(({ body }) => body)).toEqual([
    { limit: '10', page: '2', query: 'nồi', is_app: 'true', source_block_id: '7' },
    { limit: '10', page: '3', is_app: 'true', cabinet_lists: '12', filter: 'brand=lg' },
    { page: '1', is_app: 'true', brand: 'lg', price: '0' },
    { page: '1', is_app: 'true', filter: '' },
  ])
  expect(requests[0]?.url).toBe('https://api.zorvo.example/event/products')
})

test('keeps good answers, and asks again after a refusal', async () => {
  // The refusal carries products too, so only `error` can tell it from a good answer.
  const refusal = { error: true, message: 'Hết hạn', data: { products } }
  const { requests, add } = answerWith(http.post('*', () => HttpResponse.json(refusal)))
  expect(await fetchProducts({ url })).toMatchObject({ failure: { message: 'Hết hạn' } })
  add(http.post('*', () => HttpResponse.json({ error: 0, data: { products } })))
  expect(await fetchProducts({ url })).toMatchObject({ value: { products: [{ id: '1' }] } })
  await fetchProducts({ url })
  // Three calls make two requests: the refusal wasn't kept, the good answer was.
  expect(requests).toHaveLength(2)
})

test('asks for deals with what the layout says, which stays as it is', async () => {
  const { requests } = answerWith(
    http.post('*', () => HttpResponse.json({ status: 1, data: { products, wait_time: 60 } })),
  )
  const parameters = {
    shoptype: 2,
    page: 3,
    limit: null,
    fromitem: '11,12',
    category_group_id: '7',
    special_status: 4,
    slotid: 5,
  }
  const before = { ...parameters }
  // The null limit becomes 12, "7" becomes 7 and page 3 becomes 1; `slotid` and `special_status`
  // aren't sent.
  await fetchDailyDeals({ parameters })
  await fetchSlotDeals({ slot: 9, page: 2, parameters: { category_group_id: 0 } })
  expect(parameters).toEqual(before)
  expect(requests.map(({ body }) => body)).toEqual([
    { shopType: 2, limit: 12, flash_deal_ids: '11,12', category_group_id: 7, page: 1 },
    { slot: 9, limit: 12, page: 2 },
  ])
})

test('a kept answer tells the same end of the slot', async () => {
  // Only the date is faked, so timers that a request may wait for still run.
  vi.useFakeTimers({ now: 1_000_000, toFake: ['Date'] })
  answerWith(http.post('*', () => HttpResponse.json({ data: { products, wait_time: 60 } })))
  await fetchFlashDeals({})
  vi.setSystemTime(1_030_000)
  // 1,000,000 + 60 × 1000 = 1,060,000. Counting again from the later clock would give 1,090,000.
  expect(await fetchFlashDeals({})).toMatchObject({ value: { endsAt: 1_060_000 } })
  vi.useRealTimers()
})

test.each([
  ['FALSE', false],
  ['0', false],
  ['b', true],
  [undefined, true],
])('the app answers %s to the trial of the flash sale', async (value, a_b) => {
  // For `undefined` the host has no such method, and the buyer counts as in the trial.
  fakeHost({ '/native': value === undefined ? {} : { actionGetABTestFlashSale: value } })
  const { requests } = answerWith(http.post('*', () => HttpResponse.json({ status: 1, data: {} })))
  await fetchSaleSession('flash')
  expect(requests[0]?.body).toEqual({ platform: 'android', a_b })
})
