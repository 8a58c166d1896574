/*
 * Checks in a browser that a link naming a station reaches its page whatever the server says about
 * that station. Each case answers the station-change request differently, then looks at the
 * navigator, the request's query, the resulting station and the number of notices.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { GrelbyStationInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { notices } from './notices'
import { chosenStation, stationCode } from './og-manager'
import { goToPage } from './og-router'

const station = { code: 'HN7', region_id: '1', full_address: '25 Láng Hạ' }
const notification = { description: 'Bạn đang mua hàng tại trạm HN7.' }

beforeEach(async () => {
  fakeHost()
  // With no chosen station, stationCode() gives the session's HN42, which is how the cases
  // recognise that nothing was changed.
  chosenStation.update({ stationCode: '', selectedRegionId: '' })
  session.grelbyStation.update(GrelbyStationInfo.make({ code: 'HN42', regionId: '1' }))
  rootNavigator.restart('')
  await render(<NavigatorView navigator={rootNavigator} />)
})

// The columns are the case's name, the server's answer, the station code expected afterwards and
// the number of notices.
test.each([
  ['a valid station', { code: 1, data: { station, notification } }, 'HN7', 1],
  [
    'stations to choose from, which nobody shows',
    { code: 1, data: { bottom_sheet: { stations: [{ station }] } } },
    'HN42',
    0,
  ],
  ['a refusal', { code: 0 }, 'HN42', 0],
])('goes on to the link’s page after %s', async (_, answer, code, told) => {
  const { requests } = answerWith(http.get('*/qestras/station-change', () => HttpResponse.json(answer)))
  const heard = vi.fn()
  const stop = notices.listen(heard)
  void goToPage('DeeplinkHandlerPage', {
    station: 'HN7',
    destination: { kind: 'page', page: 'blankPage', parameters: { url_params: 'a=1' } },
  })
  await expect.poll(() => rootNavigator.top?.name, { timeout: 10_000 }).toBe('blankPage')
  // The empty start page and blankPage: the handler page must not stay between them, or going back
  // would land on it.
  expect(rootNavigator.state).toHaveLength(2)
  stop()
  // Other parameters may be sent too; only these two are compared.
  expect(Object.fromEntries(new URL(requests[0]?.url ?? '').searchParams)).toMatchObject({
    url_station_code: 'HN7',
    url_params: 'a=1',
  })
  expect(stationCode()).toBe(code)
  expect(heard).toHaveBeenCalledTimes(told)
})
