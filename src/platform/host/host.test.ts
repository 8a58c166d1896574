import { expect, test, vi } from 'vitest'
import { fakeHost } from './fake-host'
import { anyChannel, connectHost, disconnectHost, unclaimedAnswers } from './host'

const shop = anyChannel('/shop')

test('tells an answer, an error and an unknown method apart', async () => {
  fakeHost({
    '/shop': {
      price: (argument: unknown) => [argument, 12345678901234567890n],
      nothing: undefined,
      broken: () => {
        throw new Error('no network')
      },
    },
  })
  expect(await shop.call('price', [{ id: 1 }])).toEqual({
    ok: true,
    value: [[{ id: 1 }], 12345678901234567890n],
  })
  expect(await shop.call('nothing')).toEqual({ ok: true, value: null })
  expect(await shop.call('broken')).toMatchObject({
    failure: { kind: 'hostError', code: 'error', message: 'Error: no network' },
  })
  expect(await shop.call('unheardOf')).toEqual({ ok: false, failure: { kind: 'notImplemented' } })
})

test('a call with a time limit fails without an answer, and one that comes late is nobody’s', async () => {
  disconnectHost()
  const heard = vi.fn()
  const stop = unclaimedAnswers.listen(heard)
  const { sent, port, answer } = openPort()
  connectHost(port)
  expect(await shop.call('price', null, { timeLimit: 10 })).toMatchObject({ failure: { code: 'timeout' } })
  await vi.waitFor(() => expect(sent).toHaveLength(1))
  answer({ id: sent[0]?.id, answer: { value: 1 } })
  const next = shop.call('price')
  await vi.waitFor(() => expect(sent).toHaveLength(2))
  answer({ id: sent[1]?.id, answer: { value: 2 } })
  expect(await next).toEqual({ ok: true, value: 2 })
  expect(heard).not.toHaveBeenCalled()
  stop()
})

/** The messages that the module sends through a port, and a way to answer. */
function openPort() {
  const { port1, port2 } = new MessageChannel()
  const sent: { id: string; method: string }[] = []
  port1.onmessage = ({ data }) => sent.push(JSON.parse(data))
  return { sent, port: port2, answer: (message: object) => port1.postMessage(JSON.stringify(message)) }
}

test('calls wait for the host, keep their order, and are answered in any order, also by a new port', async () => {
  disconnectHost()
  const first = openPort()
  const answers = ['a', 'b', 'c'].map((method) => shop.call(method))
  connectHost(first.port)
  await vi.waitFor(() => expect(first.sent.map(({ method }) => method)).toEqual(['a', 'b', 'c']))

  const [a, b, c] = first.sent.map(({ id }) => id)
  first.answer({ id: c, answer: { value: 3 } })
  await answers[2]
  const second = openPort()
  connectHost(second.port)
  second.answer({ id: b, answer: { value: 2 } })
  second.answer({ id: a, answer: { value: 1 } })
  expect(await Promise.all(answers)).toEqual([1, 2, 3].map((value) => ({ ok: true, value })))
})

test('an answer to a call that was made before the module was loaded anew finds its listener', async () => {
  disconnectHost()
  const { port, answer } = openPort()
  const heard = vi.fn()
  unclaimedAnswers.listen(heard)
  connectHost(port)
  answer({ nonsense: true })
  answer({ id: 'before-1', channel: '/shop', method: 'pay', answer: { value: 'paid' } })
  await vi.waitFor(() => expect(heard).toHaveBeenCalled())
  expect(heard.mock.calls).toEqual([
    [{ channel: '/shop', method: 'pay', answer: { ok: true, value: 'paid' } }],
  ])
  const late = vi.fn()
  unclaimedAnswers.listen(late)
  expect(late.mock.calls).toEqual(heard.mock.calls)
})

test('the host reaches every listener and gets the first answer', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const host = fakeHost()
  expect(await host.call('/shop', 'open')).toEqual({ notImplemented: true })

  const heard = vi.fn()
  const stops = [
    shop.listen('open', heard),
    shop.listen('open', () => {
      throw new Error('a fault')
    }),
  ]
  expect(await host.call('/shop', 'open', 1)).toMatchObject({ error: { message: 'Error: a fault' } })
  stops.push(
    shop.listen('open', async () => 'late'),
    shop.listen('open', () => 'second'),
  )
  expect(await host.call('/shop', 'open', 2)).toEqual({ value: 'late' })
  expect(heard.mock.calls).toEqual([[1], [2]])

  for (const stop of stops) stop()
  expect(await host.call('/shop', 'open')).toEqual({ notImplemented: true })
})
