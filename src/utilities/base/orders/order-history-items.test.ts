/*
 * Checks how the server's amount texts become numbers, and which members an order of cards writes
 * back.
 */
import { expect, test } from 'vitest'
import { CardMetaData } from './card-meta-data'
import { amountStringToDouble } from './order-history-items'

test.each([
  ['12.000đ', 12000],
  ['+ 1.500,5 đ', 1500.5],
  ['- 5.000đ', -5000],
  ['miễn phí', 0],
  ['', 0],
])('the amount "%s" is %d', (text, amount) => {
  expect(amountStringToDouble(text)).toBe(amount)
})

test('an order of cards is written without what is only read', () => {
  const order = CardMetaData.read({ _id: '7', zendeskUrl: '115001', cards: [{ pin: '1234' }] })
  expect(order).toMatchObject({ zendeskUrl: '115001', cards: [{ pin: '1234' }] })
  // `cards` being the last key written shows that no member declared after it, such as a read-only
  // one, was added.
  expect(Object.keys(CardMetaData.write(order)).at(-1)).toBe('cards')
})
