import { HttpResponse, http } from 'msw'
import checkoutAnswers from 'sandbox/answers/checkout/checkout'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test } from 'vitest'
import { checkout } from '@/checkout/base/checkout-session'
import { dropRefused } from '@/checkout/base/remove-voucher'
import { VoucherInfo } from '@/checkout/base/vouchers'
import { CheckoutInfo } from '@/common/session/host-records'
import type { JsonObject } from '@/platform/json/json-object'
import { readMap } from '@/platform/json/readers'
import { applyCode, chooseAll, toggleVoucher } from './choose-vouchers'
import { savingsOf } from './savings'

let sent: ReturnType<typeof answerWith>
beforeEach(async () => {
  sent = answerWith(...checkoutAnswers)
  checkout.start(CheckoutInfo.make({ shopId: '5001', productHashes: ['a'] }))
  await checkout.reload()
  sent.requests.length = 0
})
const asked = () => sent.requests.map(({ body }) => readMap((body as JsonObject).current_voucher))
const wallet = () => checkout.state.model?.vouchers?.wallet ?? []
const named = (name: string) => wallet().filter(({ code }) => code === name)

test('a shop’s voucher is sent as such from everywhere, and comes off as such', async () => {
  const [voucher] = named('SHOP20K')
  if (!voucher) throw new Error('The sample has none')
  await toggleVoucher(voucher)
  await toggleVoucher(voucher)
  expect(asked()).toMatchObject([{ shop_voucher: { voucher_code: 'SHOP20K' } }, {}])
  expect(asked().map(({ voucher_code, old_voucher_code }) => [voucher_code, old_voucher_code])).toEqual([
    [undefined, undefined],
    [undefined, undefined],
  ])
  expect(checkout.state.shopVoucher).toBeUndefined()
})

test('all suggestions are applied one after another, and taken off again', async () => {
  const best = wallet().filter(({ bestLabel }) => bestLabel !== '')
  await chooseAll(best, true)
  await chooseAll(best, false)
  expect(asked().map(({ voucher_code, old_voucher_code }) => voucher_code ?? `-${old_voucher_code}`)).toEqual(
    ['FREESHIP15', 'GIAM30K', '-FREESHIP15', '-GIAM30K'],
  )
})

test('a refused code is taken off once, however many ask for it', async () => {
  expect(await applyCode('SAI')).toBe('Mã SAI không tồn tại')
  await Promise.all([dropRefused(), dropRefused(), dropRefused()])
  await dropRefused()
  expect(asked().map(({ old_voucher_code }) => old_voucher_code)).toEqual([undefined, 'SAI'])
  expect(checkout.state.errors).toEqual([])
})

test('a code that can’t be taken off isn’t tried for ever', async () => {
  await applyCode('SAI')
  sent.add(http.post('*/checkout/info', () => new HttpResponse(null, { status: 502 })))
  await dropRefused()
  expect(asked()).toHaveLength(2)
})

test('refused vouchers save nothing, and money back lowers no price', () => {
  const chosen = (voucher_value: number, voucher_type = '') => ({
    voucher_code: 'A',
    voucher_value,
    voucher_type,
  })
  const info = VoucherInfo.read({
    shipping_voucher: chosen(0),
    shop_voucher: chosen(20_000),
    promotion_voucher: chosen(10_000, 'cashback_zorvo'),
  })
  expect(savingsOf(info)).toEqual([
    { label: 'Mã giảm giá của shop', amount: 20_000, isMoneyBack: false },
    { label: 'Mã hoàn tiền', amount: 10_000, isMoneyBack: true },
  ])
})
