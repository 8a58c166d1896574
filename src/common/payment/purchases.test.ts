/*
 * Sends payments through makeTransactionBaseV4 to a faked server and checks the request as well as
 * the result. One table covers how each method is put into the body; the tests after it cover
 * refusals, timeouts and tokens. Tokens come from the signed-in user in finalUser, not from
 * arguments, so signIn has to run before a payment. Failures are expected as values with ok false,
 * never as exceptions.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type FinalUser, finalUser } from '@/common/session/final-user'
import { UserInfo } from '@/common/session/host-records'
import type { JsonObject } from '@/platform/json/json-object'
import { makeTransactionBaseV4 } from './make-transaction'
import { PaymentMethod } from './payment-method'

/**
 * Replaces the user as a whole: tokens from an earlier signIn are gone unless they are passed
 * again.
 */
const signIn = (user: Partial<FinalUser>) =>
  finalUser.update((state) => ({ ...state, user: { userStatus: 'Linked', ...user } }))

const answer = (content: JsonObject) => http.post('*', () => HttpResponse.json(content))
/**
 * The least that counts as success in these tests, with an order id added to see it come through.
 */
const prepared = answer({ error: { status: 1 }, data: { transaction_id: 'T1', order_id: 'DG1' } })

beforeEach(() =>
  signIn({
    merchantUser: UserInfo.make({ accessToken: 'account' }),
    tirselUserToken: 'wallet-user',
    tirselMerchantToken: 'wallet-merchant',
  }),
)
// Runs even when a test fails halfway, so faked timers cannot stall the tests that follow.
afterEach(() => vi.useRealTimers())

/**
 * It has a verification number so that the table can show where that goes: the saved credit card
 * sends it, the linked card does not.
 */
const card = { id: 'token-7', bankId: '12', cvn: '321' }
/**
 * Laid over every method in the table, so these two members are the same in each body and the rows
 * differ only in bank, card id and verification number.
 */
const details = { paymentMethodForPutPayProcess: 9, dataPack: { pack: 'p' } }

// The last column holds the members that depend on method and category. The category picks the
// name: 'topup' sends bank_id, 'water-bill' sends bankId. The bank is sent as text, so 5 becomes
// '5', and MoMo in its application sends '0' although its bank is 102.
test.each<[string, string, PaymentMethod | undefined, JsonObject]>([
  ['the e-wallet', 'water-bill', PaymentMethod.tirsel(3), { oneclickId: 0, bankId: '0' }],
  [
    'a new ATM card',
    'water-bill',
    PaymentMethod.atm({ bankId: 5 }, '', 'Thẻ ATM'),
    { bankId: '5', oneclickId: undefined },
  ],
  ['a linked bank', 'topup', PaymentMethod.linkedBank({ bank: { bankId: 5 } }), { bank_id: '5' }],
  [
    'a linked card',
    'data-card',
    PaymentMethod.linkedBank({ savedCard: card }),
    { bank_id: '12', oneclickId: 'token-7', cvn: undefined },
  ],
  ['a new credit card', 'train', PaymentMethod.credit(), { bankId: '67', cvn: undefined }],
  [
    'a saved credit card',
    'train',
    PaymentMethod.credit({ savedCard: card }),
    { bankId: '12', oneclickId: 'token-7', cvn: '321' },
  ],
  ['ZaloPay', 'scratch-card', PaymentMethod.zaloPay({ bankId: 101 }, ''), { bank_id: '101' }],
  ['ZaloPay without a bank', 'bus', PaymentMethod.zaloPay({}, ''), { bankId: 'null' }],
  ['MoMo', 'topup-data', PaymentMethod.momo({}, ''), { bank_id: '0', oneclickId: null }],
  [
    'MoMo in its application',
    'bus',
    PaymentMethod.momoa2a({ bankId: 102 }, ''),
    { bankId: '0', oneclickId: 0 },
  ],
  [
    'another wallet',
    'bus',
    PaymentMethod.eWallet({}, '', 'mây', { savedCard: card }),
    { bankId: '0', oneclickId: 'token-7' },
  ],
  ['no method yet', 'bus', undefined, { bankId: '0', oneclickId: 0 }],
])('pays with %s for %s', async (_, category, method, source) => {
  const { requests } = answerWith(prepared)
  // Without a method this stays undefined, and the body then carries null for both paymentMethod
  // and datapack.
  const paymentMethod = method && { ...method, ...details }
  const payment = { category: { id: category }, paymentMethod, amount: 120_000 }
  const result = await makeTransactionBaseV4('bills/v4', { customerCode: 'KH1' }, payment)

  expect(result).toMatchObject({ ok: true, value: { transactionId: 'T1', orderId: 'DG1' } })
  expect(requests).toHaveLength(1)
  expect(requests[0]?.url).toBe('https://digital.zorvo.example/bills/v4/pay_process')
  // With both wallet tokens present, the user's fills merchant-token too. The account's token is
  // sent under two names.
  expect(requests[0]?.headers).toMatchObject({
    authorization: 'Bearer wallet-user',
    'merchant-token': 'wallet-user',
    'zorvo-authorization': 'account',
    authdata: 'account',
  })
  // An undefined value in the table marks a member that must not be sent, so it is removed here. A
  // null stays, because MoMo really sends oneclickId as null.
  const sent = Object.entries(source).filter(([, value]) => value !== undefined)
  // Compares the whole body, so a member that no row expects, such as a stray cvn, fails the test.
  expect(requests[0]?.body).toEqual({
    customerCode: 'KH1',
    ...Object.fromEntries(sent),
    totalAmount: 120_000,
    paymentMethod: method ? 9 : null,
    datapack: method ? { pack: 'p' } : null,
  })
})

