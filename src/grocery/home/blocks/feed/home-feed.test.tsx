import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { openBlocks } from 'sandbox/testing/open-blocks'
import { expect, test, vi } from 'vitest'

const cell = (product_name: string) => ({ type: 'product', data: { product_id: product_name, product_name } })

/** Apples first, then many pears, and that is all. */
const pages = new Map([
  [null, [cell('Táo')]],
  ['page 2', Array.from({ length: 12 }, () => cell('Lê'))],
])
const feed = http.get('*/product/feed', ({ request }) => {
  const cursor = new URL(request.url).searchParams.get('cursor')
  return ogAnswer({
    title: { icon_image: 'data:,', text_name: 'Gợi ý hôm nay' },
    api_session: 'session 1',
    next_cursor: cursor ? 'end' : 'page 2',
    list: pages.get(cursor) ?? [],
  })
})

const asked = (requests: readonly { url: string }[]) =>
  requests.map(({ url }) => {
    const query = new URL(url).searchParams
    return [query.get('api_session'), query.get('cursor')]
  })

test('the first page begins a session, the next one goes on with it; the answer names the feed', async () => {
  const { screen, requests } = await openBlocks([{ type: 'FeedListWidget' }], { answers: [feed] })
  await expect.element(screen.getByRole('heading', { name: 'Gợi ý hôm nay' })).toBeVisible()
  await expect.element(screen.getByRole('article', { name: 'Lê' }).first()).toBeInTheDocument()
  expect(asked(requests).slice(0, 2)).toEqual([
    [null, null],
    ['session 1', 'page 2'],
  ])
})

test('the heading stays in view, below the search bar when that comes out', async () => {
  const { screen, home } = await openBlocks([{ type: 'FeedListWidget' }], { answers: [feed] })
  await expect.element(screen.getByRole('article', { name: 'Lê' }).last()).toBeInTheDocument()
  screen.getByRole('article', { name: 'Lê' }).last().element().scrollIntoView()
  const top = () =>
    screen.getByRole('heading', { name: 'Gợi ý hôm nay' }).element().getBoundingClientRect().top
  const before = top()
  home.pinSearchBar()
  home.showSearchBar()
  await vi.waitFor(() => expect(top()).toBe(before + 48))
  home.hideSearchBar()
  await vi.waitFor(() => expect(top()).toBe(before))
})

test('after a first page from the cache the server has the next one', async () => {
  const first = await openBlocks([{ type: 'FeedListWidget' }], { answers: [feed] })
  await expect.element(first.screen.getByRole('article', { name: 'Lê' }).first()).toBeInTheDocument()
  await first.screen.unmount()

  const { screen, requests } = await openBlocks([{ type: 'FeedListWidget' }], {
    answers: [feed],
    isFromCache: true,
  })
  await expect.element(screen.getByRole('article', { name: 'Lê' }).first()).toBeInTheDocument()
  expect(screen.getByRole('article', { name: 'Táo' }).elements()).toHaveLength(1)
  expect(asked(requests)[0]).toEqual(['session 1', 'page 2'])
})

test('a feed that can’t be loaded is left out; the next configuration brings it back', async () => {
  let isBroken = true
  const recommended = http.get('*/product/recommend/list', ({ request }) =>
    isBroken
      ? new HttpResponse('', { status: 500 })
      : ogAnswer({ list: new URL(request.url).searchParams.get('page') === '0' ? [cell('Táo').data] : [] }),
  )
  const title = { icon_image: 'data:,', text_name: 'Mua thêm' }
  const { screen, requests, reload } = await openBlocks([{ type: 'ProductListWidget', title }], {
    answers: [recommended],
  })
  const heading = screen.getByRole('heading', { name: 'Mua thêm' })
  await vi.waitFor(() => expect(requests).toHaveLength(1))
  await expect.element(heading).not.toBeInTheDocument()
  isBroken = false
  reload()
  await expect.element(heading).toBeVisible()
  await expect.element(screen.getByRole('article', { name: 'Táo' })).toBeVisible()
})
