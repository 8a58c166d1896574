/*
 * Walks through the verification pages in a browser, against sandboxed server answers and a
 * sandboxed camera. A test typically starts a phone with a given account, opens a page by name,
 * acts through visible labels, and then checks the screen and the requests that were sent.
 * Handlers passed to add replace a single answer, to lose it or hold it back. The cases cover
 * firms, persons, the change between the two, and uploads that fail or are left waiting.
 */
import { HttpResponse, http } from 'msw'
import { walletAnswer } from 'sandbox/answers/wallet/core'
import answers from 'sandbox/answers/wallet/identity'
import { walletUser } from 'sandbox/answers/wallet/session'
import camera from 'sandbox/host/document-camera'
import { walletPhone } from 'sandbox/testing/wallet-phone'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { readMap } from '@/platform/json/readers'
import { rootNavigator } from '@/platform/navigation/navigator'
import { refreshAccount } from '../base/session/session-api'
import { openPage } from '../base/wallet-pages'

/**
 * Several elements can match, for instance when a list or dialog lies over the page; last() takes
 * the one latest in the document.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last()
const field = (name: string) => page.getByRole('textbox', { name, exact: true })

/**
 * Refreshes the account before a page opens, so forms find it in the session. The wifi entry keeps
 * the connectivity check from stopping the flow.
 */
async function start(account: Record<string, unknown>) {
  const phone = await walletPhone(answers, {
    host: { ...camera, '/connectivity': { check: 'wifi' } },
    user: { account },
  })
  await refreshAccount()
  return phone
}

/**
 * Gives the bodies in the order they were sent, for requests whose address ends with the path.
 */
const sent = (requests: readonly { url: string; body: unknown }[], path: string) =>
  requests.filter(({ url }) => url.endsWith(path)).map(({ body }) => readMap(body))

/**
 * The name is a pattern for the start of the label, because the button's text goes on with the
 * chosen value or the placeholder.
 */
const choose = async (name: RegExp, item: string) => {
  await button(name).click()
  await button(item).click()
}

test('a firm’s form outlives a lost upload, which holds five photos in one body', async () => {
  const { requests, add } = await start({ accountType: 2, isAuthentication: 2 })
  // A network error, not an answer with a failure in it: the app can't tell from it whether the
  // data arrived.
  add(http.post('*/verify-certification', () => HttpResponse.error()))
  void openPage('kyc_enterprise_screen')
  await field('Số điện thoại').fill('02412345678')
  await choose(/^Quốc tịch/, 'Việt Nam')
  // One tap fills all three licence places, which is why the third picture, nth(2), is awaited.
  // The card then adds two, up to nth(4).
  await button(/Bắt buộc/).click()
  await expect.element(page.getByAltText('Ảnh đã chụp').nth(2)).toBeVisible()
  await button(/Mặt trước/).click()
  await expect.element(page.getByAltText('Ảnh đã chụp').nth(4)).toBeVisible()

  // The order matters: the district is locked until a city is chosen, and the ward until a
  // district is.
  await choose(/^Tỉnh/, 'Hà Nội')
  await choose(/^Quận/, 'Ba Đình')
  await choose(/^Phường/, 'Phường B')
  await button('Tiếp tục').click()

  await expect.element(page.getByText('Gửi thông tin chứng thực thất bại!')).toBeVisible()
  const bodies = sent(requests, '/verify-certification')
  expect(bodies).toHaveLength(1)
  // Takes the five photo fields out, so that data holds just the text fields compared below.
  const { front, backside, portrait, image4, image5, ...data } = bodies[0] ?? {}
  const photos = [front, backside, portrait, image4].map((photo) => String(photo))
  expect(new Set(photos).size).toBe(4)
  // The photos travel as base64; once decoded, a JPEG begins with the bytes FF D8 FF.
  for (const photo of photos) expect(atob(photo)).toMatch(/^\xff\xd8\xff/)
  expect(image5).toBe(image4)
  expect(data).toMatchObject({
    ...{ accountType: 2, passportTypeID: '3', cityID: '1', districtID: '11', wardID: '111', countryID: '84' },
    ...{ repreBirthday: '15/08/1992', issueDate: '12/03/2019', tel: '02412345678' },
  })

  // Going back must show the same form: the ward, the five pictures and an enabled button prove
  // that nothing was lost.
  await button('Thực hiện lại').click()
  await expect.element(button(/^Phường.*Phường B/)).toBeVisible()
  await expect.element(page.getByAltText('Ảnh đã chụp').nth(4)).toBeVisible()
  await expect.element(button('Tiếp tục')).toBeEnabled()
  // Another city makes the earlier district and ward invalid, so the form is incomplete again.
  await choose(/^Tỉnh/, 'Đà Nẵng')
  await expect.element(button('Tiếp tục')).toBeDisabled()
})

