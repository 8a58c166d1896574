/*
 * Plays a WheelGame against a faked server and a clock that moves only when a test says so.
 * `newGame` builds the game from a server's answer and gathers what it tells about loads and ended
 * slots in one list, in order. Spins are started without awaiting them, then `pass` moves the
 * time, and only then is the outcome read: awaiting at once could hang, as the clock would stand
 * still. After a spin, `rest` comes before `release`, which lets the game go on.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { type SlotEnd, WheelGame, type WheelLoad } from './wheel-game'
import type { WheelKind } from './wheel-kind'
import { Wheel } from './wheel-records'

/**
 * The last sector of each wheel is its blank. The sale's is known by its value of 0; on the
 * missions' wheel the type decides, as the ticket there has the value 0 too and still wins.
 */
const sectors = {
  sale: [
    { id: '50', name: 'Giảm 50K', value: 50_000 },
    { name: 'Quà', value: 1 },
    { id: '0', name: 'Trượt', value: 0 },
  ],
  missions: [
    { id: 't', name: 'Vé', value: 0, type: 'TICKET' },
    { id: 'm', name: 'Trượt', value: 0, type: 'REWARD_MISSING' },
  ],
}
/**
 * Both slots have 600 seconds, longer than any test here lasts, so a slot ends only where a test
 * shortens it.
 */
const meta = { current_slot_id: 7, current_time_remain: 600, next_slot_id: 8, next_time_remain: 600 }
/**
 * `changes` replaces whole fields of `meta`: a new `config` takes the place of the old one and
 * isn't merged with it.
 */
const detail = (changes: object = {}, kind: WheelKind = 'sale') => ({
  meta: { ...meta, config: { last_turn: 2 }, ...changes },
  list: sectors[kind],
})
/**
 * Undefined data is left out of the JSON altogether, which is how a win without its prize is made.
 */
const answer = (data: unknown, status = 1) => HttpResponse.json({ status, data, message: 'Không được' })

let game: WheelGame
const newGame = (changes?: object, kind: WheelKind = 'sale') => {
  game = new WheelGame(kind, Wheel.read(detail(changes, kind)))
  const told: (WheelLoad | SlotEnd)[] = []
  game.loaded.listen((reason) => told.push(reason))
  game.slotEnded.listen((end) => told.push(end))
  return told
}
const loads = (data: () => unknown) => http.get('*/wheel/detail', () => answer(data()))
const winners = http.get('*/wheel/list-just-won', () => answer([]))
const spins = (respond: () => Response | Promise<Response>) => http.post('*/reward/winning', respond)

/** Lets time pass, and what was sent be answered meanwhile. */
async function pass(seconds: number): Promise<void> {
  // Time moves in halves of a second, so that answers can arrive between timers. `pass(5)`
  // advances ten times and goes round an eleventh time to settle what the last step has sent.
  for (let half = 0; half <= seconds * 2; half++) {
    // `setImmediate` isn't faked, so these turns of the real event loop let requests go on while
    // the clock stands still.
    for (let turn = 0; turn < 10; turn++) await new Promise((resolve) => setImmediate(resolve))
    if (half < seconds * 2) await vi.advanceTimersByTimeAsync(500)
  }
}

beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] }))
afterEach(() => {
  // Disposed while the fake clock is still in place, since the game's timers were set on it. A
  // test may have disposed of the game already, so doing it twice must do no harm.
  game.dispose()
  vi.useRealTimers()
})

const never = () => new Promise<Response>(() => {})
test.each<[string, WheelKind, () => Response | Promise<Response>, object, number]>([
  ['a prize', 'sale', () => answer(sectors.sale[0]), { kind: 'won', sector: 0 }, 0],
  ['a blank', 'sale', () => answer(sectors.sale[2]), { kind: 'lost', sector: 2 }, 0],
  ['nothing', 'sale', () => answer(undefined, 2), { kind: 'lost', sector: 2 }, 0],
  [
    'a prize that no sector shows',
    'sale',
    () => answer({ id: 'x', value: 9 }),
    { kind: 'won', sector: 2 },
    0,
  ],
  [
    'a ticket, which is worth no money',
    'missions',
    () => answer(sectors.missions[0]),
    { kind: 'won', sector: 0 },
    0,
  ],
  ['a miss', 'missions', () => answer(sectors.missions[1]), { kind: 'lost', sector: 1 }, 0],
  ['a refusal', 'sale', () => answer(undefined, 0), { kind: 'unknown', mayHaveWon: false }, 0],
  ['a win without its prize', 'sale', () => answer(undefined), { kind: 'unknown', mayHaveWon: true }, 0],
  ['no network', 'sale', () => HttpResponse.error(), { kind: 'unknown', mayHaveWon: true }, 0],
  ['no answer in time', 'sale', never, { kind: 'unknown', mayHaveWon: true }, 1],
  ['no answer in time', 'missions', never, { kind: 'unknown', mayHaveWon: true }, 0],
])('a spin brings %s (%s)', async (_, kind, respond, outcome, redeems) => {
  const { requests } = answerWith(
    winners,
    spins(respond),
    http.post('*/redeem-winning', () => answer(null)),
  )
  newGame({}, kind)
  const spin = game.spin()
  // Longer than the 3000 ms that a spin waits for its answer.
  await pass(5)
  // A prize that no sector shows is still won, although its outcome names sector 2, the blank.
  expect(await spin).toMatchObject(outcome)
  await pass(1)
  expect(requests.filter(({ url }) => url.endsWith('/reward/winning'))).toHaveLength(1)
  // Just the sale's spin that ran out of time claims its prize afterwards. A lost network doesn't
  // lead to it, nor does the missions' wheel.
  expect(requests.filter(({ url }) => url.endsWith('/redeem-winning'))).toHaveLength(redeems)
})

