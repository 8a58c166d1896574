import { afterEach, expect, test, vi } from 'vitest'
import { fakeHost } from '../host/fake-host'
import { connectHost } from '../host/host'
import { ok } from '../result/result'
import { geolocator } from './geolocator'

afterEach(() => {
  vi.useRealTimers()
})

test.each([
  [0, 'denied'],
  [1, 'deniedForever'],
  [2, 'whileInUse'],
  [3, 'always'],
  [4, 'denied'],
  [-1, 'denied'],
])('the permission %d is "%s"', async (code, permission) => {
  fakeHost({ '/geolocator': { checkPermission: code, requestPermission: code } })
  expect(await geolocator.checkPermission()).toEqual(ok(permission))
  expect(await geolocator.requestPermission()).toEqual(ok(permission))
})

test('reads a position, and refuses one without coordinates', async () => {
  const answers: Record<string, unknown> = { getCurrentPosition: { latitude: 21.03, longitude: 105.82 } }
  const host = fakeHost({ '/geolocator': answers })
  expect(await geolocator.getCurrentPosition()).toMatchObject({
    value: { latitude: 21.03, longitude: 105.82, altitude: 0, speedAccuracy: 0, isMocked: false },
  })
  answers.getCurrentPosition = { longitude: 105.82 }
  expect(await geolocator.getCurrentPosition()).toMatchObject({
    failure: { kind: 'unreadable', message: expect.stringContaining('the mandatory key `latitude`') },
  })
  expect(host.callsOf('getCurrentPosition')).toEqual([null, null])
})

test('gives up when no position comes in time', async () => {
  vi.useFakeTimers()
  const host = fakeHost({ '/geolocator': { getCurrentPosition: () => new Promise(() => {}) } })
  const position = geolocator.getCurrentPosition({ timeLimit: 15_000 })
  await vi.advanceTimersByTimeAsync(15_000)
  expect(await position).toMatchObject({ failure: { kind: 'timeout' } })
  expect(host.callsOf('getCurrentPosition')).toEqual([
    { accuracy: 4, distanceFilter: 0, timeInterval: 15_000 },
  ])
})

test.each([
  ['PERMISSION_DENIED', '', 'PermissionDeniedException', /^Access to the location .* by the user\.$/],
  ['PERMISSION_DENIED', 'Bị từ chối', 'PermissionDeniedException', /^Bị từ chối$/],
  ['LOCATION_SERVICES_DISABLED', '', 'LocationServiceDisabledException', /is disabled\.$/],
  ['toString', 'unknown', 'hostError', /^toString: unknown$/],
])('the native error %s "%s" is a %s', async (code, message, kind, text) => {
  const { port1, port2 } = new MessageChannel()
  port1.onmessage = ({ data }) => {
    const { id, channel, method } = JSON.parse(data)
    port1.postMessage(JSON.stringify({ id, channel, method, answer: { error: { code, message } } }))
  }
  connectHost(port2)
  const answer = { ok: false, failure: { kind, message: expect.stringMatching(text) } }
  expect(await geolocator.isLocationServiceEnabled()).toEqual(answer)
  port1.close()
})
