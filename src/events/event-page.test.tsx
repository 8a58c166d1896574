/*
 * Opens event pages in a browser and checks them by what is on the screen, what the host was told
 * and what was requested. Tests that need a special layout put their own handler before the shared
 * answers, because msw takes the first one that matches. Positions are measured on the real
 * elements and polled, as pictures and scrolling settle some time after the answer has come.
 */
import { HttpResponse, http } from 'msw'
import cart from 'sandbox/answers/common/cart'
import eventPages from 'sandbox/answers/events/page'
import stations from 'sandbox/answers/grocery/station'
import { answerWith } from 'sandbox/testing/answer-with'
import { openEventPage, pageScroller, pullDown } from 'sandbox/testing/open-event-page'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { rootNavigator } from '@/platform/navigation/navigator'
import { router } from '@/platform/navigation/router'

/**
 * The exact name matters: otherwise "Deal hot" would also match the heading "Deal hot hôm nay".
 */
const heading = (name: string) => page.getByRole('heading', { name, exact: true })
const topOf = (name: string) => heading(name).element().getBoundingClientRect().top

/**
 * The place goes into both the index and the title, so a test can find a picture by its name, such
 * as "Hình 0" for the first. The data URL spares a request for the picture.
 */
const image = (place: number) => ({
  type: 'image',
  blockIndex: place,
  data: {
    mobile_url: 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg"/>',
    mobile_url_width: 375,
    mobile_url_height: 150,
    title: `Hình ${place}`,
  },
})

test('a long page lands on the block of its address, and stays as it is when it cannot be loaded anew', async () => {
  const title = { type: 'text_title', data: { text: 'Deal hot', hash: 'deals' } }
  // Of the 25 blocks, the one at index 19 is the title, so 19 pictures stand above it and five
  // below. Its hash is the one in the address that is opened below.
  const layout = Array.from({ length: 25 }, (_, place) => (place === 19 ? title : image(place)))
  const { add } = answerWith(
    http.post('*/event/korvel/:key/info/', () => HttpResponse.json({ layout })),
    ...eventPages,
    ...cart,
  )
  const host = await openEventPage('dai#deals')
  // 15% of the height of 812 is 121.8. With 0 digits toBeCloseTo accepts less than half a pixel of
  // difference.
  await vi.waitFor(() => expect(topOf('Deal hot')).toBeCloseTo(812 * 0.15, 0))

  // Pictures and lists above it come late.
  for (const picture of [...pageScroller().querySelectorAll('img')].slice(0, 5))
    picture.style.height = '420px'
  const [first] = pageScroller().querySelectorAll('img')
  // Makes sure that the box around the picture has grown with it. If it had kept its height,
  // nothing would have moved and the next check would prove nothing.
  expect(first?.parentElement?.getBoundingClientRect().height).toBe(420)
  await vi.waitFor(() => expect(topOf('Deal hot')).toBeCloseTo(812 * 0.15, 0))

  // Stands for the buyer's own touch before the jump to the top. Until then the page has been
  // holding the block in its place while the pictures above it grew.
  dispatchEvent(new PointerEvent('pointerdown'))
  pageScroller().scrollTop = 0
  // Taken before the reload, to compare with the pictures after the failure and after the way
  // back.
  const blocks = [...pageScroller().querySelectorAll('img')]
  const impressions = () =>
    host
      .callsOf('actionTrackingEvent')
      .map((call) => JSON.stringify(call))
      .filter((call) => call.includes('event_landing_block_impression'))
  await vi.waitFor(() => expect(impressions().join()).toContain('image_0'))

  // From here on the same request fails, so pulling down cannot bring a layout. The page has to
  // say so and keep what it shows.
  add(http.post('*/event/korvel/:key/info/', () => new HttpResponse('Bad gateway', { status: 502 })))
  pullDown()
  await expect
    .element(page.getByRole('alert'))
    .toHaveTextContent('Không tải lại được dữ liệu. Vui lòng thử lại!')
  // The failure is told once, not by several alerts.
  expect(page.getByRole('alert').elements()).toHaveLength(1)

  // The buyer looks at another page and comes back.
  void rootNavigator.push(<main>Khác</main>)
  await expect.element(page.getByText('Khác')).toBeVisible()
  rootNavigator.pop()
  await expect.element(page.getByRole('img', { name: 'Hình 0' })).toBeVisible()
  // Only as many pictures as there were before are compared, because more of them may have been
  // added below since.
  expect([...pageScroller().querySelectorAll('img')].slice(0, blocks.length)).toEqual(blocks)
  // A set drops duplicates, so equal sizes mean that no impression was sent twice, not even on
  // coming back to the page.
  expect(new Set(impressions()).size).toBe(impressions().length)
})

test('a banner shows the rules, a picture sets a reminder, a link scrolls to its block', async () => {
  answerWith(...eventPages, ...cart)
  const host = await openEventPage('sieu-sale')
  await page.getByRole('button', { name: 'Đóng' }).click()
  await page.getByRole('button', { name: 'Siêu sale giữa tháng' }).click()
  await expect.element(page.getByText('Không cộng dồn với ưu đãi khác.')).toBeVisible()
  await page.getByRole('button', { name: 'HIỂU RỒI NHA!' }).click()

  const reminder = page.getByRole('button', { name: 'Nhắc tôi', exact: true })
  await reminder.click()
  // The second tap is on purpose: the host may get only one addEvent, as the array below must
  // match in length, while both taps are tracked as remind_me.
  await reminder.click()
  await expect
    .element(page.getByRole('status').getByText(/^Quay lại vào lúc \d\dh\d\d .* nhé$/))
    .toBeVisible()
  expect(host.callsOf('addEvent')).toMatchObject([{ title: 'Siêu sale Zorvo', alert: 15 }])

  await page.getByRole('button', { name: 'Deal hot' }).click()
  await vi.waitFor(() => expect(topOf('Deal hot hôm nay')).toBeCloseTo(812 * 0.15, 0))
  // Each recorded call is a list of arguments with the tracking data in the first. Events without
  // an action give undefined here and are filtered out before the comparison.
  const actions = host.callsOf('actionTrackingEvent').map((call) => {
    const [{ customTrackingData }] = call as [{ customTrackingData: { action?: string } }]
    return customTrackingData.action
  })
  expect(actions.filter(Boolean)).toEqual([
    'click_open',
    'view',
    'click_i_understand',
    'remind_me',
    'remind_me',
    'click_open',
  ])
})

