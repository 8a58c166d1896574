import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { sampleCheckout } from 'sandbox/testing/sample-checkout'
import { beforeEach, expect, test, vi } from 'vitest'
import { ProductFee } from '@/common/payment/fees'
import { PaymentMethod } from '@/common/payment/payment-method'
import { RedeemCode } from '@/common/redeem/redeem-code'
import { finalUser } from '@/common/session/final-user'
import { fakeHost } from '@/platform/host/fake-host'
import { fail, ok } from '@/platform/result/result'
import { Signal } from '@/platform/state/signal'
import type { Checkout } from '../../frame/checkout'
import { obstacleTo } from './method-rules'
import { canPay, Payment } from './payment'

const category = { ...sampleCheckout().category, checkoutVersion: 'v2' }
const wallet = (totalAmount: number) => PaymentMethod.tirsel(0, { title: 'Ví', wallet: { totalAmount } })
const momo = PaymentMethod.momoa2a({ bankId: 102 }, undefined, { title: 'MoMo' })
const zaloPay = PaymentMethod.zaloPay({ bankId: 101 }, undefined, { title: 'ZaloPay' })

const good = (data: unknown) => HttpResponse.json({ error: { status: 1 }, data })
const limitOf = (ErrorCode: number) =>
  http.get('*/api/checkout/check-kyc', () => HttpResponse.json({ ErrorCode, ErrorDescription: 'Hạn mức' }))

beforeEach(() => {
  const user = { userStatus: 'Linked' as const, tirselMerchantToken: 'merchant' }
  finalUser.update({ id: 'OK', user, loadingCompletely: true })
  fakeHost({
    '/channel/zalopay': { detectInstallZaloFamily: { installationType: 'ZALO' } },
    '/channel/momo': { detectInstallMomo: false },
  })
})

/** A checkout whose quotes are answered when the test wants it. */
function slowQuotes(more: Partial<Checkout> = {}) {
  const answers: ((total: number | undefined) => void)[] = []
  const quote: Checkout['quote'] = () =>
    new Promise((resolve) =>
      answers.push((totalAmount) =>
        resolve(totalAmount === undefined ? fail({ kind: 'timeout' }) : ok(ProductFee.make({ totalAmount }))),
      ),
    )
  return { payment: new Payment(sampleCheckout({ quote, ...more })), answers }
}

test('only the newest price counts, and one that failed can be asked for again', async () => {
  const { payment, answers } = slowQuotes()
  const { checkout } = payment
  void payment.choose(momo)
  void payment.choose(zaloPay)
  answers[1]?.(260_000)
  await vi.waitFor(() => expect(canPay(payment.state, checkout)).toBe(true))
  answers[0]?.(1)
  await vi.waitFor(() => expect(payment.amount).toBe(260_000))

  void payment.quote()
  expect(canPay(payment.state, checkout)).toBe(false)
  answers[2]?.(undefined)
  await vi.waitFor(() => expect(payment.state.quoting).toMatchObject({ failure: { kind: 'timeout' } }))
  expect(canPay(payment.state, checkout)).toBe(false)
  void payment.quote()
  answers[3]?.(255_000)
  await vi.waitFor(() => expect(canPay(payment.state, checkout)).toBe(true))
})

test('an order that is changed while it is confirmed costs nothing known until it has a new quote', async () => {
  const changed = new Signal()
  const price = { total: 250_000 }
  const { payment, answers } = slowQuotes({ changed, price })
  void payment.choose(momo)
  answers[0]?.(252_200)
  await vi.waitFor(() => expect(payment.amount).toBe(252_200))
  price.total = 500_000
  changed.send()
  price.total = 750_000
  changed.send()
  expect([payment.amount, canPay(payment.state, payment.checkout)]).toEqual([750_000, false])
  answers[2]?.(752_200)
  answers[1]?.(502_200)
  await vi.waitFor(() => expect(canPay(payment.state, payment.checkout)).toBe(true))
  expect(payment.amount).toBe(752_200)
})

test('a discount changes the price, money back doesn’t', async () => {
  const { payment, answers } = slowQuotes()
  void payment.choose(momo)
  const code = { ...RedeemCode.make({ couponCode: 'A' }), isFromConfirmCheckout: true }
  payment.setCode({ ...code, voucherType: 'cashback' })
  payment.setCode(undefined)
  expect(answers).toHaveLength(1)
  payment.setCode({ ...code, voucherType: 'discount_voucher' })
  expect(answers).toHaveLength(2)
  payment.setCode(undefined)
  expect(answers).toHaveLength(3)
})

test('nothing is chosen while an order is made, and no second one begins', async () => {
  const { payment, answers } = slowQuotes()
  void payment.choose(momo)
  let finish = () => {}
  const order = payment.whileLocked(() => new Promise<void>((resolve) => (finish = resolve)))
  await payment.choose(zaloPay)
  const second = vi.fn()
  await payment.whileLocked(second)
  expect(second).not.toHaveBeenCalled()
  expect([payment.state.method, answers.length]).toEqual([momo, 1])
  finish()
  await order
  expect(payment.state.isLocked).toBe(false)
})

