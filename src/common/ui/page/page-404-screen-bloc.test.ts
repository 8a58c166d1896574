/*
 * Checks which addresses `getMessage` explains. The list holds no entry for `tu-thien`, so its
 * sentence falls back to “này”; another service, or an address without `tien-ich`, gives
 * undefined.
 */
import { expect, test } from 'vitest'
import { getMessage } from './page-404-screen-bloc'

const categories = [{ shortName: 'Thẻ game', href: 'https://m.zorvo.example/tien-ich/the-game' }]

test.each([
  ['https://m.zorvo.example/tien-ich/the-game?a=1', /dịch vụ Thẻ game trên/],
  ['https://m.zorvo.example/tien-ich/tu-thien', /dịch vụ này trên/],
  ['https://m.zorvo.example/tien-ich/ve-moi', undefined],
  ['https://m.zorvo.example/the-game', undefined],
])('%s is explained by %s', (url, message) => {
  const text = getMessage(url, categories)
  if (message) expect(text).toMatch(message)
  else expect(text).toBeUndefined()
})
