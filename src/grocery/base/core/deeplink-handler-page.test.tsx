/*
 * Follows a link of another station through the handler page to the page it asked for, with the
 * server's answer mocked. Every case must end on the blank page, whether the station is valid,
 * refused, chosen in the sheet or left as it was. What differs is the station in force afterwards
 * and whether a notice was sent.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { GrelbyStationInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { openPage } from '@/grocery/base/grocery-pages'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { chosenStation, stationCode } from './chosen-station'
import { GroceryStation } from './grocery-station'
import { notices } from './notices'

const station = { code: 'HN7', region_id: '1', full_address: '25 Láng Hạ' }
const notification = { description: 'Bạn đang mua hàng tại trạm HN7.' }

// With no chosen station, stationCode() falls back to the host's HN42. A result of HN42 therefore
// means that nothing was saved.
beforeEach(async () => {
  fakeHost()
  chosenStation.update({ stationCode: '', selectedRegionId: '' })
  session.grelbyStation.update(GrelbyStationInfo.make({ code: 'HN42', regionId: '1' }))
  rootNavigator.restart('')
  await render(<NavigatorView navigator={rootNavigator} />)
})

const openLink = () =>
  openPage('DeeplinkHandlerPage', {
    station: 'HN7',
    destination: { kind: 'page', page: 'blankPage', parameters: { url_params: 'a=1' } },
  })
/**
 * Polls, since the handler changes pages only after its request, and perhaps a sheet, has ended.
 */
const reach = (page: string) => expect.poll(() => rootNavigator.top?.name).toBe(page)

// The last two columns are the station afterwards and the number of notices: a refusal keeps HN42
// and tells nothing.
test.each([
  ['a valid station', { code: 1, data: { station, notification } }, 'HN7', 1],
  ['a refusal', { code: 0 }, 'HN42', 0],
])('goes on to the link’s page after %s', async (_, answer, code, told) => {
  const { requests } = answerWith(http.get('*/qestras/station-change', () => HttpResponse.json(answer)))
  const heard = vi.fn()
  const stop = notices.listen(heard)
  void openLink()
  await reach('blankPage')
  stop()
  // The start page and the link's page: the handler has been replaced, so going back doesn't lead
  // to it.
  expect(rootNavigator.state).toHaveLength(2)
  expect(Object.fromEntries(new URL(requests[0]?.url ?? '').searchParams)).toMatchObject({
    url_station_code: 'HN7',
    url_params: 'a=1',
  })
  expect(stationCode()).toBe(code)
  expect(heard).toHaveBeenCalledTimes(told)
})

test.each([
  ['chooses a station', GroceryStation.make({ code: 'HN7', regionId: '1' }), 'HN7'],
  ['turns back', undefined, 'HN42'],
])('goes on when the buyer %s', async (_, choice, code) => {
  // The station stands only inside the sheet's list, so it isn't taken over unless the buyer
  // chooses it.
  const data = { bottom_sheet: { stations: [{ station }] } }
  answerWith(http.get('*/qestras/station-change', () => HttpResponse.json({ code: 1, data })))
  void openLink()
  await reach('ChangeStationBottomSheet')
  // Closes the sheet with the value that its opener awaits; undefined stands for turning back.
  rootNavigator.pop(choice)
  await reach('blankPage')
  expect(rootNavigator.state).toHaveLength(2)
  expect(stationCode()).toBe(code)
})
