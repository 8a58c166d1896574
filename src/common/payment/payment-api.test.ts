/*
 * Checks what the payment, account-linking and merchant calls send and how they read the answers,
 * with msw handlers in place of the network. A test calls `answerWith` first, then makes its calls
 * and looks at the results or at the recorded `requests`. The signed-in user is shared state in
 * `finalUser`, set anew before each test, so a test that takes the tokens away doesn't disturb the
 * next one.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { goodsFailureText } from '@/common/services/goods-client'
import { finalUser } from '@/common/session/final-user'
import { checkMerchantInfo } from '@/common/session/tirsel-tokens-api'
import { requestOTPLinkAccount, verifyOTPLinkAccount } from '@/common/session/tirsel-user-api'
import type { JsonObject } from '@/platform/json/json-object'
import { pause } from '@/platform/time/timer'
import { Order } from './order'
import {
  checkLimitKYC,
  getOrderDetail,
  getPaymentFees,
  getPaymentSourceV3,
  getRecentOrders,
} from './payment-api'
import { TirselResult } from './tirsel-result'

/**
 * Replaces the whole `user` instead of merging into it, so a call without arguments leaves a
 * linked user who has neither token.
 */
const signIn = (tirselUserToken?: string, tirselMerchantToken?: string) =>
  finalUser.update((state) => ({
    ...state,
    user: { userStatus: 'Linked', tirselUserToken, tirselMerchantToken },
  }))
const answer = (content: JsonObject) => http.all('*', () => HttpResponse.json(content))

beforeEach(() => signIn('user', 'merchant'))

/**
 * Has no message, merchant token or payment method; the expected body of `detail` shows these as
 * null.
 */
const walletResult = TirselResult.read({
  error_code: 1,
  transaction_id: 'W1',
  card_one_click_id: 'card-1',
})
/**
 * Functions, so that nothing is sent before a test has set its answer and tokens. The order of the
 * keys counts: the test of missing tokens runs them through `Object.values` and expects the
 * messages in this order.
 */
const calls = {
  orders: () => getRecentOrders('topup'),
  detail: () => getOrderDetail('DG1', { as: Order, zToken: 'z', walletResult }),
  sources: () => getPaymentSourceV3(50_000, 'topup'),
  kyc: () => checkLimitKYC(50_000),
  code: () => requestOTPLinkAccount('0901234567'),
  link: () => verifyOTPLinkAccount('123456', '0901234567'),
}

test.each<[keyof typeof calls, string, string, unknown]>([
  [
    'orders',
    'https://digital.zorvo.example/sales/v1/orders/get_history',
    'Bearer user',
    { categories: ['topup'], page: '1', perPage: '20' },
  ],
  [
    'detail',
    'https://digital.zorvo.example/payment/v3/checkouts/order',
    'Bearer user',
    {
      zToken: 'z',
      orderId: 'DG1',
      errorCode: 1,
      errorMessage: null,
      merchantToken: null,
      transactionId: 'W1',
      cardOneClickId: 'card-1',
      paymentMethod: null,
      type: 'checkout_app',
    },
  ],
  [
    'sources',
    'https://digital.zorvo.example/payment/v3/checkouts/methods?type=group&category=topup&amount=50000',
    'TirSel user',
    undefined,
  ],
  [
    'kyc',
    'https://services.tirsel.example/api/checkout/check-kyc?amount=50000.0',
    'TirSel merchant',
    undefined,
  ],
  [
    'code',
    'https://id.tirsel.example/api/m_auth/request_otp',
    'TirSel merchant',
    { phoneNumber: '0901234567' },
  ],
  [
    'link',
    'https://id.tirsel.example/api/m_auth/link_account',
    'TirSel merchant',
    {
      phoneNumber: '0901234567',
      token: '123456',
      'userMerchant[dob]': '',
      'userMerchant[email]': '',
      'userMerchant[gender]': '',
      'userMerchant[name]': '',
    },
  ],
])('asks for %s at %s', async (name, url, authorization, body) => {
  // The answer has no data, yet each call must count it as a success; that lets one answer serve
  // calls that read different types.
  const { requests } = answerWith(answer({ error: { status: 1 } }))
  expect(await calls[name]()).toMatchObject({ ok: true })
  expect(requests).toMatchObject([{ url, headers: { authorization }, body }])
})