test('a turn is gone at once, whatever an older answer says, and the last one can’t be spent twice', async () => {
  const { requests } = answerWith(
    winners,
    loads(() => detail()),
    spins(() => answer(sectors.sale[0])),
  )
  newGame({ config: { last_turn: 1 } })
  // Asked before the spin, and its answer still speaks of 2 turns. The one turn is spent
  // meanwhile, so 0 must remain.
  const late = game.load('returned')
  const spin = game.spin()
  expect(await game.spin()).toBeUndefined()
  await pass(1)
  await Promise.all([late, spin])
  expect(game.state.wheel?.meta.player?.turns).toBe(0)
  game.rest()
  expect(await game.spin()).toBeUndefined()
  expect(requests.filter(({ method }) => method === 'POST')).toHaveLength(1)
})

test('after a spin without an answer nobody plays until the turns are known again', async () => {
  const { add } = answerWith(
    winners,
    http.get('*/wheel/detail', () => HttpResponse.error()),
    spins(() => HttpResponse.error()),
  )
  newGame({ config: { last_turn: 2 } })
  let failures = 0
  game.loadFailed.listen(() => failures++)
  const spin = game.spin()
  await pass(1)
  await spin
  game.rest()
  game.release('unknown')
  await pass(1)
  expect(game.canSpin).toBe(false)
  // The buyer has just read of it.
  expect(failures).toBe(0)

  add(loads(() => detail({ config: { last_turn: 2 } })))
  void game.catchUp()
  await pass(1)
  expect(game.canSpin).toBe(true)
  // The server's number counts: 2, and not the 1 that would be left after taking off the spin.
  expect(game.state.wheel.meta.player?.turns).toBe(2)
})

test('another buyer never sees the turns of the one before', async () => {
  answerWith(
    winners,
    http.get('*/wheel/detail', () => HttpResponse.error()),
  )
  session.user.update(UserInfo.read({ user_id: 'mai', access_token: 'mai' }))
  newGame()
  // The reload for the new buyer fails, so the old turns can be gone only if the game drops them
  // without waiting for an answer.
  session.user.update(UserInfo.read({ user_id: 'nam', access_token: 'nam' }))
  await pass(1)
  expect(game.state.wheel.meta.player).toBeUndefined()
})

test('a slot that ends during a spin is told once its result has been seen', async () => {
  answerWith(
    winners,
    loads(() => detail()),
    spins(() => answer(sectors.sale[0])),
  )
  // The next slot starts the moment this one ends, after 5 seconds. That falls within the 8 that
  // pass before the game rests, so the news has to be held back until `release`.
  const told = newGame({ current_time_remain: 5, next_time_remain: 5 })
  const spin = game.spin()
  await pass(8)
  const outcome = await spin
  game.rest()
  expect(told).toEqual([])
  game.release(outcome?.kind ?? 'lost')
  await pass(1)
  expect(told).toEqual(['nextOpens'])
  // Until the new slot is there, nobody spends a turn in the old one.
  expect(game.canSpin).toBe(false)
  void game.load('slotChanged')
  await pass(1)
  expect(game.canSpin).toBe(true)
})

test.each<[string, WheelKind, object, SlotEnd]>([
  ['the next one is later', 'sale', { next_time_remain: 90 }, 'nextWaits'],
  ['there is none', 'sale', { next_slot_id: 0 }, 'over'],
  ['the sales’ server leaves the next one out', 'sale', { next_slot_id: null }, 'nextWaits'],
  ['the missions’ server does', 'missions', { next_slot_id: null }, 'over'],
])('a slot ends, and %s', async (_, kind, changes, end) => {
  answerWith(winners)
  // This slot ends after 3 seconds, when a next one at 60 is still 57 away: it waits. An id of 0
  // means that none follows, while a null is read differently for each wheel.
  const told = newGame({ current_time_remain: 3, next_time_remain: 60, ...changes }, kind)
  await pass(10)
  expect(told).toEqual([end])
})

test('an open slot whose server tells no time left is asked for again, and not called over', async () => {
  const { requests } = answerWith(
    winners,
    loads(() => detail({ current_time_remain: 0 })),
  )
  const told = newGame({ current_time_remain: 0 })
  await pass(10)
  expect(new Set(told)).toEqual(new Set(['returned']))
  // Asking again must slow down: once every second would make about ten requests here.
  expect(requests.filter(({ url }) => url.endsWith('/detail')).length).toBeLessThan(5)
})

test('the next slot is asked for when it opens, ever less often while the server is behind', async () => {
  const waiting = { current_slot_id: 0, current_time_remain: 0, next_time_remain: 0 }
  const { requests } = answerWith(
    winners,
    loads(() => detail(waiting)),
  )
  newGame({ ...waiting, next_time_remain: 60 })
  await pass(59)
  expect(requests).toHaveLength(0)
  // Ends 16 seconds after the opening at 60. Asking every second would give about sixteen
  // requests; the growing pauses keep them between three and six.
  await pass(17)
  expect(requests.length).toBeGreaterThan(2)
  expect(requests.length).toBeLessThan(7)
})

test('winners are asked for again after a while when there are none', async () => {
  const { requests } = answerWith(winners)
  // The first request goes out at once and the next after 30 seconds, hence one at 29 and two at
  // 32. Disposing ends the round.
  newGame({ refresh_list_just_won: 30 })
  await pass(29)
  expect(requests).toHaveLength(1)
  await pass(3)
  expect(requests).toHaveLength(2)
  game.dispose()
  await pass(60)
  expect(requests).toHaveLength(2)
})
