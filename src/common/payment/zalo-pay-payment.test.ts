import { beforeEach, expect, test, vi } from 'vitest'
import { paymentZaloPay } from '@/common/payment/partner-wallets'
import { isPaidByZaloPay, ZaloPayPayment } from './zalo-pay-payment'

vi.mock('@/common/payment/partner-wallets', () => ({ paymentZaloPay: vi.fn() }))

const order = { paymentId: 'P-1', zaloPayAppId: '2554' }

const callback = (zpPaymentStatus: string) => ({
  transactionId: '',
  appTransId: '',
  zpTranstoken: '',
  errorCode: 0,
  zpPaymentStatus,
})

beforeEach(() => {
  vi.useFakeTimers()
  return () => vi.useRealTimers()
})

test.each([
  ['SUCCESS', true],
  ['success ', false],
  ['', false],
])('a buyer who comes back with the status "%s" has paid: %s', async (status, isPaid) => {
  vi.mocked(paymentZaloPay).mockResolvedValue(callback(status))
  const payment = new ZaloPayPayment(order)
  await payment.open()
  expect(isPaidByZaloPay(await payment.ended)).toBe(isPaid)
})

test('only the last opening counts', async () => {
  const answers: ((status: string) => void)[] = []
  vi.mocked(paymentZaloPay).mockImplementation(
    () => new Promise((resolve) => answers.push((status) => resolve(callback(status)))),
  )
  const payment = new ZaloPayPayment(order)
  const openings = [payment.open(), payment.open()]
  answers[0]?.('')
  answers[1]?.('success')
  await Promise.all(openings)
  expect(await payment.ended).toEqual(callback('success'))
})

test('that the order is paid counts from any opening, and after the buyer has called it off', async () => {
  const answers: ((status: string) => void)[] = []
  vi.mocked(paymentZaloPay).mockImplementation(
    () => new Promise((resolve) => answers.push((status) => resolve(callback(status)))),
  )
  const [opened, cancelled] = [new ZaloPayPayment(order), new ZaloPayPayment(order)]
  for (const payment of [opened, opened, cancelled]) void payment.open()
  cancelled.cancel()
  answers[0]?.('success')
  answers[2]?.('success')
  expect([await opened.ended, await cancelled.ended]).toEqual([callback('success'), 'cancelled'])
  expect(await cancelled.paidLate).toEqual(callback('success'))
})

test('an order that several openings call paid is paid once', async () => {
  vi.mocked(paymentZaloPay).mockResolvedValue(callback('success'))
  const payment = new ZaloPayPayment(order)
  const late = vi.fn()
  void payment.paidLate.then(late)
  await Promise.all([payment.open(), payment.open()])
  expect(await payment.ended).toEqual(callback('success'))
  await vi.advanceTimersByTimeAsync(1000)
  expect(late).not.toHaveBeenCalled()
})

test('a phone that slept through the 15 minutes ends the wait when it wakes', async () => {
  vi.mocked(paymentZaloPay).mockReturnValue(new Promise(() => {}))
  const payment = new ZaloPayPayment(order)
  void payment.open()
  const ended = vi.fn()
  void payment.ended.then(ended)
  await vi.advanceTimersByTimeAsync(899_000)
  expect(ended).not.toHaveBeenCalled()
  vi.setSystemTime(Date.now() + 3_600_000)
  await vi.advanceTimersByTimeAsync(1000)
  expect(ended).toHaveBeenCalledWith('silent')
})
