/*
 * These tests run the code check, the card marks and the card texts against faked HTTP answers,
 * and read the recorded requests to see what was really sent. The first walks one CodeCheck
 * through its steps with a clock set by hand; the second turns marks while the service accepts,
 * refuses or drops the call. The rest compare the dialled or texted link of a card with the texts
 * offered for sending. Handlers added later within a test take over from the earlier ones, so the
 * order of the steps matters.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { finalUser } from '@/common/session/final-user'
import { fakeHost } from '@/platform/host/fake-host'
import { Cards } from '../../base/orders/card-meta-data'
import { topUpWithCard } from '../../base/orders/top-up-with-card'
import { CardOrder } from './card-codes-api'
import { CardMarks } from './card-marks'
import { codesToCopy, textsToSend } from './card-texts'
import { CodeCheck } from './code-check'

/**
 * The service wraps its answers: status 1 carries `data`, and status 0 carries a message that ends
 * up before the buyer.
 */
const good = (data?: unknown) => HttpResponse.json({ error: { status: 1 }, data })
const refused = (message: string) => HttpResponse.json({ error: { status: 0, message } })

// Without this token, requesting a code, fetching cards and turning a mark all return early and
// send nothing.
beforeEach(() =>
  finalUser.update((state) => ({ ...state, user: { userStatus: 'Linked', tirselUserToken: 'u' } })),
)
afterEach(() => vi.useRealTimers())

test('a wrong code can be typed again; one whose time is over costs another SMS', async () => {
  // Only Date is faked, so real timers still drive the faked network. From 0, a ttl of 120 gives a
  // deadline of 120000.
  vi.useFakeTimers({ toFake: ['Date'], now: 0 })
  const { requests, add } = answerWith(
    http.get('*/otp/:id', () => good({ key: 'second', ttl: 60 })),
    http.post('*/otp/:id', () => refused('Mã OTP không đúng.')),
  )
  // The slashes in the id check that it is escaped into a single path segment, as the last
  // expectation of this test shows.
  const check = new CodeCheck('a/../b', { key: 'first', ttl: 120 })
  const passed = vi.fn()
  check.passed.listen(passed)

  await check.submit('111111')
  expect(check.state).toMatchObject({ step: 'wrong', message: 'Mã OTP không đúng.' })
  await check.tryAgain()
  // Going from `wrong` back to `typing` keeps the same code, so the first POST is still the only
  // request.
  expect([check.state.step, requests.length]).toEqual(['typing', 1])

  vi.setSystemTime(120_000)
  check.end()
  expect(check.state.message).toBe('Thời gian nhập mã OTP đã hết.\nVui lòng nhập mã trong thời hạn 2 phút.')
  // The failed request must lead back to `late`, where the buyer can ask once more.
  add(http.get('*/otp/:id', () => HttpResponse.error(), { once: true }))
  await check.tryAgain()
  expect(check.state.step).toBe('late')
  // The first call moves to `requesting` before it waits, so the second finds another step and
  // sends nothing. The new deadline is 120000 + 60 × 1000 = 180000.
  await Promise.all([check.tryAgain(), check.tryAgain()])
  expect(check.state).toEqual({ step: 'typing', deadline: 180_000, message: '' })

  // The time that ends during a check counts only if the code was wrong.
  const last = check.submit('222222')
  // Dropped, because the step is already `checking`; 333333 is therefore missing from the requests
  // below.
  void check.submit('333333')
  vi.setSystemTime(180_000)
  check.end()
  expect(check.state.step).toBe('checking')
  await last
  // `end` left the running check alone; `submit` compares the clock with the deadline itself once
  // the code is refused.
  expect(check.state.step).toBe('late')

  await check.tryAgain()
  add(http.post('*/otp/:id', () => good({ _id: 'a', cards: [{ pin: '1' }] })))
  await check.submit('444444')
  expect(passed).toHaveBeenCalledWith(
    expect.objectContaining({ cards: [expect.objectContaining({ pin: '1' })] }),
  )
  expect(requests.map(({ method, body }) => [method, body])).toEqual([
    ['POST', { key: 'first', token: '111111' }],
    ['GET', undefined],
    ['GET', undefined],
    ['POST', { key: 'second', token: '222222' }],
    ['GET', undefined],
    ['POST', { key: 'second', token: '444444' }],
  ])
  expect(new Set(requests.map(({ url }) => new URL(url).pathname))).toEqual(
    new Set(['/sales/v2/orders/otp/a%2F..%2Fb']),
  )
})

