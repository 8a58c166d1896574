/*
 * Drives the transfer pages in a browser against mocked services and checks both what the user
 * sees and which requests went out. `start` brings up the phone with its default answers and gives
 * back the recorded requests, along with `add`, by which a test puts a handler of its own before
 * the defaults. `sendTo` then walks from the contact to the confirm button, and `sent` picks the
 * request bodies that a test counts or compares. The last test leaves the pages aside and works on
 * `ContactBook` directly.
 */
import { HttpResponse, http } from 'msw'
import { walletAnswer, walletRefusal } from 'sandbox/answers/wallet/core'
import limits from 'sandbox/answers/wallet/limits'
import { walletUser } from 'sandbox/answers/wallet/session'
import answers from 'sandbox/answers/wallet/transfer'
import contacts from 'sandbox/host/contacts'
import { walletPhone } from 'sandbox/testing/wallet-phone'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { rootNavigator } from '@/platform/navigation/navigator'
import { Signal } from '@/platform/state/signal'
import { files } from '@/platform/storage/files'
import { openPage } from '../base/wallet-pages'
import { ContactBook } from './contacts/contact-book'

/**
 * Where a name occurs more than once, the last match in document order is meant. `exact` bears on
 * string names only; a RegExp is matched as a pattern.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last()
const plugin = '/channel/tirsel.plugin'

/**
 * The permission comes after the spread, so it wins over an entry that `contacts` may have under
 * the same key.
 */
const start = () =>
  walletPhone([...answers, ...limits], { host: { ...contacts, '/permissions': { check: 'granted' } } })

// The checked contacts are kept in this file. Left there, they would spare a later test some of
// the requests it counts.
beforeEach(() => files.remove('wallet/contacts'))

async function sendTo(person: RegExp, amount: string) {
  // Not awaited, as the steps below wait for the elements they need.
  void openPage('transfer')
  await button(person).click()
  await page.getByRole('textbox', { name: 'Số tiền chuyển (VNĐ)' }).fill(amount)
  await button('Chuyển tiền').click()
  // A fee on the page shows that the terms have come. This helper therefore suits only transfers
  // that cost nothing.
  await expect.element(page.getByText('Miễn phí')).toBeVisible()
  await button('Xác nhận').click()
}

/**
 * Bodies come in the order of sending. The path has to end the URL, so a request with a query
 * isn't found.
 */
const sent = (requests: readonly { url: string; body: unknown }[], path: string) =>
  requests.filter(({ url }) => url.endsWith(path)).map(({ body }) => body)

test('money goes to a contact once, after the right code', async () => {
  const { requests } = await start()
  await sendTo(/^Hoa.*0987-654-321/, '150000')
  const code = page.getByLabelText('Mã xác thực', { exact: true })
  // Six digits send themselves: no button is pressed after them.
  await code.fill('000000')
  await expect.element(page.getByRole('alert')).toHaveTextContent('Mã OTP không đúng')
  await code.fill('123456')
  await expect.element(page.getByText('Chuyển tiền thành công!')).toBeVisible()
  await expect.element(page.getByText(/đến LÊ THỊ HOA/)).toBeVisible()

  // One set-up serves both codes; a wrong code repeats only the confirming request below. The
  // account is a number here and text there.
  expect(sent(requests, '/payment/tranfer')).toEqual([
    { toAccountID: 654321, amount: '150000', description: '' },
  ])
  expect(sent(requests, '/tranfer/confirm')).toMatchObject([
    { to_account_id: '654321', verify_code: '000000' },
    { to_account_id: '654321', verify_code: '123456' },
  ])
  // The result stands directly on the home page, so going back can't lead to the confirmation of
  // money already sent.
  expect(rootNavigator.state.map(({ name }) => name)).toEqual(['app_in_app_home', 'transfer_result'])
})

