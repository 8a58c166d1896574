/*
 * Drives the shared `redeemPayment` through its operations against a mocked server and checks the
 * state after each. `serve` answers by voucher code from the `answers` table, can delay a payment
 * method, and refuses each request to unhold. The recorded requests show when the server is asked
 * at all, which matters as much as the state. Since the bloc is one for the whole module,
 * `beforeEach` has to bring it and the user back to a known start.
 */
import { delay, HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test } from 'vitest'
import { finalUser } from '@/common/session/final-user'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { appliedCode, redeemPayment } from './redeem-payment'

const wallet = { paymentMethod: 'wallet', totalAmount: 100_000 }
const card = { paymentMethod: 'credit', totalAmount: 100_000 }
/**
 * Keyed by voucher code. A refusal may carry its words in `data`, like HET, or only in `error`,
 * like HONG; a code that isn't in the table stands for a lost connection.
 */
const answers: Record<string, object> = {
  CB_20: { data: { cbAmount: 20_000, message: 'Hoàn 20.000đ' } },
  GIAM: { data: { voucherValue: 15_000, voucherType: 'discount_voucher' } },
  HET: { error: { status: 0 }, data: { message: 'Mã đã hết lượt', termsLink: 'https://help/"><b>' } },
  HONG: { error: { status: 0, message: 'Mã không đúng' } },
}

// The last test signs the buyer out, so the user is set up again each time. The status must be
// 'Linked', or `apply` would only hold the code and send nothing.
beforeEach(() => {
  const merchantUser = UserInfo.make({ userId: 'mai', accessToken: 'mai' })
  session.user.update(merchantUser)
  const user = { userStatus: 'Linked' as const, merchantUser, tirselUserToken: 'u' }
  finalUser.update({ id: 'OK', user, loadingCompletely: true })
  redeemPayment.clear()
})

/** Answers for each payment method after its own time. */
function serve(waits: Record<string, number> = {}) {
  return answerWith(
    http.post('*/actions/redeem', async ({ request }) => {
      const { voucherCode, paymentMethod } = (await request.json()) as Record<string, string>
      // Milliseconds by payment method: with `{ wallet: 30 }` an answer for the wallet takes 30
      // ms, and one for the card comes without a wait.
      await delay(waits[paymentMethod ?? ''] ?? 0)
      // Status 1 is success and the default; a refusal sets 0 in the table.
      const { data, error = { status: 1 } } = (answers[voucherCode ?? ''] ?? {}) as Record<string, object>
      // Neither data nor a message: the request fails as a network error, so the client gets no
      // answer. HONG has no data either, but its message keeps it a refusal.
      if (!data && !('message' in error)) return HttpResponse.error()
      // By card GIAM is worth 5000 instead of 15 000, so the state shows which method's answer was
      // taken.
      const isCard = paymentMethod === 'credit' && data && 'voucherValue' in data
      return HttpResponse.json({ error, data: isCard ? { ...data, voucherValue: 5000 } : data })
    }),
    http.post('*/unhold_locking_vouchers', () => HttpResponse.json({ error: { status: 0 } })),
  )
}

test('a code from a link is held, redeemed when the payment starts, and held again when the buyer leaves', async () => {
  const { requests } = serve()
  redeemPayment.readDeepLink(new URLSearchParams('voucherCode=CB_20'))
  // `toEqual` passes over undefined fields, so the `couponValue` that `hold` sets to undefined
  // needn't be listed.
  expect(redeemPayment.state).toEqual({ id: 'HoldingCode', couponCode: 'CB_20', voucherValue: 0 })
  await redeemPayment.startPayment(wallet)
  expect(appliedCode(redeemPayment.state)).toMatchObject({
    couponCode: 'CB_20',
    amount: 20_000,
    isFromConfirmCheckout: false,
  })
  expect(requests[0]?.headers).toMatchObject({ authorization: 'Bearer u', authdata: 'mai' })
  expect(requests[0]?.body).toMatchObject({
    ...wallet,
    voucherCode: 'CB_20',
    originalAmount: 0,
    bankId: null,
  })

  redeemPayment.leavePayment()
  // The 20 000 of the answer was kept as text and stays, because `leavePayment` holds the same
  // code. GIAM below is another code, so the known value is dropped.
  expect(redeemPayment.state).toMatchObject({ id: 'HoldingCode', couponValue: '20000' })
  redeemPayment.hold({ couponCode: 'GIAM' })
  expect(redeemPayment.state.couponValue).toBeUndefined()
})

