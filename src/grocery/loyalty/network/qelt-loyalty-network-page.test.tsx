/*
 * Opens the loyalty page in a browser-like catalogue with mocked server answers, and checks it by
 * what the buyer sees. The helpers at the top build the answers: tier makes one rank, network
 * wraps the data in a handler, and open starts the page with an optional query. The tests cover
 * the tabs, the details sheet, the wallet signal, the popup, the error pages and the way home
 * without an account.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { addPages } from 'sandbox/testing/add-pages'
import { openCatalogue } from 'sandbox/testing/open-catalogue'
import { beforeEach, expect, test, vi } from 'vitest'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { pubSub } from '@/grocery/base/core/pub-sub'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'

addPages('ogHomeV2', 'ogOrderList')
// Each test starts signed in. The gender decides how the page addresses the buyer, and the
// expected texts with "chị" rely on it.
beforeEach(() => session.user.update(UserInfo.make({ accessToken: 'token', gender: '2' })))

const path = '/loyalty/loyalty-network-rank'
/**
 * The leading star matches any host.
 */
const network = (data: JsonObject) => http.get(`*${path}`, () => ogAnswer(data))
/**
 * The amount is a string, so reading it as a whole number is tested too. Fields in more replace
 * the defaults, as they are spread last.
 */
const tier = (name: string, more: JsonObject = {}): JsonObject => ({
  tab_name: name,
  tier_name: `HẠNG ${name}`,
  glimro_amount: '1250',
  point_html: `Cần <b>thêm</b> cho ${name}`,
  notify: { glimro_earn: 1500 },
  description: `Quyền lợi ${name}`,
  ...more,
})
/**
 * The order matters: the first rank is taken for the buyer's own.
 */
const ranks = network({ list: [tier('Vàng'), tier('Bạc'), tier('Đồng')] })
const open = (query: string, ...answers: Parameters<typeof openCatalogue>[1][]) =>
  openCatalogue(`uu-dai-thanh-vien${query}`, ...answers)

test('the header follows the chosen rank, and only the own one shows the points', async () => {
  const { screen } = await open('', ranks)
  await expect.element(screen.getByText('1.250')).toBeVisible()
  await expect.element(screen.getByText('Chị có 1.500 Glimro dự kiến')).toBeVisible()
  await screen.getByRole('tab', { name: 'Đồng' }).click()
  await expect.element(screen.getByRole('heading', { name: 'HẠNG Đồng' })).toBeVisible()
  await expect.element(screen.getByText('Quyền lợi Đồng')).toBeVisible()
  // Checked at once without waiting, which holds because the new rank's texts have been awaited
  // above.
  expect(screen.getByText('1.250').query()).toBeNull()
  expect(screen.getByRole('button', { name: 'Lịch sử' }).query()).toBeNull()
})

// The first handler fails one time only, so the retry falls through to the second.
test('the sheet with the points of each rank can be loaded again', async () => {
  const conditions = [{ tier_name: 'Kim cương', nvm: 'Từ 8.000' }]
  const { screen } = await open(
    '',
    ranks,
    http.get('*/loyalty/qelt-tier-detail', () => HttpResponse.error(), { once: true }),
    http.get('*/loyalty/qelt-tier-detail', () => ogAnswer({ conditions })),
  )
  await screen.getByRole('tab', { name: 'Bạc' }).click()
  // The button's name is its text without the bold tags of point_html.
  await screen.getByRole('button', { name: 'Cần thêm cho Bạc' }).click()
  const sheet = screen.getByRole('dialog', { name: 'Chi tiết xét hạng' })
  await sheet.getByRole('button', { name: 'Thử lại' }).click()
  await expect.element(sheet.getByRole('row', { name: 'Kim cương Từ 8.000' })).toBeVisible()
  await sheet.getByRole('button', { name: 'Đã hiểu' }).click()
  await expect.element(sheet).not.toBeInTheDocument()
})

test.each([
  ['1.250', 0],
  ['1.000', 1],
])('who has seen %s points before makes the wallets reload %i times', async (seen, times) => {
  const reload = vi.fn()
  const stop = pubSub.refreshGrelbyWalletBalance.listen(reload)
  const { screen } = await open(`?prev_glimro_balance=${seen}`, ranks)
  // The points are visible only after the answer has come, so the count below isn't read too
  // early.
  await expect.element(screen.getByText('1.250')).toBeVisible()
  expect(reload).toHaveBeenCalledTimes(times)
  stop()
})

test('news are told above the ranks, and only their own buttons close them', async () => {
  const popup = { title: 'Lên hạng', description: 'Chúc <b>mừng</b>' }
  const { screen } = await open('', network({ list: [tier('Vàng')], popup }))
  const dialog = screen.getByRole('dialog', { name: 'Lên hạng' })
  await expect.element(dialog).toBeVisible()
  // Going back must leave the popup open, which is why it is expected to be visible once more.
  rootNavigator.back()
  await expect.element(dialog).toBeVisible()
  await dialog.getByRole('button', { name: 'Đã hiểu' }).click()
  await expect.element(dialog).not.toBeInTheDocument()
  await expect.element(screen.getByText('Quyền lợi Vàng')).toBeVisible()
})

// Both answers hold no ranks: the first brings the server's own error, the second falls back to
// the page's texts.
test.each([
  [
    'what the server says',
    { error: { is_error: '1', message: 'Tạm nghỉ', details: 'Mai nhé', button_name: 'Xem món' } },
    ['Tạm nghỉ', 'Xem món'],
  ],
  ['that they are missing', { list: [] }, ['Chưa lấy được thông tin hạng của chị', 'Về lại trang chủ']],
] as const)('without ranks the page tells %s, and leads home', async (_, answer, [title, button]) => {
  const { screen } = await open('', network(answer))
  await expect.element(screen.getByRole('heading', { name: title })).toBeVisible()
  await screen.getByRole('button', { name: button }).click()
  await expect.poll(() => rootNavigator.top?.name).toBe('ogHomeV2')
})

test('who does not sign in goes home, and nothing is asked', async () => {
  session.user.update(undefined)
  const { asked } = await open('', ranks)
  // Waits for home first; otherwise the empty list of requests would prove nothing.
  await expect.poll(() => rootNavigator.top?.name).toBe('ogHomeV2')
  expect(asked(path)).toEqual([])
})
