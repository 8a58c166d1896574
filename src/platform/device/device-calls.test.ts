import { afterEach, expect, test, vi } from 'vitest'
import { fakeHost } from '../host/fake-host'
import { isAppInstalled } from './installed-apps'
import { showNotification } from './notifications'
import { shareToFacebook, shareToZalo } from './social-share'

afterEach(() => {
  vi.useRealTimers()
})

test.each([
  ['1', true],
  [1, true],
  ['0', false],
  [null, false],
  ['yes', false],
])('an app is installed when the host answers %o', async (answer, isInstalled) => {
  const host = fakeHost({ '/channel/main': { actionDetectAppInstalled: answer } })
  expect(await isAppInstalled('WendleApp')).toBe(isInstalled)
  expect(await isAppInstalled('Quilo', { isStationApp: true })).toBe(false)
  expect(host.calls.map(({ channel, argument }) => [channel, argument])).toEqual([
    ['/channel/main', [{ app_installed: 'wendleapp' }]],
    ['/station/channel/main', [{ app_installed: 'quilo' }]],
  ])
})

test('a share that fails answers why', async () => {
  const facebook_share = vi.fn(() => 'Success')
  const zalo_share = () => {
    throw new Error('Zalo is missing')
  }
  fakeHost({ clone_social_share: { facebook_share, zalo_share } })
  expect(await shareToFacebook('', 'https://zorvo.example/a')).toBe('Success')
  expect(facebook_share).toHaveBeenCalledWith({ msg: '', url: 'https://zorvo.example/a', isPartner: true })
  expect(await shareToZalo('Zorvo', '', 'https://zorvo.example/a')).toContain('Zalo is missing')
})

test('a reminder shows at once, or when its time has come', async () => {
  vi.useFakeTimers({ now: 1_000_000.5, toFake: ['Date'] })
  const host = fakeHost({ '/local_notifications': { initialize: true, show: null, schedule: null } })
  const film = {
    title: 'Mai',
    body: '20:15 Rạp Kim Mã',
    payload: 'https://zorvo.example/tien-ich/ve-xem-phim',
  }
  await showNotification({ ...film, delay: -5 })
  await showNotification({ ...film, delay: 60_000 })
  expect(host.calls.map(({ method }) => method)).toEqual(['initialize', 'show', 'initialize', 'schedule'])
  expect(host.callsOf('show')).toEqual([expect.objectContaining({ id: 0, ...film })])
  expect(host.callsOf('schedule')).toEqual([
    expect.objectContaining({
      id: 0,
      millisecondsSinceEpoch: 1_060_000,
      platformSpecifics: expect.objectContaining({ allowWhileIdle: false, importance: 3 }),
    }),
  ])
})
