/*
 * Runs the wallet's pages in a browser against simulated answers and checks what the buyer sees,
 * which requests go out and what the host app is told. Each test begins with walletPhone, which
 * sets the first answers; add then puts in others that take over while the test runs. Navigation
 * and session are shared objects, read directly where the screen alone can't prove the outcome.
 */
import { HttpResponse, http } from 'msw'
import { walletAnswer, walletRefusal } from 'sandbox/answers/wallet/core'
import home from 'sandbox/answers/wallet/home'
import signIn from 'sandbox/answers/wallet/sign-in'
import { walletPhone } from 'sandbox/testing/wallet-phone'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { rootNavigator } from '@/platform/navigation/navigator'
import { launched } from '../base/session/of-launch'
import { walletSession } from '../base/session/wallet-session'
import { openPage, openPageAlone } from '../base/wallet-pages'

test('the balance can be hidden, and stays so', async () => {
  await walletPhone(home)
  void openPageAlone('app_in_app_home')
  const balance = page.getByText('1.285.000đ')
  await expect.element(balance).toBeVisible()
  await page.getByRole('button', { name: 'Ẩn số dư' }).click()
  await expect.element(balance).not.toBeInTheDocument()
  // Opens the home afresh, since a choice held only in the old page's component state would be
  // lost here and the balance shown again.
  void openPageAlone('app_in_app_home')
  await expect.element(page.getByRole('button', { name: 'Hiện số dư' })).toBeVisible()
})

test('a locked account finds out why, and gets no home', async () => {
  await walletPhone(home, { user: { account: { statusID: 2, descriptionLock: 'Giao dịch bất thường' } } })
  void openPageAlone('app_in_app_home')
  // This is the service's own descriptionLock, not the stock sentence of the blocked page, so the
  // status used above must be one for which the page prefers it.
  await expect.element(page.getByText('Giao dịch bất thường')).toBeVisible()
  // A single entry proves that the home was replaced: had the block page been pushed on top, both
  // names would be in the list.
  expect(rootNavigator.state.map(({ name }) => name)).toEqual(['home_controller_block'])
})

test('a notice that closes because the buyer has left signs nobody out', async () => {
  const { host, add } = await walletPhone(home)
  // From here on every request is refused as expired, whatever its method or path.
  add(http.all('*', () => walletRefusal(0, 'jwt expired')))
  void openPageAlone('app_in_app_home')
  await expect.element(page.getByText(/^Phiên làm việc hết hạn/)).toBeVisible()
  // Searches the whole serialized call for the word, so the check doesn't depend on where in the
  // arguments it stands.
  const logouts = () => host.callsOf('moveTo').filter((told) => JSON.stringify(told).includes('logout'))
  // Plays the buyer leaving: the launch signal goes out, then a page from outside the wallet takes
  // over. The notice closes along with its page and not by a tap, which must not count as agreeing
  // to sign out.
  launched.send()
  rootNavigator.restart(<p>Đi chợ</p>)
  await expect.element(page.getByText(/^Phiên làm việc hết hạn/)).not.toBeInTheDocument()
  expect(logouts()).toEqual([])
})

test('where only the wallet wants its password again, its own page asks for that', async () => {
  const { host, add } = await walletPhone([...signIn, ...home], { user: { isSignedIn: false } })
  // Only this one path refuses its token, while sign-in and the rest still answer. That is why the
  // wallet's password page is expected and no moveTo call to the host.
  add(http.get('*/payment/list/link-bank', () => walletRefusal(0, 'jwt expired')))
  void openPage('topup')
  // More than one button on screen may bear this name; last takes the one that comes latest in the
  // document.
  await page.getByRole('button', { name: 'Đóng', exact: true }).last().click()
  await expect.element(page.getByLabelText('Mật khẩu', { exact: true })).toBeVisible()
  expect(host.callsOf('moveTo')).toEqual([])
})

