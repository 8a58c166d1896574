/*
 * Renders the event banners in a browser against a faked service, going through three categories
 * in turn. Each change of category causes a new request, and so the next answer: a banner with a
 * link, one without, and data that is no list.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { finalUser } from '@/common/session/final-user'
import { router } from '@/platform/navigation/router'
import { EventBanners } from './event-banners'

const banner = (name: string, deepLink?: string) => ({ bannerUrl: `data:image/png;${name}`, deepLink })

test('a banner opens its link with the banner in it; without a link, or any banner, nothing happens', async () => {
  finalUser.update({ id: 'OK', user: { userStatus: 'NotLoggedIn' }, loadingCompletely: true })
  const show = vi.spyOn(router, 'show').mockResolvedValue()
  // The handler reads this variable at each request, so assigning it before a rerender sets what
  // the next category gets.
  let data: unknown = [banner('a', 'https://m.zorvo.example/1k?ref=home')]
  const { requests } = answerWith(
    http.get('*/product/v2/banner', () => HttpResponse.json({ error: { status: 1 }, data })),
  )
  const screen = await render(<EventBanners category="1k" />)
  await page.getByRole('button', { name: 'Khuyến mãi' }).click()
  // The link keeps its own `ref` and gains the banner's address and a path.
  const link = new URL(show.mock.calls[0]?.[0] ?? '')
  expect(Object.fromEntries(link.searchParams)).toMatchObject({
    ref: 'home',
    appBanner: 'data:image/png;a',
    path: 'goi-y-cho-ban',
  })
  expect(requests[0]?.url).toContain('?category=1k')

  data = [banner('b')]
  await screen.rerender(<EventBanners category="bus" />)
  await expect
    .element(page.getByRole('img', { name: 'Khuyến mãi' }))
    .toHaveAttribute('src', 'data:image/png;b')
  await page.getByRole('button', { name: 'Khuyến mãi' }).click()
  // Still the one call from the first banner: tapping a banner without a link adds none.
  expect(show).toHaveBeenCalledOnce()

  // Text in place of a list can't be read, which ends like having no banners.
  data = 'maintenance'
  await screen.rerender(<EventBanners category="train" />)
  await expect.element(page.getByRole('button')).not.toBeInTheDocument()
})
