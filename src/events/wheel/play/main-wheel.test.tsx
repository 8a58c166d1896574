/*
 * These tests play the wheel in a real browser page, with the host and the server faked.
 * `openWheel` opens the landing page with a given number of turns and returns ways to count
 * requests and to change later answers. From then on animation frames are faked, so the disc moves
 * only when a test advances them, mostly through `turnUntil`. Requests and waiting go on in real
 * time, which lets a test act while the disc is still turning.
 */
import { HttpResponse, http } from 'msw'
import missionsAnswers from 'sandbox/answers/events/missions'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { openPage } from '@/events/base/event-pages'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { preferences } from '@/platform/storage/preferences'
import type { WheelKind } from '../base/wheel-kind'
import { Wheel } from '../base/wheel-records'

// Loads the module once beforehand, so that the first test doesn't spend its waiting time on the
// import.
beforeAll(() => import('../visit/landing/landing-page'))
beforeEach(() => {
  // Nobody needs to be shown how it is played.
  for (const key of tutorials) preferences.set(key, false)
})
/**
 * Read only when the hook above runs, by which time the module has been evaluated.
 */
const tutorials = ['LuckySaleHandTutorKey', 'LuckySaleProductTutorKey', 'LuckyWheelHandTutorKeyV2']

/**
 * The order counts: the first test works out from the disc's angle at which place in this list it
 * stopped. With four sectors, each takes a quarter of a turn.
 */
const sectors = [
  {
    id: '50',
    name: 'Giảm 50K',
    value: 50_000,
    type: 'VOUCHER_ZORVO',
    voucher_type: 2,
    voucher_end_date: 1_900_000_000,
  },
  { id: '0', name: 'May mắn lần sau', value: 0, type: 'REWARD_MISSING' },
  { id: '20', name: 'Giảm 20K', value: 20_000, type: 'VOUCHER_ZORVO' },
  { id: '1', name: 'Chúc may mắn', value: 0, type: 'REWARD_MISSING' },
]

/** Opens a wheel whose spins are answered like this; the disc moves only as the test goes on. */
async function openWheel(
  kind: WheelKind,
  { turns = 1, meta = {}, spin = () => HttpResponse.error() as Response },
) {
  // What the fake host answers by channel. The event entries belong to calendar calls: none exists
  // yet, and adding one gives an id.
  const host = fakeHost({
    '/channel/main': { actionTrackingEvent: null, actionDeepLinkZorvo: null },
    '/native': { actionDeepLinkZorvo: null },
    event: { isEventExisted: false, addEvent: 'event-1' },
  })
  // The records count in seconds, `Date.now()` in milliseconds.
  const now = Math.floor(Date.now() / 1000)
  // `meta` is spread last, so a test's own fields replace the running slot given here.
  const detail = (left: number) => ({
    meta: {
      current_slot_id: 7,
      current_time_remain: 600,
      current_end_at: now + 600,
      next_slot_id: 8,
      next_time_remain: 600,
      next_start_at: now + 600,
      next_end_at: now + 1200,
      config: { last_turn: left },
      ...meta,
    },
    list: sectors,
  })
  const tells = (left: number) =>
    http.get('*/wheel/detail', () => HttpResponse.json({ status: 1, data: detail(left) }))
  // The page is opened with `turns`, but a later request for the wheel is told one fewer, as after
  // a spin: 4 become 3, and 0 stays 0.
  const { requests, add } = answerWith(
    tells(Math.max(0, turns - 1)),
    http.get('*/wheel/list-just-won', () => HttpResponse.json({ status: 1, data: [] })),
    http.post('*/wheel/reward/winning', spin),
  )
  rootNavigator.restart(<div />)
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  void openPage('wheelLanding', { kind, link: {}, wheel: Wheel.read(detail(turns)) })
  await expect.element(button(/^Quay, còn/)).toBeVisible()
  // Only frames are faked; timers stay real, or answers and polling would stand still with the
  // disc. It is done after the button has shown, so that the page opens on real frames.
  vi.useFakeTimers({ toFake: ['requestAnimationFrame', 'cancelAnimationFrame'] })
  // Both counts are functions because requests keep coming: each call counts those made so far.
  const spins = () => requests.filter(({ url }) => url.endsWith('/reward/winning')).length
  const loadsOfProducts = () => requests.filter(({ url }) => url.endsWith('/get-list-product')).length
  return {
    host,
    spins,
    loadsOfProducts,
    // Brings the missions' answers along too, since the missions page loads its own data when it
    // is opened.
    tellTurns: (left: number) => add(tells(left), ...missionsAnswers),
  }
}

const button = (name: string | RegExp) => page.getByRole('button', { name })
const dialog = (text: string) => page.getByRole('dialog').getByText(text)
/**
 * Reads the inline style, which holds the rotation. It is undefined while no such element is on
 * the page.
 */
const angle = () => document.querySelector<HTMLElement>('.will-change-transform')?.style.transform

/** Lets the disc turn until something is told. */
async function turnUntil(text: string) {
  // Each try moves the frames on by two seconds and then looks for the text, so the test needn't
  // know how long a turn takes.
  await vi.waitFor(() => {
    vi.advanceTimersByTime(2000)
    expect(dialog(text).query()).not.toBeNull()
  })
}

