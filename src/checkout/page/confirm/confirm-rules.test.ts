/*
 * Checks the two rules behind the order button with tables of cases: when an order can be placed,
 * and which title the button bears.
 */
import { expect, test } from 'vitest'
import { CheckoutModel } from '@/checkout/base/checkout-model'
import { checkout } from '@/checkout/base/checkout-session'
import { DateTime } from '@/platform/format/date-time'
import { canConfirm, confirmTitle } from './confirm-rules'

/**
 * The day itself doesn't matter, since canConfirm merely compares it with undefined.
 */
const useDate = DateTime.local(2030)

// The first row relies on make leaving isSaveDisabled falsy when it isn't given.
test.each([
  [{ orderType: '1' }, undefined, true],
  [{ orderType: '1', isSaveDisabled: true }, undefined, false],
  [{ orderType: '2' }, undefined, false],
  // The service hears of the day only with the order, and holds that back until then.
  [{ orderType: '2', isSaveDisabled: true }, useDate, true],
  [{ orderType: '2', isDateHidden: true, isSaveDisabled: true }, useDate, false],
])('an order %o for the day %s can be placed: %s', (members, day, expected) =>
  expect(canConfirm({ ...checkout.state, model: CheckoutModel.make(members), useDate: day })).toBe(expected),
)

// The card type counts with ecom_payment: bank_transfer is paid later, wallet now.
test.each([
  ['cod_payment', '', 'Đặt mua'],
  ['ecom_payment', 'bank_transfer', 'Đặt mua'],
  ['ecom_payment', 'wallet', 'Thanh toán'],
  ['installment_payment', '', 'Thanh toán'],
])('%s %s: %s', (method, cardType, title) => expect(confirmTitle({ method, cardType })).toBe(title))
