/*
 * Pins the type and bank id by which the services know each method, the way back from an order to
 * a method, and when two choices are the same. The methods come straight from the `PaymentMethod`
 * constructors, so nothing is mocked. The bank has id 5 and the saved card mostly 12, which shows
 * whose id was taken.
 */
import { expect, test } from 'vitest'
import { getBankId, getPaymentSourceType, PaymentMethod } from './payment-method'

/**
 * One shared object on purpose: `PaymentMethod.same` compares banks by identity.
 */
const bank = { bankId: 5 }
/**
 * A card carries its bank id as text, which `getBankId` parses: '12' gives 12, and '12a' gives
 * undefined.
 */
const card = (bankId: string) => ({ savedCard: { id: 'card-1', bankId } })
const v3 = { checkoutVersion: 'v3' }

// Checkout "v3" changes the names: a saved ATM card goes from `atm_linked` to `atm`, and
// `atm_linked` then means a linked bank.
test.each<[string, PaymentMethod, string | undefined, number | undefined]>([
  ['the e-wallet', PaymentMethod.tirsel(3), 'wallet', 3],
  ['ZaloPay', PaymentMethod.zaloPay({}, ''), 'zalopay', undefined],
  ['MoMo', PaymentMethod.momo(bank, ''), 'momo', 5],
  ['MoMo in its application', PaymentMethod.momoa2a({}, ''), 'momoa2a', 0],
  ['a linked bank', PaymentMethod.linkedBank({ bank }), '', 5],
  ['a linked bank, v3', PaymentMethod.linkedBank({ bank, ...v3 }), 'atm_linked', 5],
  ['a new ATM card', PaymentMethod.atm(bank, '', ''), 'atm', 5],
  ['a saved ATM card', PaymentMethod.atm(bank, '', '', card('12')), 'atm_linked', 12],
  ['a saved ATM card, v3', PaymentMethod.atm(bank, '', '', { ...card('12'), ...v3 }), 'atm', 12],
  ['a new credit card', PaymentMethod.credit(), 'credit_card', 67],
  ['a saved credit card', PaymentMethod.credit(card('12')), 'token', 12],
  ['a card of an unreadable bank', PaymentMethod.credit(card('12a')), 'token', undefined],
  ['another wallet', PaymentMethod.eWallet({}, '', 'mây'), 'mây', 0],
])('the services know %s by its type and bank', (_, method, type, bankId) => {
  expect([getPaymentSourceType(method), getBankId(method)]).toEqual([type, bankId])
})

// Case matters: `MomoA2a` is a known payment type, while `momoa2a` matches none and becomes an
// `EWallet` that keeps the text.
test.each([
  ['ViQelt', { type: 'Tirsel', bankId: 5, imagePath: 'assets/checkout/v_tirsel.png' }],
  ['ZALOPAY', { type: 'ZaloPay', bank: { logo: 'logo.png', bankId: 5 }, imageUrl: 'logo.png' }],
  ['MomoA2a', { type: 'Momoa2a' }],
  ['ATM', { type: 'Atm', title: 'Thẻ ATM Sao', bank: { bankId: 5, shortName: 'Sao' }, imageUrl: '' }],
  ['Credit/Debit', { type: 'Credit', title: 'Thẻ tín dụng, thẻ ghi nợ' }],
  ['Momo', { type: 'Momo' }],
  ['momoa2a', { type: 'EWallet', paymentType: 'momoa2a' }],
])('an order paid by %s can be paid so again', (paymentType, method) => {
  const order = { paymentType, bankId: 5, bankName: 'Sao', providerImage: 'logo.png' }
  expect(PaymentMethod.ofOrder(order)).toMatchObject(method)
})

test('a row that was loaded anew is another choice', () => {
  const choice = PaymentMethod.momo(bank, '', card('5'))
  // The two cards are separate objects with equal content, so cards, unlike banks, are compared by
  // what they hold.
  expect(PaymentMethod.same(choice, PaymentMethod.momo(bank, '', card('5')))).toBe(true)
  expect(PaymentMethod.same(choice, PaymentMethod.momo({ ...bank }, '', card('5')))).toBe(false)
  expect(PaymentMethod.same(choice, PaymentMethod.momo(bank, '', card('6')))).toBe(false)
})
