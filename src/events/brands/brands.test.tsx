import { HttpResponse, http } from 'msw'
import answers from 'sandbox/answers/events/brands'
import { answerWith } from 'sandbox/testing/answer-with'
import { openEventPage, pageScroller } from 'sandbox/testing/open-event-page'
import { beforeAll, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { rootNavigator } from '@/platform/navigation/navigator'

beforeAll(() => Promise.all([import('./home/brand-home-page'), import('./list/brands-page')]))

const button = (name: string | RegExp) => page.getByRole('button', { name })

/** Answers once, before the sandbox does. */
const once = (path: string) => http.get(path, () => HttpResponse.json({ status: 0 }), { once: true })

test('all brands come page by page, also after one that failed; a category has a page of its own', async () => {
  const { requests, add } = answerWith(...answers)
  await openEventPage('/thuong-hieu')
  await expect.element(page.getByText('Tất cả 55 thương hiệu')).toBeVisible()
  add(once('*/brand/list/home'))
  await vi.waitFor(() => {
    pageScroller().scrollTo(0, 10_000)
    expect(button(/^Xảy ra lỗi, vui lòng thử lại/).elements()).toHaveLength(1)
  })
  await button(/^Xảy ra lỗi/).click()
  await vi.waitFor(() => {
    pageScroller().scrollTo(0, 10_000)
    expect(button('Ocara 6').elements()).toHaveLength(1)
  })
  const pages = requests.flatMap(({ url }) => (url.includes('list/home') ? [url.split('?')[1]] : []))
  expect(pages).toEqual(['p=1&s=24', 'p=2&s=24', 'p=2&s=24', 'p=3&s=24'])

  await button('Tất cả danh mục').click()
  await page.getByRole('listitem').getByRole('button', { name: 'Mẹ và bé' }).click()
  await expect.element(page.getByText('Tất cả 7 thương hiệu')).toBeVisible()
})

test('a section that failed can be asked for again; its products lead to the app, those of a grid to pages', async () => {
  const { requests, add } = answerWith(...answers)
  add(
    http.get(
      '*/product/list',
      ({ request }) => (request.url.includes('list=best') ? HttpResponse.json({ status: 0 }) : undefined),
      { once: true },
    ),
  )
  const host = await openEventPage('/thuong-hieu/lumo')
  const slider = page.getByRole('region', { name: 'Bán chạy nhất' })
  await slider.getByRole('button', { name: 'Thử lại' }).click()
  await slider.getByRole('button', { name: /^Sản phẩm 2/ }).click()
  await vi.waitFor(() =>
    expect(host.callsOf('actionDeepLink')).toEqual([[{ url: 'https://zorvo.example/lumo-2.html' }]]),
  )
  await vi.waitFor(() =>
    expect(requests.some(({ url }) => url.endsWith('/product/list?sort=hot&list=audio'))).toBe(true),
  )
})

test('a brand with a shop of its own is left for it', async () => {
  answerWith(...answers)
  const host = await openEventPage('/thuong-hieu/taro')
  await vi.waitFor(() =>
    expect(host.calls.flatMap(({ method }) => (/Close|DeepLink/.test(method) ? [method] : []))).toEqual([
      'actionCloseScreen',
      'actionDeepLink',
    ]),
  )
  expect(host.callsOf('actionDeepLink')).toEqual([[{ url: 'https://zorvo.example/shop/taro' }]])
  expect(rootNavigator.state).toHaveLength(1)
})
