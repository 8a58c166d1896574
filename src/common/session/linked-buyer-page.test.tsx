/*
 * Walks a buyer through the whole way to a page that needs a linked wallet, with host and services
 * faked. The answers depend on two things the test changes as it goes: the native object, which
 * stands for the host's login, and isLinked, which the linking request sets and the token request
 * reports. The steps therefore build on one another and can't be reordered.
 */
import { delay, HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { LinkedBuyerPage } from './linked-buyer-page'

/**
 * Status 1 marks success in these services; the refusal below carries 0 and a message, though both
 * come with HTTP 200.
 */
const good = (data: unknown = {}) => HttpResponse.json({ error: { status: 1 }, data })

test('a buyer turns back from the login, then signs in, links the wallet by a code, and finds the page', async () => {
  const native = { actionGetUserInfo: {}, actionLoginEvent: false as unknown }
  const host = fakeHost({ '/native': native })
  let isLinked = false
  const { requests } = answerWith(
    http.get('*/statistics/auth/get_token', async () => {
      // Holds the answer back a little, so that the page goes through its loading state.
      await delay(30)
      return HttpResponse.json({
        error: false,
        isLinked,
        token: 'merchant',
        userToken: isLinked ? 'user' : '',
      })
    }),
    http.get('*/statistics/users/info', () => good({ profile: { displayName: 'Lan' } })),
    http.get('*/payment/config', () => good()),
    http.post('*/request_otp', async () => {
      await delay(30)
      return good()
    }),
    http.post('*/link_account', async ({ request }) => {
      // Only 654321 links the wallet; any other code is refused.
      isLinked = (await request.text()).includes('token=654321')
      return isLinked ? good() : HttpResponse.json({ error: { status: 0, message: 'Mã OTP không đúng' } })
    }),
  )
  rootNavigator.restart(
    <LinkedBuyerPage title="Đơn hàng của tôi">
      <input aria-label="Tìm đơn" />
    </LinkedBuyerPage>,
  )
  await render(
    <div className="h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )

  const signIn = page.getByRole('button', { name: 'Đăng nhập để tiếp tục' })
  await expect.element(signIn).toBeVisible()
  // The page asked by itself, and the fake host turned the login down.
  await expect.poll(() => host.callsOf('actionLoginEvent')).toHaveLength(1)

  // Has to be in place before the tap, which asks the host again.
  native.actionGetUserInfo = { user_id: 'lan', access_token: 'account-lan' }
  native.actionLoginEvent = true
  await signIn.click()
  const goOn = page.getByRole('button', { name: 'Xác thực ngay' })
  await expect.element(page.getByText('Chào Lan,')).toBeVisible()
  // One digit short of the ten that the button waits for.
  await userEvent.fill(page.getByLabelText('Số điện thoại'), '090123456')
  await expect.element(goOn).toBeDisabled()
  await userEvent.fill(page.getByLabelText('Số điện thoại'), '0901234567')
  await goOn.click()

  await page.getByRole('button', { name: 'Gửi lại OTP' }).click()
  const heard = { senderPhoneNumber: 'TIRSEL' }
  // Resending moves the deadline, which is the code field's key: a new field mounts and listens a
  // second time.
  await expect.poll(() => host.callsOf('startListening')).toEqual([heard, heard])
  const code = page.getByLabelText('Mã xác thực')
  await userEvent.fill(code, '123456')
  await expect.element(page.getByText('Mã OTP không đúng')).toBeVisible()
  // The refusal empties the field, so the next code starts afresh.
  await expect.element(code).toHaveValue('')
  await userEvent.fill(code, '654321')
  await expect.element(page.getByLabelText('Tìm đơn')).toBeVisible()

  const linking = requests.filter(({ url }) => url.includes('m_auth'))
  // Two requests for a code and two attempts to link make four, all sent with the merchant token,
  // as there is no user token before linking.
  expect(linking.map(({ headers }) => headers.authorization)).toEqual(Array(4).fill('TirSel merchant'))
  expect(linking[0]?.body).toEqual({ phoneNumber: '0901234567' })
  // One login came from the page itself and one from the button; linking asked for none.
  expect(host.callsOf('actionLoginEvent')).toHaveLength(2)
})
