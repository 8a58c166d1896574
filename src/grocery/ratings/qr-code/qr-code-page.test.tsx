/*
 * Opens the page through the real navigator against faked answers and a faked host, and walks it
 * from failure to use. The first load fails, a retry brings the code, and then both buttons are
 * tapped. What reaches the host and what the buyer sees are checked in that order.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { openPage } from '@/grocery/base/grocery-pages'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'

test('a code without its link can’t be used; one with it is shared and kept', async () => {
  // Sharing succeeds and saving is refused, so the last tap ends in the alert of a failed save.
  const host = fakeHost({ clone_social_share: { system_share: 'Success' }, '/photos': { save: false } })
  const picture = 'https://pictures.zorvo.example/qr.png'
  const { add } = answerWith(
    http.get('*/referral/affiliate', () =>
      ogAnswer({ title: 'Mã của tôi', qr_code: picture, share_link: 'l' }),
    ),
    http.get(picture, () => new HttpResponse('x')),
    http.get('*', () => HttpResponse.error()),
  )
  // Serves a single request, without share_link; the retry then gets the full answer from above.
  add(http.get('*/referral/affiliate', () => ogAnswer({ qr_code: picture }), { once: true }))
  rootNavigator.restart(<p>Trang trước</p>)
  const screen = await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  void openPage('ogUserQRCode')
  await screen.getByRole('button', { name: 'Thử lại' }).click()
  await expect.element(screen.getByRole('heading', { name: 'Mã của tôi' })).toBeVisible()
  await screen.getByRole('button', { name: 'Chia Sẻ' }).click()
  // The button doesn't wait for the host, so the call is polled for.
  await expect
    .poll(() => host.calls.find(({ method }) => method === 'system_share')?.argument)
    .toEqual({ msg: 'l' })
  await screen.getByRole('button', { name: 'Tải Hình' }).click()
  await expect.element(screen.getByRole('alert')).toHaveTextContent('Lưu vào thiết bị thất bại')
})