test('a code that met an old token can be typed again, and goes out with a new one', async () => {
  const { requests, add } = await start()
  // Refuses only the old token. Returning undefined passes the request on to the default answers,
  // so the later success proves that another token was sent.
  add(
    http.post('*/tranfer/confirm', ({ request }) =>
      request.headers.get('authorization') === 'Bearer wallet-token'
        ? walletRefusal(3, 'Phiên không hợp lệ')
        : undefined,
    ),
  )
  await sendTo(/^Hoa.*0987-654-321/, '150000')
  const code = page.getByLabelText('Mã xác thực', { exact: true })
  await code.fill('123456')
  await expect.element(page.getByRole('alert')).toHaveTextContent('Phiên không hợp lệ')
  // The refused request isn't repeated on its own; the user has to type the code again.
  expect(sent(requests, '/tranfer/confirm')).toHaveLength(1)
  // Emptied first, so that the same six digits count as a change and are sent.
  await code.fill('')
  await code.fill('123456')
  await expect.element(page.getByText('Chuyển tiền thành công!')).toBeVisible()
  expect(sent(requests, '/tranfer/confirm')).toHaveLength(2)
})

test('an unanswered transfer is asked about before the same is sent again; another amount is not the same', async () => {
  const { requests, add } = await start()
  // This promise never settles, which leaves the confirmation without an answer for the whole
  // test.
  add(http.post('*/tranfer/confirm', () => new Promise<never>(() => {})))
  await sendTo(/^Hoa.*0987-654-321/, '150000')
  const code = page.getByLabelText('Mã xác thực', { exact: true })
  await code.fill('123456')
  await vi.waitFor(() => expect(sent(requests, '/tranfer/confirm')).toHaveLength(1))
  // Leaves while the answer is still awaited; the unanswered transfer has to be remembered beyond
  // its pages.
  rootNavigator.popUntil(({ name }) => name === 'app_in_app_home')

  await sendTo(/^Hoa.*0987-654-321/, '160000')
  await expect.element(code).toBeVisible()
  rootNavigator.popUntil(({ name }) => name === 'app_in_app_home')
  await sendTo(/^Hoa.*0987-654-321/, '150000')
  await expect.element(page.getByText('Chuyển tiền lại?')).toBeVisible()
  // The two are 150000 and 160000. The repeated 150000 stops at the question before a third is set
  // up.
  expect(sent(requests, '/payment/tranfer')).toHaveLength(2)
})

test('where no answer comes the transfer is looked up, not sent again', async () => {
  const { requests, add } = await start()
  // Holds the status back until `arrived.send()`. Otherwise the pending page could be gone before
  // it is looked for.
  const arrived = new Signal()
  const status = new Promise<void>((resolve) => arrived.listen(resolve))
  add(
    http.post('*/tranfer/confirm', () => HttpResponse.error()),
    http.get('*/transactions/show', async () => {
      await status
      // 'finish' follows 'pending' in the list, and success is expected below, so the earlier step
      // must not decide.
      return walletAnswer({ clearStatusList: [{ statusType: 'pending' }, { statusType: 'finish' }] })
    }),
  )
  await sendTo(/Nam \(cơ quan\)/, '600000')
  // This transfer is confirmed with a password and a button, not with a code.
  await page.getByLabelText('Mật khẩu giao dịch').last().fill('matkhau')
  await button('Xác nhận').click()
  await expect.element(page.getByText('Giao dịch đang chờ xử lý!')).toBeVisible()
  // While the outcome is unknown no retry may be offered, since it could move the money twice.
  await expect.element(button('Thực hiện lại')).not.toBeInTheDocument()
  arrived.send()
  await expect.element(page.getByText('Chuyển tiền thành công!')).toBeVisible()
  expect(sent(requests, '/tranfer/confirm')).toHaveLength(1)
})

test('who goes back before the transfer is set up is asked for no code, and sends nothing', async () => {
  const { requests, add } = await start()
  // Keeps the set-up unanswered until the user has gone back. The handler then returns undefined,
  // and the default answer follows.
  const answered = new Signal()
  const setUp = new Promise<void>((resolve) => answered.listen(resolve))
  add(
    http.post('*/payment/tranfer', async () => {
      await setUp
      return undefined
    }),
  )
  await sendTo(/^Hoa.*0987-654-321/, '150000')
  // Going back must happen while the request is under way, so the test first makes sure that it
  // has left.
  await vi.waitFor(() => expect(sent(requests, '/payment/tranfer')).toHaveLength(1))
  rootNavigator.back()
  await expect.element(button('Chuyển tiền')).toBeEnabled()
  answered.send()
  await button('Chuyển tiền').click()
  await expect.element(button('Xác nhận')).toBeEnabled()
  // The late answer belongs to the page that was left: it must neither ask for a code nor disturb
  // the confirmation opened since.
  expect(sent(requests, '/otps/send')).toEqual([])
  expect(rootNavigator.top?.name).toBe('transfer_confirm')
})

