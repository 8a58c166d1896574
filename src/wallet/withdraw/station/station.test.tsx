/*
 * Drives the station withdrawal and history pages in a browser against mocked answers, and judges
 * them by what is shown and by the request bodies that were sent. Tests open a page on the shared
 * navigator, and handlers given to `add` change single answers. The `station` object is shared
 * with the sandbox answers, so a test alters a balance or the account list by writing to it, and
 * the hook undoes that afterwards. Timers are faked, so waits for a look-up are skipped by
 * advancing the clock.
 */
import { HttpResponse, http } from 'msw'
import { walletAnswer } from 'sandbox/answers/wallet/core'
import answers, { historyTypes, station } from 'sandbox/answers/wallet/station'
import { walletPhone } from 'sandbox/testing/wallet-phone'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { readMap } from '@/platform/json/readers'
import { rootNavigator } from '@/platform/navigation/navigator'
import { Signal } from '@/platform/state/signal'
import { openPage } from '../../base/wallet-pages'

/**
 * Takes the last match in document order, so a label that occurs twice is not ambiguous. `exact`
 * matters for string names only; a pattern matches as it is written.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last()
const amountField = page.getByRole('textbox', { name: 'Số tiền muốn rút' })

beforeEach(() => {
  // Only these three are faked, and `shouldAdvanceTime` lets the fake clock run along with the
  // real one, so ordinary waiting goes on while a test can still jump ahead.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'], shouldAdvanceTime: true })
  // The list is copied too, because a shallow copy alone would share it and an account added
  // during a test would stay.
  const before = { ...station, accounts: [...station.accounts] }
  return () => {
    vi.useRealTimers()
    // Writes back into the same object, since the importing modules hold a reference to it.
    Object.assign(station, before)
  }
})

/**
 * Keeps the order of sending, so a test can check the order of attempts as well as their number.
 */
const sent = (requests: readonly { url: string; body: unknown }[], path: string) =>
  requests.filter(({ url }) => url.endsWith(path)).map(({ body }) => readMap(body))

/**
 * Goes as far as the confirmation and must start with the amount page on top. What follows, a code
 * field or an outcome, is left to the test.
 */
async function ask(amount: string) {
  await amountField.fill(amount)
  await button('Yêu cầu rút tiền').click()
  await button('Xác nhận').click()
}

test('money whose last answer is lost is looked up, and asked for once', async () => {
  const { requests } = await walletPhone(answers)
  void openPage('station_withdraw', { types: historyTypes })
  await ask('444000')
  const code = page.getByLabelText('Mã xác thực', { exact: true })
  await code.fill('000000')
  await expect.element(page.getByRole('alert')).toHaveTextContent('Mã OTP không đúng')
  await code.fill('123456')
  await expect.element(page.getByText(/Chưa nhận được kết quả/)).toBeVisible()
  // The async form lets promises settle between timers, which a look-up made of a timer and a
  // request needs.
  await vi.advanceTimersByTimeAsync(2500)
  await expect.element(page.getByText(/^Dự kiến nhận tiền/)).toBeVisible()
  // `toMatchObject` compares the length of the list exactly and the fields of each body only in
  // part. So there are two confirmations, the refused code and the right one; a resend after the
  // lost answer would make three and fail.
  expect(sent(requests, '/withdraw/confirm')).toMatchObject([
    { VerifyCode: '000000' },
    // The account that the last money went to.
    { AccountId: 880_100, BankID: 15, BankListID: 9015, VerifyCode: '123456' },
  ])

  await button('Rút tiếp').click()
  await expect.element(page.getByText('2.006.000đ')).toBeVisible()
  await expect.element(amountField).toHaveValue('')
})

/** A service that answers when it is told to. */
function later(answer: () => Response) {
  // The listener is attached at once, because a promise runs its executor synchronously. Hence
  // `now()` also counts if it is called before the request arrives, and requests that come after
  // it are answered without waiting.
  const told = new Signal()
  const isTold = new Promise<void>((resolve) => told.listen(resolve))
  return { answer: () => isTold.then(answer), now: () => told.send() }
}

test('until the confirmation is answered, its request is not called failed, nor sent again unasked', async () => {
  const { add, requests } = await walletPhone(answers)
  const confirmed = later(() => walletAnswer({}))
  // The inquiry says "failed" from the start, while the confirmation is still open. That answer
  // must not be believed yet, as the money may still move.
  add(
    http.post('*/withdraw/confirm', confirmed.answer),
    http.post('*/withdraw/inquiry', () => walletAnswer({ statusType: 'failed', errorMessage: 'Không có' })),
  )
  void openPage('station_withdraw')
  await ask('150000')
  await page.getByLabelText('Mã xác thực', { exact: true }).fill('123456')
  // Leaving the page sooner could mean that no confirmation was under way, and the rest would
  // prove nothing.
  await vi.waitFor(() => expect(sent(requests, '/withdraw/confirm')).toHaveLength(1))
  rootNavigator.popUntil(({ name }) => name === 'station_withdraw')
  // The same amount again brings up a choice, in which the earlier attempt can be looked at
  // instead of a new one being made.
  await ask('150000')
  await button('Xem lần trước').click()
  await vi.advanceTimersByTimeAsync(20_000)
  await expect.element(page.getByRole('status')).toHaveTextContent('Đang xử lý')
  await expect.element(page.getByText(/Chưa nhận được kết quả/)).toBeVisible()
  // Still one: asking a second time has not set up another withdrawal.
  expect(sent(requests, '/withdraw/create')).toHaveLength(1)

  // Once the confirmation is answered, the "failed" of the next look-up counts.
  confirmed.now()
  await vi.advanceTimersByTimeAsync(2500)
  await expect.element(page.getByRole('status')).toHaveTextContent('Thất bại')
})

