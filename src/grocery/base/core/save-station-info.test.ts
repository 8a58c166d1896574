import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { GrelbyStationInfo, UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { chosenStation, selectedRegionId, stationCode } from './chosen-station'
import { isIgnoreSyncStation } from './ignore-sync-station'
import { regionChanged, saveStationInfo } from './save-station-info'

// The features are none of this test's business.
vi.mock('./start-features', () => ({ startFeatures: () => Promise.resolve() }))

beforeEach(() => {
  chosenStation.update({ stationCode: '', selectedRegionId: '' })
  session.user.update(UserInfo.make({ accessToken: 'token' }))
  session.grelbyStation.update(GrelbyStationInfo.make({ code: 'HN42', regionId: '1' }))
})

test.each([
  [{ station: { code: 'HN7', region_id: '1' } }, 'HN7 1', 0],
  [{ station: { code: 'HCM1', region_id: '24' } }, 'HCM1 24', 1],
  [{ station: { code: 'HCM1', region_id: '24' }, clearProductSelectedOnRegionChanged: false }, 'HCM1 24', 0],
  [{ station: { region_id: '24' } }, ' 24', 1],
  [{ regionId: '24' }, 'HN42 24', 1],
  [{ stationCode: 'HN7' }, 'HN7 1', 0],
])('the buyer chooses %j', async (choice, place, changes) => {
  const host = fakeHost({ '/channel/og': { actionChooseGrelbyStation: null } })
  const heard = vi.fn()
  const stop = regionChanged.listen(heard)
  saveStationInfo(choice)
  await vi.waitFor(() => expect(host.callsOf('actionChooseGrelbyStation')).toHaveLength(1))
  stop()
  expect(`${stationCode()} ${selectedRegionId()}`).toBe(place)
  expect(heard).toHaveBeenCalledTimes(changes)
})

test('a station that the buyer insists on is kept with the account', async () => {
  fakeHost()
  const { requests } = answerWith(
    http.post('*/api/v2/config/station-code', () => HttpResponse.json({ code: 1 })),
  )
  expect(isIgnoreSyncStation()).toBe(false)
  saveStationInfo({ station: { code: 'HN7', region_id: '1' }, ignoreSyncStation: true })
  expect(isIgnoreSyncStation()).toBe(true)
  await vi.waitFor(() =>
    expect(requests[0]?.body).toMatchObject({ station_code: 'HN7', platform: 'Android' }),
  )
  saveStationInfo({ station: { code: 'HN8', region_id: '1' } })
  expect(isIgnoreSyncStation()).toBe(false)
})
