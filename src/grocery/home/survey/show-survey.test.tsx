/*
 * Runs the survey in a real browser page against a mocked form endpoint and a fake host. Each test
 * calls open(), which mounts the navigator, asks for the survey and returns what is needed to
 * click through it and to see what was sent. The length of the navigator's state tells whether the
 * sheet is open: 1 is the home alone, 2 is the home with the survey.
 */
import { http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { buyerPreferences } from '@/common/session/buyer'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { hideSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { showSurvey } from './show-survey'

const survey = {
  is_open: true,
  question: 'Chị có giới thiệu không?',
  extra_description: 'Vì sao?',
  reminder_message: 'Chị chọn một số nhé',
  quarter: '2026-Q1',
  thanks_card: { title: 'Cảm ơn chị' },
}
const stored = 'did_closed_nps_bottom_sheet_data'

// Vitest runs a function returned from beforeEach after the test, so a reminder in the snack bar
// doesn't stay for the next one.
beforeEach(() => {
  session.user.update(UserInfo.make({ userId: '7' }))
  return hideSnackBar
})

/**
 * isOpenSurvey goes to showSurvey; every other option overrides a field of the mocked answer.
 */
async function open({
  isOpenSurvey = false,
  ...more
}: {
  isOpenSurvey?: boolean
  [key: string]: unknown
} = {}) {
  fakeHost()
  const { requests } = answerWith(http.get('*/form/nps', () => ogAnswer({ ...survey, ...more })))
  rootNavigator.restart('Trang chủ')
  const screen = await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  // The promise resolves while the sheet is still open, so the tests can go on to click in it.
  const isShown = await showSurvey({ isOpenSurvey })
  // Leaves out the GET that fetches the survey, so that only submitted answers count.
  const sent = () => requests.filter(({ method }) => method !== 'GET')
  return { screen, isShown, sent, button: (name: string) => screen.getByRole('button', { name }) }
}

test.each([
  ['POST', { survey_id: 'none yet' }, { point: 0, feedback_content: '' }],
  ['PUT', { survey_id: '12' }, { point: 0, feedback_content: '', survey_id: 12 }],
])('a 0 is an answer, too: %s, and thanks though nobody takes it', async (method, earlier, body) => {
  const { screen, sent, button } = await open(earlier)
  // Names match by substring unless exact is set, so "0" would also find a longer number that
  // contains it.
  await screen.getByRole('radio', { name: '0', exact: true }).click()
  await button('Hoàn tất').click()
  await expect.element(screen.getByText('Cảm ơn chị')).toBeVisible()
  // The array's length has to match as well, so a second request would fail the test.
  await expect.poll(sent).toMatchObject([{ method, body }])
})

test('the comment survives another number; thanks go by themselves', async () => {
  const { screen, sent, button } = await open()
  expect(screen.getByRole('textbox').query()).toBeNull()
  await screen.getByRole('radio', { name: '3' }).click()
  await screen.getByRole('textbox', { name: 'Vì sao?' }).fill('Giao chậm')
  await screen.getByRole('radio', { name: '4' }).click()
  // Faked just before the submit, so that the timer which closes the thanks is a fake one. The
  // steps before it run on real time.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  await button('Hoàn tất').click()
  await expect.element(screen.getByText('Cảm ơn chị')).toBeVisible()
  await expect.poll(sent).toMatchObject([{ body: { point: 4, feedback_content: 'Giao chậm' } }])
  // The sheet is still there after 2900 ms and gone after 3100 ms, which sets its closing at about
  // three seconds.
  vi.advanceTimersByTime(2900)
  expect(rootNavigator.state).toHaveLength(2)
  vi.advanceTimersByTime(200)
  expect(rootNavigator.state).toHaveLength(1)
})

test.each([
  ['Vì sao?', 1],
  ['', 0],
])(
  'without a number nothing is sent; who has "%s" to answer is reminded',
  async (extra_description, times) => {
    const { screen, sent, button } = await open({ extra_description })
    await button('Hoàn tất').click()
    await expect.poll(() => screen.getByText('Chị chọn một số nhé').elements()).toHaveLength(times)
    expect(sent()).toEqual([])
  },
)

test('only the cross closes the survey, and the day is kept once', async () => {
  // Only Date is faked, so waiting and polling go on as usual. Month 1 is February, and half past
  // midnight shows that the local day is stored: east of Greenwich it may still be the 13th in
  // UTC.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 1, 14, 0, 30) })
  // Closes the survey twice on the same day; the set of dates keeps one entry.
  for (const _ of [1, 2]) {
    const { screen, button } = await open()
    await expect.element(button('Hoàn tất')).toBeVisible()
    // Going back must leave the sheet open, so the state still has two entries.
    rootNavigator.back()
    expect(rootNavigator.state).toHaveLength(2)
    await button('Đóng').last().click()
    expect(rootNavigator.state).toHaveLength(1)
    await screen.unmount()
  }
  expect(buyerPreferences.json(stored)).toEqual({ '2026-Q1': ['2026-02-14T00:00:00.000'] })
  const { button } = await open({ isOpenSurvey: true, quarter: '2026-Q2' })
  await button('Đóng').last().click()
  // Saving replaces the whole record with one period. That 2026-Q1 is still there shows that
  // closing a survey opened with isOpenSurvey saves nothing.
  expect(buyerPreferences.json(stored)).toHaveProperty('2026-Q1')
})

// Two closed days are the most that still let the survey come. isOpenSurvey gets past that limit,
// but not past a survey that the server says isn't open.
test.each([
  ['after two days', 2, {}, true],
  ['after three', 3, {}, false],
  ['after three, when asked for', 3, { isOpenSurvey: true }, true],
  ['after three in another period', 3, { quarter: '2026-Q2' }, true],
  ['when none is open', 0, { is_open: false, isOpenSurvey: true }, false],
])('the survey comes %s: %#', async (_, count, options, expected) => {
  const days = ['2026-01-01', '2026-01-02', '2026-01-03'].slice(0, count)
  buyerPreferences.set(stored, { '2026-Q1': days.map((day) => `${day}T00:00:00.000`) })
  expect((await open(options)).isShown).toBe(expected)
})
