/*
 * Follows the pushed login page from a signed-out buyer to a linked one. The fake host and the
 * token service answer from two flags, so each step flips a flag and lets the buyer be loaded
 * again. The page hears of it through its subscription to finalUser.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { finalUser } from './final-user'
import { showLoginPage } from './login-page'
import { userBloc } from './user-bloc'

test('a buyer signs in and links the wallet, and the page gives way once', async () => {
  // This state is shared by the module, so the test sets its own start; Empty counts as not signed
  // in.
  finalUser.update({ id: 'INIT', user: { userStatus: 'Empty' }, loadingCompletely: false })
  let isSignedIn = false
  let isLinked = false
  fakeHost({
    '/native': {
      actionGetUserInfo: () => ({ access_token: isSignedIn ? 'secret' : '' }),
      // Logging in flips the flag, so the next actionGetUserInfo carries a token.
      actionLoginEvent: () => {
        isSignedIn = true
        return true
      },
    },
  })
  answerWith(
    http.get('*/statistics/auth/get_token', () =>
      HttpResponse.json({ error: false, isLinked, token: 'wallet' }),
    ),
    http.get('*/statistics/users/info', () =>
      HttpResponse.json({ error: { status: 1 }, data: { linked: true } }),
    ),
  )
  rootNavigator.restart(<p>Hỏi đáp</p>)
  await render(
    <div className="h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )

  const onLinked = vi.fn()
  const closed = showLoginPage({ onLinked, loginContent: 'Hãy đăng nhập', verifyContent: 'Hãy liên kết ví' })
  await expect.element(page.getByText('Hãy đăng nhập')).toBeVisible()
  await page.getByRole('button', { name: 'Đăng nhập' }).click()
  await expect.element(page.getByText('Hãy liên kết ví')).toBeVisible()
  // Signing in alone isn't enough; the wallet is still missing.
  expect(onLinked).not.toHaveBeenCalled()

  isLinked = true
  // Refreshed from outside, without a tap on the page.
  void userBloc.refresh()
  await closed
  // Loads a linked buyer once more after closing, which must not call onLinked again.
  await userBloc.refresh()
  expect(onLinked).toHaveBeenCalledOnce()
})
