import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, expect, test, vi } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import { router } from '@/platform/navigation/router'
import { UserInfo } from './host-records'
import { session } from './session'
import { ZorvoUserManager } from './zorvo-user-manager'

const mai = { access_token: 'token', full_name: 'Mai', verify_my_phone: '1' }

function open(native: Record<string, unknown>) {
  const host = fakeHost({ '/native': native })
  const manager = new ZorvoUserManager()
  const heard = vi.fn()
  manager.subscribe(heard, { now: true })
  return { host, manager, heard }
}

afterEach(() => {
  router.dev = false
  session.user.update(undefined)
})

test.each([
  ['nobody', undefined, 'NotLoggedIn'],
  ['a user without a token', { ...mai, access_token: ' ' }, 'NotLoggedIn'],
  ['a user without a verified phone', { ...mai, verify_my_phone: 0 }, 'NotVerified'],
  ['a verified user', JSON.stringify(mai), 'Valid'],
])('a check finds %s', async (_, user, status) => {
  const { manager, heard } = open({ actionGetUserInfo: user })
  await manager.checkUserStatus()
  await manager.checkUserStatus()
  expect(manager.status).toBe(status)
  expect(heard.mock.calls.flat()).toEqual(['Waiting', status, status])
})

test('merely reading the user sets the status, but replaces nobody and tells nobody', async () => {
  const { manager, heard } = open({ actionGetUserInfo: mai })
  await manager.getUserInfo()
  expect(manager).toMatchObject({ userInfo: undefined, status: 'Valid' })
  await manager.getUserInfo({ login: true })
  expect(manager.userInfo?.accessToken).toBe('token')
  expect(heard).toHaveBeenCalledTimes(1)
})

test('a login takes over the user; one that the buyer leaves changes nothing', async () => {
  const answers = { actionLoginEvent: false, actionGetUserInfo: mai }
  const { host, manager, heard } = open(answers)
  await manager.loginAwait({ screenName: 'Event' })
  expect(manager).toMatchObject({ userInfo: undefined, status: 'Waiting' })
  expect(heard).toHaveBeenCalledTimes(1)

  answers.actionLoginEvent = true
  await manager.loginAwait({ screenName: 'Event' })
  expect(manager).toMatchObject({ userInfo: { fullName: 'Mai' }, status: 'Valid' })
  expect(heard).toHaveBeenLastCalledWith('Valid')
  expect(host.callsOf('actionLoginEvent')).toEqual([[{ screenName: 'Event' }], [{ screenName: 'Event' }]])
})

test('developers log in by name and password, without the host', async () => {
  const result = {
    data: { customer_id: 7, first_name: 'Nguyen', last_name: 'An', avatar: 'a.png', phone_verified: true },
    metaData: { token: 'developer' },
  }
  const { requests, add } = answerWith(http.post('*', () => HttpResponse.json({ result })))
  const { host, manager } = open({})
  router.dev = true
  router.setUsernameAndPassword('an', 'secret')
  await manager.loginAwait()
  expect(manager).toMatchObject({
    status: 'Valid',
    userInfo: { accessToken: 'developer', userId: '7', fullName: 'NguyenAn', avatarUrl: 'a.png' },
  })
  expect(requests[0]?.body).toEqual({ username: 'an', password: 'secret', source: 2 })
  expect(host.calls).toEqual([])

  add(http.post('*', () => HttpResponse.json({ result: { ...result, metaData: {} } })))
  await manager.loginAwait()
  expect(manager).toMatchObject({ status: 'NotLoggedIn', userInfo: { accessToken: '' } })
})

test('a login or logout elsewhere is heard, and what the host leaves out of the same user stays', async () => {
  const { manager, heard } = open({ actionGetUserInfo: mai })
  await manager.checkUserStatus()
  session.user.update((user) => user && { ...user, loyaltyPointTotal: '5' })
  expect(heard).toHaveBeenCalledTimes(2)
  await manager.checkUserStatus()
  expect(manager.userInfo).toMatchObject({ fullName: 'Mai', loyaltyPointTotal: '5' })

  session.user.update(undefined)
  expect(heard).toHaveBeenLastCalledWith('NotLoggedIn')
  session.user.update(UserInfo.make({ accessToken: 'lan', verifyMyPhone: 'true' }))
  expect(heard).toHaveBeenLastCalledWith('Valid')
})

test('an answer from before the logout brings nobody back', async () => {
  const { manager } = open({ actionGetUserInfo: mai })
  session.user.update(UserInfo.make({ accessToken: 'token' }))
  const checking = manager.checkUserStatus()
  session.user.update(undefined)
  await checking
  expect(manager).toMatchObject({ userInfo: undefined, status: 'NotLoggedIn' })
})

test('taking over the same user again tells nobody', async () => {
  const native = { actionGetUserInfo: mai }
  const { manager, heard } = open(native)
  await manager.takeOverUser()
  await manager.takeOverUser()
  expect(heard.mock.calls.flat()).toEqual(['Waiting', 'Valid'])
  native.actionGetUserInfo = { ...mai, access_token: 'lan', verify_my_phone: '0' }
  await manager.takeOverUser()
  expect(heard).toHaveBeenLastCalledWith('NotVerified')
})
