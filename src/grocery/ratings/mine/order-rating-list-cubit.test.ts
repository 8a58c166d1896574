/*
 * Runs the list against a fake fetch that numbers its answers, so each shown order tells which
 * request brought it.
 */
import { expect, test, vi } from 'vitest'
import { ok } from '@/platform/result/result'
import { OrderRatingListCubit } from './order-rating-list-cubit'
import { EmptyRatingEntity } from './user-rating-api'

// Only the page that holds the rated order is asked for again; later ones are dropped until they
// are scrolled to.
test('after a rating, the pages from the order’s own on are replaced', async () => {
  vi.useFakeTimers()
  const asked: number[] = []
  const cubit = new OrderRatingListCubit(async (key) => {
    asked.push(key)
    const orders = [`${key}a of request ${asked.length}`]
    // Keys 0 to 2 point to the next page, key 3 ends the list.
    return ok({ orders, emptyRating: EmptyRatingEntity.make(), total: 4, skip: key < 3 ? key + 1 : 0 })
  })
  const shown = () => cubit.state.pages.flatMap(({ orders }) => orders)
  await cubit.load()
  // Five calls make three requests, as the last two find a skip of 0.
  for (let page = 0; page < 5; page++) await cubit.loadMore()
  expect(asked).toEqual([0, 1, 2, 3])

  const done = cubit.refreshSoon(shown()[2] ?? '')
  expect(cubit.state.isLoading).toBe(true)
  await vi.advanceTimersByTimeAsync(1000)
  await done
  expect(shown()).toEqual(['0a of request 1', '1a of request 2', '2a of request 5'])
  expect(cubit.state.isLoading).toBe(false)
  await cubit.loadMore()
  expect(asked.at(-1)).toBe(3)
  vi.useRealTimers()
})
