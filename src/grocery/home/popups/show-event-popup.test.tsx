/*
 * Opens event popups in a real navigator with a fake host and checks what the buyer's taps leave
 * behind: the remembered choice, the calls to the host, the tracked events and the requests for a
 * link. Both tests start from `open`, which returns the host, the screen and the popup so that
 * each can be examined afterwards.
 */
import { http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { eventsAt } from '@/grocery/base/tracking/events-at'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { EventPopupEntity } from './event-popup-entity'
import { canShowEventPopup } from './event-popup-memory'
import { showEventPopup } from './show-event-popup'

const picture = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="300" height="300"/>'
const campaign = {
  id: 'summer',
  image: picture,
  deeplink: 'https://elsewhere.example/sale',
  displayLimit: 3,
  hideDays: 2,
  trackingInfo: { campaign: 'hè' },
}

/**
 * Sets up a fresh page, shows the campaign with the given fields replaced, and hands back what the
 * tests look into. The host is made before anything is rendered, so it is there for the calls made
 * while the popup opens.
 */
async function open(popup: Partial<EventPopupEntity>) {
  const host = fakeHost({
    '/channel/main': { actionShowDeepLink: null },
    clone_social_share: { zalo_share: 'Success', facebook_share: 'Chưa cài Facebook' },
  })
  // Leaves a single route, whatever an earlier test had opened; the check for a length of 1 after
  // closing relies on that.
  rootNavigator.restart(<p>Trang chủ</p>)
  const screen = await render(
    <div style={{ height: 812 }}>
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  const shown = EventPopupEntity.make({ ...campaign, ...popup })
  showEventPopup(shown)
  return { host, screen, shown }
}

// `told` is the button name expected in the click event. It is undefined for the picture, which
// leads on to the deep link instead.
test.each([
  ['Xem ưu đãi', undefined],
  ['Đóng', 'close_popup'],
])('a popup that the buyer puts away stays away, by "%s" as well', async (button, told) => {
  const { host, screen, shown } = await open({})
  await screen.getByRole('checkbox', { name: 'Không hiển thị lại trong 2 ngày.' }).click()
  await screen.getByRole('dialog').getByRole('button', { name: button }).click()
  await vi.waitFor(() => expect(rootNavigator.state).toHaveLength(1))
  expect(canShowEventPopup(shown)).toBe(false)
  // The popup was hidden for `hideDays`, which is 2, so one second past two full days it may be
  // shown again.
  vi.setSystemTime(Date.now() + 2 * 86_400_000 + 1000)
  expect(canShowEventPopup(shown)).toBe(true)
  vi.useRealTimers()

  // Only the picture opens the campaign's link; the close button must not call the host for it.
  const links = told ? [] : [[{ deeplink: campaign.deeplink }]]
  await vi.waitFor(() => expect(host.callsOf('actionShowDeepLink')).toEqual(links))
  // Both ways out report the same event name, so the data at index 2 has to tell them apart.
  const clicks = (await eventsAt(host)).filter(([, name]) => name === 'og_banner_widget_click')
  expect(clicks[0]?.[2]).toMatchObject({ campaign: 'hè', ...(told && { button: told }) })
})

test('a popup to share asks for its link once, and tells what went wrong', async () => {
  // The first request for a link is refused, so nothing may reach Zalo and the buyer has to see an
  // error.
  const { requests, add } = answerWith(http.post('*/config/short-link', () => ogRefusal('')))
  const { host, screen } = await open({ type: 'sharing', buttonImage: picture })
  await screen.getByRole('button', { name: 'Chia sẻ' }).click()
  await screen.getByRole('button', { name: 'Zalo' }).click()
  await expect.element(screen.getByText('Có lỗi xảy ra vui lòng thử lại sau!')).toBeVisible()
  expect(host.callsOf('zalo_share')).toEqual([])

  add(http.post('*/config/short-link', () => ogAnswer({ short_link: 'https://z.example/a' })))
  await screen.getByRole('button', { name: 'Zalo' }).click()
  await vi.waitFor(
    () => expect(host.callsOf('zalo_share')).toMatchObject([{ url: 'https://z.example/a' }]),
    5000,
  )
  await screen.getByRole('button', { name: 'Facebook' }).click()
  await expect.element(screen.getByText('Chưa cài Facebook')).toBeVisible()
  // One refused request and one answered: a failure isn't kept, but the link that came is used
  // again for Facebook without a third request.
  expect(requests.filter(({ method }) => method === 'POST')).toHaveLength(2)
})
