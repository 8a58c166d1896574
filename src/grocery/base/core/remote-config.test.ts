import { expect, test, vi } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import { remoteConfig } from './remote-config'

test('reads numbers however the host writes them, and waits two seconds at most', async () => {
  const values: Record<string, unknown> = { og_home: '24', og_listing: 3, og_home_widget: true }
  const host = fakeHost({
    '/channel/main': {
      actionABTest: (argument: unknown) => {
        const key = JSON.stringify(argument).split('"')[3] ?? ''
        return key in values ? { value: values[key] } : new Promise(() => {})
      },
    },
  })
  expect(
    await Promise.all([remoteConfig('home'), remoteConfig('listing'), remoteConfig('homeWidget')]),
  ).toEqual([24, 3, 0])
  expect(await remoteConfig('home')).toBe(24)
  expect(host.callsOf('actionABTest')).toHaveLength(3)

  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const late = remoteConfig('collection')
  vi.advanceTimersByTime(2000)
  vi.useRealTimers()
  expect(await late).toBe(0)
})
