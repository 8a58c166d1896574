/*
 * Shows the floating assistant on a bare home page, with its settings answered by a fake server,
 * and uses it as a buyer would: with taps, a drag, and the home's own signals. What happened is
 * read from three places: the screen, the names of the navigator's pages, and the events that
 * reached the fake host. Most of the waiting is for moves that take a moment, as the menu and the
 * bubble act only after a delay.
 */
import { http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { addPages } from 'sandbox/testing/add-pages'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { drag, line } from '@/common/ui/scroll/finger'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { eventsAt } from '@/grocery/base/tracking/events-at'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { AssistantBubble } from './assistant-bubble'
import { fetchTutorial } from './fetch-assistant'
import { homeMoments } from './home-moments'

// The pages that the two links below lead to, so that a tap can really open them.
addPages('ogOrderList', 'ogUserRatingPage')

const site = 'https://zorvo.example/grelby'
/**
 * The first entry counts down from 3725 seconds, which is 1 hour, 2 minutes and 5 seconds. The
 * second has only what it needs to be shown, so its tracked title and content are undefined.
 */
const items = [
  {
    type: 'waiting_for_payment',
    primary_message: '<b>Chờ thanh toán</b>',
    raw_primary_message: 'Chờ thanh toán',
    secondary_message: '1 đơn',
    raw_secondary_message: '1 đơn',
    remaining_time: 3725,
    remaining_time_text: 'Còn',
    deeplink: `${site}/danh-sach-don-hang`,
  },
  { type: 'other', primary_message: 'Khác' },
]
const notification = { message: 'Đơn sắp đến', type: 'delivery', deeplink: `${site}/danh-gia-cua-toi` }

/**
 * The fields of `answer` come last, so a test can add notifications or a tutorial, or replace a
 * default.
 */
async function open(answer: object = {}) {
  const host = fakeHost({})
  const services = answerWith(
    http.get('*/api/v2/config/fab', () =>
      ogAnswer({ is_show: '1', notification_count: '12', items, ...answer }),
    ),
  )
  rootNavigator.restart(
    <main className="relative size-full overflow-hidden">
      <AssistantBubble isLiveStreamShowing={false} />
    </main>,
    { name: 'home' },
  )
  const screen = await render(
    <div className="h-700">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  const button = screen.getByRole('button', { name: 'Trợ lý' })
  // Keeps only what went to Firebase, each event as a short row that can be compared whole.
  const tracked = async () =>
    (await eventsAt(host)).flatMap(([tracker, event, { title, content, float_type }]) =>
      tracker === 'firebase' ? [[event, title, content, float_type]] : [],
    )
  const pages = () => rootNavigator.state.map(({ name }) => name)
  return { screen, button, services, tracked, pages }
}

test('the button opens what waits for the buyer, and an entry leads there', async () => {
  const { screen, button, tracked, pages } = await open()
  await expect.element(button).toHaveTextContent('12')
  await button.click()
  const entry = screen.getByRole('button', { name: /Chờ thanh toán/ })
  // The last digit is left open, as the countdown goes on while the test waits.
  await expect.element(entry).toHaveTextContent(/Còn 01:02:0\d/)
  // Impressions are sent 250 ms after the menu opens, and closing it sooner would cancel them. So
  // the test waits for both before it taps to close.
  await vi.waitFor(async () => expect(await tracked()).toHaveLength(2))
  await screen.getByText('Đóng').click()
  await expect.element(entry).not.toBeInTheDocument()
  await button.click()
  await entry.click()
  await vi.waitFor(() => expect(pages()).toEqual(['home', 'ogOrderList']))
  // Still two impressions after the second opening: the entries count once for each time the
  // assistant is loaded.
  expect(await tracked()).toEqual([
    ['og_assistant_floating_impression', 'Chờ thanh toán', '1 đơn', 'big'],
    ['og_assistant_floating_impression', undefined, undefined, 'big'],
    ['og_assistant_floating_click', 'Chờ thanh toán', '1 đơn', 'big'],
  ])
})

test('a tap beside the menu closes it', async () => {
  const { screen, button } = await open()
  await button.click()
  await expect.element(screen.getByText('Khác')).toBeVisible()
  // Taps whatever lies at that point beside the menu. The event has to bubble, because React
  // listens at the root.
  document.elementFromPoint(30, 30)?.dispatchEvent(new MouseEvent('click', { bubbles: true }))
  await expect.element(button).toBeVisible()
})

// The action of the notification, the pages there should be afterwards, and how often the menu's
// entry should be found.
test.each([
  ['go_to_deeplink', ['home', 'ogUserRatingPage'], 0],
  ['open_menu', ['home'], 1],
])('a notification that says %s does so', async (action_type, expected, menus) => {
  const { screen, pages } = await open({ notifications: [{ ...notification, action_type }] })
  await screen.getByRole('button', { name: 'Đơn sắp đến' }).click()
  // Both are tried again together, since for 'open_menu' the pages are right from the start while
  // the menu opens only when the bubble has had time to go.
  await vi.waitFor(() => {
    expect(pages()).toEqual(expected)
    expect(screen.getByRole('button', { name: 'Khác' }).elements()).toHaveLength(menus)
  })
})

test('a finger drags the notification away, and the button with it', async () => {
  const { screen, button } = await open({ notifications: [notification] })
  const bubble = screen.getByRole('button', { name: 'Đơn sắp đến' })
  await expect.element(bubble).toBeVisible()
  const { x, y } = bubble.element().getBoundingClientRect()
  const start = { x: x + 60, y: y + 20 }
  // The button leaves the bubble 100 ms after the drag has begun, and not at all if the finger is
  // gone by then.
  await drag(line(start, { x: 60, y: 300 }, 20), { hold: 300 })
  await expect.element(button).toBeVisible()
  // Let go near the left side, the button moves on by itself until it rests about 6px from the
  // edge.
  await vi.waitFor(() => expect(button.element().getBoundingClientRect().x).toBeCloseTo(6, 0))
  expect(bubble.elements()).toHaveLength(0)
  // No page was added, so the drag didn't count as a tap on the notification.
  expect(rootNavigator.state).toHaveLength(1)
})

test('it makes way while the home scrolls, and asks anew when the home is seen again', async () => {
  const { button, services } = await open()
  await expect.element(button).toBeVisible()
  const x = () => Math.round(button.element().getBoundingClientRect().x)
  const place = x()
  homeMoments.send('scrollStarted')
  // While the home scrolls, the button stands 52px further right.
  await vi.waitFor(() => expect(x()).toBe(place + 52))
  homeMoments.send('scrollEnded')
  await vi.waitFor(() => expect(x()).toBe(place))
  // From here on the settings are refused, which must take the button away.
  services.add(http.get('*/api/v2/config/fab', () => ogRefusal('Bận')))
  pubSub.homeFocusLost.send()
  pubSub.homeFocusGained.send()
  homeMoments.send('reloaded')
  await expect.element(button).not.toBeInTheDocument()
  // One request for the first load and one for all the signals above, which come close enough
  // together to be answered by a single load.
  expect(services.requests).toHaveLength(2)
})

test('the tutorial comes when the home asks for it', async () => {
  const { services } = await open({ tutorial: { title: 'Trợ lý', description: 'Chạm vào đây' } })
  expect(await fetchTutorial()).toMatchObject({ title: 'Trợ lý', description: 'Chạm vào đây' })
  // The tutorial comes with the same settings, asked for with a parameter of its own.
  expect(services.requests.at(-1)?.url).toContain('is_show_tutorial=true')
})
