import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { DeviceInfo, GrelbyStationInfo, UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { chosenStation, getBaseUrlParams, updateHeader } from './chosen-station'
import { groceryAddresses } from './grocery-addresses'
import { groceryClient, groceryStatusClient, wholeGroceryClient } from './grocery-client'
import { loadHostHeaders } from './grocery-headers'

const Shop = record({ name: text() })
const path = 'https://grocery.zorvo.example/api/v1/shop'

beforeEach(() => {
  chosenStation.update({ stationCode: '', selectedRegionId: '' })
  session.user.update(UserInfo.make({ accessToken: 'token-1' }))
  session.device.update(DeviceInfo.make({ deviceId: 'phone', trackId: 'track' }))
  session.grelbyStation.update(GrelbyStationInfo.make({ code: 'HN42', regionId: '1' }))
})

const data = { name: 'Trạm Kim Mã' }
const clients = { code: groceryClient, status: groceryStatusClient, whole: wholeGroceryClient }

test.each<[answer: object | number, client: keyof typeof clients, outcome: unknown]>([
  [{ code: 1, data }, 'code', data],
  [{ code: '01', status: '0', data }, 'code', data],
  [{ code: 1 }, 'code', { name: '' }],
  [{ code: 'ok', data }, 'code', 'refused'],
  [{ status: '1', data }, 'code', 'refused'],
  [{ status: '1', data }, 'status', data],
  [{ status: '1', data: {} }, 'status', 'refused'],
  [[], 'code', 'refused'],
  [404, 'code', 'status'],
  [502, 'whole', 'status'],
])('the answer %j is read by its %s as %j', async (answer, client, outcome) => {
  answerWith(
    http.get(path, () =>
      typeof answer === 'number' ? HttpResponse.json({}, { status: answer }) : HttpResponse.json(answer),
    ),
  )
  const result = await clients[client].get('/shop', { as: Shop })
  expect(result.ok ? result.value : result.failure.kind).toEqual(outcome)
})

test('a refusal keeps its message and data', async () => {
  answerWith(http.post('*', () => HttpResponse.json({ code: -3, message: 'Hết hàng', data: { left: 2 } })))
  const answer = await groceryClient.post('/cart', {}, { base: groceryAddresses.OG_URL_V2() })
  expect(answer).toMatchObject({
    ok: false,
    failure: { kind: 'refused', code: '-3', message: 'Hết hàng', envelope: { data: { left: 2 } } },
  })
})

test('every request tells who and where the buyer is at that moment', async () => {
  const { requests } = answerWith(http.get('*', () => HttpResponse.json({ code: 1 })))
  const sent = async () => {
    await groceryClient.get('/shop')
    return requests.at(-1)?.headers
  }
  fakeHost({
    '/channel/main': {
      getMobileCarrier: 'Mạng di động',
      getDeviceInfoPlus: { 'os-version': 15, 'not a name': 'x' },
      getABTestConfig: () => new Promise(() => {}),
    },
  })
  const first = await sent()
  expect(first).toMatchObject({
    authorization: 'token-1',
    'device-id': 'phone',
    'track-id': 'track',
    'station-code': 'HN42',
    'region-id': '1',
    platform: 'Android',
    version: '7.6',
  })
  expect(first).not.toHaveProperty('c-c')

  void loadHostHeaders()
  session.user.update(undefined)
  updateHeader({ stationCode: 'HN7' })
  await vi.waitFor(async () =>
    expect(await sent()).toMatchObject({
      'c-c': encodeURIComponent('Mạng di động'),
      'os-version': '15',
      'station-code': 'HN7',
      'region-id': '1',
    }),
  )
  expect(await sent()).not.toHaveProperty('authorization')
})

test('the common parameters name the region of the host’s station, not the chosen one', () => {
  updateHeader({ stationCode: 'HN7', selectedRegionId: '24' })
  expect(getBaseUrlParams()).toEqual({
    station_code: 'HN7',
    region_id: '1',
    platform: 'Android',
    track_id: 'track',
    device_id: 'phone',
    version: '7.6',
  })
  expect(getBaseUrlParams({ ignoreRegionId: true })).not.toHaveProperty('region_id')
})
