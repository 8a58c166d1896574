/*
 * Plays a buyer on the search page in a browser, with the product search answered by handlers
 * given to each test. What counts is read from three places: the page itself, the requests that
 * went out and the events told to analytics. The tests cover quick typing, recommendations,
 * failure and history, tracking behind the keyboard, and the question of age.
 */
import { delay, HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { expect, test, vi } from 'vitest'
import { rootNavigator } from '@/platform/navigation/navigator'
import { openCatalogue } from '../open-catalogue'
import { getSearchHistory } from './search-history'

const keywords = () => getSearchHistory().map(({ keyword }) => keyword)

/** A single product, on a single page. */
const found = (request: Request, product_name: string) => {
  // Later pages are empty, so the listing comes to an end after one product.
  const isFirst = new URL(request.url).searchParams.get('page') === '0'
  return ogAnswer({ algo: 'a1', list: isFirst ? [{ product_id: product_name, product_name }] : [] })
}

test('only the last word counts of what is typed quickly over a slow service', async () => {
  const { screen, card, asked } = await openCatalogue(
    'tim-kiem',
    http.get('*/product/search', async ({ request }) => {
      const keyword = new URL(request.url).searchParams.get('product_name') ?? ''
      // 'tr' answers long after the word typed next, so its answer arrives when it is no longer
      // wanted.
      await delay(keyword === 'tr' ? 900 : 50)
      return found(request, `Tìm ${keyword}`)
    }),
  )
  const field = screen.getByRole('searchbox', { name: 'Tìm sản phẩm' })
  await field.fill('t')
  await field.fill('tr')
  // Waits until 'tr' is really under way; otherwise the next word would replace it before it was
  // asked for, and no late answer would be tested.
  await vi.waitFor(() => expect(asked('/product/search', 'product_name')).toEqual(['tr']))
  await field.fill('trứng ')
  await expect.element(card('Tìm trứng')).toBeVisible()
  // Long enough for the slow answer to 'tr' to have come in.
  await new Promise((resolve) => setTimeout(resolve, 900))
  expect(card('Tìm tr').query()).toBeNull()
  // The blank after 'trứng' isn't sent, and only the word that counts goes on to a second page.
  expect(asked('/product/search', 'product_name', 'page')).toEqual(['tr 0', 'trứng 0', 'trứng 1'])

  // The buyer goes on with the list: what they looked for is kept.
  await card('Tìm trứng').click()
  await vi.waitFor(() => expect(keywords()).toEqual(['trứng']))
})

test('without results other products stand there; their pages go on with the session of the search', async () => {
  const { screen, asked } = await openCatalogue('tim-kiem?q=máy giặt')
  await expect.element(screen.getByText('Tiếc quá! Không tìm thấy sản phẩm này')).toBeVisible()
  await expect.element(screen.getByRole('article').first()).toBeVisible()
  const list = screen.container.querySelector('[data-page]:last-of-type .overflow-y-auto')
  // Scrolls again at each attempt, since the list may not be there yet or may still be growing.
  await vi.waitFor(() => {
    list?.scrollTo({ top: 99_999 })
    // The first recommended page goes out without a session; the second carries the one that the
    // search itself was given.
    expect(asked('/recommend/list', 'page', 'api_session', 'station_code').slice(0, 2)).toEqual([
      '0 - HN1',
      '1 session-search-máy giặt HN1',
    ])
  })

  // A word with results takes the notice away again.
  await screen.getByRole('searchbox').fill('sữa')
  await expect.element(screen.getByText('Tiếc quá!')).not.toBeInTheDocument()
  await expect.element(screen.getByRole('article', { name: 'Sữa tươi hộp 1 lít' }).first()).toBeVisible()
})

test('a failed search is tried again; then the history offers it', async () => {
  // The handler reads this at each request, so one switch mends the service for the retry.
  let isBroken = true
  const { screen, card } = await openCatalogue(
    'tim-kiem',
    http.get('*/product/search', ({ request }) => (isBroken ? HttpResponse.error() : found(request, 'Gạo'))),
  )
  const field = screen.getByRole('searchbox')
  await field.fill('gạo')
  const retry = screen.getByRole('button', { name: 'Thử lại' })
  await expect.element(retry).toBeVisible()
  isBroken = false
  await retry.click()
  await expect.element(card('Gạo')).toBeVisible()

  await screen.getByRole('button', { name: 'Xoá' }).click()
  await expect.element(screen.getByRole('heading', { name: 'TÌM KIẾM GẦN ĐÂY' })).toBeVisible()
  expect(card('Gạo').query()).toBeNull()
  await screen.getByRole('button', { name: 'gạo' }).click()
  await expect.element(card('Gạo')).toBeVisible()
  await expect.element(field).toHaveValue('gạo')
  // No field has the focus, so the keyboard stays away after a choice from the history.
  expect(document.activeElement).toBe(document.body)
})

test('analytics hears of a search and of what was seen when the keyboard has gone', async () => {
  const { screen, card, eventsOf } = await openCatalogue(
    'tim-kiem',
    http.get('*/product/search', ({ request }) => found(request, 'Gạo')),
  )
  const field = screen.getByRole('searchbox')
  await field.click()
  await field.fill('gạo')
  await expect.element(card('Gạo')).toBeVisible()
  // Gives events that should not be sent the time to show up before their absence is checked.
  await new Promise((resolve) => setTimeout(resolve, 200))
  expect([...(await eventsOf('og_search')), ...(await eventsOf('og_item_impression'))]).toEqual([])
  // The second closing of the keyboard must add nothing: the lists are compared with their length,
  // so a repeated event would fail.
  for (let turn = 0; turn < 2; turn++) {
    const element = field.element()
    if (element instanceof HTMLElement) element.blur()
    await vi.waitFor(async () => expect(await eventsOf('og_search')).toMatchObject([{ search_term: 'gạo' }]))
    expect(await eventsOf('og_item_impression')).toMatchObject([{ product_id: 'Gạo', search_term: 'gạo' }])
    await field.click()
  }
})

test('who is asked for their age and puts it off goes back', async () => {
  const { screen } = await openCatalogue('tim-kiem?q=bia')
  await expect.element(screen.getByRole('button', { name: 'Đã đủ 18 tuổi' })).toBeVisible()
  await screen.getByRole('button', { name: 'Để sau' }).click()
  // One entry is left in the navigator: the search page has been closed.
  await vi.waitFor(() => expect(rootNavigator.state).toHaveLength(1))
})
