import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import type { ProductFee } from '@/common/payment/fees'
import { PaymentMethod } from '@/common/payment/payment-method'
import { finalUser } from '@/common/session/final-user'
import { Category } from '../catalogue/category'
import { makeOrder } from './order-requests'

const wallet = PaymentMethod.tirsel(3)
const card = PaymentMethod.credit({ savedCard: { id: 'c7', bankId: '12', cvn: '321' } })

/** Nothing came with the method. */
const untold = { paymentMethod: null, datapack: null }

test.each([
  [
    'v3',
    wallet,
    'bus-ticket/v2/reservations/pay_process',
    { seats: 1, bankId: '0', oneclickId: 0, totalAmount: 5000, ...untold },
  ],
  ['v2', wallet, 'bus-ticket/v1/reservations/wallet_account', { seats: 1 }],
  [
    'v2',
    card,
    'bus-ticket/v1/reservations/bank_account',
    { seats: 1, bankId: '12', oneclickId: 'c7', cvn: '321' },
  ],
])('an order of the checkout %s goes to its own path', async (checkoutVersion, method, path, body) => {
  finalUser.update((state) => ({ ...state, user: { userStatus: 'Linked', tirselUserToken: 'u' } }))
  const { requests } = answerWith(
    http.post('*', () => HttpResponse.json({ error: { status: 1 }, data: { order_id: 'DG1' } })),
  )
  const order = { category: Category.make({ id: 'bus-ticket', checkoutVersion }), price: { total: 5000 } }
  const [current, older] = ['bus-ticket/v2/reservations', 'bus-ticket/v1/reservations']
  expect(await makeOrder(current, { seats: 1 }, order, { method }, older)).toMatchObject({ ok: true })
  expect(requests.map(({ url, body }) => [url, body])).toEqual([
    [`https://digital.zorvo.example/${path}`, body],
  ])
})

test.each([[null], [[]], [{ type: 'atm' }]])('an answer that names no order, %j, is none', async (data) => {
  finalUser.update((state) => ({ ...state, user: { userStatus: 'Linked', tirselUserToken: 'u' } }))
  answerWith(http.post('*', () => HttpResponse.json({ error: { status: 1 }, data })))
  const order = { category: Category.make({ checkoutVersion: 'v3' }), price: { total: 5000 } }
  const answer = await makeOrder('flowers/v1', {}, order, { method: wallet })
  expect(answer).toMatchObject({ ok: false, failure: { kind: 'unreadable' } })
})

test('new prices are sent with their own hash, as far as the service wants to know them', async () => {
  finalUser.update((state) => ({ ...state, user: { userStatus: 'Linked', tirselUserToken: 'u' } }))
  const { requests } = answerWith(
    http.post('*', () => HttpResponse.json({ error: { status: 1 }, data: { order_id: 'DG1' } })),
  )
  const order = { category: Category.make({ checkoutVersion: 'v3' }), price: { total: 5000 } }
  const choice = { method: wallet, newPrices: { totalAmount: 7000, totalMarkup: 2000, feeHash: 'new' } }
  await makeOrder('flowers/v1', { feeHash: 'old' }, order, choice)
  expect(requests[0]?.body).toEqual({
    feeHash: 'new',
    totalAmount: 7000,
    bankId: '0',
    oneclickId: 0,
    ...untold,
  })
})

test('a discount above the price makes an order free, and never less than that', async () => {
  finalUser.update((state) => ({ ...state, user: { userStatus: 'Linked', tirselUserToken: 'u' } }))
  const { requests } = answerWith(
    http.post('*', () => HttpResponse.json({ error: { status: 1 }, data: { order_id: 'DG1' } })),
  )
  const order = { category: Category.make({ checkoutVersion: 'v3' }), price: { total: 1000 } }
  await makeOrder('flowers/v1', {}, order, { method: wallet, quote: { totalAmount: -16_800 } as ProductFee })
  expect(requests[0]?.body).toMatchObject({ totalAmount: 0 })
})
