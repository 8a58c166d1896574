/*
 * Drives useBuyerGate through a button on a real navigator, with a fake host in place of the app.
 * Each test sets what the host answers, taps, and then changes the answers as if the buyer had
 * signed in or verified meanwhile. Counted host calls show where a tap has led, and onSave shows
 * whether it got through.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { session } from '@/common/session/session'
import { askForUser } from '@/common/session/take-user'
import { userStatusOf } from '@/common/session/user-status'
import { fakeHost } from '@/platform/host/fake-host'
import { actionVerifyPhone } from '@/platform/host/native-methods'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { useBuyerGate } from './use-buyer-gate'

type Options = Partial<Parameters<typeof useBuyerGate>[0]>

function SaveButton({ onSave, options }: { onSave: () => void; options: Options }) {
  const { gate } = useBuyerGate({ screenName: 'Event', ...options })
  return (
    <button type="button" onClick={gate(onSave)}>
      Lưu
    </button>
  )
}

/** A buyer taps on something that needs a login. */
async function open(user: object | undefined, options: Options = {}) {
  // Tests change this very object between taps, and the host's later answers follow it.
  const answers: Record<string, unknown> = {
    actionGetUserInfo: user,
    actionLoginEvent: false,
    actionDeepLink: null,
  }
  const host = fakeHost({ '/native': answers })
  // Brings the session to this test's user before the button is drawn, as the gate decides by the
  // session's state.
  await askForUser()
  const onSave = vi.fn()
  rootNavigator.restart(<SaveButton onSave={onSave} options={options} />)
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  const tap = () => page.getByRole('button', { name: 'Lưu' }).click()
  const asked = (method: string) => host.callsOf(method).length
  return { answers, onSave, tap, asked }
}

const mai = { user_id: '1', access_token: 'mai', verify_my_phone: '1' }

test('a guest signs in with the first tap, and saves with the next', async () => {
  const onLogin = vi.fn()
  const { answers, onSave, tap, asked } = await open(undefined, { onLogin })
  // The login answers false, so the buyer remains a guest and onLogin stays silent.
  await tap()
  await vi.waitFor(() => expect(asked('actionLoginEvent')).toBe(1))
  expect(onLogin).not.toHaveBeenCalled()

  Object.assign(answers, { actionLoginEvent: true, actionGetUserInfo: mai })
  await tap()
  await vi.waitFor(() => expect(onLogin).toHaveBeenCalledOnce())
  // The tap that led to the login isn't carried on to the save; that takes another one.
  expect(onSave).not.toHaveBeenCalled()
  await tap()
  await vi.waitFor(() => expect(onSave).toHaveBeenCalledOnce())
})

test('a buyer without a verified phone is sent to verify it, and looked at again when they come back', async () => {
  const { answers, onSave, tap, asked } = await open({ ...mai, verify_my_phone: '0' })
  await tap()
  await vi.waitFor(() => expect(asked('actionDeepLink')).toBe(1))
  // Counted from here, since open has already asked for the user.
  const before = asked('actionGetUserInfo')
  answers.actionGetUserInfo = mai
  // Covers the page and uncovers it twice. The first return looks the user up and clears the
  // gate's mark, so the second must not ask again: before + 1, not + 2.
  for (const _ of ['back from the account', 'back from elsewhere']) {
    void rootNavigator.push(<p>Khác</p>)
    rootNavigator.pop()
  }
  await vi.waitFor(() => expect(userStatusOf(session.user.state)).toBe('Valid'))
  expect(asked('actionGetUserInfo')).toBe(before + 1)
  await tap()
  await vi.waitFor(() => expect(onSave).toHaveBeenCalledOnce())
})

test('who was asked first and then verified the phone saves with the next tap', async () => {
  // The question's own closing looks like a return and clears the gate's mark too early, before
  // the account is opened. The gate therefore has to set it again afterwards.
  const verifyPhone = async () => {
    void rootNavigator.push(<p>Bạn có muốn xác thực?</p>)
    rootNavigator.pop()
    await actionVerifyPhone()
  }
  const { answers, onSave, tap, asked } = await open({ ...mai, verify_my_phone: '0' }, { verifyPhone })
  await tap()
  await vi.waitFor(() => expect(asked('actionDeepLink')).toBe(1))
  answers.actionGetUserInfo = mai
  // Nothing was pushed or popped since the verification, so this tap itself has to fetch the user
  // before it judges the status.
  await tap()
  await vi.waitFor(() => expect(onSave).toHaveBeenCalledOnce())
})

test('where a login is enough, nobody has to verify anything', async () => {
  const { onSave, tap } = await open({ ...mai, verify_my_phone: '0' }, { skipsVerification: true })
  await tap()
  await vi.waitFor(() => expect(onSave).toHaveBeenCalledOnce())
})
