import { expect, test } from 'vitest'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { rootNavigator } from '@/platform/navigation/navigator'
import startBase from './start'
import { openPage } from './utility-pages'

test('another buyer finds no page of the last one, unless another wing is on show', () => {
  startBase()
  const signIn = (userId: string) => session.user.update(UserInfo.make({ userId, accessToken: userId }))
  signIn('mai')
  rootNavigator.restart('Đơn hàng', { address: 'https://profile.zorvo.example/don-hang-tien-ich/OH1' })
  void openPage('helpHome')
  signIn('lan')
  expect(rootNavigator.state.map(({ name }) => name)).toEqual(['utilitiesHome'])

  rootNavigator.restart('Giỏ hàng', { address: 'https://zorvo.example/shop/abc' })
  signIn('mai')
  expect(rootNavigator.top?.content).toBe('Giỏ hàng')
})
