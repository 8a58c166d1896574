/*
 * Plays the birthday question through in a browser: the sheet above the home, the page with its
 * date picker, and the request. start() sets up the fake host, the answers and the root navigator,
 * and the tests then tap buttons by name. The order of steps matters, as the stack, the clock and
 * the stored time carry over from one step to the next.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { buyerPreferences } from '@/common/session/buyer'
import { takeUser } from '@/common/session/take-user'
import { openPage } from '@/grocery/base/grocery-pages'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { suggestBirthday } from './suggest-birthday'

const suggestion = { title: 'Sinh nhật ngày nào ạ?', message: 'Có quà', button: { label: 'Trả lời' } }
/**
 * The home counts as current while it is the only route, so an open sheet or page is enough to
 * make this false.
 */
const suggest = () => suggestBirthday(suggestion, () => rootNavigator.state.length === 1)

async function start() {
  // Turned into JSON anew at each call of the host, so a test can change this object later and the
  // change is reported.
  const buyer = { user_id: '7', access_token: '7', should_update_dob: 'true' }
  const host = fakeHost({
    '/channel/og': { actionGetUserInfo: () => JSON.stringify(buyer), actionUpdateUserBirthdayFlag: null },
  })
  const { requests, add } = answerWith(
    http.post('*/api/v1/profile', () => ogAnswer({ message: 'Đã cập nhật' })),
    http.get('*', () => HttpResponse.error()),
  )
  rootNavigator.restart(<p>Trang chủ</p>)
  const screen = await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  const button = (name: string) => screen.getByRole('button', { name, exact: true })
  return { screen, button, buyer, host, requests, add }
}

test('who closes the question is asked again after three days; the next buyer is asked at once', async () => {
  const { screen, buyer } = await start()
  const signIn = (id: string) => takeUser(Object.assign(buyer, { user_id: id, access_token: id }))
  signIn('7')
  const now = Date.now()
  // Only Date is faked: real timers keep running, which the polls below need.
  vi.useFakeTimers({ toFake: ['Date'], now })
  expect(await suggest()).toBe(true)
  expect(await suggest()).toBe(false)
  await screen.getByRole('dialog').getByRole('button', { name: 'Đóng' }).click()
  await expect.poll(() => rootNavigator.state.length).toBe(1)
  // Kept a moment later: before the clock moves on.
  await expect.poll(() => buyerPreferences.json('update_dob_suggestion_cancel_time')).toBe(now)

  // Exactly three days still counts as put off, since the limit is compared with <=; one minute
  // more is past it.
  vi.setSystemTime(now + 3 * 86_400_000)
  expect(await suggest()).toBe(false)
  vi.setSystemTime(now + 3 * 86_400_000 + 60_000)
  expect(await suggest()).toBe(true)
  // Popping the sheet gives no answer, so no new time is kept. With the clock set back, the old
  // time holds again: 0 ms have passed.
  rootNavigator.pop()
  vi.setSystemTime(now)
  expect(await suggest()).toBe(false)
  // Same clock, other buyer: the time stored for buyer 7 does not hold back buyer 8.
  signIn('8')
  expect(await suggest()).toBe(true)
  rootNavigator.pop()
  buyer.should_update_dob = 'false'
  expect(await suggest()).toBe(false)
})

test('leaving the page without an answer puts the question off, an answer does not', async () => {
  const { button, requests } = await start()
  await suggest()
  await button('Trả lời').click()
  await button('Huỷ').click()
  await button('Cập nhật ngay').click()
  // The page stays for a moment, in which nothing is sent again.
  await vi.waitFor(() => expect(requests.some(({ method }) => method === 'POST')).toBe(true))
  await button('Cập nhật ngay').click()
  await expect.poll(() => rootNavigator.state.length).toBe(1)
  expect(requests.filter(({ method }) => method === 'POST')).toHaveLength(1)
  // The sheet that this check opens is the one answered next.
  expect(await suggest()).toBe(true)

  await button('Trả lời').click()
  await button('Huỷ').click()
  rootNavigator.back()
  await expect.poll(() => rootNavigator.state.length).toBe(1)
  // The time is kept only after the page's result has arrived, so the check is repeated.
  await expect.poll(suggest).toBe(false)
})

test('a refused date can be corrected', async () => {
  const { screen, button, host, requests, add } = await start()
  // Holds for one request: the first post is refused, the second gets the default answer.
  add(http.post('*/api/v1/profile', () => ogRefusal('Ngày chưa đúng'), { once: true }))
  const answer = openPage('ogBirthdayUpdatingPage')
  await button('Huỷ').click()
  await button('Cập nhật ngay').click()
  await expect.element(screen.getByRole('alert')).toHaveTextContent('Ngày chưa đúng')

  await button('1/1/2000').click()
  await button('Tháng 1, 2000').click()
  await button('1992').click()
  await button('Tháng sau').click()
  await button('29/2/1992').click()
  await button('Tháng 2, 1992').click()
  // 1969 has no 29 February, so the picker falls back to 28/2/1969.
  await button('1969').click()
  await button('OK').click()
  await button('Cập nhật ngay').click()
  expect(await answer).toEqual({ isUpdated: true })
  const sent = requests.filter(({ method }) => method === 'POST').map(({ body }) => body)
  const days = ['2000-01-01', '1969-02-28']
  // Days are sent as the seconds of midnight at +07:00: 946659600 for the first, and -26550000 for
  // the second, which lies before 1970.
  expect(sent).toEqual(days.map((day) => ({ birthday: Date.parse(`${day}T00:00+07:00`) / 1000 })))
  expect(host.calls.map(({ method }) => method)).toContain('actionUpdateUserBirthdayFlag')
})
