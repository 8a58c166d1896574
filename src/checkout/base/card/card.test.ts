import { createDecipheriv } from 'node:crypto'
import { HttpResponse, http } from 'msw'
import { cardKey } from 'sandbox/answers/checkout/orders'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { CustomerAddress } from '@/address/book/customer-address'
import { TokenInfo } from '@/common/payment/marketplace-payment-groups'
import { CustomerData } from '../checkout-model'
import { formatExpiry, formatNumber, isExpiryRight, isNumberRight, schemeOf } from './card-rules'
import { createCardToken } from './card-token'

test.each([
  ['4111 1111 1111 1111', true, 'VISA'],
  ['4111 1111 1111 1112', false, 'VISA'],
  ['2720 9900 0000 0007', true, 'Mastercard'],
  ['3530 1113 3330 0000', true, 'JCB'],
  // Too short, though its check digit is right.
  ['3782 8224 6310 005', false, undefined],
  ['', false, undefined],
])('the card number "%s" is right: %s; its scheme is %s', (number, isRight, scheme) => {
  expect([isNumberRight(number), schemeOf(number)]).toEqual([isRight, scheme])
  expect(formatNumber(`${number.replaceAll(' ', '')}9`.slice(0, 16))).toMatch(/^(\d{4}( |$))*\d*$/)
})

test.each([
  ['03/25', true],
  ['02/25', false],
  ['01/26', true],
  ['13/30', false],
  ['00/30', false],
  ['3/30', false],
])('in March 2025, a card until %s can be charged: %s', (expiry, expected) =>
  expect(isExpiryRight(expiry, { year: 2025, month: 3 })).toBe(expected),
)

test.each([
  ['1', '1'],
  ['5', '05'],
  ['12', '12'],
  ['123', '12/3'],
  ['12/', '12'],
  ['12/309', '12/30'],
])('"%s" is typed as "%s"', (typed, expected) => expect(formatExpiry(typed)).toBe(expected))

const request = {
  card: { name: 'MAI', number: '4111 1111 1111 1111', expiry: '05/31', code: '123' },
  isSaved: true,
  customer: CustomerData.make({ addresses: [CustomerAddress.make({ street: 'a'.repeat(61) })] }),
  token: TokenInfo.read(cardKey),
}

test('only the token service can read a card; its key may have 24 bytes', async () => {
  const { requests } = answerWith(
    http.post('*/create-token', () => HttpResponse.json({ ErrorCode: 0, CardOneClickID: 5 })),
  )
  expect(await createCardToken(request)).toMatchObject({ value: { errorCode: 0, id: 5 } })
  const [{ headers, body } = { headers: {}, body: {} }] = requests
  expect(headers).toMatchObject({ authorization: 'sandbox-wallet-token' })
  const { HashData, HashKey } = body as Record<string, string>
  expect(HashKey).toBe('sandbox-hash-key')
  const cipher = createDecipheriv('aes-192-cbc', cardKey.random_string, Buffer.alloc(16))
  const card = JSON.parse(cipher.update(HashData ?? '', 'base64', 'utf8') + cipher.final('utf8'))
  expect(card).toMatchObject({
    CardNumber: '4111111111111111',
    ExpirationMonth: '05',
    ExpirationYear: '2031',
    IsSave: true,
    BillAddress: { Street1: 'a'.repeat(59), Country: 'Vn' },
  })
})

test('without a key, no card leaves the phone', async () => {
  const { requests } = answerWith()
  const token = TokenInfo.make({ randomString: 'short' })
  expect((await createCardToken({ ...request, token })).ok).toBe(false)
  expect(requests).toEqual([])
})
