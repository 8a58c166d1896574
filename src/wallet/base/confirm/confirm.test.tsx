import { http } from 'msw'
import { walletAnswer, walletRefusal } from 'sandbox/answers/wallet/core'
import passwords from 'sandbox/answers/wallet/passwords'
import { walletPhone } from 'sandbox/testing/wallet-phone'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { fail, ok } from '@/platform/result/result'
import { Signal } from '@/platform/state/signal'
import { askToConfirm } from './ask-to-confirm'
import { confirmByBiometrics } from './biometrics'
import type { CodeAnswer } from './code-answer'

const code = page.getByLabelText('Mã xác thực', { exact: true })
const button = (name: string) => page.getByRole('button', { name, exact: true })

test('where no code could be sent another is offered at once, and the cells take it', async () => {
  await walletPhone()
  const refusal = { kind: 'refused', code: '7', message: 'Chưa gửi được mã', answer: {} } as const
  const sent = [fail(refusal), ok(undefined)]
  const confirm = async (typed: string): Promise<CodeAnswer<string>> =>
    typed === '111111' ? { error: 'Mã không đúng' } : { end: typed }
  const end = askToConfirm({ by: 'code', sendCode: async () => sent.shift() ?? ok(undefined), confirm })
  await expect.element(page.getByRole('alert')).toHaveTextContent('Chưa gửi được mã')
  await button('Gửi lại mã xác nhận').click()
  await expect.element(page.getByRole('timer')).toBeVisible()
  await code.fill('111111')
  await expect.element(page.getByRole('alert')).toHaveTextContent('Mã không đúng')
  await code.fill('222222')
  expect(await end).toBe('222222')
})

test('what was begun is told though the sheet is closed', async () => {
  await walletPhone()
  const confirmed = new Signal<CodeAnswer<string>>()
  const confirm = () =>
    new Promise<CodeAnswer<string>>((resolve) => {
      confirmed.listen(resolve)
    })
  const end = askToConfirm({ by: 'password', confirm })
  await page.getByLabelText('Mật khẩu giao dịch').last().fill('matkhau')
  await button('Xác nhận').click()
  await button('Đóng').last().click()
  confirmed.send({ end: 'paid' })
  expect(await end).toBe('paid')
})

test.each([
  ['confirmed', () => code.fill('654321'), ['654321']],
  ['closed', () => button('Đóng').last().click(), []],
])('an SMS whose code comes as the sheet is being %s confirms nothing more', async (_, leave, confirmed) => {
  let bring = (_: string) => {}
  const sms = new Promise<string>((resolve) => (bring = resolve))
  await walletPhone([], { host: { '/channel/tirsel.plugin': { 'device:registerOtpIncoming': () => sms } } })
  const typed: string[] = []
  const confirm = async (code: string) => {
    typed.push(code)
    return { end: code }
  }
  const end = askToConfirm({ by: 'code', isSent: true, confirm })
  await expect.element(code).toBeVisible()
  await Promise.all([leave(), end.then(() => bring('123456'))])
  await expect.element(code).not.toBeInTheDocument()
  expect(typed).toEqual(confirmed)
})

test('a finger is registered once, and then confirms by itself', async () => {
  const kept = new Map<string, string>()
  const { requests, add } = await walletPhone(passwords, {
    host: {
      '/biometrics': { enrolled: ['iris', 'fingerprint'], authenticate: true },
      '/channel/secure-storage': {
        read: ([{ key }]: [{ key: string }]) => kept.get(key),
        write: ([{ key, value }]: [{ key: string; value: string }]) => void kept.set(key, value),
      },
    },
  })
  const user = { accountId: 77, phone: '0988888888' }
  const first = confirmByBiometrics(user)
  await button('Bật').click()
  await code.fill('000000')
  await expect.element(page.getByRole('alert')).toHaveTextContent('bạn còn 2 lần nhập')
  await code.fill('123456')
  expect(await first).toEqual({ token: 'sandbox-biometric-token' })
  expect(kept.get('77')).toBe('sandbox-biometric-token')

  const count = requests.length
  expect(await confirmByBiometrics(user)).toEqual({ token: 'sandbox-biometric-token' })
  expect(requests.slice(count).map(({ method }) => method)).toEqual(['GET'])

  // Too many wrong codes: none is sent or taken for a while, in a new sheet either.
  const another = { accountId: 78, phone: '0977777777' }
  add(http.post('*/biometric/verify_otp', () => walletRefusal(12, 'Sai', { max: 3 })))
  const last = confirmByBiometrics(another)
  await button('Bật').click()
  await code.fill('123456')
  await expect.element(code).toBeDisabled()
  await button('Đóng').last().click()
  expect(await last).toBe('declined')
  add(http.post('*/biometric/request_otp', () => walletAnswer()))
  const asked = requests.length
  void confirmByBiometrics(another)
  await button('Bật').click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('hãy thử lại sau 10 phút')
  expect(requests).toHaveLength(asked)
})