test('the account stays while the page is loaded anew, though its history is lost', async () => {
  const { add } = await walletPhone(answers)
  const [, other] = station.accounts
  // The `once` handler serves the first load and is then passed over, so the reload falls through
  // to the network error.
  add(
    http.post('*/transaction/get-history', () => walletAnswer({ data: [{ ...other, transactionID: 1 }] }), {
      once: true,
    }),
    http.post('*/transaction/get-history', () => HttpResponse.error()),
  )
  void openPage('station_withdraw')
  await expect.element(button(/Techcombank/)).toBeVisible()
  // The new balance marks the end of the reload. Without it the last check could pass on what was
  // shown before.
  station.balance = 1_000_000
  await button('Cập nhật').click()
  await expect.element(page.getByText('1.000.000đ')).toBeVisible()
  await expect.element(button('Cập nhật')).toBeVisible()
  await expect.element(button(/Techcombank/)).toBeVisible()
})

test('where no code is wanted, a refusal is told and the page stays', async () => {
  const { add } = await walletPhone(answers)
  add(
    http.post('*/withdraw/confirm', () =>
      HttpResponse.json({ error: { status: 1105, message: 'Tài khoản nhận đang tạm khoá' } }),
    ),
  )
  void openPage('station_withdraw')
  // No code is typed here: the confirmation goes out straight from the last press in `ask`.
  await ask('50000')
  await expect.element(page.getByText('Tài khoản nhận đang tạm khoá')).toBeVisible()
  await button('Đóng').click()
  await expect.element(button('Xác nhận')).toBeEnabled()
})

test('the fee counts when the balance is compared', async () => {
  // Set before the page opens, so that the first load already sees it. The largest amount leaves
  // too little of the 300.000 for the fee, hence the notice.
  station.balance = 300_000
  await walletPhone(answers)
  void openPage('station_withdraw')
  await button('Rút tối đa').click()
  await button('Yêu cầu rút tiền').click()
  await expect.element(page.getByText(/không đủ tiền để thực hiện/)).toBeVisible()
  await button('Đóng').click()
  await vi.waitFor(() => expect(rootNavigator.top?.name).toBe('station_withdraw'))
})

test('who has no account yet links one under the name that the bank knows', async () => {
  station.accounts = []
  const { requests } = await walletPhone(answers)
  void openPage('station_withdraw')
  await button(/Bạn chưa có tài khoản nhận tiền/).click()
  await button('ACB').click()
  await page.getByRole('textbox', { name: 'Số tài khoản' }).fill('123456789')
  await button('Tiếp tục').click()
  await expect.element(button(/ACB.*6789/)).toBeVisible()
  // The first name is tried and then the one without accents, in capitals. `toEqual` fixes both
  // the order and the count of two.
  expect(sent(requests, '/add-link-bank').map(({ AcctName }) => AcctName)).toEqual([
    'Nguyễn Thị Mai',
    'NGUYEN THI MAI',
  ])
})

test('the history has a heading for each day of the calendar, and another kind begins anew', async () => {
  const { add, requests } = await walletPhone(answers)
  const entry = (transactionID: number, createdDate: string) => ({
    ...{ transactionID, createdDate, amount: 1000, stationType: -1, status: 1 },
  })
  // Entry 1 is older but comes first, and its day of the month equals that of the others. Three
  // entries must give two headings, newest first; grouping by the day number alone would give one.
  add(
    http.post('*/transaction/get-history', () =>
      walletAnswer({
        data: [
          entry(1, '2026-01-05T09:00:00'),
          entry(3, '2026-02-05T09:00:00'),
          entry(2, '2026-02-05T08:00:00'),
        ],
      }),
    ),
  )
  void openPage('station_history', { types: historyTypes })
  // `elements()` below reads the page once without retrying, so the list has to be there first.
  await expect.element(page.getByText('05/01/2026')).toBeVisible()
  expect(
    page
      .getByRole('heading', { level: 2 })
      .elements()
      .map((day) => day.textContent),
  ).toEqual(['05/02/2026', '05/01/2026'])
  // The new kind starts at page 1 again instead of going on from the page reached before.
  await page.getByRole('tab', { name: 'Rút tiền' }).click()
  await vi.waitFor(() =>
    expect(sent(requests, '/get-history').map(({ Page, StationType }) => [Page, StationType])).toEqual([
      [1, null],
      [1, -4],
    ]),
  )
})