test('says which token is missing, and sends nothing', async () => {
  const { requests } = answerWith()
  signIn()
  const answers = await Promise.all(Object.values(calls).map((call) => call()))
  // Successes are dropped here, so a call that got through without its token would shorten the
  // list and fail the comparison of messages below.
  const failures = answers.flatMap((result) => (result.ok ? [] : [result.failure]))
  // The set folds six texts into one: the buyer reads the same words whichever token is missing,
  // and only `message` tells the cases apart.
  expect(new Set(failures.map(goodsFailureText))).toEqual(
    new Set(['Đã có lỗi xảy ra. Bạn vui lòng thử lại!']),
  )
  expect(failures.map((failure) => 'message' in failure && failure.message)).toEqual([
    'missing Tirsel user token.',
    'missing Tirsel token.',
    'missing Tirsel merchant token.',
    'missing Tirsel user token.',
    'missing Tirsel merchant token.',
    'missing Tirsel merchant token.',
  ])
  expect(requests).toEqual([])
})

test('the limit check answers in its own form, whatever status comes with it', async () => {
  // Status 0 makes `checkMerchantInfo` give up in the last test, but `checkLimitKYC` goes through
  // `wholeGoodsClient` and takes its fields from beside `error`, so here the answer still counts.
  answerWith(answer({ error: { status: 0 }, ErrorCode: 3, RedirectUrl: 'https://kyc.example' }))
  expect(await checkLimitKYC(1)).toMatchObject({
    ok: true,
    value: { errorCode: 3, redirectUrl: 'https://kyc.example' },
  })
})

test('fees are asked in whole đồng; the details of a supplier go along only when there are any', async () => {
  const { requests } = answerWith(answer({ error: { status: 1 }, data: { totalAmount: '10500' } }))
  // The fractions show that amounts are cut, not rounded: 10,000.9 must go out as 10,000 and 500.7
  // as 500, where rounding would give 10,001 and 501.
  const order = { paymentMethod: 'wallet', category: 'bus', totalAmount: 10_000.9, supplierFee: 500.7 }
  expect(await getPaymentFees(order)).toMatchObject({ ok: true, value: { totalAmount: 10_500 } })
  await getPaymentFees({ ...order, detailSupplierFee: { seat: 1 } })
  // Compares the entire body, so a `detailSupplierFee` sent as null would fail here. Other fields
  // that the order lacks do go out as null, and the alias id falls back to 0.
  expect(requests[0]?.body).toEqual({
    paymentMethod: 'wallet',
    productIds: null,
    category: 'bus',
    totalAmount: 10_000,
    productInfo: null,
    supplierFee: 500,
    groupId: null,
    originalAmount: null,
    voucherValue: null,
    product_alias_id: 0,
  })
  expect(requests[1]?.body).toMatchObject({ detailSupplierFee: { seat: 1 } })
})

test('on a slow line, fees may take longer when they are asked for again', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  onTestFinished(() => void vi.useRealTimers())
  answerWith(
    http.post('*/get_fees', async () => {
      // Lies between the two limits of `getPaymentFees`: longer than the first 3,000 ms, shorter
      // than the 15,000 ms that hold after a timeout.
      await pause(5000)
      return HttpResponse.json({ error: { status: 1 }, data: {} })
    }),
  )
  const ask = async () => {
    let isThere: boolean | undefined
    void getPaymentFees({ paymentMethod: 'wallet', category: 'bus', totalAmount: 1 }).then((fees) => {
      isThere = fees.ok
    })
    // Awaiting the call directly would hang, as the faked clock stands still. It is moved by 100
    // ms at a time until the call settles, and the async form lets promises run in between.
    while (isThere === undefined) await vi.advanceTimersByTimeAsync(100)
    return isThere
  }
  // The second `ask` starts only when the first has ended and raised the limit. That limit is a
  // variable of the module and stays raised, so a test that needs the short one can't come after
  // this.
  expect([await ask(), await ask()]).toEqual([false, true])
})

test('the e-wallet of a merchant token is unknown when the server refuses', async () => {
  const { add } = answerWith(answer({ error: { status: 1 }, data: { linked: true } }))
  expect(await checkMerchantInfo('m')).toMatchObject({ linked: true })
  // This handler matches the same requests as the first and has to win over it. The data still
  // says `linked`, so the status alone makes the result undefined.
  add(answer({ error: { status: 0 }, data: { linked: true } }))
  expect(await checkMerchantInfo('m')).toBeUndefined()
})
