/*
 * Checks the sold share at its edges too: more units left than offered, a word for a number, no
 * units.
 */
import { expect, test } from 'vitest'
import { FlashSaleProduct, soldPercentage } from './c2c-flash-sale'

test.for([
  ['10', '7', 0.3],
  ['10', '10', 0],
  ['10', '12', 0],
  ['10', 'hết', 1],
  ['0', '0', 1],
])('of %s units %s are left: %f is sold', ([quantity, remain, sold]) => {
  expect(soldPercentage(FlashSaleProduct.read({ quantity, remain }))).toBeCloseTo(Number(sold))
})
