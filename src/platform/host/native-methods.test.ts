import { expect, onTestFinished, test, vi } from 'vitest'
import { fakeHost } from './fake-host'
import * as native from './native-methods'

const hostWith = (methods: Record<string, unknown>) => fakeHost({ '/native': methods })

test('passes one map in a list, and nothing where there is nothing to tell', async () => {
  const { calls } = hostWith({ actionShare: 'shared', actionLoginEvent: 1 })
  await native.actionCloseScreen()
  await native.actionGetUDID()
  expect(await native.actionShareZorvo('https://a.example')).toBe('shared')
  expect(await native.actionLoginZorvo('cart')).toBe(false)
  await native.actionVerifyPhone()
  expect(calls.map(({ method, argument }) => [method, argument])).toEqual([
    ['actionCloseScreen', [{ animated: true }]],
    ['actionGetUDID', null],
    [
      'actionShare',
      [{ shareUrl: 'https://a.example', option: null, title: null, desc: null, imageLink: null }],
    ],
    ['actionLoginEvent', [{ screenName: 'cart' }]],
    ['actionDeepLink', [{ url: 'https://zorvo.example/thong-tin-tai-khoan' }]],
  ])
})

test('two quick taps leave once; an app that doesn’t close the module is asked again', async () => {
  vi.useFakeTimers({ toFake: ['performance'] })
  onTestFinished(() => void vi.useRealTimers())
  const { callsOf } = hostWith({ actionCloseScreen: null })
  for (const _ of Array(5)) {
    vi.advanceTimersByTime(250)
    await native.actionCloseScreen()
  }
  expect(callsOf('actionCloseScreen')).toHaveLength(3)
})

test('tells nobody from a host that says nothing', async () => {
  hostWith({ actionGetUserInfo: undefined })
  expect(await native.actionGetZorvoUserInfo()).toBeNull()
  hostWith({})
  expect(await native.actionGetZorvoUserInfo()).toBeUndefined()
})
