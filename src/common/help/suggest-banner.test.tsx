/*
 * Renders SuggestBanner in a browser against a faked suggestions service, and checks the layout,
 * what a press opens and how the request is written.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { router } from '@/platform/navigation/router'
import { SuggestBanner } from './suggest-banner'

test('two banners stand in a row, and those with rules open them', async () => {
  const link = 'https://help.zorvo.example/articles/1'
  // The first banner has no link to rules; the other two share one.
  const banners = [{ title: 'Không có thể lệ' }, { title: 'Hoàn tiền 10%', link }, { title: 'Vé 49K', link }]
  const { requests } = answerWith(
    http.get('*/product/v2/program/suggestions', () =>
      HttpResponse.json({ error: { status: 1 }, data: { title: 'Ưu đãi', banners } }),
    ),
  )
  // The router is replaced so that a press is recorded without leaving the page.
  const show = vi.spyOn(router, 'show').mockResolvedValue()
  await render(<SuggestBanner category="topup&position=home" position="category" />)
  await expect.element(page.getByRole('heading', { name: 'Ưu đãi' })).toBeVisible()
  const tops = page
    .getByRole('listitem')
    .elements()
    .map((item) => item.getBoundingClientRect().top)
  // Three banners in two columns make two rows, hence two different top edges.
  expect(new Set(tops).size).toBe(2)

  await page.getByRole('button', { name: 'Không có thể lệ' }).click()
  await page.getByRole('button', { name: 'Hoàn tiền 10%' }).click()
  // Two buttons were pressed but one call is expected: a banner without a link opens nothing.
  await expect.poll(() => show.mock.calls.length).toBe(1)
  expect(show.mock.calls[0]?.[0]).toContain(`${link}?`)
  // The category's own & and = must arrive escaped, or it would add a second position to the
  // query.
  expect(requests[0]?.url).toContain('position=category&category=topup%26position%3Dhome')
  show.mockRestore()
})
