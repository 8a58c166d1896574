/*
 * Checks the game's logic without a page: what the play button decides, when the sounds come on,
 * how a turn is spent and how the winners are fetched. Fake answers stand in for the server, and
 * the requests they record show how often and with what query it was asked. eggGame and eggSounds
 * are shared by the whole module, so the tests bring them to a known state by loading or silencing
 * first.
 */
import { HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import { preferences } from '@/platform/storage/preferences'
import { eggGame, nextStep } from './egg-game'
import { GameConfig } from './game-api'
import { beginWithSounds, eggSounds } from './game-files'
import { Winners } from './kit/winners'
import { EggTurn } from './play/egg-turn'

beforeEach(() => {
  fakeHost()
  // Only these two are faked, so promises and requests run as usual. While timers are faked,
  // vi.waitFor moves them on by itself at each try.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
})
afterEach(() => vi.useRealTimers())

const good = (data: unknown) => HttpResponse.json({ error: { status: 1 }, data })
const isOn = { isActive: true, isActiveTime: true }
const word = { message: 'Hết lượt rồi', mesageTitle: 'Ồ!', messageType: 'het_luot' }

// Each row gives the raw answer, read by GameConfig first so that "mesageTitle" becomes title. An
// empty title makes the word incomplete, so a buyer with two turns plays on.
test.each([
  ['turns are left', { turn: 2, gameConfig: isOn }, 'play'],
  ['the server says only half a word', { ...word, mesageTitle: '', turn: 2, gameConfig: isOn }, 'play'],
  [
    'the server says something although turns are left',
    { ...word, turn: 2, gameConfig: isOn },
    { message: 'Hết lượt rồi', title: 'Ồ!', kind: 'het_luot' },
  ],
  [
    'no turns are left, and no word for it',
    { turn: 0, gameConfig: isOn },
    { message: 'Bạn đã hết lượt chơi.', kind: 'het_luot' },
  ],
  [
    'the time is over',
    { turn: 2, gameConfig: { isActive: true, isActiveTime: false } },
    { message: 'Chương trình chưa mở hoặc đã kết thúc.' },
  ],
])('when %s', (_, config, step) => {
  expect(nextStep(GameConfig.read(config))).toEqual(step)
})

test('only the first game on a phone switches the sounds on', () => {
  // There is only a toggle, so it is pressed just when the sounds are on.
  const silence = () => eggSounds.state && eggSounds.toggle()
  silence()
  beginWithSounds()
  expect(eggSounds.state).toBe(true)
  preferences.set('last_version_egg_beater_v1', '7')
  silence()
  beginWithSounds()
  expect(eggSounds.state).toBe(false)
})

/** A server with two turns, of which the next play spends one whatever becomes of its answer. */
function serve(play: () => Response) {
  let turn = 2
  const { requests } = answerWith(
    ...buyer,
    http.get('*/games/init', () => good({ turn, gameConfig: isOn })),
    http.get('*/games/play', () => {
      // Counted before the answer is made, so a lost answer costs a turn too and the next init
      // reports 1 instead of 2.
      turn--
      return play()
    }),
  )
  return () => requests.filter(({ url }) => url.endsWith('/games/play')).length
}

test('thirty hits break the egg in steps and spend one turn', async () => {
  const plays = serve(() => good({ isWin: false, turnLeft: 1, eventMsg: 'Phúc' }))
  await eggGame.load()
  const turn = new EggTurn()
  // A refused hit would put false in the list instead of a number. The cracks after hit n stand at
  // n - 1.
  const cracks = Array.from({ length: 30 }, () => turn.hit() && turn.state.cracks)
  expect([2, 3, 7, 12, 30].map((hits) => cracks[hits - 1])).toEqual([0, 1, 2, 3, 3])
  await vi.waitFor(() => expect(turn.state.result).toMatchObject({ isWin: false, eventMsg: 'Phúc' }))
  expect(turn.hit()).toBe(false)
  expect(plays()).toBe(1)
  expect(eggGame.state.config?.turn).toBe(1)
})

test.each([
  ['that is lost', () => HttpResponse.error(), /Chưa nhận được kết quả/],
  ['that tells nothing', () => good({}), /Chưa nhận được kết quả/],
  ['that refuses without a word', () => HttpResponse.json({ error: { status: 0 } }), /Đã có lỗi xảy ra/],
])('an answer %s is told, and the turns are looked up', async (_, answer, told) => {
  const plays = serve(answer)
  await eggGame.load()
  const turn = new EggTurn()
  for (let hits = 0; hits < 30; hits++) turn.hit()
  await vi.waitFor(() => expect(turn.state.failure).toMatch(told))
  // None of these answers carries turnLeft, so the 1 can only come from a second init.
  await vi.waitFor(() => expect(eggGame.state.config?.turn).toBe(1))
  expect(plays()).toBe(1)
})

test('winners follow one another, and a server without any is left in peace', async () => {
  const pages = [[], [{ id: 42, message: 'Mai' }], []]
  const { requests } = answerWith(
    ...buyer,
    http.get('*/games/honorlist', () => good(pages.shift() ?? [])),
  )
  // A request without a query leaves an empty string, while addresses of other services give
  // undefined and drop out.
  const asked = () => requests.flatMap(({ url }) => url.split('/honorlist')[1] ?? [])
  const winners = new Winners()
  await winners.next()
  // After an empty first page, 20 seconds bring no new request; the next 20 do. The last call
  // passes 42 as lastId, finds nobody newer and shows the known line again as round 2.
  await vi.advanceTimersByTimeAsync(20_000)
  expect(asked()).toEqual([''])
  await vi.advanceTimersByTimeAsync(20_000)
  await vi.waitFor(() => expect(winners.state).toEqual({ lines: ['Mai'], round: 1 }))
  await winners.next()
  expect(winners.state).toEqual({ lines: ['Mai'], round: 2 })
  expect(asked()).toEqual(['', '', '?lastId=42'])
  winners.dispose()
})