/**
 * Without category or method, which is enough for tests that look only at the answer or the
 * headers.
 */
const pay = () => makeTransactionBaseV4('bills/v4', {}, { amount: 1000 })

test('a changed price comes with the new amounts, also without a word of the server', async () => {
  // The code '02' makes this a changed price rather than a plain refusal. The new amounts arrive
  // in data but are handed over as dataError, and the missing message becomes an empty text.
  answerWith(answer({ error: { status: 0 }, error_code: '02', data: { totalAmount: 135_000, feeHash: 'h' } }))
  expect(await pay()).toMatchObject({
    ok: false,
    failure: {
      kind: 'priceChanged',
      code: '02',
      message: '',
      dataError: { totalAmount: 135_000, feeHash: 'h' },
    },
  })
})

test.each([
  ['its own code', { status: 0, message: 'Thẻ bị khóa', error_code: 7 }, '7', 'Thẻ bị khóa'],
  ["the transaction's code", { status: 0 }, '11', ''],
])('a refusal tells %s', async (_, error, code, message) => {
  // Both cases carry 11 in data. The error's own code, 7, wins where there is one, and either
  // number is given back as text.
  answerWith(answer({ error, data: { error_code: 11 } }))
  expect(await pay()).toMatchObject({ ok: false, failure: { kind: 'refused', code, message } })
})

test('a good answer without a transaction is no success', async () => {
  // Status 1 alone is not trusted: with no transaction id there is nothing to go on with, so the
  // answer counts as unreadable.
  answerWith(answer({ error: { status: 1 }, data: {} }))
  expect(await pay()).toMatchObject({ ok: false, failure: { kind: 'unreadable' } })
})

test('waits two minutes for the server, and never asks a second time', async () => {
  vi.useFakeTimers()
  // A promise that never settles keeps the request open, so only the client's own limit can end
  // it.
  const { requests } = answerWith(http.post('*', () => new Promise<never>(() => {})))
  const settled = vi.fn()
  // Recording the end separately allows a look at it without awaiting, which would hang while the
  // clock stands still.
  const result = pay().finally(settled)
  await vi.advanceTimersByTimeAsync(119_999)
  expect(settled).not.toHaveBeenCalled()
  // 119,999 and 1 make 120,000 milliseconds, which pins the limit to exactly two minutes.
  await vi.advanceTimersByTimeAsync(1)
  expect(await result).toEqual({ ok: false, failure: { kind: 'timeout' } })
  // Counted after the timeout, when a retry would have shown up. The server may have received the
  // first request, so a repeat could prepare the payment twice.
  expect(requests).toHaveLength(1)
})

test("the merchant's token serves where the user has none; without either nothing is sent", async () => {
  const { requests } = answerWith(prepared)
  signIn({ tirselUserToken: '', tirselMerchantToken: 'wallet-merchant' })
  await pay()
  expect(requests[0]?.headers).toMatchObject({ 'merchant-token': 'wallet-merchant' })
  // The header is missing altogether when the user's token is empty; it is not sent with an empty
  // value.
  expect(requests[0]?.headers).not.toHaveProperty('authorization')

  signIn({ tirselUserToken: '   ', tirselMerchantToken: 'wallet-merchant' })
  // Three spaces do not give way to the merchant's token as the empty text does, and the payment
  // ends with this message.
  expect(await pay()).toMatchObject({ ok: false, failure: { message: 'missing Tirsel token.' } })
  // Still the one request of the first payment: the second was turned down before anything was
  // sent.
  expect(requests).toHaveLength(1)
})
