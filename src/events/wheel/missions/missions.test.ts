/*
 * These tests drive the missions cubit against a small fake server whose state each test sets,
 * after a first one that checks the letter rules on plain collections. The usual path is to load
 * the letters, change how the server behaves, then give or exchange and compare the outcome with
 * the number of orders that reached it. That number shows whether an action left in doubt was
 * looked up rather than repeated. The load has to come first, because the cubit compares the
 * letters it holds with those fetched later.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test } from 'vitest'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { LetterCollection } from '../base/letters'
import { heldLetters, isComplete, rowsOf } from './letter-rules'
import { missions } from './missions'

const letter = (id: number, text: string, row = 1) => ({ id, text, row })
const collectionOf = (letters: object[], pieces: object[] = []) =>
  LetterCollection.read({ id: 7, special_gift: { id: 99 }, collection: letters, collection_list: pieces })

test('the letters of a mixed answer stand in their rows, each with its own pieces', () => {
  // MUA, with id 1, stands in both rows and has two pieces; VUI has one and LÀ none. The pieces
  // come in another order than the letters.
  const collection = collectionOf(
    [letter(1, 'MUA'), letter(2, 'LÀ', 2), letter(3, 'VUI'), letter(1, 'MUA', 2)],
    [{ id: 3 }, { id: 1 }, { id: 1 }],
  )
  const texts = rowsOf(collection).map((row) => row.map(({ text }) => text))
  expect(texts).toEqual([
    ['MUA', 'VUI'],
    ['LÀ', 'MUA'],
  ])
  // MUA is held once, although it stands in two rows and has two pieces.
  expect(heldLetters(collection).map(({ text }) => text)).toEqual(['MUA', 'VUI'])
  // LÀ has no piece, so the set isn't complete. A collection without letters isn't complete
  // either.
  expect(isComplete(collection)).toBe(false)
  expect(isComplete(collectionOf([]))).toBe(false)
  expect(isComplete(collectionOf([letter(1, 'MUA')], [{ id: 1 }]))).toBe(true)
})

const piece = { id: 1, number: 'A1' }

/** A server that has the buyer's pieces, and can do what it is asked without its answer arriving, or be gone after that. */
function serve() {
  // The handlers read these fields at each request, so a test can change them after the load.
  const server = {
    pieces: [piece] as object[],
    isReachable: true,
    losesAnswers: false,
    breaksOff: false,
    sent: 0,
  }
  // The order matters: an unreachable server counts the request but changes nothing, while a lost
  // answer or a break comes after the pieces have changed. With `breaksOff`, the following
  // requests for the letters fail too.
  const act = (pieces: object[]) => () => {
    server.sent++
    if (!server.isReachable) return HttpResponse.error()
    server.pieces = pieces
    server.isReachable = !server.breaksOff
    return server.losesAnswers || server.breaksOff
      ? HttpResponse.error()
      : HttpResponse.json({ status: 1, message: 'Xong' })
  }
  answerWith(
    http.get('*/lucky-wheel/info/', () => {
      if (!server.isReachable) return HttpResponse.error()
      const collection = { id: 7, special_gift: { id: 99 }, collection: [letter(1, 'MUA')] }
      return HttpResponse.json({
        status: 1,
        data: { info: { collection: { ...collection, collection_list: server.pieces } } },
      })
    }),
    http.get('*/lucky-wheel/customer/missions', () => HttpResponse.json({ status: 1 })),
    http.post('*/lucky-wheel/customer/give-word', () => act(server.pieces.slice(1))()),
    http.post('*/lucky-wheel/customer/collection/union', act([{ id: 99, number: 'S1' }])),
  )
  return server
}

beforeEach(() => {
  fakeHost()
  session.user.update(UserInfo.read({ user_id: 'mai', access_token: 'mai' }))
})

/**
 * `letterRecord` is declared further down, which works because these functions run only inside the
 * tests.
 */
const actions = {
  give: () => missions.give({ ...letterRecord, text: 'MUA' }, { ...letterRecord, ...piece }, '0912345678'),
  exchange: () => missions.exchange(),
}
const letterRecord = { id: 1, row: 1, imgActive: '', imgInactive: '' }

test.each(['give', 'exchange'] as const)(
  '%s: what was done without an answer is found, not done again',
  async (name) => {
    const server = serve()
    await missions.load()
    // Set after the load, so that the cubit knows what the buyer had before.
    server.losesAnswers = true
    expect(await actions[name]()).toMatchObject({ isDone: true })
    expect(server.sent).toBe(1)
  },
)

test('of pieces without numbers, one is given', async () => {
  const server = serve()
  // Both pieces match on id and on the absent number, so only their count can tell: 2 before and 1
  // after means that the gift was made.
  server.pieces = [{ id: 1 }, { id: 1 }]
  await missions.load()
  server.losesAnswers = true
  const alike = { ...letterRecord, text: 'MUA' }
  expect(await missions.give(alike, alike, '0912345678')).toMatchObject({ isDone: true })
  expect(server).toMatchObject({ sent: 1, pieces: [{ id: 1 }] })
})

test('of a gift that was in doubt, the buyer learns whom it has reached', async () => {
  const server = serve()
  await missions.load()
  server.breaksOff = true
  expect(await actions.give()).toMatchObject({ isDone: false })
  server.isReachable = true

  // The key of a gift is its piece, not its phone number. This try therefore finds the earlier
  // one, sees the piece gone, and answers with the first number without sending.
  const other = missions.give({ ...letterRecord, text: 'MUA' }, { ...letterRecord, ...piece }, '0987654321')
  expect(await other).toEqual({ isDone: true, message: 'Đã tặng chữ thành công cho số 0912345678.' })
  expect(server.sent).toBe(1)
})

test('while nobody can tell whether a gift has arrived, it is not sent again', async () => {
  const server = serve()
  await missions.load()
  server.isReachable = false
  const failure = { isDone: false, message: 'Không có kết nối mạng. Vui lòng kiểm tra lại!' }
  expect(await actions.give()).toEqual(failure)
  // The second try asks for the letters first, and without them it sends nothing: the count stays
  // at 1.
  expect(await actions.give()).toEqual(failure)
  expect(server.sent).toBe(1)

  // It hadn't.
  server.isReachable = true
  // The first call finds the piece still there and sends the gift. The second comes while that is
  // going on and gets undefined, so the count goes from 1 to 2 and not to 3.
  const [first, second] = await Promise.all([actions.give(), actions.give()])
  expect([first, second]).toEqual([{ isDone: true, message: 'Xong' }, undefined])
  expect(server.sent).toBe(2)
})
