/*
 * Tests how `ProductListingBloc` pages, refreshes and fails, and which products
 * `ProductTrackingImpression` counts. The fake `fetch` leaves every request open until the test
 * answers it by its place in `requests`, so answers can come late or out of order. That is why
 * loads are started with `void` and only the answers are awaited.
 */
import { expect, test, vi } from 'vitest'
import { fail, ok } from '@/platform/result/result'
import { updateHeader } from '../core/chosen-station'
import type { FeedEntity } from '../goods/list-feed'
import { ProductEntity } from '../goods/product-entity'
import { type ListingPage, type PageRequest, ProductListingBloc } from './product-listing-bloc'
import { ProductTrackingImpression } from './product-tracking-impression'

type Fetch = ConstructorParameters<typeof ProductListingBloc>[0]['fetch']

/**
 * No quantity is given, and the expectations below rely on it being 0, as in `A 0`.
 */
const products = (...ids: readonly string[]) =>
  ids.map((id) => ProductEntity.make({ id, productHash: `hash-${id}` }))

/** A listing whose pages are answered by hand, in any order. */
function listing(options: { isHiddenOnFailure?: boolean } = {}) {
  const requests: { request: PageRequest; answer: (answer: Awaited<ReturnType<Fetch>>) => Promise<void> }[] =
    []
  const fetch: Fetch = (request) =>
    new Promise((resolve) => {
      const answer = async (value: Awaited<ReturnType<Fetch>>) => {
        resolve(value)
        // A timer runs after the promise callbacks that are already due, so the bloc has taken in
        // the answer before the test looks at its state.
        await new Promise((settled) => setTimeout(settled))
      }
      requests.push({ request, answer })
    })
  const bloc = new ProductListingBloc({ pageId: 'og_home', sourcePageId: '', fetch, ...options })
  // `place` counts requests in the order they were sent, not pages: after a refresh, place 2 may
  // well be page 0.
  const page = (place: number, answer: ListingPage) => requests[place]?.answer(ok(answer))
  const failure = (place: number) =>
    requests[place]?.answer(fail({ kind: 'FeedListingLoadFailure', errorButtonText: 'Về trang chủ' }))
  return { bloc, requests, page, failure }
}

/**
 * Shortens each row to one string: `A 2` is product A with two in the cart, and other rows show
 * their kind.
 */
const shown = (feeds: readonly FeedEntity[]) =>
  feeds.map((feed) =>
    feed.kind === 'product' ? `${feed.product.id} ${feed.product.quantityInCart}` : feed.kind,
  )

test('Each page is asked for once, with what came before it; an empty one ends the list', async () => {
  const { bloc, requests, page } = listing()
  void bloc.load()
  // Sends nothing, as the first page is still on its way. The second of the two calls further down
  // is swallowed in the same way, which leaves three requests in all.
  void bloc.loadMore()
  await page(0, { products: products('A', 'B'), apiSession: 's', nextCursor: 'c', pageId: 'og_campaign' })
  void bloc.loadMore()
  void bloc.loadMore()
  // Brings a new session but no cursor, so the third request carries `s2` and an empty cursor
  // instead of the old `c`.
  await page(1, { feeds: [{ kind: 'banner', banners: [] }, { kind: 'empty' }], apiSession: 's2' })
  void bloc.loadMore()
  await page(2, { products: [] })
  void bloc.loadMore()

  expect(requests.map(({ request }) => request)).toEqual([
    { page: 0, apiSession: '', cursor: '' },
    { page: 1, apiSession: 's', cursor: 'c' },
    { page: 2, apiSession: 's2', cursor: '' },
  ])
  expect(shown(bloc.feeds)).toEqual(['A 0', 'B 0', 'banner', 'empty'])
  // The empty page 2 isn't counted, so `currentPage` stays at 1.
  expect(bloc.state).toMatchObject({ currentPage: 1, isReachedEnd: true })
})

test('A page of the list before is dropped', async () => {
  const { bloc, page } = listing()
  void bloc.load()
  await page(0, { products: products('apple') })
  void bloc.loadMore()
  void bloc.load({ isRefresh: true })
  expect(shown(bloc.feeds)).toEqual(['apple 0'])
  // Place 2 is the refresh and place 1 the further page asked for before it. The outdated answer
  // comes last and must not add to the new list.
  await page(2, { products: products('pear') })
  await page(1, { products: products('another apple') })
  expect(shown(bloc.feeds)).toEqual(['pear 0'])
})

