/*
 * Checks the rules of SortedProducts without any page: which query a series of taps leads to,
 * which list receives a late answer, and what remains chosen when the offer shrinks. The fetch
 * function is passed in, so each test decides when and with what the service answers.
 */
import { expect, test } from 'vitest'
import { ok } from '@/platform/result/result'
import { SortOption } from '../../base/shop-info'
import { ShopProduct } from '../../base/shop-products'
import { queryOf, SortedProducts } from './sorted-products'

const price = { name: 'Giá', query: 'sort=price&order=', directions: { increase: 'asc', decrease: 'desc' } }
/**
 * Places 0 and 2 hold the same sorting on purpose: their queries are equal, yet each place has its
 * own direction.
 */
const offer = {
  query: 'shop=7',
  sorts: [
    SortOption.make(price),
    SortOption.make({ name: 'Mới', query: 'sort=new' }),
    SortOption.make(price),
  ],
  filter: 'sale=1',
}
const rising = 'shop=7&sort=price&order=asc'
const falling = 'shop=7&sort=price&order=desc'

type Tap = number | 'filter'

// Place 0 is chosen from the start, so a single tap on it already turns it to falling. Place 1 has
// no directions, so its second tap changes nothing. In the last case 2 is turned to falling, left
// for 1 and chosen again, which lets it begin with the lowest once more.
test.each<[readonly Tap[], string]>([
  [[], rising],
  [['filter'], `${rising}&sale=1`],
  [[0, 'filter'], `${falling}&sale=1`],
  [[1, 1], 'shop=7&sort=new'],
  [[2], rising],
  [[2, 2], falling],
  [[2, 2, 1, 2], rising],
])('after taps on %j it asks for %s', (taps, query) => {
  const products = new SortedProducts(offer, async () => ok([]))
  for (const tap of taps) tap === 'filter' ? products.toggleFilter() : products.choose(tap)
  expect(queryOf(products.state)).toBe(query)
})

test('an answer comes to the list that has asked, whatever is chosen by then', async () => {
  const answers: ((id: number) => void)[] = []
  const products = new SortedProducts(
    offer,
    () => new Promise((resolve) => answers.push((id) => resolve(ok([ShopProduct.read({ id })])))),
  )
  const shown = () => products.listFor(queryOf(products.state))
  const first = shown().open()
  products.choose(1)
  const second = shown().open()
  // The second request is answered before the first, so an answer given to whatever is chosen
  // would end up in the wrong list.
  answers[1]?.(2)
  answers[0]?.(1)
  await Promise.all([first, second])
  expect(shown().state.items).toMatchObject([{ id: 2 }])
  products.choose(0)
  expect(shown().state.items).toMatchObject([{ id: 1 }])
})

test('a shop that offers fewer sortings leaves none chosen that is gone', () => {
  const products = new SortedProducts(offer, async () => ok([]))
  products.choose(2)
  // Place 2 is gone from the two that remain, so the choice falls back to place 0.
  products.follow({ ...offer, sorts: offer.sorts.slice(0, 2) })
  expect(queryOf(products.state)).toBe(rising)
})
