/*
 * Runs `DealListFrame` on a real `PagedList` whose pages hold one deal each. The second page
 * repeats the first one's id, so it adds no card, and the frame must still go on to the third.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { ok } from '@/platform/result/result'
import { PagedList } from '@/platform/state/paged-list'
import { EventProduct } from '../../base/products/event-product'
import type { SaleProduct, SaleProducts } from '../sale-products'
import { DealListFrame } from './deal-list-frame'

test('a page that brings only known deals is followed by the next one', async () => {
  const ids = ['nồi', 'nồi', 'chảo']
  const products: SaleProducts = new PagedList({
    fetch: async (asked) => {
      // Pages count from 1: page 2 takes `slice(1, 2)`, the repeated deal, and page 4 comes out
      // empty.
      const wanted = ids.slice(asked - 1, asked)
      const deals: readonly SaleProduct[] = wanted.map((id) => ({
        ...EventProduct.read({ id }),
        requestId: '',
      }))
      return ok({ products: deals, limit: 1 })
    },
    itemsOf: (answer) => answer.products,
    idOf: ({ id }) => id,
  })
  await render(
    <DealListFrame products={products} isChosen placeholder={{ sale: 'daily', layout: 'list' }}>
      {() => products.state.items.map(({ id }) => <p key={id}>{id}</p>)}
    </DealListFrame>,
  )
  // This wait comes first because the count below isn't retried: once the third deal shows, the
  // repeated page has been handled.
  await expect.element(page.getByText('chảo')).toBeVisible()
  expect(page.getByText('nồi').elements()).toHaveLength(1)
})
