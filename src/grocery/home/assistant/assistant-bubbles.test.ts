/*
 * Runs the notification loop on fake time and writes what is shown in each second as a string, one
 * letter for a message and a dash for nothing. The helper builds the bubbles on an answer and on
 * surroundings that a test can change while the loop runs.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { AssistantBubbles } from './assistant-bubbles'
import { AssistantEntity } from './assistant-entity'

/**
 * Mocks are moved above the imports, so the function they use has to be hoisted too.
 */
const track = vi.hoisted(() => vi.fn())
vi.mock('@/grocery/base/tracking/assistant-events', () => ({
  trackAssistantFloatingImpression: track,
  trackAssistantFloatingClick: track,
}))

beforeEach(() => {
  track.mockClear()
  vi.useFakeTimers()
  return () => vi.useRealTimers()
})

function start(more: object = {}) {
  // Each answer tells how much time is left by then.
  const fetch = (remaining_time: number) =>
    AssistantEntity.read({
      notifications: ['a', 'b', 'c'].map((message) => ({ message, type: 'offer', remaining_time })),
      ...more,
    })
  // Read through a closure, so restart can swap the answer beneath the running bubbles.
  let assistant = fetch(900)
  const home = { isLiveStreamShowing: false, isFree: true }
  const bubbles = new AssistantBubbles({
    getAssistant: () => assistant,
    isLiveStreamShowing: () => home.isLiveStreamShowing,
    isFree: () => home.isFree,
  })
  bubbles.restart()
  /** What is shown in each of the next seconds. */
  const watch = (seconds: number) =>
    Array.from({ length: seconds }, () => {
      // Read before the clock moves on: the first letter is what is shown already.
      const { isShown, notification } = bubbles.state
      vi.advanceTimersByTime(1000)
      return isShown ? notification?.message : '-'
    }).join('')
  const restart = () => {
    assistant = fetch(800)
    bubbles.restart()
  }
  return { bubbles, home, watch, restart }
}

test('each notification stays for a while, and after the last there is a pause', () => {
  const { watch } = start({ item_notification_interval: '2', loop_notification_interval: '3' })
  expect(watch(12)).toBe('aabbcc---aab')
  // The second round has shown a and b again, but each counts once until a restart.
  expect(track.mock.calls.map(([{ content }]) => content).join('')).toBe('abc')
})

test('without intervals it is 5 and 10 seconds', () => {
  const { watch } = start({ notifications: [{ message: 'a' }], item_notification_interval: 'x' })
  expect(watch(16)).toBe('aaaaa----------a')
})

test('a closed notification never comes back, and the next goes on after the pause', () => {
  const { bubbles, watch, restart } = start({ item_notification_interval: 1, loop_notification_interval: 2 })
  vi.advanceTimersByTime(1000)
  expect(bubbles.state.notification?.message).toBe('b')
  bubbles.onCloseCurrentNotification()
  // Closing b moves the index back from 2 to 1, which is c in the shortened list of a and c. So c
  // follows the pause of two seconds, not a.
  expect(watch(8)).toBe('--c--ac-')
  // The new answer has 800 seconds left instead of 900, and b is still known as closed.
  restart()
  expect(watch(4)).toBe('ac--')
})

test('the home’s own live stream needs no notification', () => {
  const notifications = [{ message: 'a', type: 'live_stream' }, { message: 'b' }]
  const { home, watch } = start({
    notifications,
    item_notification_interval: 1,
    loop_notification_interval: 1,
  })
  home.isLiveStreamShowing = true
  // The list is filtered only when a round starts, so this one still has a.
  expect(watch(3)).toBe('ab-')
  expect(watch(2)).toBe('b-')
  home.isLiveStreamShowing = false
  // The round of the first b began as the last watch ran out, before the flag changed; a returns
  // one round later.
  expect(watch(4)).toBe('b-ab')
})

test('a round that begins while there is no room goes by unseen', () => {
  const { home, watch } = start({ item_notification_interval: 1, loop_notification_interval: 1 })
  expect(watch(3)).toBe('abc')
  home.isFree = false
  expect(watch(2)).toBe('--')
  home.isFree = true
  // b and c pass hidden, then comes the pause, and a opens the next round.
  expect(watch(4)).toBe('---a')
})
