import { HttpResponse, http } from 'msw'
import checkoutAnswers from 'sandbox/answers/checkout/checkout'
import paymentAnswers from 'sandbox/answers/checkout/payment'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { checkout } from '@/checkout/base/checkout-session'
import { PartnerCard, Payment } from '@/checkout/base/payment'
import { SavedOrder } from '@/checkout/base/saved-order'
import { CheckoutInfo } from '@/common/session/host-records'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import type { JsonObject } from '@/platform/json/json-object'
import { choosePayLater, choosePayment, chooseSavedCard } from './choose-payment'
import { findByName } from './installments/find-banks'
import { firstChoice } from './installments/saved-card-sheet'
import { subTitleOf } from './methods/method-rules'
import { endOfMomo, endOfZaloPay, payerOf } from './pay-order/hand-off'

vi.mock('@/common/ui/dialog/show-bilvo-dialog', () => ({ showBilvoDialog: vi.fn() }))

let sent: ReturnType<typeof answerWith>
beforeEach(async () => {
  sent = answerWith(...checkoutAnswers, ...paymentAnswers)
  checkout.start(CheckoutInfo.make({ shopId: '5001', productHashes: ['a'] }))
  await checkout.reload()
})
const lastBody = () => sent.requests.at(-1)?.body as JsonObject
const fails = (path: string) =>
  http.post(`*/checkout/${path}`, () => new HttpResponse(null, { status: 502 }), { once: true })

test('a method is told with the one before it, and alone', async () => {
  await choosePayment(Payment.make({ method: 'ecom_payment', cardType: 'wallet' }))
  expect(lastBody()).toMatchObject({
    current_payment_method: { method: 'ecom_payment', card_type: 'wallet' },
    previous_payment_info: { method: 'cod_payment', grand_total: 418_000 },
    req_show_payment: [{ method: 'ecom_payment' }],
  })
  await checkout.reload()
  expect(lastBody().req_show_payment).toHaveLength(8)
})

test.each(['info', 'get-ecom-payment-details'])('when %s fails, the old method stays', async (path) => {
  sent.add(fails(path))
  const offer = checkout.state.model?.payment.methods.payLater
  const [partner] = offer?.partners ?? []
  if (!offer || !partner) throw new Error('The sample offers nobody')
  expect(await choosePayLater(offer, { partner })).toBeUndefined()
  expect(showBilvoDialog).toHaveBeenCalled()
  await checkout.reload()
  expect(lastBody()).toHaveProperty('current_payment_method.method', 'cod_payment')
})

test('a saved card stays the buyer’s choice; the answer only describes it', async () => {
  await chooseSavedCard(PartnerCard.read({ card_id: 31, bank_id: 7, title: 'cũ', type: 'credit_card' }), 6)
  expect(lastBody()).toMatchObject({
    current_payment_method: {
      method: 'installment_payment',
      card_id: '31',
      installment_period: '6',
      title_payment: 'Sao Mai •••• 1111',
    },
  })
})

test('the sheet of saved cards begins with the card and the term in use', () => {
  const cards = [1, 2].map((id) => PartnerCard.read({ card_id: id, periods: [{ period: 3 }, { period: 6 }] }))
  const using = (cardId: string) =>
    Payment.make({ method: 'installment_payment', cardId, installmentPeriod: '6' })
  expect(firstChoice(cards, undefined)).toEqual({ card: cards[0], period: 3 })
  expect(firstChoice(cards, using('2'))).toEqual({ card: cards[1], period: 6 })
  expect(firstChoice(cards, using('9'))).toEqual({})
})

test.each([
  ['', ['Ngân hàng Sao Mai', 'Ngân hàng Hồng Hà', 'Ngân hàng Hồng Hà']],
  ['hong ha', ['Ngân hàng Hồng Hà', 'Ngân hàng Hồng Hà']],
  ['sao mia', ['Ngân hàng Sao Mai']],
  ['xyz', []],
])('"%s" finds the banks %j', (text, expected) => {
  const banks = ['Sao Mai', 'Hồng Hà', 'Hồng Hà'].map((name, id) => ({ id, name: `Ngân hàng ${name}` }))
  const found = findByName(banks, text)
  expect(found.map(({ name }) => name)).toEqual(expected)
  expect(new Set(found).size).toBe(found.length)
})

test.each([
  [{ method: 'combined_payment', prePurchaseAmount: '0', errorMessage: 'Ví đã hết tiền' }, 'Ví đã hết tiền'],
  [{ method: 'combined_payment', prePurchaseAmount: '5000', errorMessage: 'x' }, 'đã chọn'],
  [{ method: 'wallet', errorMessage: 'x' }, 'ví'],
  [{ method: 'wallet', errorMessage: 'Đang bảo trì', isDisable: true }, 'Đang bảo trì'],
])('under the method %o stands "%s"', (method, expected) =>
  expect(subTitleOf(Payment.make({ subTitle: 'ví', ...method }), 'đã chọn')).toBe(expected),
)

test.each([
  [{ paymentType: 'cod_payment' }, '1000', undefined],
  [{ paymentType: 'wallet' }, '1000', 'tirsel'],
  [{ paymentType: 'wallet' }, '0', undefined],
  [{ paymentType: 'wallet', isPaymentFailed: true }, '1000', undefined],
  [{ paymentType: 'zalopay_payment' }, '', 'zaloPay'],
  [{ paymentType: 'momo_wallet', paymentUrl: 'momo://pay' }, '1000', 'momo'],
  [{ paymentType: 'credit_card', paymentUrl: 'https://a.example' }, '1000', 'webPage'],
  [{ paymentType: 'credit_card', redirectionType: 'app_to_app', paymentUrl: 'x' }, '1000', 'tirsel'],
  [{ paymentType: 'something new' }, '1000', undefined],
])('an order %o of %s đồng is paid by %s', (order, total, payer) =>
  expect(payerOf(SavedOrder.make(order), total)).toBe(payer),
)

test('who comes back from a partner brings its word', () => {
  expect(endOfMomo('https://a.example/?resultCode=0&transId=77')).toEqual({ code: '0', transactionId: '77' })
  expect(endOfMomo('')).toEqual({ code: '', transactionId: '' })
  expect([endOfZaloPay('cancelled'), endOfZaloPay('silent')]).toEqual([{}, {}])
})
