import { paymentLink, paymentParameters, sampleMerchantToken } from 'sandbox/answers/wallet/sample-order'
import { expect, test } from 'vitest'
import { textFromBase64, toBase64 } from '@/platform/format/base64'
import { readLaunch } from '../base/launch/read-launch'
import { withConfirmation } from './confirm/chosen-way'
import { endOfPage } from './end-of-page'
import { faultIn, firstStep, readPayment } from './start-payment'

const given = (order: object, more: object = {}, deepLink = paymentLink) =>
  readPayment(
    readLaunch({ token: '', deepLink, parameters: { ...paymentParameters({ ...order }), ...more } }),
  )

const buyer = (PasswordLevel2Status: number, SoftOTPStatus: number) => ({
  ProfileBuyer: { PasswordLevel2Status, SoftOTPStatus },
})

test.each([
  [{ ConfirmationType: 12 }, 'otherApp'],
  [{ ConfirmationType: 13, PaymentMethod: 26 }, 'otherApp'],
  [{ ConfirmationType: 22, ...buyer(-1, 0) }, 'newPin'],
  [{ ConfirmationType: 23, ...buyer(2, 1) }, 'newPin'],
  [{ ConfirmationType: 23, ...buyer(-1, 0) }, 'activateSoftOtp'],
  [{ ConfirmationType: 24, ...buyer(1, 0) }, 'activateSoftOtp'],
  [{ ConfirmationType: 23, ...buyer(1, 1) }, 'confirm'],
  [{ ConfirmationType: 26, PaymentMethod: 26 }, 'transfer'],
  [{ ConfirmationType: 2, ...buyer(-1, 0) }, 'confirm'],
])('an order with %j begins with "%s"', (order, step) => {
  expect(firstStep(given(order).payment)).toBe(step)
})

test('a link to another application goes before what the order says', () => {
  const link = 'https://zorvo.example/tirsel/app_to_app_purchase?version=4.5'
  expect(firstStep(given({ ConfirmationType: 1 }, {}, link).payment)).toBe('otherApp')
})

test.each([
  ['no token', { merchant_token: '' }, 1004],
  ['no token at all', { merchant_token: 'TirSel abc' }, 3334],
  ["somebody else's token", { merchant_token: `e30.${toBase64('{"userId":1}')}.s` }, 1003],
  ['no order', { TransactionData: 'Đơn hàng' }, 11],
  ['an order of another kind', { TransactionData: toBase64('{"ConfirmationType":"1"}') }, 11],
  ['all that it needs', { merchant_token: `TirSel ${sampleMerchantToken}` }, undefined],
])('a payment with %s: %s', (_, parameters, code) => {
  expect(faultIn(given({}, parameters))?.code).toBe(code)
})

test.each([
  ['https://bank.example/3ds?return=https%3A%2F%2Fshop.example%2Fsuccess%3Ferror_code%3D1', undefined],
  ['https://bank.example/unsuccessful', undefined],
  ['https://shop.example/payment/Success', { code: 1, message: 'Thanh toán thành công' }],
  ['https://shop.example/result?status=SUCCESSFUL', { code: 1, message: 'Thanh toán thành công' }],
  [
    'https://shop.example/success?error_code=5&error_text=T%E1%BB%AB%20ch%E1%BB%91i&error_subcode=201',
    { code: 5, message: 'Từ chối', subCode: '201' },
  ],
  ['https://shop.example/result?error_code=0&error_text=OK', { code: 1, message: 'OK', subCode: '' }],
  ['tirsel://done?error_code=abc', { code: 480, message: 'Giao dịch đang được xử lý' }],
])('the address %s ends a payment with %j', (url, end) => expect(endOfPage(url)).toEqual(end))

test('another way to confirm changes nothing else, not even how a number is written', () => {
  const text = '{"TotalAmount": 259000.0, "ConfirmationType": 5, "Id": 12345678901234567890, "Tên": "Mai"}'
  const changed = textFromBase64(withConfirmation(toBase64(text), 1))
  expect(changed).toBe(text.replace('"ConfirmationType": 5', '"ConfirmationType": 1'))
})
