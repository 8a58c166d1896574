/*
 * Checks, against a faked answer on fees, that a flower checkout gives no quote when the total is
 * missing.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { PaymentMethod } from '@/common/payment/payment-method'
import { Category } from '../base/catalogue/category'
import { flowerCheckout } from './flower-checkout'

test('a price without a total is none', async () => {
  // The answer has an spFee of 0 but no total: a fee of zero mustn't pass for a price.
  answerWith(http.post('*/get_fees', () => HttpResponse.json({ error: { status: 1 }, data: { spFee: 0 } })))
  // The amounts fit together as in a real order: 500 000 less 50 000 is 450 000.
  const order = { amount: 450_000, originalAmount: 500_000, discount: 50_000, receiverAddress: '' }
  const checkout = flowerCheckout(order, { category: Category.make({ id: 'flower-online' }) })
  expect(await checkout.quote({ method: PaymentMethod.tirsel(3) })).toMatchObject({ ok: false })
})
