/*
 * Runs single taps on the stepper through the validation, each starting from a product made of
 * defaults and the few members that matter. The order of the checks shows in the results: stock
 * and the cart's limit, then the new buyer's choice, then the sold-out popup.
 */
import { expect, test } from 'vitest'
import { ProductPopupEntity } from './offer-records'
import { ProductEntity } from './product-entity'
import { type QuantityStep, validateUpdateQuantity } from './validate-update-quantity'

const popup = ProductPopupEntity.make({ title: 'Tạm hết hàng' })
/**
 * Nine in stock lets the tap pass the limit check and reach the popup.
 */
const soldOut = { quantity: 9, cartType: 'temp_sold_out', addToCartPopup: popup }

// With 999 in the cart, 1000 exceeds the smaller of 2000 and 999. Taking one away skips the
// checks, so 7 becomes 6 despite a stock of 5.
test.each<[string, Partial<ProductEntity>, '+' | '-', QuantityStep]>([
  ['the first unit', { quantity: 5 }, '+', { kind: 'accepted', quantity: 1 }],
  ['the last unit', { quantity: 5, quantityInCart: 4 }, '+', { kind: 'accepted', quantity: 5 }],
  ['more than there is', { quantity: 5, quantityInCart: 5 }, '+', { kind: 'exceededLimit' }],
  ['still more than there is', { quantity: 5, quantityInCart: 7 }, '+', { kind: 'exceededLimit' }],
  ['more than anyone gets', { quantity: 2000, quantityInCart: 999 }, '+', { kind: 'exceededLimit' }],
  ['what is sold out for now', soldOut, '+', { kind: 'tempSoldOut', popup, quantity: 1 }],
  ['the same, once wanted', { ...soldOut, quantityInCart: 1 }, '+', { kind: 'accepted', quantity: 2 }],
  ['another new-buyer product', { quantity: 5, name: 'chosen' }, '+', { kind: 'selectProduct' }],
  ['one less', { quantity: 5, quantityInCart: 7, name: 'chosen' }, '-', { kind: 'accepted', quantity: 6 }],
  ['less than nothing', { quantity: 5 }, '-', { kind: 'nothing' }],
])('%s', (_, product, sign, step) => {
  const needsChoice = ({ name }: ProductEntity) => name === 'chosen'
  expect(validateUpdateQuantity(ProductEntity.make(product), sign === '+', needsChoice)).toEqual(step)
})
