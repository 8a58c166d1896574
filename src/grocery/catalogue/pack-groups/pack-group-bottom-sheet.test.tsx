/*
 * Opens the pack sheet through a link and checks, against mocked answers, what it asks for and how
 * it deals with failure.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { openCatalogue } from 'sandbox/testing/open-catalogue'
import { expect, test, vi } from 'vitest'
import { rootNavigator } from '@/platform/navigation/navigator'

test('a link’s parameters choose the packs; empty ones aren’t sent', async () => {
  const { screen, asked } = await openCatalogue('mua-chung?group=7&tag=')
  await expect.element(screen.getByRole('heading', { name: 'Mua chung cho rẻ' })).toBeVisible()
  await expect.element(screen.getByRole('article').first()).toBeVisible()
  // Read in the order of the names: group is 7, tag is absent, page is 0, cursor is absent. A dash
  // stands for a parameter that wasn't sent.
  expect(asked('/product/pack-group', 'group', 'tag', 'page', 'cursor')[0]).toBe('7 - 0 -')
})

test('a failure can be tried again; when the server has closed the collection, the button leads home', async () => {
  const { screen, answerNow } = await openCatalogue(
    'mua-chung',
    http.get('*/product/pack-group', () => HttpResponse.error()),
  )
  const button = screen.getByRole('button', { name: 'Thử lại' })
  await expect.element(button).toBeVisible()
  // The server reports a closed collection inside an ordinary answer, unlike the network error
  // above.
  const error_info = { title: 'Đã kết thúc', description: 'Hẹn bạn lần sau', type: 'ended' }
  // Must be in place before the click, or the retry would meet the network error again.
  answerNow(http.get('*/product/pack-group', () => ogAnswer({ collection_info: { error_info } })))
  await button.click()
  await expect.element(screen.getByText('Đã kết thúc')).toBeVisible()
  await screen.getByRole('button', { name: 'Trang chủ' }).click()
  // Navigation may finish after the click, hence the waiting. Home must be the only page left on
  // the stack.
  await vi.waitFor(() => expect(rootNavigator.state.map(({ name }) => name)).toEqual(['ogHomeV2']))
})
