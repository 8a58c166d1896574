/*
 * Runs the station check and the sheets it opens in a real browser, against a faked server and
 * host. Each test starts on a single plain page with station HN42 from the session, lets `check`
 * feed one server answer to `verifyStation`, then taps as a buyer would. The results are read from
 * the navigator's stack, the chosen station, the day's silence and the calls of
 * `onChangeStationSuccess`. The last test opens the change sheet directly and reads its answer.
 */
import { http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { type RenderResult, render } from 'vitest-browser-react'
import { GrelbyStationInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { ChangedStationBottomSheet } from '../core/change-station'
import { chosenStation, stationCode } from '../core/chosen-station'
import { checkIsShowStationOffToday, hideStationOffToday } from '../core/grocery-shared'
import { hideSnackBar } from '../ui/show-snack-bar'
import ChangeStationBottomSheet from './change-station-bottom-sheet'
import { verifyStation } from './verify-station'

let screen: RenderResult
const onChangeStationSuccess = vi.fn()
/**
 * Stands for the host's answer about the location service, so that a test can leave the stations
 * page waiting.
 */
const isLocationKnown = vi.fn<() => unknown>()

beforeEach(async () => {
  onChangeStationSuccess.mockClear()
  isLocationKnown.mockReturnValue(false)
  fakeHost({ '/geolocator': { isLocationServiceEnabled: isLocationKnown } })
  // The tests share this store, so a station taken in one must be emptied before the next; HN42
  // then comes from the session.
  chosenStation.update({ stationCode: '', selectedRegionId: '' })
  session.grelbyStation.update(GrelbyStationInfo.make({ code: 'HN42', regionId: '1' }))
  rootNavigator.restart('Trang', { name: 'page' })
  screen = await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  // Vitest runs a function returned from `beforeEach` after the test, so no message is left for
  // the next one.
  return hideSnackBar
})

const tap = (name: string) => screen.getByRole('button', { name }).click()
/**
 * `restart` leaves one page in the stack, so a second entry means that a sheet or page is open
 * above it.
 */
const isOpen = () => rootNavigator.state.length > 1
/** What is closed can be found until it has faded. */
const allGone = () => expect.poll(() => screen.getByRole('dialog').elements()).toHaveLength(0)

const shopOn = { text: 'Tiếp tục xem', action: 'continue_shopping' }
const change = { text: 'Đổi điểm', action: 'change_station' }
const take = { text: 'Chọn điểm này', action: 'select_station', type: 'primary' }
/**
 * Builds the answer for a closed station. The buttons passed in are what differs between the
 * tests, and HN7 is the station suggested in each.
 */
const closed = (...action_buttons: object[]) => ({
  validated_station_info: {
    title: 'Tạm ngưng',
    is_show: 'true',
    action_buttons,
    recommended_stations: [{ code: 'HN7', region_id: '1', name: 'Trạm Láng Hạ' }],
  },
})

function check(answer: object) {
  answerWith(http.get('*/qestras/validation', () => ogAnswer(answer)))
  // The page on top at the time of the check is passed as its route, which lets the check notice
  // later that another page covers it.
  const { top } = rootNavigator
  return verifyStation({ ...(top && { route: top }), onChangeStationSuccess })
}

test('a station that is closed for now may be kept, and is silent for the day unless the buyer unticks that', async () => {
  // Not awaited, because the test has to go on and tap in the sheet.
  void check(closed(shopOn, take))
  const box = screen.getByRole('checkbox')
  await expect.element(box).toBeChecked()
  await box.click()
  await tap('Tiếp tục xem')
  // The box was unticked before the tap, so `dismiss` skipped the silence and the sheet may show
  // again.
  expect(checkIsShowStationOffToday()).toBe(true)
  await allGone()

  // This time the box is left as it starts, ticked, so taking HN7 also silences the sheet for
  // today.
  void check(closed(shopOn, take))
  await tap('Chọn điểm này')
  expect([stationCode(), onChangeStationSuccess.mock.calls.length]).toEqual(['HN7', 1])
  expect(checkIsShowStationOffToday()).toBe(false)
  // The same answer opens nothing now, so the check can be awaited without a tap.
  await check(closed(shopOn, take))
  expect(isOpen()).toBe(false)
})

test('one that is closed for good leaves the buyer no way but another station', async () => {
  // The silence is set beforehand to show that it doesn't hold back the sheet for a lasting
  // closure.
  hideStationOffToday()
  void check(closed(change))
  await expect.element(screen.getByText('Tạm ngưng')).toBeVisible()
  expect(screen.getByRole('checkbox').query()).toBeNull()
  // The system's back must leave the sheet open; the tap on "Đổi điểm" below would find no button
  // otherwise.
  rootNavigator.back()
  // As long as the phone looks for itself, the page that waits for it stays.
  isLocationKnown.mockReturnValue(new Promise(() => {}))
  await tap('Đổi điểm')
  await expect.poll(() => rootNavigator.top?.name).toBe('detectLocation')
  // Leaving without a result counts as no change: the code is still HN42, so the sheet stays and
  // the callback isn't called.
  rootNavigator.pop()
  await expect.element(screen.getByText('Tạm ngưng')).toBeVisible()
  expect(onChangeStationSuccess).not.toHaveBeenCalled()

  await tap('Đổi điểm')
  await expect.poll(() => rootNavigator.top?.name).toBe('detectLocation')
  // Has to come before the pop, since `changeStation` compares the codes as soon as the page has
  // closed.
  chosenStation.update({ stationCode: 'HN7', selectedRegionId: '1' })
  rootNavigator.pop({ isStationChanged: true })
  await expect.poll(isOpen).toBe(false)
  expect(onChangeStationSuccess).toHaveBeenCalledTimes(1)
})

test('moves the buyer to the server’s station, but tells nothing on a page that is covered', async () => {
  const moved = {
    sync_station: { code: 'HN9', region_id: '1' },
    notification: { description: 'Đã đổi trạm', duration: '1' },
  }
  await check(moved)
  await expect.element(screen.getByText('Đã đổi trạm')).toBeVisible()
  // Removes the first message, so that the final expectation can't find it by mistake.
  hideSnackBar()
  const checking = check(moved)
  // Covers the page while the check is still under way. The station still moves and the callback
  // runs a second time; just the message is held back.
  void rootNavigator.push('Trang khác')
  await checking
  expect([stationCode(), onChangeStationSuccess.mock.calls.length]).toEqual(['HN9', 2])
  expect(screen.getByText('Đã đổi trạm').query()).toBeNull()
})

// Each row pairs a button with what the sheet answers: the marked station, the text
// 'changeStation', or undefined even though a station was marked.
test.each([
  ['Xác nhận', { code: 'HN7' }],
  ['Chọn trạm khác', 'changeStation'],
  ['Để sau', undefined],
])('"%s" after another station was marked', async (button, expected) => {
  const bottomSheet = ChangedStationBottomSheet.read({
    title: 'Nhận hàng ở đâu?',
    stations: [
      {
        is_selected: true,
        station: { code: 'HN42', name: 'Hiện tại' },
        message: { description: 'Gần bạn nhất' },
      },
      { station: { code: 'HN7', name: 'Láng Hạ' } },
    ],
    action_buttons: [
      { text: 'Xác nhận', action: 'confirm', type: 'primary' },
      { text: 'Chọn trạm khác', action: 'change-station' },
      { text: 'Để sau', action: 'later' },
    ],
  })
  // The promise is kept and not awaited yet, since it completes only after the button is tapped.
  const answer = rootNavigator.push(<ChangeStationBottomSheet bottomSheet={bottomSheet} />, { kind: 'sheet' })
  await expect.element(screen.getByText('Gần bạn nhất')).toBeVisible()
  // Back must not close this sheet either, as the taps that follow need it.
  rootNavigator.back()
  await tap('Láng Hạ')
  // The message belongs to HN42, so its disappearance shows that the mark has moved to HN7.
  await expect.element(screen.getByText('Gần bạn nhất')).not.toBeInTheDocument()
  await tap(button)
  // A station holds more fields than its code, so the object is matched in part and the other
  // answers exactly.
  if (typeof expected === 'object') expect(await answer).toMatchObject(expected)
  else expect(await answer).toBe(expected)
})
