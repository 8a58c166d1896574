/*
 * Tests `RepaymentBloc` against faked answers of the two order requests. Most tests start from an
 * order that has been loaded without errors, then let its payment succeed, be refused or fail.
 * They check the returned order, the notice, the `ended` signal and how often each path was asked.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import type { CheckoutError } from '@/checkout/base/checkout-error'
import type { JsonObject } from '@/platform/json/json-object'
import { RepaymentBloc } from './repayment-bloc'

/** Loads an order that can be paid, and answers its payment with this; a number is a status. */
async function repaymentWith(answer: JsonObject | number) {
  // The order has a number other than 0 and no errors, so loading it neither ends the bloc nor
  // sets a notice.
  const sent = answerWith(
    http.post('*/orders/repayment-info', () => HttpResponse.json({ increment_id: 77 })),
    http.post('*/orders/repay', () =>
      typeof answer === 'number' ? new HttpResponse(null, { status: answer }) : HttpResponse.json(answer),
    ),
  )
  const bloc = new RepaymentBloc('77')
  const ends: CheckoutError[] = []
  // Listens before the first `load`, since that may already send an end.
  bloc.ended.listen((error) => ends.push(error))
  await bloc.load()
  // Compares the end of the address, so '/repay' doesn't count requests to '/repayment-info'.
  const count = (path: string) => sent.requests.filter(({ url }) => url.endsWith(path)).length
  return { bloc, ends, count, ...sent }
}

test('an order that can be paid is paid once', async () => {
  const { bloc, count } = await repaymentWith({ payment_type: 'wallet' })
  // Both calls start before any answer is there. The first sets `isLoading` before it awaits, so
  // the second finds it set and returns undefined without a request.
  const [order, second] = await Promise.all([bloc.repay(), bloc.repay()])
  // The faked answer carries no order number; '77' is the bloc's own, filled in by `repay`.
  expect(order).toMatchObject({ orderNumber: '77', paymentType: 'wallet' })
  expect(second).toBeUndefined()
  expect(count('/repay')).toBe(1)
})

test.each([
  ['a refusal without a reason', { is_error: true }, 'Có lỗi xảy ra, bạn vui lòng thử lại.'],
  ['a refusal', { is_error: true, errors: [{ code: '9', message: 'Hết hàng' }] }, 'Hết hàng'],
  ['no answer', 502, expect.stringContaining('Chưa rõ kết quả')],
])('%s leads to no payment, and the order is looked up', async (_, answer, notice) => {
  const { bloc, ends, count } = await repaymentWith(answer)
  expect(await bloc.repay()).toBeUndefined()
  // The second load brings no errors and so leaves the notice of the failed payment standing.
  expect(bloc.state).toMatchObject({ notice, isLoading: false })
  // Two lookups: one by the helper, one after the failed payment. Code '9' is not among the final
  // ones, so nothing has ended.
  expect([ends.length, count('/repayment-info')]).toEqual([0, 2])
})

test('an order that turns out to be paid isn’t paid again', async () => {
  const { bloc, ends, add } = await repaymentWith(502)
  // Added after the first load, so only the lookup that follows the 502 learns that the order is
  // paid.
  add(
    http.post('*/orders/repayment-info', () =>
      HttpResponse.json({ increment_id: 77, errors: [{ code: '201', message: 'Đã thanh toán' }] }),
    ),
  )
  await bloc.repay()
  expect(ends).toMatchObject([{ code: '201' }])
})

test('what can’t be loaded is no empty order; a number that nobody knows ends at once', async () => {
  // This 500 is the status of a failed request, not an error code inside an answer, so the bloc
  // reports a failed load and doesn't end.
  const { add } = answerWith(http.post('*/orders/*', () => new HttpResponse(null, { status: 500 })))
  const bloc = new RepaymentBloc('x')
  const ends: CheckoutError[] = []
  bloc.ended.listen((error) => ends.push(error))
  await bloc.load()
  expect(bloc.state).toMatchObject({ hasFailed: true, repayment: undefined })
  add(http.post('*/orders/*', () => HttpResponse.json({ increment_id: 0 })))
  // The same bloc is loaded again, as a retry would do. Number 0 without any error makes it send
  // its own 404, and the one entry in `ends` shows that the failed load sent none.
  await bloc.load()
  expect(ends).toMatchObject([{ code: '404', message: 'Không tìm thấy đơn hàng' }])
})
