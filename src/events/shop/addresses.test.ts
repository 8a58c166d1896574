/*
 * Runs shop links through the address reader and compares the page and arguments that come out.
 */
import { expect, test } from 'vitest'
import addresses from './addresses'

/**
 * Has no key, so each row that spreads it must name its own.
 */
const visit = { isMerchantId: false, tabType: '', ref: '', trackId: '' }

test.each([
  ['ten-shop', { ...visit, key: 'ten-shop' }],
  [
    '4321?source=merchant_id&ref=home&trackid=abc',
    { key: '4321', isMerchantId: true, tabType: '', ref: 'home', trackId: 'abc' },
  ],
  ['ten-shop/san-pham', { ...visit, key: 'ten-shop', tabType: 'menu_item_product' }],
  ['ten-shop/bo-suu-tap/today-sale', { ...visit, key: 'ten-shop' }],
  ['', undefined],
])('reads the link to "shop/%s"', (path, expected) => {
  const url = new URL(path, 'https://zorvo.example/shop/')
  // Drops the leading "shop", as the reader expects only what follows it; an empty path leaves no
  // segments and so gives the missing page.
  const segments = url.pathname.split('/').filter(Boolean).slice(1)
  const call = addresses.shop({ url: url.href, path: segments, query: url.searchParams, data: {} })
  expect(call).toEqual(
    expected ? { page: 'shopHome', args: { visit: expected } } : { page: 'missingShop', args: {} },
  )
})
