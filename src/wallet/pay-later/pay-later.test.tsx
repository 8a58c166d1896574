/*
 * Drives the pay-later pages in a browser against the sandbox's answers, from opening a page by
 * name to what the buyer reads at the end. The tests share the `payLater` object: changing it
 * changes what the sandbox's account looks like, while `add` puts a failing or special answer in
 * front of the usual ones. Several tests then look at the recorded requests, to prove what was
 * sent and how often.
 */
import { HttpResponse, http } from 'msw'
import answers, { payLater } from 'sandbox/answers/wallet/pay-later'
import employee from 'sandbox/host/employee'
import { walletPhone } from 'sandbox/testing/wallet-phone'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openPage } from '../base/wallet-pages'

const plugin = '/channel/tirsel.plugin'
/**
 * The exact name keeps "Grelby" from matching longer labels that contain it, and where several
 * buttons share a name the last in the document is taken.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true }).last()
const account = page.getByRole('region', { name: 'Tài khoản trả sau' })

// The tests write to this shared object, so each starts from the same open account; otherwise a
// closed account or a new limit would leak into the next test.
beforeEach(() => void Object.assign(payLater, { isOpen: true, status: 1, limit: 1_500_000 }))

test('statements go on month by month, and one month can be looked at', async () => {
  const { requests } = await walletPhone(answers)
  void openPage('grelby_paylater_statements', { company: { minDate: '2024-10-01', maxDate: '2025-11-30' } })
  const month = (name: string) => page.getByRole('heading', { name })
  await expect.element(month('Tháng 11/2025')).toBeVisible()
  const list = page.getByRole('list', { name: 'Sao kê' }).element()
  // Scrolling is repeated until the closing text appears, because the next page arrives some time
  // after the list has reached its end.
  await vi.waitFor(() => {
    list.scrollIntoView({ block: 'end' })
    list.dispatchEvent(new WheelEvent('wheel', { deltaY: 400, bubbles: true }))
    expect(page.getByText('Bạn đã xem hết giao dịch').elements()).toHaveLength(1)
  })
  await button('Lọc theo kỳ sao kê').click()
  await button('Tháng 01/2025').click()
  await expect.element(month('Tháng 01/2025')).toBeVisible()
  await expect.element(month('Tháng 12/2024')).not.toBeInTheDocument()
  // Choosing a month starts again at page 1 with the new filter. The empty filter of the first two
  // requests is sent as null.
  expect(requests.map(({ body }) => body)).toMatchObject([
    { pageIndex: 1, searchMonth: null },
    { pageIndex: 2, searchMonth: null },
    { pageIndex: 1, searchMonth: '202501' },
  ])
})

test('an employee opens an account; when the answer is lost, the account tells', async () => {
  payLater.isOpen = false
  const { add, requests } = await walletPhone(answers, { host: employee })
  void openPage('grelby_paylater_register')
  await button('Đăng ký Ví Trả Sau').click()
  await button('Zorvo').click()
  await expect.element(page.getByText('500.000đ').first()).toBeVisible()
  add(
    http.post('*/grelby-credit/account', () => {
      // The account opens before the connection breaks, which plays a server that did the work
      // while its answer got lost.
      payLater.isOpen = true
      return HttpResponse.error()
    }),
  )
  await button('Xác nhận').click()
  await expect.element(page.getByText('Đăng ký Ví Trả Sau thành công')).toBeVisible()
  await expect.element(account).toHaveTextContent(/Hạn mức còn lại1.080.000đ/)
  // One request only: the success was read from the account and not from posting again.
  expect(requests.filter(({ url }) => url.endsWith('/account'))).toHaveLength(1)
})

test('a new limit whose answer gets lost is told as the account has it', async () => {
  const { add } = await walletPhone(answers)
  const change = async () => {
    void openPage('grelby_paylater_limit', {
      company: { defaultLimit: 500_000, maxLimit: 3_000_000 },
      present: 1_500_000,
    })
    // With bounds of 500,000 and 3,000,000 `limitsOf` gives steps of 100,000, so 2,000,000 is a
    // value that the slider can take.
    await page.getByRole('slider').fill('2000000')
    await button('Xác nhận').click()
  }
  // The sandbox's limit stays at 1,500,000 here, so the account can't bear out the 2,000,000 that
  // was asked for, and the outcome remains unknown.
  add(http.post('*/add-amount-limit', () => HttpResponse.error()))
  await change()
  await expect.element(page.getByText(/^Chưa nhận được kết quả/)).toBeVisible()
  await button('Đóng').click()

  // The answer still gets lost in the second round, but now the account holds the very limit that
  // was chosen, and that counts as success.
  payLater.limit = 2_000_000
  await change()
  await expect.element(page.getByText('Đã thay đổi hạn mức')).toBeVisible()
})

test('the account is there while its companies are not', async () => {
  const { add } = await walletPhone(answers)
  // `fetchPayLater` takes its failure from the account alone; failed companies merely leave the
  // employer undefined.
  add(http.post('*/company/get', () => HttpResponse.error()))
  void openPage('grelby_paylater_register')
  await expect.element(account).toHaveTextContent(/Hạn mức còn lại1.080.000đ/)
})

test('a company with a directory gives its tokens for the answer to our own question only', async () => {
  const webView = { 'webview:launch': null, 'webview:close': null, 'webview:show': null }
  const { host, requests, add } = await walletPhone(answers, { host: { [plugin]: webView } })
  add(http.post('*/oauth2/v2.0/token', () => HttpResponse.json({ id_token: 'id', access_token: 'access' })))
  void openPage('grelby_paylater_company')

  const signIn = async (times: number, state?: string) => {
    await button('Grelby').click()
    // The host's calls add up over the test, so `times` is the total so far: 1 for the first
    // attempt, 2 for the second.
    await vi.waitFor(() => expect(host.callsOf('webview:launch')).toHaveLength(times))
    const { url } = host.callsOf('webview:launch').at(-1) as { url: string }
    const asked = new URL(url).searchParams
    // Without a `state` of its own the answer repeats the one from the address that was launched,
    // as a real directory would.
    const back = new URLSearchParams({ code: 'C1', state: state ?? asked.get('state') ?? '' })
    const end = `${asked.get('redirect_uri')}?${back}`
    await host.call(plugin, 'webview:onState', { type: 'abortLoad', url: end })
  }
  await signIn(1, 'forged')
  await expect.element(page.getByText('Đăng nhập không thành công. Vui lòng thử lại')).toBeVisible()
  await button('Đóng').click()
  await signIn(2)
  await expect.element(page.getByRole('heading', { name: 'Chọn hạn mức' })).toBeVisible()
  // Two sign-ins but one token request: the forged answer was turned down before its code was
  // exchanged.
  expect(requests.filter(({ url }) => url.endsWith('/token'))).toHaveLength(1)
})