test('nobody is signed out because the network fails just then', async () => {
  const { host, add, requests } = await walletPhone(home)
  add(http.get('*/payment/list/link-bank', () => walletRefusal(0, 'jwt expired')))
  void openPage('topup')
  await expect.element(page.getByText(/^Phiên làm việc hết hạn/)).toBeVisible()
  // The network fails only after the notice is up, so the failure hits whatever closing the notice
  // sets off.
  add(http.all('*', () => HttpResponse.error()))
  // Counted just before the tap. A higher number afterwards proves that a request was really
  // tried, so the test can't pass merely because nothing was sent.
  const before = requests.length
  await page.getByRole('button', { name: 'Đóng', exact: true }).last().click()
  await vi.waitFor(() => expect(requests.length).toBeGreaterThan(before))
  await vi.waitFor(() => expect(page.getByText(/^Phiên làm việc hết hạn/).query()).toBeNull())
  expect(host.callsOf('moveTo')).toEqual([])
})

test('an account that could not be asked for is not called unverified', async () => {
  const { add } = await walletPhone(home)
  add(http.post('*/get-full-account-info-v2', () => HttpResponse.error()))
  void openPage('wallet_info')
  // Waiting for the balance first makes sure the page has been drawn; the two absences below would
  // otherwise hold on an empty screen too.
  await expect.element(page.getByText('Số dư khả dụng')).toBeVisible()
  await expect.element(page.getByText('Chưa chứng thực')).not.toBeInTheDocument()
  await expect.element(page.getByRole('button', { name: 'Chứng thực ngay' })).not.toBeInTheDocument()
})

test('tapped notifications count as read once the page is left, all at once where the service agrees', async () => {
  const { requests, add, host } = await walletPhone(home)
  void openPage('notifications')
  // A function, not a fixed list, so that each call sees the requests made up to that moment.
  const marked = () => requests.filter(({ method }) => method === 'PUT').map(({ body }) => body)
  await page
    .getByRole('button', { name: /Nạp tiền thành công/ })
    .first()
    .click()
  await expect.poll(() => rootNavigator.top?.name).toBe('transaction_detail')
  rootNavigator.pop()
  // Opening a notification has sent nothing yet: its id is held back until the notifications page
  // itself is left.
  expect(marked()).toEqual([])
  expect(host.callsOf('setInt')).toContainEqual([{ key: 'notify_count', value: 3 }])

  // With this refusal, 'Đọc tất cả' must not use up the ids already tapped. The first body
  // expected below is the refused request for all, the second is 'n1', sent when the page closes.
  add(http.put('*/mark-read', () => walletRefusal(51)))
  await page.getByRole('button', { name: 'Đọc tất cả' }).click()
  await expect.element(page.getByRole('alert')).toBeVisible()
  rootNavigator.pop()
  await vi.waitFor(() =>
    expect(marked()).toEqual([
      { ids: [], all: true },
      { ids: ['n1'], all: false },
    ]),
  )
})

test('who signs out leaves the wallet for good, though they went back meanwhile', async () => {
  const { add, host } = await walletPhone(home)
  // The promise's executor runs at once and puts resolve in here, so by the time the handler is
  // added, calling answer releases the logout reply. Until then the request hangs.
  let answer = (_: unknown) => {}
  const signedOut = new Promise((resolve) => {
    answer = resolve
  })
  add(http.post('*/auth/logout', () => signedOut.then(() => walletAnswer())))
  void openPage('wallet_info')
  await page.getByRole('button', { name: 'Đăng xuất' }).click()
  await page.getByRole('button', { name: 'Đồng ý' }).click()
  // The buyer goes back while the logout is still unanswered, and only then does the answer come.
  // Closing the wallet and emptying the session therefore can't depend on the page still being
  // open.
  rootNavigator.pop()
  answer(undefined)
  await vi.waitFor(() => expect(host.callsOf('actionCloseScreen')).toEqual([[{ error_code: 2 }]]))
  expect(walletSession.state).toEqual({})
})
