import { http } from 'msw'
import { walletAnswer } from 'sandbox/answers/wallet/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { walletHost } from 'sandbox/testing/wallet-host'
import { expect, test, vi } from 'vitest'
import { launched } from './of-launch'
import { refreshAccount, refreshProfile } from './session-api'
import { walletEvents } from './wallet-events'
import { balanceOf } from './wallet-profile'
import { updateSession, walletSession } from './wallet-session'

const profile = (amount: number) =>
  walletAnswer({ linked: true, profile: { walletAccount: { accountId: 7, amount, cashback_wallet: {} } } })
const balance = () => balanceOf(walletSession.state.profile)

test('of two balances on their way, the one asked for last is shown, whichever comes first', async () => {
  walletHost()
  updateSession({ merchantToken: 'M' })
  let answerFirst = () => {}
  const late = new Promise<void>((resolve) => {
    answerFirst = resolve
  })
  let count = 0
  answerWith(
    http.get('*/m_auth/profile', async () => {
      if (++count > 1) return profile(200)
      await late
      return profile(100)
    }),
  )
  const first = refreshProfile()
  walletEvents.balanceChanged.send()
  await vi.waitFor(() => expect(balance()).toBe(200))
  answerFirst()
  await first
  expect(balance()).toBe(200)

  launched.send()
  expect(balance()).toBeUndefined()
})

test('the app is told who uses the wallet; events name no query', async () => {
  const host = walletHost()
  updateSession({ accountId: 7, walletToken: 'W', phone: '0901234567' })
  const personalInfo = { fullName: 'Nguyễn "Mai"' }
  const { requests } = answerWith(
    http.post('*/get-full-account-info-v2', () =>
      walletAnswer({ personalInfo, moreInfo: { accountId: 7, accountType: 1 } }),
    ),
  )
  await refreshAccount()
  expect(requests[0]).toMatchObject({
    body: { AccountID: 7, IP: '192.168.1.20' },
    headers: { authorization: 'W', udid: 'sandbox-wallet-device', tirseltoken: 'true' },
  })
  await vi.waitFor(() => expect(host.callsOf('moveTo')).toHaveLength(1))
  const [told] = host.callsOf('moveTo') as [{ action: string; userInformation: string }]
  expect(told.action).toBe('login_success')
  expect(JSON.parse(told.userInformation)).toEqual({
    token: 'W',
    userId: '7',
    fullname: 'Nguyễn "Mai"',
    phone: '0901234567',
    udid: 'sandbox-wallet-device',
  })
  expect(JSON.stringify(host.callsOf('actionTrackingEvent'))).toContain('"status_code":"success"')
})
