import { beforeEach, expect, test } from 'vitest'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import * as host from './grocery-channel'

beforeEach(() => session.user.update(UserInfo.make({ accessToken: 'token' })))

const broken = () => {
  throw new Error('no')
}

test.each<[method: string, answer: unknown, ask: () => Promise<unknown>, outcome: unknown]>([
  ['actionGetUserInfo', { phone: '09' }, host.actionGetUserInfo, { phone: '09' }],
  ['actionGetUserInfo', null, host.actionGetUserInfo, null],
  ['actionGetUserInfo', broken, host.actionGetUserInfo, undefined],
  ['actionLoginEvent', true, host.showLogin, true],
  ['actionLoginEvent', null, host.showLogin, undefined],
  ['actionLoginEvent', broken, host.showLogin, false],
  ['actionLogOut', { logout_result: 'true' }, host.actionLogOut, true],
  ['actionLogOut', { logout_result: true }, host.actionLogOut, false],
  ['isUserTokenExpire', { is_expire: true }, host.isUserTokenExpire, true],
  [
    'actionGetTimeRemindNotification',
    { time_remind_notification: '7.2' },
    host.actionGetTimeRemindNotification,
    8,
  ],
  ['actionGetTimeRemindNotification', broken, host.actionGetTimeRemindNotification, 0],
  ['getCurrentAddress', {}, () => host.getCurrentAddress(21, 105), ''],
  ['getChatBotGrelbyUnread', { unread_number: 3 }, host.getChatBotGrelbyUnread, 3],
  [
    'actionCheckLatestVersion',
    { current_app_version: '7.4', is_latest_app_version: '1' },
    host.actionCheckIfAppVersionIsLatest,
    { currentVersion: '7.4', isLatest: true },
  ],
  [
    'getTrackingOrderSource',
    { cookie_order_source: '1.utmcsr=google|utmcct=a=b|x=1' },
    host.getTrackingOrderSourceMap,
    { utm_source: 'google' },
  ],
  ['getTrackingOrderSource', { cookie_order_source: 'utmcsr=google' }, host.getTrackingOrderSourceMap, {}],
])('%s answering %j', async (method, answer, ask, outcome) => {
  fakeHost({ '/channel/og': { [method]: answer } })
  expect(await ask()).toEqual(outcome)
})