test('without a network nobody is said to lack a wallet, and a refused fee can be asked for again', async () => {
  const { add } = await start()
  let isOnline = false
  // The variable is read at each request, so setting it later changes the next answer without
  // another handler.
  add(http.get('*/tranfer/user', () => (isOnline ? undefined : HttpResponse.error())))
  void openPage('transfer_amount', { contact: { phone: '0912345678', name: 'Nam' } })
  await expect.element(button('Thử lại')).toBeVisible()
  isOnline = true
  await button('Thử lại').click()

  let isBroken = true
  // An answer without its fields counts as a failure here, though the service was reached.
  add(http.get('*/tranfer/fee', () => (isBroken ? walletAnswer({}) : undefined)))
  await page.getByRole('textbox', { name: 'Số tiền chuyển (VNĐ)' }).fill(String(walletUser.balance))
  await button('Chuyển tiền').click()
  await button('Đóng').click()
  isBroken = false
  await button('Thử lại').click()
  await expect.element(page.getByText('2.200đ')).toBeVisible()
})

test('a wallet at the grocery is filled without a code where the service wants none', async () => {
  const { requests, add } = await start()
  // `once` uses this refusal up with the first request, so the retry gets the default answer.
  add(
    http.post('*/get-Infoaccount-active-walletgrelby', () => walletRefusal(9, 'Ví đang bảo trì'), {
      once: true,
    }),
  )
  void openPage('transfer_amount', { contact: { phone: '0912345678', name: '' }, isToGrelby: true })
  await expect.element(page.getByText('Ví đang bảo trì')).toBeVisible()
  await button('Thử lại').click()
  await page.getByRole('textbox', { name: 'Số tiền chuyển Ví Grelby' }).fill('50000')
  await button('Chuyển tiền').click()
  // Of the 50.000 typed, 49.500 arrive: 500 are the fee.
  await expect.element(page.getByText('49.500đ')).toBeVisible()
  await button('Xác nhận').click()
  await expect.element(page.getByText('Chuyển tiền thành công!')).toBeVisible()
  // Nobody typed this code; the app fills it in, as the request needs one.
  expect(sent(requests, '/confirm-transaction')).toMatchObject([
    { confirmCode: '000000', ConfirmationType: 1 },
  ])
})

test('contacts of a failed check stay, and are checked the next time', async () => {
  // Index 7 gives the phone 0900000007, so the numbers all differ.
  const people = Array.from({ length: 1234 }, (_, index) => ({
    name: `Người ${index}`,
    phone: `09${String(index).padStart(8, '0')}`,
  }))
  const { requests, add } = await walletPhone(answers, {
    host: {
      [plugin]: { 'device:getAllContacts': [...people, { name: 'Dì Sáu', phone: '+84 977 123 456' }] },
    },
  })
  // How many phones each request asked about, in the order of sending.
  const sizes = () =>
    sent(requests, '/tranfer/phones').map((body) => (body as { phones: unknown[] }).phones.length)
  let count = 0
  // Only the second request fails. The count runs on, so those of the later book succeed.
  add(http.post('*/tranfer/phones', () => (++count === 2 ? HttpResponse.error() : undefined)))
  const book = new ContactBook()
  expect(await book.load()).toMatchObject({ kind: 'unreachable' })
  // That is 1234 phones for 1235 contacts: one contact isn't asked about at all. The third request
  // goes out although the second failed.
  expect(sizes()).toEqual([500, 500, 234])
  expect(book.state.contacts).toHaveLength(1235)

  // A new book knows only what the first one stored. It asks again about the 500 of the failed
  // request and leaves the other 734 alone.
  const later = new ContactBook()
  expect(await later.load()).toBeUndefined()
  expect(sizes().slice(3)).toEqual([500])
  // The one left is the contact that was never asked about.
  expect(later.state.contacts.filter(({ hasWallet }) => hasWallet === undefined)).toHaveLength(1)
})
