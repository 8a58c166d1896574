/*
 * Runs the search page in a browser against a sandboxed service, replacing the product search
 * where a test needs its own answer. Each test opens the page by its address, acts as the buyer
 * would, and then checks the page, the requests or the events. Two of them start with a keyword in
 * the address and so skip the typing.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { openCatalogue } from 'sandbox/testing/open-catalogue'
import { expect, test, vi } from 'vitest'
import { rootNavigator } from '@/platform/navigation/navigator'

/** A single product, on a single page. */
const found = (request: Request, product_name: string) => {
  // Only page 0 holds something; the empty page after it ends the listing.
  const isFirst = new URL(request.url).searchParams.get('page') === '0'
  return ogAnswer({ algo: 'a1', list: isFirst ? [{ product_id: product_name, product_name }] : [] })
}

test('without results other products stand there; their pages go on with the session of the search', async () => {
  const { screen, asked } = await openCatalogue('tim-kiem?q=máy giặt')
  await expect.element(screen.getByText('Tiếc quá! Không tìm thấy sản phẩm này')).toBeVisible()
  await expect.element(screen.getByRole('article').first()).toBeVisible()
  // The last page is looked up afresh at each attempt, because neither it nor its list need be
  // there at the first.
  await vi.waitFor(() => {
    const list = [...screen.container.querySelectorAll('[data-page]')]
      .at(-1)
      ?.querySelector('.overflow-y-auto')
    list?.scrollTo({ top: 99_999 })
    // Page 0 of the recommendations has no session, page 1 has that of the search that found
    // nothing.
    expect(asked('/recommend/list', 'page', 'api_session', 'station_code').slice(0, 2)).toEqual([
      '0 - HN1',
      '1 session-search-máy giặt HN1',
    ])
  })

  // This word has results, so the recommendations and their notice must give way.
  await screen.getByRole('searchbox').fill('sữa')
  await expect.element(screen.getByText('Tiếc quá!')).not.toBeInTheDocument()
  await expect.element(screen.getByRole('article', { name: 'Sữa tươi hộp 1 lít' }).first()).toBeVisible()
})

test('a failed search is tried again; then the history offers it', async () => {
  let isBroken = true
  const { screen, card, asked } = await openCatalogue(
    'tim-kiem',
    http.get('*/product/search', ({ request }) => (isBroken ? HttpResponse.error() : found(request, 'Gạo'))),
  )
  const field = screen.getByRole('searchbox')
  await field.fill('gạo')
  const retry = screen.getByRole('button', { name: 'Thử lại' })
  await expect.element(retry).toBeVisible()
  // Switched before the tap, as the handler looks at it when the request arrives.
  isBroken = false
  await retry.click()
  await expect.element(card('Gạo')).toBeVisible()

  // Emptying the field brings back the history, which by now holds the keyword: the tap on the
  // retry button came while it was being looked for.
  await screen.getByRole('button', { name: 'Xoá' }).click()
  await expect.element(screen.getByRole('heading', { name: 'TÌM KIẾM GẦN ĐÂY' })).toBeVisible()
  await expect.element(screen.getByRole('heading', { name: 'Có thể bạn đang tìm' })).toBeVisible()
  // The suggestions ask under the page id of the history, not that of the results.
  expect(asked('/api/v2//product/mini-feed', 'page_id')[0]).toBe('og_search_history')
  expect(card('Gạo').query()).toBeNull()
  // Without `exact`, the button of a suggested product with 'gạo' in its name would match too.
  await screen.getByRole('button', { name: 'gạo', exact: true }).click()
  await expect.element(card('Gạo')).toBeVisible()
  await expect.element(field).toHaveValue('gạo')
  // Choosing from the history must leave the field without focus, or the keyboard would cover the
  // results.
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
  await new Promise((resolve) => setTimeout(resolve, 200))
  // Leaves out impressions of other pages, such as the suggestions under the history, which stands
  // there before anything is typed.
  const seen = async () =>
    (await eventsOf('og_item_impression')).filter(({ page_id }) => page_id === 'og_search')
  // The product is on the page, but as long as the field has the focus it counts as hidden by the
  // keyboard.
  expect([...(await eventsOf('og_search')), ...(await seen())]).toEqual([])
  // Closing the keyboard tells both events; closing it a second time must not tell them again, and
  // a longer list would fail the comparison.
  for (let turn = 0; turn < 2; turn++) {
    const element = field.element()
    if (element instanceof HTMLElement) element.blur()
    await vi.waitFor(async () => expect(await eventsOf('og_search')).toMatchObject([{ search_term: 'gạo' }]))
    expect(await seen()).toMatchObject([{ product_id: 'Gạo', search_term: 'gạo' }])
    await field.click()
  }
})

test('who is asked for their age and puts it off goes back', async () => {
  const { screen } = await openCatalogue('tim-kiem?q=bia')
  await expect.element(screen.getByRole('button', { name: 'Đã đủ 18 tuổi' })).toBeVisible()
  await screen.getByRole('button', { name: 'Để sau' }).click()
  await vi.waitFor(() => expect(rootNavigator.state).toHaveLength(1))
})
