/*
 * Walks through the sign-in pages in a real browser against sandbox answers, and checks both what
 * the user sees and what was sent. `walletPhone` sets up the app and records its requests; single
 * tests override an answer with `add`. The tests cover a forgotten password, an unsafe one, a
 * number without a wallet and the testers' login.
 */
import { HttpResponse, http } from 'msw'
import { walletAnswer } from 'sandbox/answers/wallet/core'
import home from 'sandbox/answers/wallet/home'
import passwords from 'sandbox/answers/wallet/passwords'
import { walletUser } from 'sandbox/answers/wallet/session'
import signIn, { otherUser } from 'sandbox/answers/wallet/sign-in'
import { buyer } from 'sandbox/host-state'
import type { SentRequest } from 'sandbox/testing/answer-with'
import { walletPhone } from 'sandbox/testing/wallet-phone'
import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { rootNavigator } from '@/platform/navigation/navigator'
import { setFlavor } from '@/platform/settings/environment'
import { walletSession } from '../base/session/wallet-session'
import { openPage } from '../base/wallet-pages'

const answers = [...signIn, ...passwords, ...home]
const button = (name: string) => page.getByRole('button', { name, exact: true })
const field = (name: string) => page.getByLabelText(name, { exact: true })
const openPages = () => rootNavigator.state.map(({ name }) => name)
/**
 * Bodies of the requests whose address contains `path`, in the order of the list, so `.at(-1)` is
 * the latest.
 */
const sentTo = (requests: readonly SentRequest[], path: string) =>
  requests.filter(({ url }) => url.includes(path)).map(({ body }) => body)

const logIn = async (password: string) => {
  await field('Mật khẩu').fill(password)
  await button('Đăng nhập').click()
}
const choosePassword = async (password: string) => {
  await field('Nhập mật khẩu mới').fill(password)
  await field('Xác nhận mật khẩu mới').fill(password)
  await button('Cập nhật').click()
}

test('a login that says nothing about the password opens the wallet; three wrong ones lead to a new one', async () => {
  const { launch, requests } = await walletPhone(answers, { user: { isSignedIn: false } })
  launch()
  await logIn('sai')
  await expect.element(page.getByRole('alert')).toHaveTextContent('Mật khẩu không đúng, bạn còn 2 lần thử')
  await logIn('sai')
  await expect.element(page.getByRole('alert')).toHaveTextContent('bạn còn 1 lần thử')
  await logIn('sai')
  // The third refusal brings a dialog instead of another line under the field.
  await page.getByRole('dialog').getByRole('button', { name: 'Quên mật khẩu' }).click()
  await field('Mã xác thực').fill('123456')
  await choosePassword('Abc123!')

  // Nobody presses the login button after the reset: the page submits the new password itself. The
  // pages close asynchronously, hence the polling.
  await expect.poll(openPages).toEqual(['app_in_app_home'])
  expect(sentTo(requests, 'login_pincode').at(-1)).toEqual({ phone: buyer.phone, pincode: 'Abc123!' })
  expect(walletSession.state).toMatchObject({
    walletToken: 'sandbox-wallet-token',
    accountId: walletUser.accountId,
  })
})

test('a password that the wallet calls unsafe is changed, without the old one, before it lets the user in', async () => {
  const { add, requests } = await walletPhone(answers)
  const unsafe = { phone: buyer.phone, token: 'unsafe-token', userId: 1, isSecurePincode: false }
  // Answers the first login only. The second, made with the new password, gets the usual sandbox
  // answer.
  add(http.post('*/auth/login_pincode', () => walletAnswer(unsafe), { once: true }))
  // Not awaited yet, because the promise settles when the page closes and the steps below are what
  // closes it.
  const isSignedIn = openPage('sign_in', { phone: buyer.phone })
  await logIn('123456')
  await expect.element(field('Nhập mật khẩu mới')).toBeVisible()
  await expect.element(field('Nhập mật khẩu cũ')).not.toBeInTheDocument()
  await choosePassword('Abc123!')
  await field('Mã xác thực').fill('123456')

  expect(await isSignedIn).toBe(true)
  const change = requests.find(({ url }) => url.includes('force_change_password'))
  // The change is authorised by the token from the login that was called unsafe, before the user
  // is let in.
  expect(change?.headers.authorization).toBe('TirSel unsafe-token')
  // One login with the old password and one with the new.
  expect(sentTo(requests, 'login_pincode')).toHaveLength(2)
})

test('a number without a wallet gets one, and that is linked to the shop; who turns back stays who they were', async () => {
  const { add, requests } = await walletPhone(answers)
  const before = walletSession.state
  const isSignedIn = openPage('user_registerPhoneNum')
  const phone = field('Số điện thoại')
  // A locator searches anew at each use, so this one also finds the button of the same name on the
  // register page.
  const next = button('Tiếp tục')
  await phone.fill('0999999999')
  await next.click()
  // The phone page's button is enabled with ten digits, so a disabled one shows that the register
  // page has come up with its terms unticked.
  await expect.element(next).toBeDisabled()
  await page.getByRole('checkbox').click()
  await next.click()
  await field('Mã xác thực').fill('123456')
  await choosePassword('Abc123!')
  await field('Họ và Tên *').fill('Lê Văn Mới')
  await button('Hoàn tất').click()
  await expect.element(page.getByRole('heading', { name: 'Liên kết ví Tirsel' })).toBeVisible()
  // The new wallet is in the session by now, which is what makes the restoring below worth
  // checking.
  expect(walletSession.state).toMatchObject({ accountId: 500800, walletToken: 'sandbox-new-wallet-token' })
  // Turning back from the linking page makes `linkToShop` fail, so the phone page stays, empties
  // its field and puts the old session back.
  await button('Quay lại').last().click()
  await expect.element(phone).toHaveValue('')
  expect(walletSession.state).toEqual(before)
  expect(sentTo(requests, 'create_wallet')).toEqual([
    { phoneNumber: '0999999999', token: '123456', isAcceptTnC: true },
  ])

  // Nobody knows whether this device is trusted: that is told, and can be tried again.
  add(http.get('*/api/auth/whitelist', () => HttpResponse.error(), { once: true }))
  await phone.fill(otherUser.phone)
  await next.click()
  await page.getByRole('dialog').getByRole('button', { name: 'Đóng' }).last().click()
  // The failed answer was for one request only, and the number is still in the field, so the same
  // button is enough to try again.
  await next.click()
  await field('Mã xác thực').fill('123456')
  await button('Xác thực ngay').click()
  await field('Mã xác thực').fill('123456')
  // Holds only when both the sign-in and the linking have succeeded.
  expect(await isSignedIn).toBe(true)
})

test('a tester’s wallet is asked for with its own token, not with that of the app’s user', async () => {
  // Registered first and run even when the test fails, so later tests find the production flavor.
  onTestFinished(() => setFlavor('production'))
  const { requests } = await walletPhone(answers)
  void openPage('login')
  await field('Số điện thoại').fill(otherUser.phone)
  await field('Mã PIN').fill('123456')
  await button('Đăng nhập').click()
  // A function, so that each retry searches the requests sent so far; until the profile is asked
  // for it gives undefined and the expectation is tried again.
  const asked = () => requests.find(({ url }) => url.includes('m_auth/profile'))
  await vi.waitFor(() => expect(asked()?.headers.authorization).toBe('TirSel sandbox-wallet-token'))
  // Checked after the wait, since an empty list before any request was sent would prove nothing.
  expect(requests.filter(({ url }) => url.endsWith('login/aia'))).toEqual([])
})
