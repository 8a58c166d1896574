/*
 * Opens the voucher popup through the real navigator, with a fake host for the login and a fake
 * server for the saving, and checks what the page that opened it gets back. The cases are a saved
 * voucher, a login that is turned down, and a request that fails.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { answerWith, isForPicture } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { session } from '@/common/session/session'
import { openPage } from '@/grocery/base/grocery-pages'
import { VoucherCampaignEntity } from '@/grocery/base/vouchers/voucher-campaign-section'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'

/** Opens the popup for somebody who hasn't signed in. */
async function open({ signsIn = true, answer = () => ogAnswer({}) } = {}) {
  // The session is shared by the tests, so the user that an earlier one signed in has to go first.
  session.user.update(undefined)
  const host = fakeHost({
    '/channel/og': { actionLoginEvent: signsIn, actionGetUserInfo: { access_token: 'token' } },
  })
  const { requests } = answerWith(http.post('*/api/v1/voucher/add', answer))
  rootNavigator.restart(<p>Trang chủ</p>)
  const screen = await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  // Read from JSON in the server's form, so the id arrives as text; the request further down must
  // carry the number 901.
  const voucherInfo = VoucherCampaignEntity.read({ scheme_id: '901', detail: { title: 'Giảm 30K' } })
  // Not awaited, because the promise settles only when the popup closes, and the test has to press
  // its buttons before that.
  const result = openPage('ogVoucherSaving', { voucherInfo })
  // By default a name also matches as part of a longer one, hence exact.
  const button = (name: string) => screen.getByRole('dialog').getByRole('button', { name, exact: true })
  await expect.element(screen.getByRole('heading', { name: 'Giảm 30K' })).toBeVisible()
  return { host, requests, result, button }
}

// The 600 seconds of the answer turn into 10 minutes at both placeholders, and the voucher is
// asked for once, after the login.
test('signs the buyer in, saves the voucher and tells the time in the answer', async () => {
  const data = { is_success: '1', message_snackbar: 'Còn {time}, đúng {time}', timestamp_remain: '600' }
  const { requests, result, button } = await open({ answer: () => ogAnswer(data) })
  await button('Lưu').click()
  expect(await result).toMatchObject({ isSuccess: true, message: 'Còn 10 phút, đúng 10 phút' })
  expect(requests.filter(({ url }) => url.endsWith('/voucher/add'))).toMatchObject([
    { body: { scheme_id: 901 } },
  ])
  expect(session.user.state?.accessToken).toBe('token')
})

test('stays when the buyer doesn’t sign in, and closes without an answer', async () => {
  const { host, requests, result, button } = await open({ signsIn: false })
  await button('Lưu').click()
  // The tap only starts the login. Cancelling before the host was asked would test a popup that is
  // closed at once.
  await vi.waitFor(() => expect(host.callsOf('actionLoginEvent')).toHaveLength(1))
  await button('Huỷ').click()
  expect(await result).toBeUndefined()
  // Pictures may be fetched, but no request to save the voucher may go out without a login.
  expect(requests.every(isForPicture)).toBe(true)
})

// The opener can't tell the two apart: a refusal by the server and a broken connection both give
// the same word.
test.each([
  ['a refusal', () => ogRefusal('Không được')],
  ['no network', () => HttpResponse.error()],
])('%s is a failure', async (_, answer) => {
  const { result, button } = await open({ answer })
  await button('Lưu').click()
  expect(await result).toBe('voucher_saving_failed')
})
