/*
 * Checks the fee records in both directions. JSON text that is read and written again must come
 * out identical, amounts are brought to numbers on reading, and absent members are either written
 * as null or dropped.
 */
import { expect, test } from 'vitest'
import { parseJson, writeJson } from '@/platform/json/json'
import type { Codec } from '@/platform/json/record'
import { ProductFee, SupplierFeesData } from './fees'

const rewritten = <T>(of: Codec<T>, text: string) => writeJson(of.write(of.read(parseJson(text))))

test('fees are written as they were read', () => {
  const fee =
    '{"spFee":0,"serviceFees":[{"productId":"17","name":"Vé xe","serviceFee":1500}],"totalMarkup":15000,' +
    '"totalAmount":515000,"feeHash":"ab12","serviceFee":15000.5,"voucherValue":null,"freeTurnText":"",' +
    '"spFeeTxt":"Miễn phí","detailFee":{"infoMessage":"Gồm thuế","fee":[{"name":"Phí","value":15000,"type":"add",' +
    '"spFeeTxt":null}]}}'
  expect(rewritten(ProductFee, fee)).toBe(fee)
  const supplier =
    '{"response":{"addFee":"0đ","amount":"120.000đ","totalBillAmount":"120.000đ","isReturn":false}}'
  expect(rewritten(SupplierFeesData, supplier)).toBe(supplier)
})

test('amounts come as numbers or texts, the lines of the details only as numbers', () => {
  // The text '15000' becomes a number, 'abc' is none and so spFee is left out, the number 12
  // becomes text, and 1500.7 loses its fraction.
  const sent = { totalMarkup: '15000', spFee: 'abc', feeHash: 12, serviceFees: [{ serviceFee: 1500.7 }] }
  expect(ProductFee.read(sent)).toEqual({
    totalMarkup: 15000,
    feeHash: '12',
    serviceFees: [{ serviceFee: 1500 }],
  })
  expect(() => ProductFee.read({ detailFee: { fee: [{ value: '1500' }] } })).toThrow('detailFee.fee.0.value')
})

test('absent parts are written as null or left out, as each service wants', () => {
  expect(ProductFee.write({})).toMatchObject({ detailFee: null, serviceFees: null })
  // An absent fee vanishes because DetailFee names it in omitAbsent, while infoMessage stays as
  // null. An empty list isn't absent, so the next line expects it as [].
  expect(writeJson(ProductFee.write({ detailFee: {} }))).toContain('"detailFee":{"infoMessage":null}}')
  expect(writeJson(ProductFee.write({ detailFee: { fee: [] } }))).toContain('"fee":[]')
  expect(SupplierFeesData.write({})).toEqual({})
})
