/*
 * Guards how an order is read from the florist's payment address: typed text comes through whole,
 * a missing or odd price gives no order, and only the path marks the payment step.
 */
import { expect, test } from 'vitest'
import { isPaymentStep, orderIn } from './flower-order'

const address = (query: string) => `https://hoa.example/vi/paymentGateway/start?${query}`
/**
 * Each value would break a query that is decoded too early: & starts a new field, # ends the
 * query, and &amount=1 would bring in a second amount.
 */
const typed = { receiver_name: 'Lan & Minh', receiver_add: '12 #5', product_name: 'Hoa &amount=1' }
const encode = (value: string) => encodeURIComponent(value)
const queryOf = (write: (value: string) => string) =>
  Object.entries({ ...typed, amount: '450000', discount: '50000' })
    .map(([name, value]) => `${name}=${write(value)}`)
    .join('&')

test.each([
  ['once', encode],
  ['twice', (value: string) => encode(encode(value))],
  ['twice, as forms are', (value: string) => encode(encode(value).replaceAll('%20', '+'))],
])('what the buyer typed stays whole and changes no amount, encoded %s', (_, write) => {
  // The original amount is 450 000 + 50 000. District and province are missing, which leaves the
  // two bare commas.
  expect(orderIn(address(queryOf(write)))).toMatchObject({
    ...{ amount: 450_000, originalAmount: 500_000, discount: 50_000 },
    ...{ receiverName: 'Lan & Minh', receiverAddress: '12 #5, , ', productName: 'Hoa &amount=1' },
  })
})

test.each(['', 'amount=', 'amount=0', 'amount=-5&discount=0', 'amount=abc', 'amount=5000&discount=NaN'])(
  'without a price there is no order: %s',
  (query) => expect(orderIn(address(query))).toBeUndefined(),
)

test('only the path tells that the buyer wants to pay', () => {
  expect(isPaymentStep(address('amount=1'))).toBe(true)
  expect(isPaymentStep('https://hoa.example/paymentGateway')).toBe(true)
  expect(isPaymentStep('https://hoa.example/help?from=/paymentGateway')).toBe(false)
})
