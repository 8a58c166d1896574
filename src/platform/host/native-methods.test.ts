import { expect, test } from 'vitest'
import { fakeHost } from './fake-host'
import { isVerifyMyPhone, MerchantUserInfo } from './merchant-user-info'
import * as native from './native-methods'

const hostWith = (methods: Record<string, unknown>) => fakeHost({ '/native': methods })

test('passes one map in a list, and nothing where there is nothing to tell', async () => {
  const { calls } = hostWith({ actionShare: 'shared', actionLoginEvent: 1 })
  await native.actionCloseScreen()
  await native.actionGetUDID()
  expect(await native.actionShareZorvo('https://a.example')).toBe('shared')
  expect(await native.actionLoginZorvo('cart')).toBe(false)
  await native.actionVerifyPhone()
  expect(calls.map(({ method, argument }) => [method, argument])).toEqual([
    ['actionCloseScreen', [{ animated: true }]],
    ['actionGetUDID', null],
    [
      'actionShare',
      [{ shareUrl: 'https://a.example', option: null, title: null, desc: null, imageLink: null }],
    ],
    ['actionLoginEvent', [{ screenName: 'cart' }]],
    ['actionDeepLink', [{ url: 'https://zorvo.example/thong-tin-tai-khoan' }]],
  ])
})

test.each([
  ['', undefined],
  ['  ', undefined],
  [undefined, undefined],
  ['null', { accessToken: undefined }],
  [
    '{"access_token":"t","user_id":12345678901234567890}',
    { accessToken: 't', userId: 12345678901234567890n },
  ],
  [
    { full_name: 'An', created_time: 1717600000 },
    { fullName: 'An', createdTime: 1717600000 },
  ],
])('reads the user from %j', async (answer, user) => {
  hostWith({ actionGetUserInfo: answer })
  const found = await native.actionGetZorvoUserInfo()
  if (user) expect(found).toMatchObject(user)
  else expect(found).toBeUndefined()
})

test('a user that cannot be read is a fault', async () => {
  hostWith({ actionGetUserInfo: '{"access_token":5}' })
  await expect(native.actionGetZorvoUserInfo()).rejects.toThrow('access_token')
})

test('a phone is verified when the host says 1 or true', () => {
  const isVerified = (verifyMyPhone: unknown) => isVerifyMyPhone(MerchantUserInfo.make({ verifyMyPhone }))
  expect([1, '1', true, 0, '0', false, undefined].map(isVerified)).toEqual([
    ...[true, true, true],
    ...[false, false, false, false],
  ])
})
