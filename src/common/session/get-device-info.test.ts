/*
 * Checks which source wins for each part of the device: what the session already holds, then the
 * user agent, and for a missing udid the host's answer.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import { getDeviceInfo } from './get-device-info'
import { DeviceInfo } from './host-records'
import { session } from './session'

afterEach(() => {
  // The session outlives a test; a record left here would win over the next user agent.
  session.device.update(undefined)
  vi.unstubAllGlobals()
})

const android =
  'Mozilla/5.0 (Linux; Android 13; SM-S901B Build/TP1A.220624.014; wv) AppleWebKit/537.36 Chrome/111.0.0.0 Mobile'

// The second agent names its model K, which counts as no model; in the third, 16_4_1 becomes
// 16.4.1.
test.each([
  [android, { os: 'Android', osVersion: '13', model: 'SM-S901B', brand: undefined }],
  [
    'Mozilla/5.0 (Linux; Android 10; K) AppleWebKit/537.36',
    { os: 'Android', osVersion: '10', model: undefined },
  ],
  [
    'Mozilla/5.0 (iPhone; CPU iPhone OS 16_4_1 like Mac OS X) AppleWebKit/605.1.15',
    { os: 'iOS', osVersion: '16.4.1', model: 'iPhone', brand: 'Apple' },
  ],
  ['Something else', { os: undefined, osVersion: undefined }],
])('reads the device from the user agent %s', async (userAgent, device) => {
  vi.stubGlobal('navigator', { userAgent })
  fakeHost({ '/native': { actionGetUDID: 'phone-1' } })
  expect(await getDeviceInfo()).toMatchObject({ ...device, udid: 'phone-1' })
})

test("what the host's route told goes first", async () => {
  vi.stubGlobal('navigator', { userAgent: android })
  // Without an osVersion here, 13 has to come from the agent; the udid is told, so the host isn't
  // asked.
  session.device.update(DeviceInfo.read({ appVersion: '9.1', model: 'Galaxy S22', udid: 'phone-2' }))
  const told = { appVersion: '9.1', model: 'Galaxy S22', osVersion: '13', udid: 'phone-2' }
  expect(await getDeviceInfo()).toMatchObject(told)
})