test('what is no longer held isn’t ordered', async () => {
  const hold = { until: Date.now() + 60_000, endMessage: 'Hết hạn', label: 'Đặt lại', to: 'tien-ich' }
  const { payment, answers } = slowQuotes({ hold })
  void payment.choose(momo)
  answers[0]?.(250_000)
  await vi.waitFor(() => expect(canPay(payment.state, payment.checkout)).toBe(true))
  hold.until = Date.now()
  expect(canPay(payment.state, payment.checkout)).toBe(false)
})

test('the wallet’s limit is asked for anew when the amount changes, and a better method frees the button', async () => {
  const { requests } = answerWith(limitOf(21))
  const { payment, answers } = slowQuotes()
  void payment.choose(wallet(252_000))
  answers[0]?.(252_200)
  await vi.waitFor(() => expect(requests).toHaveLength(2))
  expect(requests.map(({ url }) => new URL(url).search)).toEqual(['?amount=250000.0', '?amount=252200.0'])
  await vi.waitFor(() => expect(payment.state.limit?.errorCode).toBe(21))
  expect(canPay(payment.state, payment.checkout)).toBe(false)
  void payment.choose(momo)
  answers[1]?.(250_000)
  await vi.waitFor(() => expect(canPay(payment.state, payment.checkout)).toBe(true))
  expect(payment.state.limit).toBeUndefined()
})

test('the wallet is asked about an order that was changed, though there is no fee', async () => {
  const { requests } = answerWith(limitOf(0))
  const changed = new Signal()
  const price = { total: 250_000 }
  const { payment, answers } = slowQuotes({ changed, price })
  void payment.choose(wallet(900_000))
  answers[0]?.(250_000)
  await vi.waitFor(() => expect(canPay(payment.state, payment.checkout)).toBe(true))
  price.total = 750_000
  changed.send()
  answers[1]?.(750_000)
  await vi.waitFor(() => expect(canPay(payment.state, payment.checkout)).toBe(true))
  expect(requests.map(({ url }) => new URL(url).search)).toEqual(['?amount=250000.0', '?amount=750000.0'])
})

test('a wallet that lacked money pays once it has been filled', async () => {
  answerWith(limitOf(0))
  const { payment, answers } = slowQuotes()
  void payment.choose(wallet(1000))
  answers[0]?.(250_000)
  await vi.waitFor(() => expect(payment.state).toMatchObject({ quoting: 'loaded', isCheckingMethod: false }))
  expect(canPay(payment.state, payment.checkout)).toBe(false)
  await payment.choose(wallet(300_000))
  expect([canPay(payment.state, payment.checkout), answers.length]).toEqual([true, 1])
})

const row = (type: string, more = {}) => ({ type, status: { isActive: true, lastPayment: true }, ...more })

test.each([
  ['a wallet with just enough', row('wallet', { info: { totalAmount: 250_000 } }), 'Tirsel'],
  ['a wallet that lacks a đồng', row('wallet', { info: { totalAmount: 249_999 } }), undefined],
  ['ZaloPay on a phone with Zalo alone', row('zalopay'), 'ZaloPay'],
  ['MoMo without its application', row('momoa2a'), undefined],
  ['a card that is switched off', row('token', { metadata: { isDisabled: true } }), undefined],
  ['a card that is no longer active', row('token', { status: { lastPayment: true } }), undefined],
  ['another method than the last one', row('token', { status: { isActive: true } }), undefined],
])('the last payment’s method: %s', async (_, method, type) => {
  answerWith(
    limitOf(0),
    http.get('*/payment/v3/checkouts/methods', () => good({ listMethods: [method] })),
  )
  const { payment } = slowQuotes()
  const needed = vi.fn()
  payment.methodNeeded.listen(needed)
  void payment.open()
  await vi.waitFor(() => expect(needed.mock.calls.length + (payment.state.method ? 1 : 0)).toBe(1))
  expect(payment.state.method?.type).toBe(type)
})

const linked = (card = {}) => PaymentMethod.atm({}, '', 'ATM', { savedCard: { id: '1', ...card } as never })

test.each([
  [150_000, wallet(100_000), 'Không đủ thanh toán. Vui lòng chọn phương thức thanh toán khác.'],
  [5000, linked({ minAmount: 10_000 }), 'Số tiền tối thiểu cho một giao dịch là 10.000đ'],
  [20_001, linked({ maxAmount: 20_000 }), 'Số tiền tối đa cho một giao dịch là 20.000đ'],
  [99_000_000, linked(), undefined],
  [5000, { ...linked({ minAmount: 10_000 }), checkoutVersion: 'v3' }, undefined],
])('%i đồng by what the method allows', (amount, method, text) => {
  const { checkoutVersion = 'v2' } = method
  expect(obstacleTo(amount, method, { ...category, checkoutVersion })).toBe(text)
})
