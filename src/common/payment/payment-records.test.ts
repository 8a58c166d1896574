/*
 * Feeds literal server answers to the JSON records of payments, cards, profiles and redeem codes,
 * and checks both directions: what read makes of odd input, and which text write gives back. The
 * cases separate three outcomes for a member that does not fit: it becomes undefined, its whole
 * row is dropped, or the read throws with the member's path. No test needs a server or leaves
 * state behind for the next.
 */
import { expect, test } from 'vitest'
import { getCashbackData, RedeemList } from '@/common/redeem/redeem-code'
import { RestSuperTirselToken, TirselProfile } from '@/common/session/tirsel-profile'
import { parseJson, writeJson } from '@/platform/json/json'
import { readList, readMap } from '@/platform/json/readers'
import { PaymentGroup, PaymentGroups } from './marketplace-payment-groups'
import { PaymentMethodsData } from './payment-sources'
import { SavedCard } from './saved-card'
import { MakeTransactionResponse } from './transaction'

/**
 * The argument is pasted into the list as raw JSON text, so one call can pass several rows parted
 * by commas.
 */
const sources = (method: string) => PaymentMethodsData.read(parseJson(`{"listMethods":[${method}]}`))

test('amounts of a payment source may be texts', () => {
  const { listMethods } = sources('{"info":{"totalAmount":"120000","minAmount":true,"maxAmount":5.5}}')
  // Info reads its amounts leniently: the text "120000" becomes a number, 5.5 keeps its fraction,
  // and true turns into undefined without costing the row.
  expect(listMethods?.[0]?.info).toMatchObject({
    totalAmount: 120_000,
    minAmount: undefined,
    maxAmount: 5.5,
  })
  expect(PaymentMethodsData.read({}).listMethods).toBeUndefined()
})

test.each([
  '{"bankId":"12"}',
  '{"status":{"isKYC":"1"}}',
  '{"metadata":{"isDisabled":"no"}}',
  '{"dataPack":[1]}',
  '5',
])('one way to pay that can not be read leaves the others: %s', (method) => {
  // Each bad row breaks a strict field or is no object at all, such as bankId as the text "12".
  // The failure takes the whole row, even when it sits deeper, as in status.isKYC, but stops at
  // the list, so both neighbours survive in order.
  const read = sources(`{"title":"Ví"},${method},{"title":"Thẻ"}`)
  expect(read.listMethods?.map(({ title }) => title)).toEqual(['Ví', 'Thẻ'])
})

test('a prepared payment tells its prices apart, and is written in the order of the service', () => {
  // totalAmount arrives inside data but has to surface under dataError. The numeric error code 2
  // becomes the text '2' on both levels, while order_status stays a number.
  const answer = MakeTransactionResponse.read({
    error: { status: 1 },
    data: { transaction_id: 'T1', error_code: 2, order_status: 1, totalAmount: 5000 },
    error_code: 2,
  })
  expect(answer).toMatchObject({
    errorCode: '2',
    data: { transactionId: 'T1', errorCode: '2', orderStatus: 1 },
    dataError: { totalAmount: 5000 },
  })
  const written = MakeTransactionResponse.write(answer)
  expect(Object.keys(written)).toEqual(['error', 'data', 'error_code', 'data_error'])
  // Comparing text rather than objects pins the order of the members too. Absent ones are written
  // as null, and order_status, though it was read, is not written back.
  expect(writeJson(written.data)).toBe(
    '{"transaction_id":"T1","trans_token":null,"verify_type":null,"order_id":null,"url":null,"type":null,' +
      '"otp_timeout":null,"appId":null,"error_code":"2","transferData":null}',
  )
  expect(MakeTransactionResponse.read({ error: {} })).toMatchObject({ data: undefined, dataError: undefined })
  // Unlike the amounts above, a timeout sent as text fails the whole read, and the message names
  // the path to it.
  expect(() => MakeTransactionResponse.read({ data: { otp_timeout: '60' } })).toThrow('data.otp_timeout')
})

test('the verification number of a card is never written', () => {
  const written = writeJson(SavedCard.write({ id: 'card-1', cvn: '987' }))
  expect(written).toContain('"id":"card-1","type":null')
  // Looks for the name as well as the number. The absent type is written as null, so cvn needs its
  // own rule to leave no trace.
  expect(written).not.toMatch(/987|cvn/)
})

test('wallet profiles take what they get', () => {
  // Numbers and texts are converted to the field's kind: 12.9 is cut to 12, true becomes 'true'
  // and '5' becomes 5.
  const profile = TirselProfile.read({ bankId: 12.9, walletAccount: { isAuthentication: true, amount: '5' } })
  expect(profile).toMatchObject({ bankId: 12, walletAccount: { isAuthentication: 'true', amount: 5 } })
  // A token answer that leaves out error counts as failed; an explicit false is kept.
  expect(RestSuperTirselToken.read({ token: 't' }).error).toBe(true)
  expect(RestSuperTirselToken.read({ token: 't', error: false }).error).toBe(false)
})

test('codes to redeem are written as far as they came', () => {
  expect(writeJson(RedeemList.write(RedeemList.read({})))).toBe('{}')
  // An absent member is left out at the top level, but inside a meta_data that did come the
  // missing description is written as null.
  expect(writeJson(RedeemList.write(RedeemList.read({ result: [], meta_data: {} })))).toBe(
    '{"result":[],"meta_data":{"description":null}}',
  )
  // The bare text 'CB_1' is no record and is dropped, while the object's code is read as
  // couponCode.
  expect(RedeemList.read({ result: ['CB_1', { code: 'CB_2' }] }).result).toMatchObject([
    { couponCode: 'CB_2' },
  ])
})

test.each([
  [undefined, ['No', 'none', 'none', 0]],
  [{ couponValue: 5 }, ['No', 'none', 'none', 0]],
  [{ couponCode: '', couponValue: 5 }, ['Yes', '', 'none', 5]],
  [{ couponCode: 'CB_9' }, ['Yes', 'CB_9', 'cashback', 0]],
])('events tell the code %j', (redeemed, values) => {
  // Object.values follows the order in which the members were set, so that order is part of what
  // is checked. An empty code still gives 'Yes' and keeps its value of 5, whereas a missing code
  // turns the value into 0.
  expect(Object.values(getCashbackData(redeemed))).toEqual(values)
})

test("the marketplace's groups are complete whatever comes, and nest as JSON text", () => {
  const groups = PaymentGroups.read({ cod_payment: { title: 'Annulled', saved_cards: [{ id: 7 }] } })
  expect(groups.codPayment.title).toBe('Annulled')
  expect(groups.ecomPaymentZaloPay).toEqual(PaymentGroup.make())
  expect(() => PaymentGroups.read({ cod_payment: { tirsel_wallet_balance: '5000' } })).toThrow(
    'cod_payment.tirsel_wallet_balance',
  )

  // Writing turns each level into JSON text of its own, so the group, its list of cards and the
  // single card must each be parsed again.
  const inner = (value: unknown) => parseJson(String(value))
  const { saved_cards } = readMap(inner(PaymentGroups.write(groups).cod_payment))
  const [card] = readList(inner(saved_cards))
  expect(inner(card)).toMatchObject({ id: '7', card_id: 0, by_pass_cvn: false })
})