test('A quantity that was changed while a page was on its way is shown in it, too', async () => {
  const { bloc, page } = listing()
  void bloc.load()
  await page(0, { products: products('A', 'B', 'A') })
  void bloc.loadMore()
  const before = bloc.feeds
  // Reaches both rows of A that are loaded, and also the A in the page still under way, which
  // arrives with 0 and is shown with 2.
  bloc.syncQuantities([{ id: 'A', hash: '', quantityInCart: 2 }])
  await page(1, { products: products('C', 'A') })
  expect(shown(bloc.feeds)).toEqual(['A 2', 'B 0', 'A 2', 'C 0', 'A 2'])
  // An empty hash says nothing; what hasn't changed isn't drawn again.
  expect(bloc.feeds[0]).toMatchObject({ product: { productHash: 'hash-A' } })
  // `toBe` compares identity: the row of B has to be the very same object.
  expect(bloc.feeds[1]).toBe(before[1])

  // Later answers know better.
  void bloc.load({ isRefresh: true })
  await page(2, { products: products('A') })
  expect(shown(bloc.feeds)).toEqual(['A 0'])
})

test('A list that fails to load says so, or is left out; what the buyer has stays', async () => {
  const { bloc, failure, page, requests } = listing()
  void bloc.load()
  await failure(0)
  expect(bloc.state).toEqual({ kind: 'FeedListingLoadFailure', errorButtonText: 'Về trang chủ' })
  void bloc.load()
  await page(1, { products: products('A') })
  void bloc.loadMore()
  await failure(2)
  // The failed page doesn't raise `currentPage`, so the next `loadMore` can still bring B.
  expect(bloc.state).toMatchObject({ isPageMissing: true, currentPage: 0 })
  void bloc.loadMore()
  await page(3, { products: products('B') })
  void bloc.load({ isRefresh: true })
  // The buyer reaches the end meanwhile.
  void bloc.loadMore()
  await failure(4)
  expect(shown(bloc.feeds)).toEqual(['A 0', 'B 0'])
  // Pages 0 and 1 survived the failed refresh, so the list goes on with page 2.
  expect(requests[5]?.request.page).toBe(2)

  // Another station has other goods.
  updateHeader({ stationCode: 'HN2' })
  void bloc.load({ isRefresh: true })
  // The newest request is the refresh. The same failure that kept A and B above now empties the
  // list, because the station has changed.
  await failure(requests.length - 1)
  expect(bloc.feeds).toEqual([])

  const hidden = listing({ isHiddenOnFailure: true })
  void hidden.bloc.load()
  await hidden.failure(0)
  expect(hidden.bloc.state).toEqual({ kind: 'ProductListingInvisible' })
})

test('Products that were scrolled past count once, wherever the buyer turns', () => {
  // Position 4 stands for a row that isn't a product.
  const items = products('a', 'b', 'c', 'd', 'e', 'f', 'g', 'h', 'i', 'j').map((product, position) =>
    position === 4 ? undefined : product,
  )
  const track = vi.fn()
  const impression = new ProductTrackingImpression(track)
  // Forgets earlier calls first, so each result holds only the positions that were newly told.
  const see = (...positions: readonly number[]) => {
    track.mockClear()
    for (const position of positions) impression.onProductVisible(position, (at) => items[at])
    return track.mock.calls.map(([, position]) => position)
  }
  // The first one tells nothing of those above it.
  expect(see(2, 2, 6)).toEqual([2, 3, 5, 6])
  // Going up to 1 tells that row alone, while going down to 9 fills in 7 and 8, which lie beyond
  // the 6 seen before.
  expect(see(1, 9)).toEqual([1, 7, 8, 9])
  expect(see(0, 9, 4)).toEqual([0])
  // A different product in a position already counted is told as new.
  items[3] = products('another')[0]
  expect(see(3)).toEqual([3])
  // Afterwards 5 is a first sighting again, so nothing above it is filled in.
  impression.clearDisplayedProducts()
  expect(see(5)).toEqual([5])
})