test('neither a menu that comes first nor the picture at the lower edge covers a block for good', async () => {
  const links = [{ url: 'https://zorvo.example/thuong-hieu', style: { width: '100%', height: '100%' } }]
  // The seven pictures between the two titles make the page long enough to scroll. The menu has
  // the first place and the pinned picture the last, so each title is next to the one that could
  // cover it.
  const layout = [
    { type: 'navigation_menu', data: { items: [{ title: 'Nhà bếp', links: '' }] } },
    { type: 'text_title', data: { text: 'Đầu trang' } },
    ...Array.from({ length: 7 }, (_, place) => image(place)),
    { type: 'text_title', data: { text: 'Cuối trang' } },
    { type: 'multilink_image', data: { is_pin_bottom: true, image_width: 375, image_height: 90, links } },
  ]
  answerWith(
    http.post('*/event/korvel/:key/info/', () => HttpResponse.json({ layout })),
    ...eventPages,
    ...cart,
  )
  await openEventPage('day-trang')
  const boxOf = (place: ReturnType<typeof heading>) => place.element().getBoundingClientRect()
  await expect.element(heading('Đầu trang')).toBeVisible()
  // The title may touch the lower edge of the menu but not lie under it. This is polled because
  // the space for the menu may come after the first drawing.
  await vi.waitFor(() =>
    expect(topOf('Đầu trang')).toBeGreaterThanOrEqual(boxOf(page.getByRole('navigation')).bottom),
  )
  await vi.waitFor(() => {
    // Far more than the page can scroll, so the browser stops at the end. It is set again on each
    // try, because the end moves while the page still grows.
    pageScroller().scrollTop = 10_000
    const pinned = page.getByRole('button', { name: 'Xem chi tiết' })
    expect(boxOf(heading('Cuối trang')).bottom).toBeLessThanOrEqual(boxOf(pinned).top)
  })
})

test('a page that sells for stations asks until the buyer has chosen one', async () => {
  answerWith(...eventPages, ...cart, ...stations)
  await openEventPage('di-cho-tai-quay')
  const question = page.getByRole('button', { name: 'Tìm quầy' })
  await question.click()
  const choice = page.getByRole('main').filter({ hasText: 'Nhập địa chỉ' })
  // Going back without a choice must leave the question on the page, or the next click on it would
  // find nothing.
  await choice.getByRole('button', { name: 'Quay lại' }).click()
  await question.click()
  await choice.getByRole('button', { name: /Tạp hoá Cô Lan/ }).click()
  // The exact name tells the button on the page from the one in the list, which was found by a
  // part of its name.
  await expect.element(page.getByRole('button', { name: 'Tạp hoá Cô Lan', exact: true })).toBeVisible()
  await expect.element(question).not.toBeInTheDocument()
})

// Each row holds the name of the case, the key of the event, the expected message and the button
// that goes with it. The first only fills in the title of the test.
test.each([
  ['an event that is over', 'da-ket-thuc', 'Sự kiện không tồn tại!', 'Trở về'],
  ['one that cannot be loaded', 'khong-co', /Không tải được dữ liệu/, 'Thử lại'],
])('says so for %s', async (_, key, message, button) => {
  answerWith(...eventPages, ...cart)
  await openEventPage(key)
  await expect.element(page.getByText(message)).toBeVisible()
  await expect.element(page.getByRole('button', { name: button })).toBeVisible()
})

test('an answer for a page that the buyer has just left closes and opens nothing', async () => {
  // The empty function is just a start value. A promise runs its executor at once, so `answer` is
  // the real resolver before any request can come.
  let answer = () => {}
  const answered = new Promise<void>((resolve) => {
    answer = resolve
  })
  const { requests } = answerWith(
    http.post('*/event/korvel/:key/info/', () => HttpResponse.json({ layout: [image(0)] })),
    http.get('*/event/info/su-kien/web', async () => {
      await answered
      return HttpResponse.json({ result: { meta_data: { webView: true } } })
    }),
    ...eventPages,
    ...cart,
  )
  const host = await openEventPage('a')
  await router.show('https://zorvo.example/su-kien/b')
  // The pages as they are before the slow one is shown. The late answer must not change them.
  const kept = rootNavigator.state
  await router.show('https://zorvo.example/su-kien/web')
  // The request has to be under way before the buyer leaves; otherwise no answer would be pending
  // and the test would pass for nothing.
  await vi.waitFor(() => expect(requests.some(({ url }) => url.endsWith('/su-kien/web'))).toBe(true))
  rootNavigator.pop()
  answer()
  await vi.waitFor(() => expect(router.history).toHaveLength(2))
  expect(rootNavigator.state).toEqual(kept)
  // The late answer asks for a web view, which must not open once its page has gone.
  expect(host.callsOf('actionOpenWebView')).toEqual([])
})
