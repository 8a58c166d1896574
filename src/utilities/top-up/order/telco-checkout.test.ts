/*
 * Pays three orders through telcoCheckout and looks at the request that goes out: its address, and
 * the fields that the older checkout adds. The user and the deep link are put in shared state
 * first, because paying reads them from there.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { PaymentMethod } from '@/common/payment/payment-method'
import { deepLinkBloc } from '@/common/session/deep-link-bloc'
import { finalUser } from '@/common/session/final-user'
import { Category } from '../../base/catalogue/category'
import { Price, Provider } from '../../base/price-list/price-list'
import { telcoCheckout } from './telco-checkout'

const wallet = PaymentMethod.tirsel(3)
const card = PaymentMethod.credit({ savedCard: { id: 'c7', bankId: '12', cvn: '321' } })
/**
 * The link below carries only source_page_id, so the other sources are expected as empty strings.
 */
const older = { meta_tracking: { source_page_id: 'home', source_block_id: '', source_info: '' } }

// The v3 row expects an empty body, which toMatchObject takes as no demand on the fields.
test.each([
  ['topup', 'v3', wallet, 'v4/topup/pay_process', {}],
  ['topup-data', 'v2', wallet, 'v2/topup/wallet_account', { ...older, paymentMethod: 'wallet' }],
  ['data-card', 'v2', card, 'v2/scratch_card/bank_account', { ...older, bank_id: '12', quantity: 2 }],
])('%s of the checkout %s is ordered where it belongs', async (id, checkoutVersion, method, path, body) => {
  finalUser.update((state) => ({ ...state, user: { userStatus: 'Linked', tirselUserToken: 'u' } }))
  deepLinkBloc.init('https://zorvo.example/tien-ich/nap-tien?source_page_id=home')
  // Answers a POST to any address, so a wrong path shows up in the comparison below.
  const { requests } = answerWith(
    http.post('*', () => HttpResponse.json({ error: { status: 1 }, data: { order_id: 'DG1' } })),
  )
  const checkout = telcoCheckout({
    category: Category.make({ id, checkoutVersion }),
    provider: Provider.make({ id: 'viettel' }),
    offer: Price.make({ productId: 'viettel-20', price: 20_000 }),
    ...{ phone: '0987654321', receiverName: 'Mai', quantity: 2 },
  })
  expect(await checkout.pay({ method })).toMatchObject({ ok: true })
  expect(requests).toMatchObject([{ url: `https://digital.zorvo.example/topup/${path}`, body }])
  // Checked apart from the table because it holds for both generations of the checkout.
  expect(requests[0]?.body).toHaveProperty('card_id', 'viettel-20')
})