test('after two changes of method the last one counts, however late the first answers', async () => {
  serve({ wallet: 30 })
  redeemPayment.hold({ couponCode: 'GIAM' })
  // Both calls begin before either gets past its first await. The second one raises the operation
  // number, so whatever the wallet's call does later is dropped: 5000 counts, not 15 000.
  await Promise.all([redeemPayment.startPayment(wallet), redeemPayment.applyAgain(card)])
  expect(redeemPayment.state).toMatchObject({ id: 'Success', voucherValue: 5000 })
})

test('an answer for a payment that was left gives the next one no discount', async () => {
  serve({ wallet: 10 })
  redeemPayment.hold({ couponCode: 'GIAM' })
  const redeeming = redeemPayment.startPayment(wallet)
  // Called while the state is still 'Loading'. Holding the code is a newer operation, so the
  // redeeming that is awaited next can't turn it into 'Success'.
  redeemPayment.leavePayment()
  await redeeming
  expect(redeemPayment.state).toEqual({ id: 'HoldingCode', couponCode: 'GIAM', voucherValue: 0 })
})

test('nothing of a voucher survives in the next code, whose release the server may refuse', async () => {
  const { requests } = serve()
  await redeemPayment.apply({ couponCode: 'GIAM' }, wallet)
  expect(await redeemPayment.release()).toBe(true)
  expect(redeemPayment.state).toEqual({ id: 'Prompt', voucherValue: 0 })
  // The one request is the redeeming: a discount voucher is dropped without asking the server to
  // unhold it.
  expect(requests).toHaveLength(1)

  await redeemPayment.apply({ couponCode: 'GIAM' }, wallet)
  await redeemPayment.apply({ couponCode: 'CB_20' }, wallet)
  expect(redeemPayment.state).toMatchObject({ voucherType: undefined, voucherValue: 0 })
  // A cashback code does need the server's consent. As that is refused, the former state is put
  // back whole.
  expect(await redeemPayment.release()).toBe(false)
  expect(redeemPayment.state).toMatchObject({ id: 'Success', couponCode: 'CB_20' })
})

test('a code that the server keeps, or may keep, is given back when the buyer wants none', async () => {
  const { requests } = serve()
  // Counts anew at each call, as `requests` keeps growing.
  const released = () => requests.filter(({ url }) => url.includes('unhold')).length
  await redeemPayment.apply({ couponCode: 'MẤT MẠNG' }, wallet)
  // Without an answer the code may be kept by the server, so it is asked. Its refusal doesn't
  // matter here, as the code never counted, and the state is cleared anyway.
  expect(await redeemPayment.release()).toBe(true)
  expect(released()).toBe(1)
  await redeemPayment.apply({ couponCode: 'HONG' }, wallet)
  await redeemPayment.apply(undefined, wallet)
  // HONG was plainly refused, so there is nothing to unhold and the count stays at 1.
  expect(released()).toBe(1)
  await redeemPayment.apply({ couponCode: 'CB_20' }, wallet)
  await redeemPayment.apply(undefined, wallet)
  expect(released()).toBe(2)
  // The server has refused: it still counts, and the buyer sees it.
  expect(redeemPayment.state).toMatchObject({ id: 'Success', couponCode: 'CB_20' })
})

// Three sources of the message, in the order they are tried: the refusal's `data`, then the
// failure's own text, and for a lost connection a general apology. The link to the terms comes
// from `data` alone.
test.each([
  ['HET', 'Mã đã hết lượt', 'https://help/"><b>'],
  ['HONG', 'Mã không đúng', undefined],
  ['MẤT MẠNG', 'Đã có lỗi xảy ra. Bạn vui lòng thử lại!', undefined],
])('the buyer reads why %s does not count', async (couponCode, message, termsLink) => {
  serve()
  await redeemPayment.apply({ couponCode }, wallet)
  expect(redeemPayment.state).toMatchObject({ id: 'Error', couponCode, message, termsLink })
  expect(appliedCode(redeemPayment.state)).toBeUndefined()
})

test('without a linked wallet a code waits; with another buyer it is gone', async () => {
  const { requests } = serve()
  finalUser.update((state) => ({ ...state, user: { ...state.user, userStatus: 'NotLinked' } }))
  await redeemPayment.apply({ couponCode: 'CB_20', couponValue: '20000' }, wallet)
  // The value survives although `apply` holds the code without it: the 'Loading' state before had
  // the same code and its '20000'.
  expect(redeemPayment.state).toMatchObject({ id: 'HoldingCode', couponValue: '20000' })
  expect(requests).toEqual([])
  // A change of buyer reaches the bloc through `buyerChanged`, which clears the code.
  session.user.update(undefined)
  expect(redeemPayment.state.id).toBe('Prompt')
})