test('a person becomes a firm after the right code, and verifies that', async () => {
  const { requests } = await start({ isChangeAccountType: true })
  void openPage('kyc_info_screen')
  await expect.element(page.getByText('*********901')).toBeVisible()
  await button(/^Loại tài khoản/).click()
  await expect.element(page.getByText('Đã chứng thực').last()).toBeVisible()
  await button('Chuyển sang tài khoản doanh nghiệp').click()
  await button('Chuyển đổi').click()
  const code = page.getByLabelText('Mã xác thực', { exact: true })
  // A wrong code comes first, to show that the field stays usable after the alert. That makes two
  // requests to verify, so the last one is compared at the end.
  await code.fill('000000')
  await expect.element(page.getByRole('alert')).toHaveTextContent('Mã OTP không đúng')
  await code.fill('123456')
  await expect.element(field('Giấy phép đăng ký kinh doanh')).toBeVisible()
  expect(sent(requests, '/verify-otp').at(-1)).toEqual({ accountType: 2, otp: '123456', transactionId: 'T1' })
})

test('banks have to be taken off before the account can change', async () => {
  const { requests } = await start({ isChangeAccountType: false })
  void openPage('kyc_account_type')
  await button('Chuyển sang tài khoản doanh nghiệp').click()
  await button('Đồng ý').click()
  // Navigation follows the tap with some delay, so the page names are polled until they match.
  await vi.waitFor(() =>
    expect(rootNavigator.state.map(({ name }) => name)).toEqual(['app_in_app_home', 'bank_linking']),
  )
  // Nobody should get a code for a change that can't go ahead yet.
  expect(sent(requests, '/send-otp')).toEqual([])
})

test('a link opens the form before anything is known of the account; a lost answer is looked up', async () => {
  // Calls walletPhone directly, without the refresh in start, so the page itself has to ask for
  // the account.
  const { add } = await walletPhone(answers, {
    host: { ...camera, '/connectivity': { check: 'wifi' } },
    user: { account: { isAuthentication: 2 } },
  })
  add(
    http.post('*/verify-certification', () => {
      // The server's state changes before the connection breaks, as if the upload had arrived and
      // just its answer was lost. The app then has to learn the outcome from the account.
      walletUser.account = { isAuthentication: 0 }
      return HttpResponse.error()
    }),
  )
  void openPage('kyc_personal_screen')
  await expect.element(page.getByText('Nguyễn Thị Mai')).toBeVisible()
  await button('Tiếp tục').click()
  await expect.element(page.getByText('Gửi thông tin chứng thực hoàn tất!')).toBeVisible()
})

test('who turns back from an upload that goes on is led there again, and sends nothing twice', async () => {
  const { requests, add } = await start({ isAuthentication: 2 })
  // A placeholder until the promise below hands over its resolve function, which happens at once,
  // as a promise runs its executor synchronously.
  let arrive = () => {}
  const arrived = new Promise<void>((resolve) => {
    arrive = resolve
  })
  // Holds the answer back until arrive is called, so the test can leave the waiting page while the
  // upload is still going on.
  add(http.post('*/verify-certification', () => arrived.then(() => walletAnswer())))
  void openPage('kyc_personal_screen')
  await button('Tiếp tục').click()
  const waiting = page.getByText('Đang tải lên thông tin chứng thực')
  await expect.element(waiting).toBeVisible()
  rootNavigator.back()
  await expect.element(waiting).not.toBeInTheDocument()
  // This tap comes while the first upload is still unanswered. It must lead back to that upload,
  // which the count of one request at the end confirms.
  await button('Tiếp tục').click()
  arrive()
  await expect.element(page.getByText('Gửi thông tin chứng thực hoàn tất!')).toBeVisible()
  expect(sent(requests, '/verify-certification')).toHaveLength(1)
})

test('a person is photographed with their papers', async () => {
  const { requests } = await start({ isAuthentication: 2 })
  void openPage('kyc_personal_screen')
  await button('Tiếp tục').click()
  await expect.element(page.getByText('Gửi thông tin chứng thực hoàn tất!')).toBeVisible()
  // A person sends three photos at most, so image4 and image5 are empty.
  expect(sent(requests, '/verify-certification')).toMatchObject([
    { accountType: 1, passportTypeID: '1', birthday: '15/08/1992', image4: '', image5: '' },
  ])
  await button('Về màn hình chính').click()
  expect(rootNavigator.top?.name).toBe('app_in_app_home')
})
