import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { ZaloPayCallback } from '@/common/payment/partner-wallets'
import { TirselResult } from '@/common/payment/tirsel-result'
import { finalUser } from '@/common/session/final-user'
import { endOfMomo, endOfTirsel, endOfZaloPay, type HandOffEnd, type PaymentWord } from '../hand-off'
import { OrderResult } from './order-result'

beforeEach(() => {
  const user = { userStatus: 'Linked' as const, tirselMerchantToken: 'merchant' }
  finalUser.update({ id: 'OK', user, loadingCompletely: true })
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  return () => vi.useRealTimers()
})

const told = (status: string, maxReloadCount: number) => () =>
  HttpResponse.json({ error: { status: 1 }, data: { status, maxReloadCount, reloadInterval: 5 } })
const lost = () => HttpResponse.error()
const nothing = () => HttpResponse.json({ error: { status: 1 } })

/** Follows an order through these answers, and tells what was shown and announced after each. */
const follow = (...answers: (() => Response)[]) => followAfter({ zToken: 'Z1' }, ...answers)

async function followAfter(word: PaymentWord, ...answers: (() => Response)[]) {
  const { requests } = answerWith(
    http.post('*/payment/v3/checkouts/order', () => (answers[requests.length - 1] ?? lost)()),
  )
  const result = new OrderResult({ orderId: 'DG1', categoryId: 'topup', ...word })
  const announced: unknown[] = []
  result.statusChanged.listen(({ status }) => announced.push(status))
  result.load()
  const shown: unknown[] = []
  for (const [place] of answers.entries()) {
    await vi.advanceTimersByTimeAsync(place === 0 ? 1000 : 5000)
    await vi.waitFor(() => expect(requests).toHaveLength(place + 1))
    await vi.advanceTimersByTimeAsync(10)
    shown.push(result.state.order?.status ?? result.state.status)
  }
  return { result, requests, announced, shown }
}

test('an order is followed until the server has no more news; a lost answer changes nothing', async () => {
  const { result, requests, announced, shown } = await follow(
    told('inprogress', 3),
    lost,
    nothing,
    told('success', 0),
  )
  expect(shown).toEqual(['inprogress', 'inprogress', 'inprogress', 'success'])
  expect(announced).toEqual(['inprogress', 'success'])
  expect(requests[0]?.body).toMatchObject({ orderId: 'DG1', zToken: 'Z1' })
  await vi.advanceTimersByTimeAsync(60_000)
  expect(requests).toHaveLength(4)
  result.dispose()
})

test('without any answer it failed; an order whose page is left isn’t asked for again', async () => {
  expect((await follow(lost)).shown).toEqual(['failed'])
  expect((await follow(nothing)).shown).toEqual(['failed'])
  const { result, requests } = await follow(told('inprogress', 3))
  result.dispose()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(requests).toHaveLength(1)
})

const tirsel = (error_code: string) => endOfTirsel(TirselResult.read({ error_code }))
const zaloPay = (zpPaymentStatus: string) => endOfZaloPay(ZaloPayCallback.make({ zpPaymentStatus }))
const threeTimes = ['fail', 'fail', 'fail']

test.each<[string, HandOffEnd, string[], boolean]>([
  ['of a paid order is doubted: the service may hear of it late', tirsel('1'), ['fail', 'success'], true],
  ['of a paid order counts when it stays; the money is gone', tirsel('1'), threeTimes, false],
  ['of a payment that the e-wallet doesn’t know the end of', tirsel('480'), threeTimes, false],
  ['counts at once when the e-wallet says the same', tirsel('0'), ['fail'], true],
  ['counts at once when ZaloPay says the same', zaloPay('canceled'), ['fail'], true],
  ['after ZaloPay couldn’t be opened', zaloPay(''), threeTimes, false],
  ['after a code of MoMo’s that nobody knows', endOfMomo('zorvo://back?resultCode=1006'), threeTimes, false],
])('an early “fail” %s', async (_, end, statuses, isOver) => {
  const answers = statuses.map((status) => told(status, 0))
  const word = end.kind === 'ended' ? end.told : {}
  const { result, requests, announced, shown } = await followAfter(word, ...answers)
  expect(result.isOver).toBe(isOver)
  const last = statuses.at(-1)
  expect(shown).toEqual([...statuses.slice(1).map(() => 'loading'), last])
  expect(announced).toEqual([last])
  await vi.advanceTimersByTimeAsync(60_000)
  expect(requests).toHaveLength(statuses.length)
})

test('an order whose money was given back is over, though it was paid', async () => {
  const data = { status: 'fail', orderStatus: 'PAYMENTREFUND' }
  const refunded = () => HttpResponse.json({ error: { status: 1 }, data })
  const { result } = await followAfter({}, refunded, refunded, refunded)
  expect(result.isOver).toBe(true)
})

test('what ZaloPay tells after the buyer is back reaches the server as well', async () => {
  const { requests } = answerWith(http.post('*/payment/v3/checkouts/order', told('fail', 0)))
  let tell = (_: { zToken: string }) => {}
  const late = new Promise<{ zToken: string }>((resolve) => {
    tell = resolve
  })
  const result = new OrderResult({ orderId: 'DG1', categoryId: 'topup', late })
  result.load()
  await vi.advanceTimersByTimeAsync(1000)
  await vi.waitFor(() => expect(requests).toHaveLength(1))
  tell({ zToken: 'Z1' })
  await vi.waitFor(async () => {
    await vi.advanceTimersByTimeAsync(1)
    expect(requests.map(({ body }) => (body as { zToken?: string }).zToken)).toEqual([undefined, 'Z1'])
  })
  result.dispose()
})