test('a mark stands only when the service has set it; after a lost answer the order tells', async () => {
  const { requests, add } = answerWith(http.post('*/mark_used_card', () => good()))
  const order = CardOrder.make({
    id: 'OH1',
    cards: [Cards.make({ serialId: 'a' }), Cards.make({ serialId: 'b', isUsed: true })],
  })
  const marks = new CardMarks(order)
  const told: string[] = []
  marks.failed.listen((message) => told.push(message))
  const used = () => marks.state.map(({ isUsed }) => isUsed ?? false)

  // The second call finds place 0 still being turned and returns, so one request is sent and the
  // mark isn't turned back.
  await Promise.all([marks.turn(0), marks.turn(0)])
  expect([used(), requests.length]).toEqual([[true, true], 1])
  add(http.post('*/mark_used_card', () => refused('Thẻ đã khóa'), { once: true }))
  await marks.turn(1)
  expect([used(), told]).toEqual([[true, true], ['Thẻ đã khóa']])

  add(http.post('*/mark_used_card', () => HttpResponse.error()))
  add(http.get('*/history/OH1', () => good({ metadata: { cards: [{ serialId: 'b', isUsed: false }] } })))
  await marks.turn(1)
  // The order shows `b` as unused where it was used before, so the lost call did act: the mark
  // follows and no message is added.
  expect([used(), told.length]).toEqual([[true, false], 1])
  // The order that is looked up has no card `a`, so its mark stays as it was and the buyer is
  // asked to check.
  await marks.turn(0)
  expect(used()).toEqual([true, false])
  expect(told[1]).toMatch(/Chưa rõ/)
})

const card = Cards.make({ pin: '123', serial: '9', price: 50_000 })

// Columns are category, provider, the link that is launched and the syntax that is shown. Where
// the link is undefined, nothing may be launched and no second text offered.
test.each([
  ['scratch-card', 'Viettel', 'tel:*100*123%23', '*100*123#'],
  ['data-card', 'Viettel', 'tel:*191*68*123%23', '*191*68*123#'],
  ['data-card', 'Vinaphone', 'sms:1558?&body=DK%20%5Btengoi%5D%20123', 'DK [tengoi] 123'],
  ['data-card', 'Mobifone', 'sms:999?&body=DK%20QT%20123', 'DK QT 123'],
  ['data-card', 'Gmobile', undefined, undefined],
  ['game-card', 'Viettel', undefined, undefined],
])('a %s of %s is used by %s', async (category, provider, link, syntax) => {
  const host = fakeHost({ '/launcher': { launch: true } })
  await topUpWithCard({ category, provider, pin: '123' })
  expect(host.callsOf('launch')).toEqual(link ? [[{ url: link }]] : [])
  const texts = textsToSend(CardOrder.make({ category, provider }), card)
  expect(texts[0]?.sent).toBe(
    `${category === 'game-card' ? 'Nhà phát hành' : 'Nhà mạng'}: ${provider}\nMã thẻ: 123\nSố Seri: 9${syntax ? `\nCú pháp: ${syntax}` : ''}`,
  )
  expect(texts[1]?.sent).toBe(syntax)
})

test('all codes are copied line by line', () => {
  // The last line ends with a line break too.
  expect(codesToCopy([card, card])).toBe('•PIN:123-SN:9-50.000đ\n•PIN:123-SN:9-50.000đ\n')
})
