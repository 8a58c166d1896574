/*
 * Leads a checkout against sample answers, from the first request through carrier, discount and
 * voucher to the saved order, its payment and a repurchase. openCheckout keeps the last answer and
 * starts the next request from it, so the steps build on one another and can't be swapped. The
 * second test saves orders whose note makes the sample server turn them down or the answer get
 * lost.
 */
import checkoutAnswers from 'sandbox/answers/grocery/checkout'
import { findGoods, quantitiesInCart } from 'sandbox/answers/grocery/goods'
import orderAnswers from 'sandbox/answers/grocery/orders'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test } from 'vitest'
import { openTirsel } from '@/common/payment/open-tirsel'
import { endOfPayment } from '@/common/payment/tirsel-result'
import { fakeHost } from '@/platform/host/fake-host'
import { preferences } from '@/platform/storage/preferences'
import { CustomerNote } from '../receiver/customer-note'
import { type CheckoutInfoEntity, copyCheckoutInfo } from './checkout-info-entity'
import type { GetCheckoutInfoParams } from './checkout-request'
import { StationInfoEntity } from './delivery-records'
import { fetchCheckoutResult } from './fetch-checkout-result'
import { getCheckoutInfo } from './get-checkout-info'
import { lostOrders } from './lost-orders'
import { repurchase } from './repurchase'
import { saveOrder } from './save-order'
import { tirselPaymentData } from './tirsel-payment'
import { VoucherInfo } from './voucher-records'

beforeEach(() => {
  preferences.clear()
  // What the host answers when the payment is opened; endOfPayment has to read it as paid.
  fakeHost({ '/channel/router': { actionGoToTirsel: { error_code: '1' } } })
  for (const name of ['Gạo thơm', 'Thăn bò']) quantitiesInCart.set(goodNamed(name).product_id, 1)
})

function goodNamed(name: string) {
  const [good] = findGoods(name)
  if (!good) throw new Error(`The sample store has no ${name}`)
  return good
}

/** A checkout as its page leads it: each answer is what the next request starts from. */
async function openCheckout() {
  const { requests } = answerWith(...checkoutAnswers, ...orderAnswers)
  lostOrders.takeStock()
  let shown: CheckoutInfoEntity = {
    productHashes: ['Gạo thơm', 'Thăn bò'].map((name) => String(goodNamed(name).product_hash)),
    stationInfo: StationInfoEntity.make({ stationCode: 'HN0042' }),
  }
  // The changes go into a copy, so a failed request throws with the last good answer still in
  // shown. A success replaces it, and save reads shown only when called: it orders what came last.
  const ask = async (params: GetCheckoutInfoParams, changes: CheckoutInfoEntity = {}) => {
    const answer = await getCheckoutInfo({ ...params, checkoutInfo: copyCheckoutInfo(shown, changes) })
    if (!answer.ok) throw new Error(answer.failure.kind)
    shown = answer.value
    return shown
  }
  await ask({ isFirstLoad: true })
  return { ask, requests, save: () => saveOrder({ checkoutInfo: shown }) }
}

const total = ({ totalInfo }: CheckoutInfoEntity) => totalInfo?.grandTotal
const voucher = (voucherCode: string) => ({
  voucherInfo: VoucherInfo.make({ promotionVoucher: { voucherCode } }),
})

test('every choice lasts until the order, which costs what was shown last', async () => {
  const { ask, requests, save } = await openCheckout()
  // 135.000đ of rice and 129.000đ of meat.
  const atDoor = await ask({ isChangeReqCarrier: true, addressId: '702' })
  // One of each makes 264.000đ of goods, so 15.000đ comes on top. Then 279.000 - 50.000 = 229.000,
  // and the voucher takes off another 20.000.
  expect(total(atDoor)).toBe(279_000)
  expect(total(await ask({ glimroDiscount: 50_000 }))).toBe(229_000)
  expect(total(await ask({ glimroDiscount: 50_000 }, voucher('TUOI20')))).toBe(209_000)
  // An expired code is tried while another holds: the error is told, but TUOI20 stays and the
  // total with it.
  const refused = VoucherInfo.make({ voucherCode: 'HETHAN', oldPromotionVoucherCode: 'TUOI20' })
  const shown = await ask({ glimroDiscount: 50_000 }, { voucherInfo: refused })
  // The carrier and address from the first choice must outlast three requests that didn't name
  // them. The id goes out as the text '702' and comes back as a number.
  expect(shown).toMatchObject({
    totalInfo: { grandTotal: 209_000 },
    voucherInfo: { errorMessage: 'Mã đã hết hạn sử dụng.', promotionVoucher: { voucherCode: 'TUOI20' } },
    deliveryInfo: { carriers: [{ isSelected: false }, { isSelected: true, addressIdSelected: 702 }] },
    deliveryProductsSections: [{ key: '20' }, { key: '3' }],
  })

  const saved = await save()
  if (!saved.ok) throw new Error(saved.failure.kind)
  expect(requests.filter(({ url }) => url.includes('save-order'))).toHaveLength(1)
  const { orderNumber } = saved.value
  const tirselParams = tirselPaymentData(saved.value)
  expect(endOfPayment(await openTirsel(tirselParams))).toBe('paid')
  expect(await fetchCheckoutResult({ orderNumber, code: 200, tirselParams })).toMatchObject({
    value: { orderPaymentStatus: 'success', orderPaymentInfo: { valueGrandTotal: '209.000đ' } },
  })
  // Only the order number is passed on, and the same products must come back.
  expect(await repurchase(orderNumber)).toMatchObject({
    value: { productHashes: shown.productHashes, paymentInfo: { paymentType: 3 } },
  })
})

// An order that is turned down is still an answer: a value with isError and an empty order number.
// Only the lost answer is a failure, and it carries a number of its own.
test.each([
  ['đã hết hàng', { value: { isError: true, orderNumber: '', errors: [{ type: 'popup' }] } }],
  ['mất mạng', { failure: { kind: 'lost', number: expect.stringMatching(/^2407/) } }],
])('a note with "%s" provokes its answer', async (note, expected) => {
  const { ask, save } = await openCheckout()
  await ask({}, { customerNote: CustomerNote.make({ note }) })
  expect(await save()).toMatchObject(expected)
})
