/*
 * Checks the rules of `order-claim`: which problem is told first, what is sent for each way of
 * refund, and what analytics may learn. The cases start from one claim that lacks nothing but a
 * photo, and change a property or two of it. The reads of `Choice`, `ClaimReason` and `OrderCheck`
 * take the service's own key names, so these records are exercised as well.
 */
import { expect, test } from 'vitest'
import { Choice } from '../../base/claim-detail'
import { ClaimReason } from '../../base/claim-group'
import { OrderCheck } from '../../base/order-check'
import { type OrderClaim, problemOf, summaryOf, written } from './order-claim'

const choiceOf = (Key: string) => Choice.read({ Key, Value: Key })
/**
 * The total is 1000, which is also the least refund allowed, so 999 and 1001 fall just outside on
 * either side.
 */
const orderOf = (PaymentType: number) => ({
  orderNumber: '456',
  isGrocery: false,
  check: OrderCheck.read({ order: { TotalAmount: '1000', PaymentType } }),
})
const paidOnDelivery = orderOf(8)
/**
 * Two requests, so that `typeId` decides: with a single one `typeOf` would choose it, and the case
 * without a request could not arise.
 */
const reason = ClaimReason.read({ ReasonId: 3, ClaimType: [{ ClaimTypeId: 5 }, { ClaimTypeId: 2 }] })
const bank = { bank: { key: '11', text: 'Bank' }, branch: 'Ba Đình', holder: 'MAI', number: '123' }
const claim: OrderClaim = {
  reason,
  typeId: 5,
  amount: 1000,
  method: choiceOf('1'),
  bank,
  detail: 'a',
  photos: [],
}
const noPhoto = 'Vui lòng tải lên ít nhất một hình ảnh liên quan sản phẩm khiếu nại.'

// The rows follow the order in which `problemOf` checks. Each expects the first problem even
// though the missing photo is one too.
test.each<[string, Partial<OrderClaim>]>([
  ['Vui lòng chọn lý do khiếu nại.', { reason: undefined }],
  ['Vui lòng chọn yêu cầu khiếu nại.', { typeId: undefined }],
  ['Số tiền hoàn lại phải lớn hơn hoặc bằng 1.000đ.', { amount: 999 }],
  ['Số tiền nhận lại phải nhỏ hơn hoặc bằng số tiền thanh toán đơn hàng.', { amount: 1001 }],
  ['Vui lòng chọn phương thức hoàn tiền.', { method: undefined }],
  ['Vui lòng điền thông tin ngân hàng nhận hoàn tiền.', { bank: { ...bank, branch: ' ' } }],
  ['Vui lòng chọn tài khoản Tirsel nhận hoàn tiền.', { method: choiceOf('2') }],
  ['Vui lòng chọn số điện thoại nhận hoàn tiền.', { method: choiceOf('3') }],
  ['Vui lòng chọn nhà mạng nhận hoàn tiền.', { method: choiceOf('4'), account: choiceOf('1') }],
  ['Vui lòng nhập chi tiết lý do yêu cầu khiếu nại.', { detail: ' ' }],
  [noPhoto, {}],
  // Another request has nothing to do with money.
  [noPhoto, { typeId: 2, amount: 0, method: undefined }],
])('“%s”', (problem, change) => {
  expect(problemOf({ ...claim, ...change }, paidOnDelivery)).toBe(problem)
})

test('only what the request and the way of the refund need is sent', () => {
  // Account, network and bank are all filled in, so whatever the chosen way doesn't need would
  // show up if it were sent.
  const all = { ...claim, account: choiceOf('2'), network: choiceOf('viettel') }
  const sent = (change: Partial<OrderClaim>, order = paidOnDelivery) => {
    const { amount_refund, judgement_by, phone_by, card_type, bank_id, account_number } = written(
      { ...all, ...change },
      order,
    )
    return [amount_refund, judgement_by, phone_by, card_type, bank_id, account_number]
  }
  expect(sent({})).toEqual([1000, 1, 0, '', 11, '123'])
  expect(sent({ method: choiceOf('2') })).toEqual([1000, 2, 2, '', 0, ''])
  // The account goes out as its key, 2, but the network as its code, 'viettel'.
  expect(sent({ method: choiceOf('4') })).toEqual([1000, 4, 2, 'viettel', 0, ''])
  // Not paid on delivery: the bank chosen as method 1 is ignored, and the refund goes out as
  // method 2 with account 1.
  expect(sent({}, orderOf(1))).toEqual([1000, 2, 1, '', 0, ''])
  // Request 2 isn't money back, so the amount of 1000 is sent as 0 along with the empty refund
  // fields.
  expect(sent({ typeId: 2 })).toEqual([0, 0, 0, '', 0, ''])
  // Neither the account number nor its holder may appear anywhere in the summary.
  expect(JSON.stringify(summaryOf(written(all, paidOnDelivery)))).not.toMatch(/123|MAI/)
})
