import { expect, test } from 'vitest'
import { DateTime } from '../format/date-time'
import { form, joinAddress, type Query, segment } from './address'

test.each<[string, string, Query | undefined, string]>([
  ['https://api.example/v1/', '/cart', undefined, 'https://api.example/v1/cart'],
  ['https://api.example/v1', 'cart/', undefined, 'https://api.example/v1/cart/'],
  ['https://api.example/list?tab=2', '', { page: 1 }, 'https://api.example/list?tab=2&page=1'],
  ['https://api.example', 'cart?a=1&b=%20#top', { c: 'đ' }, 'https://api.example/cart?a=1&b=%20&c=%C4%91'],
  ['https://api.example', 'cart', '?a=1', 'https://api.example/cart?a=1'],
  ['https://api.example', 'bánh mì', new URLSearchParams(), 'https://api.example/b%C3%A1nh%20m%C3%AC'],
  // Paths that try to get elsewhere.
  ['https://api.example/v1/', '//evil.example/x', undefined, 'https://api.example/v1/evil.example/x'],
  ['https://api.example/v1/', '\\\\evil.example', undefined, 'https://api.example/v1/evil.example'],
  [
    'https://api.example/v1/',
    'https://evil.example',
    undefined,
    'https://api.example/v1/https://evil.example',
  ],
  ['https://api.example', '@evil.example', undefined, 'https://api.example/@evil.example'],
  ['https://api.example/v1/', 'a/../../%2E%2e/admin', undefined, 'https://api.example/v1/admin'],
  ['https://api.example/v1/', '..//evil.example', undefined, 'https://api.example/v1/evil.example'],
])('%s and %s, %o: %s', (base, path, query, address) => {
  expect(joinAddress(base, path, query)).toBe(address)
})

test.each(['a/b?c#d', '..', '.', 'đơn hàng', '%2e%2e'])('the id %j stays one segment', (id) => {
  const { pathname } = new URL(joinAddress('https://api.example/', `orders/${segment(id)}/cancel`))
  expect(pathname.split('/')).toHaveLength(4)
  expect(pathname).toMatch(/^\/orders\/.+\/cancel$/)
})

test('forms repeat the key of a list, put those of a map into brackets, and leave out what is absent', () => {
  const values = {
    ids: [1, 2],
    filter: { price: { from: 0 }, tags: ['a', 'b'] },
    stock: new Map([['7', true]]),
    at: DateTime.utc(2024, 6, 5),
    none: null,
    absent: undefined,
  }
  expect([...form(values)].map((pair) => pair.join('=')).join(' ')).toBe(
    'ids=1 ids=2 filter[price][from]=0 filter[tags]=a filter[tags]=b stock[7]=true at=2024-06-05T00:00:00.000Z none=null',
  )
})