test('a spin, tapped twice, is sent once; its prize is told, until when it holds, and what it makes cheaper', async () => {
  const { spins, loadsOfProducts } = await openWheel('sale', {
    spin: () => HttpResponse.json({ status: 1, data: sectors[2] }),
  })
  // The products are loaded once on opening. The second load, checked at the end, has to come from
  // the prize.
  await expect.poll(loadsOfProducts).toBe(1)
  const middle = button('Quay, còn 1 lượt')
  await middle.dblClick()
  await expect.element(button('Quay, còn 0 lượt')).toBeVisible()
  await turnUntil('20.000đ')
  expect(spins()).toBe(1)
  // Radians become turns, of which only the fraction matters: 5.5 turns leave 0.5, times 4 is 2,
  // the place of the 20K sector. The last `% 4` brings a fraction just short of a whole turn, such
  // as 0.95, from 4 back to 0. Without an angle this is NaN, and the check fails.
  const turned = Number(/rotate\((.*)rad/.exec(angle() ?? '')?.[1]) / (2 * Math.PI)
  expect(Math.round((turned % 1) * 4) % 4).toBe(2)

  // The last turn is gone, but who has just read of a prize isn't told so as well.
  await page
    .getByRole('dialog')
    .getByRole('button', { name: 'Đóng' })
    .click({ position: { x: 5, y: 200 } })
  // The expiry is told in a status message outside the dialog, and no further dialog about missing
  // turns may follow.
  await expect.element(page.getByRole('status').getByText('sẽ hết hạn vào')).toBeVisible()
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  await expect.poll(loadsOfProducts).toBe(2)
})

test('who is led away from a turning disc reads of the prize all the same', async () => {
  const { spins } = await openWheel('sale', {
    spin: () => HttpResponse.json({ status: 1, data: sectors[2] }),
  })
  await button(/^Quay, còn/).click()
  await expect.element(button('Quay, còn 0 lượt')).toBeVisible()
  // The condition is never met, so the pages are popped as far as the navigator allows. No frames
  // are advanced afterwards: the prize has to appear without the disc finishing its turn.
  rootNavigator.popUntil(() => false)
  await expect.element(dialog('20.000đ')).toBeVisible()
  expect(spins()).toBe(1)
})

test('who has seen what a prize belongs to comes back to a wheel with the present turns', async () => {
  const { tellTurns } = await openWheel('missions', {
    turns: 4,
    // The id is that of the first sector, while name and type differ from it; the dialog is
    // expected to show the name from this answer.
    spin: () => HttpResponse.json({ status: 1, data: { id: '50', name: 'Vé 1', type: 'TICKET' } }),
  })
  await button(/^Quay, còn/).click()
  await turnUntil('Vé 1')
  // Has to come before the tap, which opens the page that asks for these answers.
  tellTurns(3)
  await button('BỘ SƯU TẬP').click()
  await vi.waitFor(() => expect(rootNavigator.top?.name).toBe('wheelMissions'))
  // Neither the 4 turns at the start nor the 3 told since can lead to 9, so the button shows it
  // only if the wheel was loaded again after the return.
  tellTurns(9)
  rootNavigator.pop()
  await expect.element(button('Quay, còn 9 lượt')).toBeVisible()
})

test('a lost spin shows how to get another turn', async () => {
  // An answer did arrive here, though without a prize. That sets it apart from the next test,
  // where none does.
  await openWheel('missions', { spin: () => HttpResponse.json({ status: 2 }) })
  await button(/^Quay, còn/).click()
  await turnUntil('Làm nhiệm vụ ngay')
})

test('a spin without an answer is neither called lost, nor offered again', async () => {
  // Without a `spin` of its own, the request ends in a network error.
  await openWheel('sale', {})
  await button(/^Quay, còn/).click()
  await turnUntil('Chưa rõ kết quả lượt quay này.')
  expect(dialog('Thử lại').query()).toBeNull()
})

test.each([
  ['the check-in brings one', { meta: {} }, 'Điểm danh ngay để nhận thêm lượt quay', 'ĐIỂM DANH'],
  [
    'there is no other slot',
    { meta: { current_slot_id: 0, next_slot_id: 0 } },
    'vui lòng quay lại sau',
    'HIỂU RỒI NHA',
  ],
  ['another slot comes', { meta: { current_slot_id: 0 } }, 'Phút', 'NHẮC NHỞ TÔI'],
])('who has no turn left is told that %s', async (_, { meta }, text, action) => {
  // With no turns the tap must open a dialog instead of sending a spin. The slots choose which:
  // slot 7 running, no slot at all, or only slot 8 still to come.
  const { spins } = await openWheel('sale', { turns: 0, meta })
  await button(/^Quay, còn/).click()
  await expect.element(dialog(text)).toBeVisible()
  await expect.element(button(action)).toBeVisible()
  expect(spins()).toBe(0)
})

test('the disc stands still while another page covers it', async () => {
  await openWheel('sale', { spin: () => HttpResponse.json({ status: 1, data: sectors[0] }) })
  await button(/^Quay, còn/).click()
  await expect.element(button('Quay, còn 0 lượt')).toBeVisible()
  // Gets the disc moving first, as an angle that hadn't begun to change would prove nothing.
  vi.advanceTimersByTime(2000)
  void rootNavigator.push(<div />, { name: 'other', transition: 'none' })
  // Gives the page below a few frames to notice that it is covered before the angle is noted.
  vi.advanceTimersByTime(100)
  const before = angle()
  vi.advanceTimersByTime(60_000)
  expect(angle()).toBe(before)
  rootNavigator.pop()
  // The turn goes on after the return and still ends in its prize, so covering the page pauses it
  // rather than ending it.
  await turnUntil('50.000đ')
})
