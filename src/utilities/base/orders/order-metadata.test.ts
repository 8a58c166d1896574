/*
 * Checks that an order's metadata is read leniently, member by member, and that a bill survives
 * being read and written. The bill's test compares whole JSON texts, so it also fixes the order of
 * keys.
 */
import { expect, test } from 'vitest'
import { parseJson, writeJson } from '@/platform/json/json'
import { Bill } from './bill'
import { readMetadata } from './order-metadata'

test('the service that sold it finds all that is told of it', () => {
  const sent = { description: 'Bình 12kg', totalAmount: 420000, tickets: [{ seat: 'A1' }], shop: { id: 5 } }
  expect(readMetadata(sent)).toMatchObject({ description: 'Bình 12kg', totalAmount: 420000, details: sent })
})

// Each row damages one member: a numeric text is converted, the ticket 5 becomes an empty object,
// and a list in place of a film gives undefined. A card with an unreadable price keeps its pin.
test.each([
  [{ totalAmount: '120000' }, { totalAmount: 120_000 }],
  [{ tickets: [{ seat: 'A1' }, 5] }, { tickets: [{ seat: 'A1' }, {}] }],
  [{ film: [1] }, { film: undefined }],
  [{ cards: [{ price: {}, pin: 12 }] }, { cards: [{ price: undefined, pin: '12' }] }],
])('what can’t be read of %j costs only itself: a paid order is shown', (sent, read) => {
  expect(readMetadata(sent)).toMatchObject(read)
})

test('a bill keeps what it asked for, and is written with what is paid', () => {
  const text =
    '{"billId":"B1","serviceName":"Điện","providerId":"EVN","providerName":"Điện lực","customerId":"PE01",' +
    '"customerName":"Trần Mai","month":"06/2024","amount":"150000","address":null,"paymentFee":"0",' +
    '"isPartiable":true,"minAmount":50000,"package":null,"totalBillAmount":150000,"isPrepaid":false}'
  // The fee arrives as the number 0 here, yet is read and written as the text "0".
  const bill = Bill.read(parseJson(text.replace('"paymentFee":"0"', '"paymentFee":0')))
  expect([bill.maxAmount, bill.paymentFee]).toEqual(['150000', '0'])
  expect(writeJson(Bill.write(bill))).toBe(text)
  // `maxAmount` came from the amount first read; a part payment changes `amount`, and that is what
  // gets written.
  expect(Bill.write({ ...bill, amount: '60000' })).toMatchObject({ amount: '60000' })
})
