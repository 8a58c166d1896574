import { HttpResponse, http } from 'msw'
import bankCatalogue from 'sandbox/answers/wallet/bank-catalogue'
import bankLinks from 'sandbox/answers/wallet/bank-links'
import { walletAnswer, walletRefusal } from 'sandbox/answers/wallet/core'
import linked, { linkedBanks, linkOf } from 'sandbox/answers/wallet/linked-banks'
import payLaterAnswers, { payLater } from 'sandbox/answers/wallet/pay-later'
import { walletPhone } from 'sandbox/testing/wallet-phone'
import { expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { rootNavigator } from '@/platform/navigation/navigator'
import { appInFront } from '@/platform/navigation/use-route'
import { refreshAccount } from '../base/session/session-api'
import { walletLaunch } from '../base/session/wallet-launch'
import { openPage } from '../base/wallet-pages'
import { linkByNumber } from './forms/link-by-number'
import { linkVietinBank } from './forms/link-vietinbank'
import { startWalletLink } from './link-api'

const button = (name: string | RegExp) => page.getByRole('button', { name })

test('a card is registered, then linked after a wrong code, and handed to the shop that waits for it', async () => {
  const codes = ['111111']
  const { host, requests } = await walletPhone([...bankLinks, ...linked], {
    host: { '/channel/tirsel.plugin': { 'device:registerOtpIncoming': () => codes.shift() ?? null } },
  })
  walletLaunch.update((launch) => ({
    ...launch,
    deepLink: 'https://zorvo.example/tirsel/tirsel_link?ref=og',
  }))
  void openPage('link_vietinbank')
  await page.getByLabelText('Số thẻ').fill('9704150000000051')
  await button(/^Ngày phát hành/).click()
  ;(page.getByRole('spinbutton', { name: 'Tháng' }).element() as HTMLElement).focus()
  await userEvent.keyboard('{ArrowDown}')
  await button('Đồng ý').click()
  await page.getByLabelText('Số CMND/Hộ chiếu').fill('012345678')
  await button('Tiếp tục').click()
  await button('Đăng ký').click()

  await button('Liên kết tài khoản').click()
  await page.getByRole('textbox').fill('000000')
  await expect.element(page.getByText('Mã OTP không đúng')).toBeVisible()
  const sent = (path: string) => requests.filter(({ url }) => url.includes(path))
  expect(sent('/viettin/register')).toHaveLength(1)

  await page.getByRole('textbox').fill('222222')
  await vi.waitFor(() =>
    expect(host.calls.at(-1)).toMatchObject({
      method: 'actionCloseScreen',
      argument: [{ error_code: '1', card_one_click_id: String(linkedBanks.at(-1)?.bankListID) }],
    }),
  )
})

test('a bank that wants to be asked in its application is taken off there, and the others say nothing', async () => {
  const { requests } = await walletPhone([
    http.post('*/do-confirmation-unbind-wallet-noOtp', () =>
      walletAnswer({ ConfirmationType: 2, Deeplink: 'techcombank://unlink' }),
    ),
    http.get('*/payment/list/link-bank', () => walletAnswer({ records: [linkOf(4, 1), linkOf(15, 1)] })),
  ])
  void openPage('bank_linking')
  await button('Tuỳ chọn Techcombank').click()
  await button('Xóa liên kết Techcombank').click()
  await page.getByRole('button', { name: 'Xóa', exact: true }).click()
  await vi.waitFor(() => expect(requests.at(-1)?.url).toContain('unbind-wallet'))
  appInFront.update(false)
  appInFront.update(true)
  await vi.waitFor(() => expect(requests.at(-1)?.url).toContain('link-bank'))
  expect(requests.filter(({ url }) => url.includes('unbind-wallet'))).toHaveLength(1)
  await expect.element(page.getByText('Xóa liên kết thành công')).not.toBeInTheDocument()
  await expect.element(button('Tuỳ chọn VPBank')).toBeVisible()
})

test('silence after a code is looked up before anything is called linked', async () => {
  const card = { holder: 'MAI', number: '9704150000007788', date: '05/21', identity: '012345678' }
  const answers = [http.post('*/bankLink/finish', () => HttpResponse.error()), ...bankLinks]
  const { add } = await walletPhone([
    http.get('*/link-bank', () => walletAnswer({ records: [] })),
    ...answers,
  ])
  const link = () => void linkVietinBank(card, (call) => call())
  link()
  await page.getByRole('textbox').fill('222222')
  await expect.element(page.getByText('Giao dịch đang chờ xử lý!')).toBeVisible()

  add(http.get('*/link-bank', () => walletAnswer({ records: [linkOf(9, 1, card.number)] })))
  link()
  await page.getByRole('textbox').fill('222222')
  await expect.element(page.getByText('Liên kết thành công!')).toBeVisible()
})

test('who links a bank to pay a bill comes back to the bill', async () => {
  await walletPhone([...bankLinks, ...linked, ...bankCatalogue])
  void openPage('billing_payment_source', { amount: 152_500, chosen: { type: 'wallet' } })
  await button('Thêm phương thức thanh toán').click()
  await vi.waitFor(() => expect(rootNavigator.top?.name).toBe('choose_bank'))
  const card = { holder: 'MAI', number: '9704150000007788', date: '05/21', identity: '012345678' }
  void linkVietinBank(card, (call) => call())
  await page.getByRole('textbox', { name: 'Mã xác thực' }).fill('222222')
  await button('Xem tài khoản liên kết').click()
  await vi.waitFor(() => expect(rootNavigator.top?.name).toBe('billing_payment_source'))
})

const bidvEnd = 'https://web.tirsel.example/Business/Account/Bank/Default.aspx?status=success'
const webView = { 'webview:launch': null, 'webview:close': null, 'webview:show': null, 'webview:hide': null }

test.each([
  [
    'whose page was closed after it was confirmed',
    undefined,
    () => walletAnswer(),
    'Bạn đã thêm thẻ thành công',
  ],
  ['whose check gets lost', bidvEnd, () => HttpResponse.error(), 'Liên kết thành công!'],
])('a link to BIDV %s is made', async (_, end, answer, told) => {
  const { host, requests } = await walletPhone(
    [
      http.post('*/bankLink/check', answer),
      http.post('*/link/get-token-v2', () =>
        walletAnswer({ CardOneClicks: [{ PaymentMethod: 3, BankId: 21, IsLinked: 1 }] }),
      ),
      ...bankLinks,
    ],
    { host: { '/channel/tirsel.plugin': webView } },
  )
  void openPage('direct_bank_link', { bankId: 21 })
  await button('Chuyển sang BIDV').click()
  await vi.waitFor(() => expect(host.callsOf('webview:launch')).toHaveLength(1))
  await (end
    ? host.call('/channel/tirsel.plugin', 'webview:onState', { type: 'abortLoad', url: end })
    : host.call('/channel/tirsel.plugin', 'webview:onDestroy'))
  await expect.element(page.getByText(told)).toBeVisible()
  expect(requests.filter(({ url }) => url.endsWith('/bankLink/check'))).toHaveLength(1)
})

test('a link by number whose answer gets lost is looked up', async () => {
  await walletPhone([
    http.post('*/payment/add/link-bank-new', () => HttpResponse.error()),
    http.get('*/payment/list/link-bank', () => walletAnswer({ records: [linkOf(17, 1, '123456')] })),
  ])
  const account = { bank: { id: 17, name: 'ACB' }, city: undefined, number: '123456', holder: 'MAI' }
  await linkByNumber(account, (call) => call())
  await expect.element(page.getByText('Thêm mới tài khoản thành công')).toBeVisible()
})

test('a link whose old token is told by a status begins all the same', async () => {
  const { add, requests } = await walletPhone(bankLinks)
  add(
    http.post('*/link/init-link-account', ({ request }) =>
      request.headers.get('authorization') === 'merchant-token'
        ? walletRefusal(3, 'Phiên không hợp lệ')
        : undefined,
    ),
  )
  expect(await startWalletLink(6)).toMatchObject({ ok: true })
  expect(requests.filter(({ url }) => url.includes('init-link-account'))).toHaveLength(2)
})

test("another wing's pages stay, and the app hears nothing, when a link ends after the wallet was left", async () => {
  const { host, add } = await walletPhone(bankLinks)
  let answer = () => {}
  const isAnswered = new Promise<void>((resolve) => {
    answer = resolve
  })
  add(http.post('*/bankLink/finish', () => isAnswered.then(() => walletAnswer())))
  walletLaunch.update((launch) => ({ ...launch, deepLink: 'https://zorvo.example/tirsel/tirsel_link' }))
  const card = { holder: 'MAI', number: '9704150000007788', date: '05/21', identity: '012345678' }
  const linking = linkVietinBank(card, (call) => call())
  await page.getByRole('textbox').fill('222222')
  rootNavigator.restart(<p>Thanh toán đơn hàng</p>)
  void rootNavigator.push(<p>Chọn voucher</p>)
  answer()
  await linking
  await expect.element(page.getByText('Chọn voucher')).toBeVisible()
  expect(rootNavigator.state).toHaveLength(2)
  expect(host.callsOf('actionCloseScreen')).toEqual([])
})

test('a firm links an account with the number that the wallet has verified', async () => {
  await walletPhone(bankLinks, { user: { account: { accountType: 2, isAuthentication: 1 } } })
  await refreshAccount()
  void openPage('link_smartpay')
  await expect.element(button('Tiếp tục')).toBeEnabled()
})

test('the wallet takes over the name of an account before that is linked', async () => {
  const { requests, add } = await walletPhone(bankLinks)
  add(http.post('*/account/update_info', () => walletAnswer()))
  const bank = { id: 17, name: 'ACB' }
  const linking = linkByNumber(
    { bank, city: undefined, number: '123456', holder: 'MAI' },
    (call) => call(),
    () => {},
  )
  await button('Đồng ý').click()
  await linking
  await expect.element(page.getByText('Thêm mới tài khoản thành công')).toBeVisible()
  const sent = requests.filter(
    ({ method, url }) => method === 'POST' && /update_info|link-bank-new/.test(url),
  )
  expect(sent.map(({ body }) => body)).toMatchObject([
    { bankAccountName: 'MAI' },
    { display_name: 'NGUYEN THI MAI' },
    { bankAccountName: 'NGUYEN THI MAI' },
  ])
})

test('a bank is taken off though the answer is lost', async () => {
  const { add } = await walletPhone(linked)
  let isLinked = true
  add(
    http.get('*/payment/list/link-bank', () => walletAnswer({ records: isLinked ? [linkOf(9, 1)] : [] })),
    http.post('*/unlink-linkbank-noOtp', () => {
      isLinked = false
      return HttpResponse.error()
    }),
  )
  void openPage('bank_linking')
  await button('Tuỳ chọn VietinBank').click()
  await button('Xóa liên kết VietinBank').click()
  await page.getByRole('button', { name: 'Xóa', exact: true }).click()
  await expect.element(page.getByText('Xóa liên kết thành công')).toBeVisible()
  await expect.element(page.getByText('Bạn chưa có tài khoản liên kết')).toBeVisible()
})

test('who comes from the grocery without a pay-later account is offered one', async () => {
  const { host, add } = await walletPhone([...payLaterAnswers, ...linked, ...bankLinks])
  Object.assign(payLater, { isOpen: false })
  onTestFinished(() => void Object.assign(payLater, { isOpen: true }))
  walletLaunch.update((launch) => ({ ...launch, deepLink: 'https://zorvo.example/tirsel/bankLink?ref=og' }))
  let answerPayLater = () => {}
  const late = new Promise<void>((resolve) => {
    answerPayLater = resolve
  })
  add(http.post('*/grelby-credit/get-account', () => late.then(() => undefined)))
  void openPage('bank_linking')
  await expect.element(button(/^Tuỳ chọn/).first()).toBeVisible()
  answerPayLater()
  await expect.element(page.getByRole('heading', { name: 'VÍ TRẢ SAU' })).toBeInTheDocument()
  await vi.waitFor(() =>
    expect(host.callsOf('actionTrackingEvent')).toContainEqual([
      expect.objectContaining({ sourceName: 'payment_method_listing_appear_paylater' }),
    ]),
  )
  await button('Đăng ký Ví Trả Sau').click()
  await expect.element(page.getByText('Mua trước, trả sau cùng Grelby')).toBeVisible()
})
