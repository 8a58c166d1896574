/*
 * Follows the state of `FlashSale` without any interface: what a failed reload keeps, which
 * categories are asked for, and which answers count as valid.
 */
import { HttpResponse, http } from 'msw'
import deals from 'sandbox/answers/common/nearby-deals'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { FlashSale } from './flash-sale'

const path = '*/flash-deal/buyer/ajax-product/'
/**
 * Gives the number of deals once loaded and the bare status otherwise, so one comparison covers
 * both.
 */
const countOf = ({ state }: FlashSale) =>
  state.status === 'loaded' ? state.deals.products.length : state.status

test('a category’s deals stay when they can’t be loaded anew; those after them come from everywhere', async () => {
  const { requests, add } = answerWith(...deals)
  const sale = new FlashSale([20, 21])
  await sale.refresh()
  expect(countOf(sale)).toBe(4)
  add(http.post(path, () => HttpResponse.error(), { once: true }))
  await sale.refresh()
  expect(countOf(sale)).toBe(4)

  // Not awaited at once: `next` emits `loading` before its request is answered, and that is
  // checked in between.
  const next = sale.next()
  expect(countOf(sale)).toBe('loading')
  await next
  expect(countOf(sale)).toBe(12)
  expect(requests.map(({ body }) => (body as { store_cate: unknown }).store_cate)).toEqual([
    [20, 21],
    [20, 21],
    [],
  ])
})

test('a deal without a price is left out; without a time, all of them are', async () => {
  const product = {
    id: 1,
    name: 'Gạo',
    image: '',
    url_key: '',
    price: 2,
    final_price: 1,
    promotion_percent: 50,
  }
  const answers = [
    [{ products: [product], wait_time: 0 }, 1],
    [{ products: [product] }, 'failed'],
    [{ products: [{ ...product, final_price: null }, product], wait_time: 60 }, 1],
  ] as const
  // Each round needs a new `FlashSale`: one that has loaded keeps its deals when a request fails
  // and would never show `failed`.
  for (const [data, expected] of answers) {
    answerWith(http.post(path, () => HttpResponse.json({ data })))
    const sale = new FlashSale([])
    await sale.refresh()
    expect(countOf(sale)).toBe(expected)
  }
})
