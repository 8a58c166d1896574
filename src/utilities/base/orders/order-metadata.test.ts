import { expect, test } from 'vitest'
import { parseJson, writeJson } from '@/platform/json/json'
import { Bill } from './bill'
import { readMetadata } from './order-metadata'

test('services with details of their own keep the whole object beside what everyone reads', () => {
  const sent = { description: 'Bình 12kg', totalAmount: 420000, tickets: [{ seat: 'A1' }], shop: { id: 5 } }
  expect(readMetadata(sent, 'gas')).toMatchObject({
    description: 'Bình 12kg',
    totalAmount: 420000,
    tickets: [{ seat: 'A1' }],
    gasData: sent,
  })
  expect(readMetadata(sent, 'air-ticket-intl').flightData).toEqual(sent)
  for (const other of ['Gas', 'constructor', undefined])
    expect(readMetadata(sent, other)).not.toHaveProperty('gasData')
})

test.each([
  [{ totalAmount: '120000' }, 'totalAmount'],
  [{ tickets: [{}, 5] }, 'tickets.1'],
  [{ film: [1] }, 'film'],
  [{ cards: [{ price: '10000' }] }, 'cards.0.price'],
])('%o is refused', (sent, path) => {
  expect(() => readMetadata(sent)).toThrow(path)
})

test('a bill keeps what it asked for, and is written with what is paid', () => {
  const text =
    '{"billId":"B1","serviceName":"Điện","providerId":"EVN","providerName":"Điện lực","customerId":"PE01",' +
    '"customerName":"Trần Mai","month":"06/2024","amount":"150000","address":null,"paymentFee":"0",' +
    '"isPartiable":true,"minAmount":50000,"package":null,"totalBillAmount":150000,"isPrepaid":false}'
  const bill = Bill.read(parseJson(text.replace('"paymentFee":"0"', '"paymentFee":0')))
  expect([bill.maxAmount, bill.paymentFee]).toEqual(['150000', '0'])
  expect(writeJson(Bill.write(bill))).toBe(text)
  expect(Bill.write({ ...bill, amount: '60000' })).toMatchObject({ amount: '60000' })
})
