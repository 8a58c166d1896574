/*
 * Runs the brand pages in a browser against sandbox answers. The tests put handlers of their own
 * in front of these to make a request fail, come late or come back empty, then check the screen,
 * the requests sent, the calls to the host app and the navigation history. A handler that returns
 * nothing passes the request on to the next one, which is how a failure can happen once and the
 * retry succeed.
 */
import { HttpResponse, http } from 'msw'
import answers from 'sandbox/answers/events/brands'
import { answerWith } from 'sandbox/testing/answer-with'
import { openEventPage, pageScroller } from 'sandbox/testing/open-event-page'
import { beforeAll, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { rootNavigator } from '@/platform/navigation/navigator'
import { router } from '@/platform/navigation/router'

// Loads the page modules beforehand, so that opening a page in a test doesn't wait for its import.
beforeAll(() => Promise.all([import('./home/brand-home-page'), import('./list/brands-page')]))

const button = (name: string | RegExp) => page.getByRole('button', { name })

/** Answers once, before the sandbox does. */
const once = (path: string) => http.get(path, () => HttpResponse.json({ status: 0 }), { once: true })

test('all brands come page by page, also after one that failed; a category has a page of its own', async () => {
  let hasFailed = false
  const secondPage = http.get('*/brand/list/home', ({ request }) => {
    // The "&" keeps "p=2" from matching a page such as 20.
    if (hasFailed || !request.url.includes('p=2&')) return
    hasFailed = true
    return HttpResponse.json({ status: 0 })
  })
  const { requests } = answerWith(secondPage, ...answers)
  await openEventPage('/thuong-hieu')
  await expect.element(page.getByText('Tất cả 55 thương hiệu')).toBeVisible()
  // Scrolling is part of the retried step, as the list grows with each page and its end moves
  // further down.
  await vi.waitFor(() => {
    pageScroller().scrollTo(0, 10_000)
    expect(button(/^Xảy ra lỗi, vui lòng thử lại/).elements()).toHaveLength(1)
  })
  await button(/^Xảy ra lỗi/).click()
  await vi.waitFor(() => {
    pageScroller().scrollTo(0, 10_000)
    expect(button('Ocara 6').elements()).toHaveLength(1)
  })
  // Keeps only the query of each list request, so the check covers both their order and their
  // number.
  const pages = requests.flatMap(({ url }) => (url.includes('list/home') ? [url.split('?')[1]] : []))
  // Page 2 is there twice, once refused and once retried. Page 3 is the last, since 55 brands fill
  // two pages of 24 and leave 7.
  expect(pages).toEqual(['p=1&s=24', 'p=2&s=24', 'p=2&s=24', 'p=3&s=24'])

  await button('Tất cả danh mục').click()
  // Going back must close the category panel and leave the brand page open, as the panel is opened
  // again right after.
  rootNavigator.back()
  await expect.element(button('Đóng danh mục')).not.toBeInTheDocument()
  await button('Tất cả danh mục').click()
  await page.getByRole('listitem').getByRole('button', { name: 'Mẹ và bé' }).click()
  await expect.element(page.getByText('Tất cả 7 thương hiệu')).toBeVisible()
})

test('brands and categories that failed come with one retry, or each with its own', async () => {
  const { add } = answerWith(...answers)
  // Each handler refuses a single request, so both parts fail on opening and show a retry of their
  // own.
  add(once('*/brand/list/home'), once('*/category/list'))
  await openEventPage('/thuong-hieu')
  const retries = page.getByRole('button', { name: /Thử lại$/ })
  await expect.element(retries.nth(1)).toBeVisible()
  // Used up by the next tap, which asks for both parts again: the brands arrive and the categories
  // fail once more.
  add(once('*/category/list'))
  await retries.nth(1).click()
  await expect.element(page.getByText('Tất cả 55 thương hiệu')).toBeVisible()
  // A click needs exactly one match, so this also shows that only one retry is left.
  await retries.click()
  await expect.element(button('Điện tử').first()).toBeVisible()
})

test('an empty page after the last brands leaves the category its name and number', async () => {
  // Exactly one full page of 24, so that the list goes on to ask for a second.
  const brands = Array.from({ length: 24 }, (_, place) => ({ brand_id: place + 1, name: `Nami ${place}` }))
  const { requests } = answerWith(
    http.get('*/brand/list', ({ request }) => {
      // Later pages answer with an empty list, which `fetchBrands` turns into a page without name
      // or total.
      const isFirst = request.url.includes('p=1&')
      return HttpResponse.json({
        status: 1,
        data: isFirst ? [{ total: 24, category: 'Mẹ và bé', brands_list: brands }] : [],
      })
    }),
  )
  await openEventPage('/thuong-hieu/danh-muc/3')
  await expect.element(page.getByText('Tất cả 24 thương hiệu')).toBeVisible()
  await vi.waitFor(() => {
    pageScroller().scrollTo(0, 10_000)
    // Waits until the second page has been asked for; before that, the checks below would prove
    // nothing.
    expect(requests.some(({ url }) => url.includes('p=2&'))).toBe(true)
  })
  await expect.element(page.getByRole('status')).not.toBeInTheDocument()
  await expect.element(page.getByText('Tất cả 24 thương hiệu')).toBeInTheDocument()
  await expect.element(page.getByText('Mẹ và bé')).toBeVisible()
})

test('a section that failed can be asked for again; its products lead to the app, those of a grid to pages', async () => {
  const { requests, add } = answerWith(...answers)
  // Counts only requests for the "best" list, because `&&` skips the increment for others. The
  // first is refused and the retry gets the sandbox's answer.
  let failures = 0
  add(
    http.get('*/product/list', ({ request }) =>
      request.url.includes('list=best') && ++failures === 1 ? HttpResponse.json({ status: 0 }) : undefined,
    ),
  )
  const host = await openEventPage('/thuong-hieu/lumo')
  const slider = page.getByRole('region', { name: 'Bán chạy nhất' })
  await slider.getByRole('button', { name: 'Thử lại' }).click()
  await slider.getByRole('button', { name: /^Sản phẩm 2/ }).click()
  await vi.waitFor(() =>
    expect(host.callsOf('actionDeepLink')).toEqual([[{ url: 'https://zorvo.example/lumo-2.html' }]]),
  )
  // The section's query must arrive unchanged, behind the address of the product list.
  await vi.waitFor(() =>
    expect(requests.some(({ url }) => url.endsWith('/product/list?sort=hot&list=audio'))).toBe(true),
  )
})

test('a brand with a shop of its own is left for it', async () => {
  answerWith(...answers)
  const host = await openEventPage('/thuong-hieu/taro')
  // The order matters: the screen is closed before the app opens the shop.
  await vi.waitFor(() =>
    expect(host.calls.flatMap(({ method }) => (/Close|DeepLink/.test(method) ? [method] : []))).toEqual([
      'actionCloseScreen',
      'actionDeepLink',
    ]),
  )
  expect(host.callsOf('actionDeepLink')).toEqual([[{ url: 'https://zorvo.example/shop/lumo' }]])
  expect(rootNavigator.state).toHaveLength(1)
})

// Opened from the list, the shop replaces the brand's entry in the history. Opened from the shop
// itself, the brand's entry goes away and no second one for the shop is added.
test.each([
  ['takes its page', '/thuong-hieu', ['thuong-hieu', 'shop/lumo']],
  ['is gone back to when the page was opened from it', '/shop/lumo', ['shop/lumo']],
])("a brand's own shop %s", async (_, from, pages) => {
  const { requests } = answerWith(...answers)
  const host = await openEventPage(from)
  await router.show('https://zorvo.example/thuong-hieu/taro')
  await vi.waitFor(() => expect(router.history).toEqual(pages.map((path) => `https://zorvo.example/${path}`)))
  // The brand's products must not be fetched for a page that is left at once.
  expect(requests.some(({ url }) => url.includes('product/list'))).toBe(false)
  expect(host.callsOf('actionCloseScreen')).toEqual([])
})

test('a brand that the buyer has left leads nowhere any more', async () => {
  let answer = () => {}
  // Holds the brand's answer back until `answer` is called. The promise runs its function at once,
  // so `answer` is already the real one when the handler is added.
  const answered = new Promise<void>((resolve) => {
    answer = resolve
  })
  const { add } = answerWith(...answers)
  // Resolves to `undefined`, so the sandbox still gives the real answer, only later.
  add(http.get('*/brand/detail/taro', () => answered.then(() => undefined)))
  const host = await openEventPage('/thuong-hieu')
  await router.show('https://zorvo.example/thuong-hieu/taro')
  // The brand page has to cover the list first, or the `pop` below would have nothing to leave.
  await expect.element(page.getByText('Tất cả 55 thương hiệu')).not.toBeVisible()
  rootNavigator.pop()
  // Released only after the page is gone, so the shop's address arrives for a page that nobody
  // sees any more.
  answer()
  await vi.waitFor(() => expect(router.history).toEqual(['https://zorvo.example/thuong-hieu']))
  expect(host.callsOf('actionCloseScreen')).toEqual([])
})
