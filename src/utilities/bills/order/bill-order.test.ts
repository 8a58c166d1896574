/*
 * Checks how found bills become lines, prices and the request's body. The orders are read through
 * `FoundBills`, so fields left out get that record's defaults, and narrowing an order to a package
 * or a part must leave the first answer unchanged.
 */
import { expect, test } from 'vitest'
import { SupplierFee } from '@/common/payment/fees'
import { Category } from '../../base/catalogue/category'
import { FoundBills } from '../found-bills'
import { type BillOrder, bodyOf, linesOf, pricesOf, withAmount, withPackage } from './bill-order'

const orderOf = (kind: string, found: object): BillOrder => ({
  category: Category.make({ id: kind }),
  provider: { providerId: 'p', productId: 'p-1', providerName: 'P' },
  customerId: 'C1',
  found: FoundBills.read({ returnCode: 0, ...found }),
})
/**
 * Each bill has its own Map. In a single one, the second of two equal labels would replace the
 * first.
 */
const rowsOf = (order: BillOrder) => linesOf(order).flatMap(({ details }) => [...details])

test('two bills for one month are two lines', () => {
  const bill = { serviceName: 'Điện', month: '05/2026' }
  const bills = [
    { ...bill, amount: '100000' },
    { ...bill, amount: '20000' },
  ]
  expect(rowsOf(orderOf('electric-bill', { bills }))).toEqual([
    ['Tiền điện 05/2026', '100.000đ'],
    ['Tiền điện 05/2026', '20.000đ'],
  ])
})

test('of two packages at one price the chosen one is sent, and the answer stays whole', () => {
  // A and B cost the same, so a search by price would find A; place 1 must give B.
  const bills = ['A', 'B', 'C'].map((name) => ({ package: name, amount: name === 'C' ? '9' : '165000' }))
  const order = orderOf('cabletv-bill', { bills, isPrepaid: true })
  const chosen = { ...order, found: withPackage(order.found, 1) }
  expect(bodyOf(chosen, undefined).bills).toMatchObject([{ package: 'B', amount: '165000' }])
  expect(rowsOf(chosen)).toEqual([['B', '165.000đ']])
  expect(pricesOf(chosen).total).toBe(165_000)
  expect(order.found.bills).toHaveLength(3)
})

test('a part of a loan is paid with what its company adds', () => {
  const order = orderOf('finance-bill', {
    bills: [{ month: '05/2026', amount: '1500000' }],
    paymentFee: -100,
  })
  const part = { ...order, found: withAmount(order.found, 500_000) }
  // A negative fee is a discount and isn't taken off the total: 500000 - max(-100, 0) stays
  // 500000.
  expect(pricesOf(part)).toMatchObject({ total: 500_000, original: 500_000, supplierFee: -100 })
  expect(order.found.bills[0]?.amount).toBe('1500000')

  const supplierFee = SupplierFee.make({ amount: '500000', addFee: '3300.7', totalBillAmount: '503300.7' })
  const priced = { ...part, supplierFee }
  expect(pricesOf(priced)).toMatchObject({ total: 503_300.7, original: 500_000, supplierFee: 3300.7 })
  // The price keeps its fraction, but the body carries whole đồng as text: 3300.7 becomes '3300'.
  expect(bodyOf(priced, undefined)).toMatchObject({ bills: [{ amount: '500000', paymentFee: '3300' }] })
  // The line shows the part itself, without the 3300.7 added.
  expect(rowsOf(priced)).toEqual([['Kỳ hóa đơn 05/2026', '500.000đ']])
})
