/*
 * Walks through a developer's sign-in in the browser: checkAndDo opens the page, an empty form and
 * a refused password keep it open, and an accepted one closes it and fills the session.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, onTestFinished, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { router } from '@/platform/navigation/router'
import { checkAndDo } from './check-and-do'
import { session } from './session'

test('without an app, developers sign in by name and password', async () => {
  // This makes checkAndDo open the developer's page instead of the app's login. The router is
  // shared, so the flag is put back when the test ends.
  router.dev = true
  onTestFinished(() => {
    router.dev = false
  })
  const { add } = answerWith(
    http.post('*/login/zorvoid', () => HttpResponse.json({}, { status: 401 })),
    http.get('*/statistics/auth/get_token', () => HttpResponse.json({ error: false, isLinked: true })),
  )
  rootNavigator.restart(<p>Tiện ích</p>)
  await render(
    <div className="h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  // Not awaited yet: the promise stays open until the page is closed, which the steps below bring
  // about.
  const asked = checkAndDo()
  const signIn = page.getByRole('button', { name: 'Đăng nhập' })
  await signIn.click()
  await expect.element(page.getByText('Tên đăng nhập hoặc mật khẩu không được để trống')).toBeVisible()
  await userEvent.fill(page.getByPlaceholder('Email hoặc số điện thoại'), 'an')
  await userEvent.fill(page.getByPlaceholder('Mật khẩu'), 'secret')
  await signIn.click()
  await expect.element(page.getByText('Đã có lỗi xảy ra. Bạn vui lòng thử lại!')).toBeVisible()

  // The login gives the token, while the id and full name come from the account request, whose
  // fields are laid over the login's.
  const result = { data: { avatar: 'a.png' }, metaData: { token: 'developer' } }
  add(
    http.post('*/login/zorvoid', () => HttpResponse.json({ result })),
    http.get('*/mob/user/info', () => HttpResponse.json({ user_id: '7', full_name: 'An' })),
  )
  await signIn.click()
  await asked
  expect(rootNavigator.canPop).toBe(false)
  expect(session.user.state).toMatchObject({ userId: '7', fullName: 'An', accessToken: 'developer' })
})
