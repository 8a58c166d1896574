/*
 * Runs the wallet page in a browser against mocked server answers: hiding balances, telling others
 * of a changed balance, retrying after a failure, and moving between the ways of topping up.
 * `openWallet` comes first in each test and hands back what it needs to steer: `host` for recorded
 * calls and events, `phone` for the location permission, `add` for further answers. The tests then
 * act through visible names and check the page stack or the events.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { openPages, openWallet } from 'sandbox/testing/open-wallet'
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { groceryShared } from '@/grocery/base/core/grocery-shared'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { eventsAt } from '@/grocery/base/tracking/events-at'
import { rootNavigator } from '@/platform/navigation/navigator'

// This setting is shared by the tests, and two of them turn it off. Without the reset, a later
// test would wait in vain for an amount.
afterEach(() => groceryShared.isShowWalletBalance.update(true))

/**
 * Takes the last match, so a name that occurs more than once in the document doesn't make the
 * locator ambiguous.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name }).last()
const way = (name: string) => page.getByRole('tab', { name }).last()

test('the balances can be hidden, here and on the home', async () => {
  const { host } = await openWallet()
  void goToUrl('/grelby/vi-grelby?source_page_id=og_home')
  await expect.element(page.getByText('125.000đ')).toBeVisible()
  await button('Ẩn số dư').click()
  await expect.element(page.getByText('125.000đ')).not.toBeInTheDocument()
  await expect.element(page.getByText('60.000đ')).not.toBeInTheDocument()
  expect(groceryShared.isShowWalletBalance.state).toBe(false)
  expect(await eventsAt(host)).toMatchObject([
    ['firebase', 'og_wallet_view', { source_page_id: 'og_home' }],
    ['firebase', 'og_wallet_show_balance', { action: 'False' }],
  ])
})

// The server's answer is 125.000đ: the same amount before sends no signal, 25.000đ sends exactly
// one.
test.each([
  ['125.000đ', 0],
  ['25.000đ', 1],
])('a page that showed %s before hears of another balance', async (before, times) => {
  const refresh = vi.fn()
  const stop = pubSub.refreshGrelbyWalletBalance.listen(refresh)
  await openWallet()
  void goToUrl('/grelby/vi-grelby', { prev_wallet_balance: before })
  await expect.element(page.getByText('125.000đ')).toBeVisible()
  expect(refresh).toHaveBeenCalledTimes(times)
  stop()
})

test('a refusal without a wallet in it is no empty wallet', async () => {
  const { add } = await openWallet()
  // With `once`, this answer serves a single request. The retry below therefore gets the usual
  // wallet.
  add(http.get('*/grelby-wallet/detail', () => HttpResponse.json({ code: 0, data: null }), { once: true }))
  void goToUrl('/grelby/vi-grelby')
  await expect.element(page.getByText('Không tải được dữ liệu')).toBeVisible()
  await button('Thử lại').click()
  await expect.element(page.getByText('125.000đ')).toBeVisible()
})

test('the ways of topping up lie beside each other: back leaves the wallet', async () => {
  await openWallet()
  void goToUrl('/grelby/vi-grelby')
  await way('Điểm nạp hộ').click()
  await expect.element(page.getByText('Trạm Kim Mã')).toBeVisible()
  await way('Chuyển khoản').click()
  // Two switches of the way leave two pages, not four: a way takes the place of the one before it.
  await vi.waitFor(() => expect(openPages()).toEqual(['ogHomeV2', 'ogGrelbyWallet']))

  await way('Điểm nạp hộ').click()
  await expect.element(page.getByText('Trạm Kim Mã').last()).toBeVisible()
  rootNavigator.back()
  expect(openPages()).toEqual(['ogHomeV2'])
})

test('from the guide, back leads to the wallet; without permission the buyer is asked first', async () => {
  const { phone, host } = await openWallet()
  void goToUrl('/grelby/vi-grelby')
  await expect.element(page.getByText('125.000đ')).toBeVisible()
  await button('Thông tin hỗ trợ').click()
  await button('Hướng dẫn nạp').click()
  await page.getByRole('tab', { name: 'Nạp tại điểm nạp nội bộ' }).click()

  // With 0 the dialog comes before the list of stations, and allowing it makes one `open` call to
  // the host. With 2, further down, the list opens at once.
  phone.permission = 0
  await button('Nạp tại điểm nạp hộ').click()
  await expect.element(page.getByRole('dialog', { name: 'Tìm điểm nạp hộ gần chị' })).toBeVisible()
  await button('Cho phép').click()
  await expect.poll(() => host.callsOf('open')).toHaveLength(1)

  phone.permission = 2
  await button('Nạp tại điểm nạp hộ').click()
  await expect.element(page.getByText('Trạm Kim Mã')).toBeVisible()
  rootNavigator.back()
  expect(openPages()).toEqual(['ogHomeV2', 'ogGrelbyWallet'])
  // The button was tapped twice, yet one event is expected: the attempt that ended at the dialog
  // must not count.
  const asked = (await eventsAt(host)).filter(([, name]) => name === 'og_wallet_station_init')
  expect(asked).toMatchObject([['firebase', 'og_wallet_station_init', { location_permission: 'True' }]])
})

test('a balance of promotions that the server leaves out is no hidden one', async () => {
  groceryShared.isShowWalletBalance.update(false)
  // The answer has a total and a main amount but no promotional one. The locator has to match a
  // single element, so a second row of dashes would fail the test.
  await openWallet(
    http.get('*/grelby-wallet/detail', () => ogAnswer({ wallet_info: { amount: '5đ', main_amount: '5đ' } })),
  )
  void goToUrl('/grelby/vi-grelby')
  await expect.element(page.getByText('----')).toBeVisible()
})
