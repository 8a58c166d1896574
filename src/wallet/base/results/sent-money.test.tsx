/*
 * Drives `moveMoney` in a real browser page with scripted answers, and checks when the buyer is
 * asked before sending again, which result appears and what pages remain open. `send` starts a
 * transaction and hands back its mocked `move`, so a test can tell whether it got past the
 * question. The tests share `word`, what the later lookup says, and the page entry for
 * `sent_money`; both the variable and the browser's storage are reset before each test.
 */
import home from 'sandbox/answers/wallet/home'
import { walletPhone } from 'sandbox/testing/wallet-phone'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { rootNavigator } from '@/platform/navigation/navigator'
import { Route } from '@/platform/navigation/route'
import { pause } from '@/platform/time/timer'
import type { CodeAnswer } from '../confirm/code-answer'
import { launched } from '../session/of-launch'
import { type PageType, pageEntries } from '../wallet-pages'
import { endOf, type MoneyEnd, type MoneyStatus } from './money-end'
import { type MoneyFlow, moveMoney } from './sent-money'
import { useSettled } from './use-settled'

/** What the service says of the money when it is asked. */
let word: MoneyStatus | undefined

const Result = ({ end }: { end?: MoneyEnd }) => (
  <h1>{useSettled(end ?? endOf('unknown', ''), async () => word).status}</h1>
)
const sentMoney = 'sent_money' as PageType
pageEntries.set(sentMoney, { load: async () => ({ default: Result }) })

// Only these timers are faked, and they keep running by themselves, so waiting and polling go on
// while a test can still jump ahead.
beforeEach(() => {
  word = undefined
  localStorage.clear()
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'], shouldAdvanceTime: true })
})
afterEach(() => void vi.useRealTimers())

const result = (status: MoneyStatus) => page.getByRole('heading', { name: status, exact: true })
const question = page.getByRole('heading', { name: 'Chuyển tiền lại?' })
const button = (name: string) => page.getByRole('button', { name, exact: true })

type Answer = CodeAnswer<MoneyEnd | undefined>
/**
 * Never resolves, so the step stays awaited and its note keeps the `unknown` it was given
 * beforehand.
 */
const silence = new Promise<Answer>(() => {})

/**
 * Runs unawaited, since `silence` would never let it finish. An answer without an `end` key, such
 * as an error, makes `move` return undefined, and no result is shown.
 */
const send = (answer: Answer | Promise<Answer>, purpose = 'to Hoa', id = purpose, isLeft = () => false) => {
  const move = vi.fn(async ({ sending }: MoneyFlow<MoneyEnd>) => {
    const told = await sending(endOf('unknown', id), async () => answer)
    return 'end' in told ? told.end : undefined
  })
  const resultOf = (end: MoneyEnd) => ({ page: sentMoney, args: { end } })
  void moveMoney({ purpose, action: 'Chuyển tiền', isLeft, resultOf, move })
  return move
}

// The last column says whether the same purpose is asked about again. `{ end: undefined }` has the
// key and so stays open, while `{ error }` lacks it and is settled at once.
test.each<[string, Answer | Promise<Answer>, MoneyStatus | undefined, boolean]>([
  ['is still awaited', silence, undefined, true],
  ['is unknown', { end: endOf('unknown', 'to Hoa') }, 'unknown', true],
  ['is unknown to who turned away at the bank', { end: undefined }, undefined, true],
  ['was seen', { end: endOf('success', 'to Hoa') }, 'success', false],
  ['never came, as the code was wrong', { error: 'Sai mã' }, undefined, false],
])('money whose end %s', async (_, answer, shown, isAsked) => {
  await walletPhone(home)
  const first = send(answer)
  await vi.waitFor(() => expect(first).toHaveBeenCalled())
  if (shown) await expect.element(result(shown)).toBeVisible()
  // Another purpose goes ahead without a question, even while the first is open; its error leaves
  // nothing open behind it.
  const other = send({ error: '' }, 'to Nam')
  await vi.waitFor(() => expect(other).toHaveBeenCalled())

  const again = send({ error: '' })
  if (!isAsked) return vi.waitFor(() => expect(again).toHaveBeenCalled())
  await expect.element(question).toBeVisible()
  expect(again).not.toHaveBeenCalled()
  await button('Xem lần trước').click()
  await expect.element(result('unknown')).toBeVisible()
  expect(again).not.toHaveBeenCalled()
})

test('an end that comes while the buyer is asked takes the place of the question', async () => {
  await walletPhone(home)
  // It is still being loaded when the question closes.
  pageEntries.set(sentMoney, { load: () => pause(50).then(() => ({ default: Result })) })
  let answer = (_: Answer) => {}
  const first = send(
    new Promise<Answer>((resolve) => {
      answer = resolve
    }),
  )
  await vi.waitFor(() => expect(first).toHaveBeenCalled())
  const confirmPage = new Route(<p>Xác nhận chuyển tiền</p>)
  void rootNavigator.pushRoute(confirmPage)
  // Counts as left once the result has closed the confirming page, so the second transaction
  // neither begins nor opens the earlier result on top.
  const again = send({ error: '' }, 'to Hoa', 'to Hoa', () => !rootNavigator.isOpen(confirmPage))
  await expect.element(question).toBeVisible()
  answer({ end: endOf('success', 'to Hoa') })
  await expect.element(result('success')).toBeVisible()
  expect(rootNavigator.state.map(({ name }) => name)).toEqual(['app_in_app_home', 'sent_money'])
  expect(again).not.toHaveBeenCalled()
})

test('an end that comes late leaves alone what the buyer is filling in by then, and is shown on the home', async () => {
  await walletPhone(home)
  let answer = (_: Answer) => {}
  let isLeft = false
  const first = send(new Promise<Answer>((resolve) => (answer = resolve)), 'to Hoa', 'to Hoa', () => isLeft)
  await vi.waitFor(() => expect(first).toHaveBeenCalled())
  // From here the end goes to `showLater`, which waits until the home is on top again.
  isLeft = true
  const form = new Route(<input aria-label="Số tiền" />)
  void rootNavigator.pushRoute(form)
  await page.getByLabelText('Số tiền').fill('50000')
  answer({ end: endOf('success', 'to Hoa') })
  // Gives a result that wrongly came at once the time to appear over the form.
  await vi.advanceTimersByTimeAsync(100)
  await expect.element(page.getByLabelText('Số tiền')).toHaveValue('50000')
  expect(rootNavigator.isTop(form)).toBe(true)
  rootNavigator.pop()
  await expect.element(result('success')).toBeVisible()
})

test('what was cut off by a reload is shown as the wallet opens, until the buyer knows of it', async () => {
  const { launch } = await walletPhone(home)
  send(silence)
  launched.send()
  // The note itself says only `unknown`, so the success on the page has to come from this lookup.
  word = 'success'
  launch()
  await expect.element(result('success')).toBeVisible()
  launch()
  await expect.poll(() => rootNavigator.state.map(({ name }) => name)).toEqual(['app_in_app_home'])
})

test('a service that is asked at once and says "failed" is believed only later', async () => {
  await walletPhone(home)
  word = 'failure'
  send({ end: endOf('unknown', 'to Hoa') })
  await expect.element(result('unknown')).toBeVisible()
  // A failure isn't accepted after 25 seconds but is by 55 (25 + 30), so the turning point lies
  // between them.
  await vi.advanceTimersByTimeAsync(25_000)
  await expect.element(result('unknown')).toBeVisible()
  await vi.advanceTimersByTimeAsync(30_000)
  await expect.element(result('failure')).toBeVisible()
})
