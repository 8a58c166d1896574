import { afterEach, expect, test, vi } from 'vitest'
import { Bloc, type Handlers } from './bloc'
import { Cubit } from './cubit'
import { Signal } from './signal'

class Counter extends Cubit<{ count: number }> {
  override emit(next: { count: number }) {
    super.emit(next)
  }
}
const errors = vi.spyOn(console, 'error').mockImplementation(() => {})
afterEach(() => errors.mockClear())

test('tells each accepted state once, drops equal ones, but never the first that is emitted', () => {
  const counter = new Counter({ count: 0 })
  const heard: number[] = []
  const stop = counter.subscribe(({ count }) => heard.push(count))
  counter.update({ count: 0 })
  expect(heard).toEqual([])
  for (const count of [0, 0, 1, 1, 0]) counter.emit({ count })
  counter.update(({ count }) => ({ count: count + 5 }))
  stop()
  counter.emit({ count: 9 })
  expect(heard).toEqual([0, 1, 0, 5])
})

test('all listeners hear one order, also of what a listener emits', () => {
  const counter = new Counter({ count: 0 })
  const heard: string[] = []
  counter.subscribe(({ count }) => {
    heard.push(`a${count}`)
    if (count === 1) {
      counter.emit({ count: 2 })
      // Who comes now gets the present state, and not again what is still on its way.
      counter.subscribe((state) => heard.push(`c${state.count}`), { now: true })
    }
  })
  counter.subscribe(({ count }) => heard.push(`b${count}`))
  counter.emit({ count: 1 })
  counter.emit({ count: 3 })
  expect(heard).toEqual(['a1', 'c2', 'b1', 'a2', 'b2', 'a3', 'b3', 'c3'])
})

test('a listener that fails or leaves keeps nothing from the others', () => {
  const signal = new Signal<string>()
  const heard: string[] = []
  signal.listen(() => {
    leave()
    throw new Error('a fault')
  })
  const leave = signal.listen((word) => heard.push(`left: ${word}`))
  signal.listen((word) => heard.push(word))
  signal.send('một')
  signal.send('hai')
  expect(heard).toEqual(['một', 'hai'])
  expect(errors).toHaveBeenCalledTimes(2)
})

test('a disposed holder ignores what comes too late', () => {
  const counter = new Counter({ count: 0 })
  const listener = vi.fn()
  counter.subscribe(listener)
  counter.dispose()
  counter.emit({ count: 1 })
  counter.update({ count: 2 })
  expect(counter.state).toEqual({ count: 0 })
  expect(listener).not.toHaveBeenCalled()
})

type Step = { kind: 'walk'; name: string; time: number } | { kind: 'stumble' }

class Walk extends Bloc<Step, string> {
  protected override readonly queued: boolean

  constructor(queued: boolean) {
    super('')
    this.queued = queued
  }

  protected readonly on: Handlers<Step> = {
    walk: async ({ name, time }) => {
      this.emit(`${this.state}<${name}`)
      await new Promise((resolve) => setTimeout(resolve, time))
      this.emit(`${this.state}${name}>`)
    },
    stumble: () => {
      throw new Error('a fault')
    },
  }
}

test.each([
  [false, '<a<bb>a>'],
  [true, '<aa><bb>'],
])('events run side by side, or one after the other when queued (%s)', async (queued, steps) => {
  vi.useFakeTimers()
  const walk = new Walk(queued)
  const done = Promise.all([
    walk.add({ kind: 'walk', name: 'a', time: 20 }),
    walk.add({ kind: 'stumble' }),
    walk.add({ kind: 'walk', name: 'b', time: 10 }),
  ])
  await vi.advanceTimersByTimeAsync(40)
  await done
  expect(walk.state).toBe(steps)
  expect(errors).toHaveBeenCalledTimes(1)

  void walk.add({ kind: 'walk', name: 'c', time: 0 })
  walk.dispose()
  await vi.runAllTimersAsync()
  await walk.add({ kind: 'stumble' })
  expect(errors).toHaveBeenCalledTimes(1)
  vi.useRealTimers()
})
