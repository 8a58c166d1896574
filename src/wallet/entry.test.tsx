import { HttpResponse, http } from 'msw'
import { walletRefusal } from 'sandbox/answers/wallet/core'
import home from 'sandbox/answers/wallet/home'
import { walletPhone } from 'sandbox/testing/wallet-phone'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { rootNavigator } from '@/platform/navigation/navigator'
import { type PageType, pageEntries } from './base/wallet-pages'

const link = (path: string) => ({ deepLink: `https://m.zorvo.example/tirsel/${path}` })
const openPages = () => rootNavigator.state.map(({ name }) => name)
const pathsOf = (requests: readonly { url: string }[]) =>
  requests.map(({ url }) => new URL(url).pathname.split('/').at(-1))

test("opens the link's page, gives the balance back, and the next time begins at the home", async () => {
  const { launch, host } = await walletPhone(home)
  pageEntries.set('topup' as PageType, { load: async () => ({ default: () => <h1>Nạp tiền</h1> }) })
  launch(link('stand_alone_topup?ref=bao'))
  await expect.poll(openPages).toEqual(['topup'])
  rootNavigator.onExit?.()
  await vi.waitFor(() => expect(host.callsOf('actionCloseScreen')).toHaveLength(1))
  expect(host.callsOf('actionCloseScreen')[0]).toEqual({
    updateAmountWallet: true,
    availableAmount: 1_285_000,
    linkingWaletSuccess: true,
  })

  launch()
  await expect.poll(openPages).toEqual(['app_in_app_home'])
  await page.getByRole('button', { name: 'Quay lại' }).click()
  await vi.waitFor(() => expect(host.callsOf('actionCloseScreen')[1]).toEqual([{ error_code: 2 }]))
})

test('a buyer without a wallet links theirs first; no answer to the code is looked up', async () => {
  const { launch, requests, add } = await walletPhone(home, { user: { isLinked: false } })
  launch()
  await page.getByRole('button', { name: 'Xác thực ngay' }).click()
  const code = page.getByRole('textbox', { name: /mã/i })
  add(http.post('*/link_account', () => walletRefusal(12, 'Mã OTP không đúng'), { once: true }))
  await code.fill('111111')
  await expect.element(page.getByRole('alert')).toHaveTextContent('Mã OTP không đúng')
  expect(pathsOf(requests).filter((path) => path === 'link_account')).toHaveLength(1)

  const { walletUser } = await import('sandbox/answers/wallet/session')
  add(
    http.post('*/link_account', () => {
      walletUser.isLinked = true
      return HttpResponse.error()
    }),
  )
  await code.fill('222222')
  await expect.poll(openPages).toEqual(['app_in_app_home'])
})

test.each([
  ['a stopped account finds out why', { statusID: 0 }, 'stand_alone_topup', 'home_controller_block'],
  ['one that waits for approval can be verified', { statusID: 3 }, 'kyc', 'kyc_personal_screen'],
  [
    'a password is made first',
    { isActivePwd2: false },
    'stand_alone_transfer',
    'create_transaction_password',
  ],
])("links don't skip the home's checks: %s", async (_, account, path, top) => {
  const { launch } = await walletPhone(home, { user: { account } })
  launch(link(path))
  await expect.poll(() => openPages().at(-1)).toBe(top)
})

test("the app's route, sent again while the buyer still owes the wallet a step, doesn't close it", async () => {
  const { launch, host } = await walletPhone(home, { user: { isDeviceTrusted: false } })
  launch()
  const isOwed = () => expect.poll(() => openPages().at(-1)).toBe('trust_device')
  await isOwed()
  rootNavigator.popUntil(({ options }) => options.lasting === true)
  await isOwed()
  expect(host.callsOf('actionCloseScreen')).toEqual([])
})

test('a start that failed can be tried again; without keys from the app it goes no further', async () => {
  const keys = { isThere: false }
  const reset = () => {
    if (!keys.isThere) throw new Error('No keys')
  }
  const { launch, requests } = await walletPhone(home, {
    host: { '/channel/tirsel.plugin': { 'crypto2:reset': reset } },
  })
  launch()
  const retry = page.getByRole('button', { name: 'Thử lại' })
  await expect.element(retry).toBeVisible()
  expect(requests).toEqual([])
  keys.isThere = true
  await retry.click()
  await expect.element(page.getByText('1.285.000đ')).toBeVisible()
})

test('a buyer whose session is over is sent to sign in, not to try again', async () => {
  const { launch, host, add } = await walletPhone(home)
  add(http.post('*/login/aia', () => walletRefusal(0, 'jwt expired')))
  launch()
  await expect.element(page.getByText(/^Phiên làm việc hết hạn/)).toBeVisible()
  await page.getByRole('button', { name: 'Đóng' }).last().click()
  await vi.waitFor(() => expect(host.callsOf('moveTo')).toContainEqual({ action: 'force_to_logout' }))
})

test('an identity check is handed to the wallet application once, and its result to the app', async () => {
  const { launch, host } = await walletPhone([], {
    host: {
      '/channel/og': { actionCheckAppInstalled: ['tirsel'] },
      '/launcher': { launch: true },
      '/channel/tirsel': { actionLinkWallet: 'tirsel://back?errorCode=0&errorMessage=' },
    },
  })
  launch(link('ekyc'))
  await vi.waitFor(() => expect(host.callsOf('actionCloseScreen')).toHaveLength(1))
  expect(host.callsOf('actionCloseScreen')[0]).toEqual([{ error_code: '0', error_message: '' }])
  expect(host.callsOf('actionLinkWallet')).toHaveLength(1)
})
