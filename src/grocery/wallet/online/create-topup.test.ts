/*
 * Checks that a top-up is never sent twice without the buyer's word when its answer gets lost. A
 * small fake server keeps the list of transactions made, answers both the creation and the history
 * from it, and can lose either answer. Each test runs top-ups through create, which takes stock
 * first as the page does, and then compares the outcome with the number of POST requests sent.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { preferences } from '@/platform/storage/preferences'
import { createTopup, lostTopups } from './create-topup'

const topup = {
  ...{ buyerPhoneNumber: '0901234567', buyerZorvoId: '1', topUpAmount: 50_000, topUpFee: 0 },
  ...{ isInstalledQuilo: false, isAddPhoneBook: false },
}

// The stored memory of lost top-ups would otherwise reach into the next test and turn its first
// try into a question.
beforeEach(() => {
  preferences.clear()
  // Only the timeouts are faked, so the waits between lookups can be skipped while promises and
  // requests run as usual.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
})
afterEach(() => void vi.useRealTimers())

/** A server that makes each transaction and, while `isSilent`, loses the answer. */
function serve({ appears = true, tells = true } = {}) {
  // One older transaction is there from the start, so finding just any entry in the history isn't
  // enough to pass.
  const server = {
    ...{ isSilent: true, tells: true, made: ['cũ'] },
    answer: undefined as (() => Response) | undefined,
  }
  const { requests } = answerWith(
    http.post('*/tirsel-transaction', () => {
      // Numbered by the length of the list: with 'cũ' alone the first is 'mới 1', the next 'mới
      // 2'. With appears off the list doesn't grow, and the number stays at 1.
      const code = `mới ${server.made.length}`
      if (appears) server.made.unshift(code)
      // A set answer wins over isSilent, but the transaction has been made by then.
      if (server.answer) return server.answer()
      return server.isSilent ? HttpResponse.error() : ogAnswer({ results: { OrderCode: code } })
    }),
    http.get('*/transaction-history', () =>
      server.tells
        ? ogAnswer({ results: { top_up_transactions: server.made.map((order_code) => ({ order_code })) } })
        : HttpResponse.error(),
    ),
  )
  // The history has to answer while stock is taken and may fall silent only afterwards. Hence
  // tells is applied once two requests have gone out, the stock and the creation.
  const create = async (topUpAmount = 50_000) => {
    lostTopups.takeStock()
    const answer = createTopup({ ...topup, topUpAmount })
    await vi.waitFor(() => expect(requests.length).toBeGreaterThan(1))
    server.tells = tells
    await vi.runAllTimersAsync()
    return answer
  }
  const sent = () => requests.filter(({ method }) => method === 'POST').length
  return { server, create, sent }
}

/**
 * An empty number means that the history didn't show the transaction.
 */
const lostAs = (number: string) => ({ ok: false, failure: { kind: 'lost', number } })
/** The buyer is asked first. */
const earlier = (number: string) => ({ ok: false, failure: { kind: 'earlier', number } })

test('a transaction whose answer got lost is found in the history', async () => {
  const { create, sent } = serve()
  expect(await create()).toMatchObject(lostAs('mới 1'))
  expect(sent()).toBe(1)
})

test.each([
  ['a success that names no transaction', () => ogAnswer({ results: {} })],
  ['an answer that says nothing', () => HttpResponse.json({})],
])('%s is looked up, too', async (_, answer) => {
  const { create, sent, server } = serve()
  server.answer = answer
  expect(await create()).toMatchObject(lostAs('mới 1'))
  expect(sent()).toBe(1)
})

test('as long as nobody knows, another one isn’t made without a question', async () => {
  const { create, sent, server } = serve({ tells: false })
  expect([await create(), await create()]).toMatchObject([lostAs(''), earlier('')])
  // Two tries, one POST: the second ended in a question before anything was sent.
  expect(sent()).toBe(1)
  // Another top-up isn't the one that is missed.
  server.isSilent = false
  // Lost top-ups are remembered by amount and buyer, here '50000 for 1', so '20000 for 1' is free
  // to go.
  expect(await create(20_000)).toMatchObject({ ok: true, value: { orderCode: 'mới 2' } })
  // Nor does it end the question.
  expect(await create()).toMatchObject(earlier(''))
  expect(sent()).toBe(2)
})

test('who has seen the one that was missed may want the same again', async () => {
  const { create, sent, server } = serve({ tells: false })
  await create()
  server.tells = true
  // The list shown contains 'mới 1', the one that was missed, which settles the question without
  // asking the buyer.
  await lostTopups.show(server.made)
  server.isSilent = false
  expect(await create()).toMatchObject({ ok: true, value: { orderCode: 'mới 2' } })
  expect(sent()).toBe(2)
})

test('one that never appeared is made again when the buyer says so', async () => {
  const { create, sent, server } = serve({ appears: false })
  expect(await create()).toMatchObject(lostAs(''))
  server.isSilent = false
  const sayYes = async () => {
    const asked = await create()
    expect(asked).toMatchObject(earlier(''))
    // Stands for the buyer's yes. It sends nothing itself; the next create does.
    if (!asked.ok && asked.failure.kind === 'earlier') asked.failure.settle()
  }
  await sayYes()
  server.answer = () => ogRefusal('Quá hạn mức')
  // The refused try made no top-up, so the question comes back and has to be answered a second
  // time.
  expect(await create()).toMatchObject({ failure: { kind: 'refused' } })
  // The yes was for one that is made.
  server.answer = undefined
  await sayYes()
  expect(await create()).toMatchObject({ ok: true, value: { orderCode: 'mới 1' } })
  // The lost one, the refused one and the one that succeeded; the tries that ended in a question
  // sent none.
  expect(sent()).toBe(3)
})

test('a refusal is certain', async () => {
  const { requests } = answerWith(
    http.post('*/tirsel-transaction', () => ogRefusal('Quá hạn mức')),
    http.get('*/transaction-history', () => ogAnswer({ results: { total: '0' } })),
  )
  lostTopups.takeStock()
  const refused = { ok: false, failure: { kind: 'refused', message: 'Quá hạn mức' } }
  expect([await createTopup(topup), await createTopup(topup)]).toMatchObject([refused, refused])
  // One request to take stock and two creations. A refusal starts no lookup, and the second try
  // isn't held back by a question.
  expect(requests).toHaveLength(3)
})
