/*
 * Runs the wallet's form pieces in a browser, on the real navigator, against a played host. Before
 * each test the navigator starts again with a small form on top, whose button sends a mocked call
 * and passes the outcome on to a second mock. A test sets up its host first, then taps, types or
 * goes back, and reads the dialogs, the mocks and the calls the host received. The mocks and the
 * navigator are shared by the tests, so these can't run side by side.
 */
import { http } from 'msw'
import { useState } from 'react'
import { walletRefusal } from 'sandbox/answers/wallet/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { walletHost } from 'sandbox/testing/wallet-host'
import { beforeEach, expect, test, vi } from 'vitest'
import { cdp, page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { fail, type Result } from '@/platform/result/result'
import type { WalletFailure } from '../client/open-answer'
import { AmountEntry } from './amount-entry'
import { CodeCells } from './code-cells'
import { Field } from './field'
import { MainButton } from './main-button'
import { PageFrame } from './page-frame'
import { ResultPage } from './result-page'
import { askUser } from './show-alert'
import { tellFailure } from './tell-failure'
import { useNetworkNotice } from './use-network-notice'
import { useRequest } from './use-request'

/**
 * Each test that sends decides what this answers; `onDone` then receives whatever `send` resolved
 * to, undefined included.
 */
const call = vi.fn<() => Promise<Result<string, WalletFailure>>>()
const onDone = vi.fn()

beforeEach(async () => {
  // Resetting drops the answers set by the last test as well as its counts, on which the "once"
  // checks below rely.
  call.mockReset()
  onDone.mockReset()
  // A plain page lies beneath the form, so that a test can pop the form and still have a page to
  // land on.
  rootNavigator.restart(<p>Trang chủ</p>)
  void rootNavigator.push(<Form />)
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
})

function Form() {
  const [name, setName] = useState('')
  const [amount, setAmount] = useState(0)
  const { isLoading, send } = useRequest()
  const next = async () => onDone(await send(call, { tag: '[002]' }))
  return (
    <PageFrame
      title="Liên kết thẻ"
      isLoading={isLoading}
      footer={<MainButton label="Tiếp tục" onTap={() => void next()} />}
    >
      <Field title="Họ tên trên thẻ" kind="name" value={name} onChange={setName} />
      <AmountEntry amount={amount} onChange={setAmount} />
    </PageFrame>
  )
}

const next = page.getByRole('button', { name: 'Tiếp tục' })
const alert = page.getByRole('dialog')
/**
 * Without a message this is a refusal that gives no reason, for which the alert falls back on a
 * general text with the tag of `send`.
 */
const refused = (code: string, message = ''): WalletFailure => ({
  kind: 'refused',
  code,
  message,
  answer: undefined,
})

test('offline, every try is told, though "back" closed the last alert', async () => {
  walletHost({ '/connectivity': { check: 'none' } })
  call.mockResolvedValue(fail({ kind: 'unreachable' }))
  // The second round shows that closing by "back" doesn't keep the next alert away. Each round
  // waits until the alert is gone, or the second could be satisfied by the first one's alert.
  for (const _ of [1, 2]) {
    await next.click()
    await expect.element(alert).toHaveTextContent('Kết nối mạng hiện đang gián đoạn.')
    rootNavigator.back()
    await expect.element(alert).not.toBeInTheDocument()
  }
  expect(onDone).toHaveBeenCalledTimes(2)
})

// The last value is what the alert has to contain; undefined means that no alert may show, though
// the failure still reaches the caller.
test.each<[string, WalletFailure, string | undefined]>([
  ['the service says why', refused('7', 'Thẻ đã hết hạn'), 'Thẻ đã hết hạn'],
  ['it says nothing', refused('7'), 'Đã có lỗi xảy ra. Vui lòng thử lại [002]'],
  ['it takes too long', { kind: 'timeout' }, 'Đã có lỗi xảy ra. Vui lòng thử lại [002]'],
  [
    'its token waits for maintenance',
    { kind: 'notSent', reason: refused('7', 'Đang bảo trì') },
    'Đang bảo trì',
  ],
  ['a gateway answers', { kind: 'status', status: 403, answer: '<html>' }, 'ngoài lãnh thổ Việt Nam'],
  ['another step follows', refused('51', 'Đăng ký'), undefined],
  ['a new visit began', { kind: 'cancelled' }, undefined],
])('a failed call: %s', async (_, failure, text) => {
  walletHost()
  call.mockResolvedValue(fail(failure))
  await next.click()
  // Waiting for the outcome comes first: looked for earlier, an alert would be missing simply
  // because the call hadn't ended. The caller also gets the failure while the alert is still open.
  await vi.waitFor(() => expect(onDone).toHaveBeenCalledExactlyOnceWith(fail(failure)))
  if (text) await expect.element(alert).toHaveTextContent(text)
  else expect(alert.query()).toBeNull()
})

test('an expired session is told once, after what is open, and hands the buyer to the app', async () => {
  const host = walletHost()
  answerWith(http.post('*/api/mobile/login/aia', () => walletRefusal(0, 'jwt expired')))
  void tellFailure(refused('7', 'Thẻ đã hết hạn'))
  await expect.element(alert).toHaveTextContent('Thẻ đã hết hạn')
  // Both are told while the first alert is still open, so they have to wait for it and then share
  // one alert.
  const told = [tellFailure({ kind: 'sessionOver' }), tellFailure({ kind: 'sessionOver' })]
  await page.getByRole('button', { name: 'Đóng', exact: true }).last().click()
  await expect.element(alert).toHaveTextContent('Phiên làm việc hết hạn, bạn vui lòng đăng nhập lại.')
  // The host hears nothing until the user has closed the alert; after that it gets a single
  // `moveTo` for the two failures.
  expect(host.calls).toEqual([])
  await page.getByRole('button', { name: 'Đóng', exact: true }).last().click()
  await Promise.all(told)
  await vi.waitFor(() => expect(host.callsOf('moveTo')).toEqual([{ action: 'force_to_logout' }]))
})

test('a tap sends once while the page waits, and a page that was left hears nothing', async () => {
  walletHost()
  // Replaced as soon as the promise below is made, since its executor runs at once; the test can
  // then answer whenever it likes.
  let answer = (_: Result<string, WalletFailure>) => {}
  call.mockReturnValue(
    new Promise((resolve) => {
      answer = resolve
    }),
  )
  await next.click()
  await expect.element(page.getByRole('progressbar')).toBeVisible()
  // The element's own click fires immediately, without the checks that a locator's click waits
  // for.
  const button = next.element() as HTMLElement
  button.click()
  expect(call).toHaveBeenCalledOnce()

  rootNavigator.pop()
  answer(fail(refused('7', 'Thẻ đã hết hạn')))
  // One undefined is for the second tap, which sent nothing, the other for the first, whose answer
  // came after its page was popped.
  await vi.waitFor(() => expect(onDone.mock.calls).toEqual([[undefined], [undefined]]))
  expect(alert.query()).toBeNull()
})

test('a name is written as on a card once its word is done', async () => {
  walletHost()
  const field = page.getByLabelText('Họ tên trên thẻ', { exact: true })
  await field.click()
  // These steps leave the word in composition, as a Vietnamese keyboard does, and the field must
  // not rewrite it yet. Only `insertText` ends the composition, and then accents go and capitals
  // come.
  for (const text of ['n', 'ng', 'nguyê', 'nguyễn'])
    await cdp().send('Input.imeSetComposition', {
      text,
      selectionStart: text.length,
      selectionEnd: text.length,
    })
  await expect.element(field).toHaveValue('nguyễn')
  await cdp().send('Input.insertText', { text: 'nguyễn' })
  await expect.element(field).toHaveValue('NGUYEN')
})

test('amounts that may be meant stand ready, and stay when one is taken', async () => {
  walletHost()
  const field = page.getByLabelText('Số tiền', { exact: true })
  const suggested = () =>
    page
      .getByRole('listitem')
      .elements()
      .map(({ textContent }) => textContent)
  await field.click()
  await expect.poll(suggested).toEqual(['200.000', '500.000', '1.000.000'])
  await field.fill('12')
  // What was typed is followed by three, four and five zeros: 12 gives 12.000, 120.000 and
  // 1.200.000.
  await expect.poll(suggested).toEqual(['12.000', '120.000', '1.200.000'])
  await page.getByRole('button', { name: '1.200.000' }).click()
  await expect.element(field).toHaveValue('1.200.000')
  await expect.element(field).toHaveFocus()
  expect(suggested()).toHaveLength(3)
})

test('the code of an SMS is filled in and submitted once', async () => {
  // The first answer fills the cells and makes the field ask again; the second is the same code,
  // which ends the listening. So '654321' is never fetched, and two calls are registered in all.
  const codes = ['123456', '123456', '654321']
  const host = walletHost({
    '/channel/tirsel.plugin': {
      'device:registerOtpIncoming': () => codes.shift(),
      'device:unregisterOtpIncoming': null,
    },
  })
  const onSubmit = vi.fn()
  void rootNavigator.push(<CodePage onSubmit={onSubmit} />)
  await expect.element(page.getByLabelText('Mã xác thực')).toHaveValue('123456')
  rootNavigator.pop()
  // Popping the page unmounts the cells, and their cleanup tells the host to stop.
  await vi.waitFor(() => expect(host.callsOf('device:unregisterOtpIncoming')).toHaveLength(1))
  // A phone that tells the same one again has no other.
  expect(onSubmit.mock.calls).toEqual([['123456']])
  expect(host.callsOf('device:registerOtpIncoming')).toEqual([{ codeLength: 6 }, { codeLength: 6 }])
})

/**
 * No length is passed, so the cells use their default of 6, the `codeLength` expected above.
 */
function CodePage({ onSubmit }: { onSubmit: (code: string) => void }) {
  const [code, setCode] = useState('')
  return <CodeCells value={code} onChange={setCode} onSubmit={onSubmit} />
}

test('a lost connection is told until it is back', async () => {
  const host = walletHost({ '/connectivity': { check: 'wifi' } })
  void rootNavigator.push(<OnlinePage />)
  // The change is sent only after the page has asked for the connection, which shows that it is
  // mounted.
  await vi.waitFor(() => expect(host.callsOf('check')).toHaveLength(1))
  await host.call('/connectivity_status', 'changed', 'none')
  await expect.element(alert).toHaveTextContent('Kiểm tra kết nối mạng và thử lại bạn nhé.')
  // Nobody taps here: the alert has to go by itself when the connection returns.
  await host.call('/connectivity_status', 'changed', 'mobile')
  await expect.element(alert).not.toBeInTheDocument()
})

function OnlinePage() {
  useNetworkNotice()
  return <p>Xác nhận giao dịch</p>
}

test('turning away from a question is no answer', async () => {
  walletHost()
  const answers: unknown[] = []
  // Undefined stands for leaving by "back". The answer is then undefined and not false, so a
  // caller can tell turning away from a refusal.
  for (const answer of ['Đồng ý', 'Bỏ qua', undefined]) {
    const asked = askUser({ message: 'Bạn muốn đăng xuất khỏi tài khoản này?' })
    if (answer) await page.getByRole('button', { name: answer }).click()
    else rootNavigator.back()
    answers.push(await asked)
  }
  expect(answers).toEqual([true, false, undefined])
})

test('a failed transaction can be tried again, an unknown one cannot', async () => {
  walletHost()
  const onRetry = vi.fn()
  const result = { amount: 1_500_000, transactionId: 'TUD123', onRetry, onHome: () => rootNavigator.pop() }
  void rootNavigator.push(<ResultPage {...result} status="failure" title="Nạp tiền thất bại!" />)
  await expect.element(page.getByText('1.500.000đ')).toBeVisible()
  // Only the digits of 'TUD123' are expected, and `exact` keeps a longer text that contains them
  // from matching.
  await expect.element(page.getByText('123', { exact: true })).toBeVisible()
  await page.getByRole('button', { name: 'Thực hiện lại' }).click()
  expect(onRetry).toHaveBeenCalledOnce()
  rootNavigator.back()
  // `onRetry` is passed here too, so it is the status alone that takes the button away. Without a
  // title the page shows one of its own.
  void rootNavigator.push(<ResultPage {...result} status="unknown" />)
  await expect.element(page.getByText('Giao dịch đang chờ xử lý!')).toBeVisible()
  await expect.element(page.getByRole('button', { name: 'Thực hiện lại' })).not.toBeInTheDocument()
})
