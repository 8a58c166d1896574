/*
 * Checks when fromShop adds, keeps or replaces a link's origin, and that a blank link gives an
 * empty string.
 */
import { expect, test } from 'vitest'
import { fromShop } from './live-link'

// Whole strings are compared, so the order of parameters counts too.
test.each([
  ['https://zorvo.example/live/1', {}, 'https://zorvo.example/live/1?from=shophome'],
  ['https://zorvo.example/live/1?from=home&a=1#b', {}, 'https://zorvo.example/live/1?from=home&a=1#b'],
  [
    'https://zorvo.example/live/1?from=home&a=1#b',
    { always: true },
    'https://zorvo.example/live/1?from=shophome&a=1#b',
  ],
  ['zorvo://live/1?a=1', {}, 'zorvo://live/1?a=1&from=shophome'],
  ['/live/1', {}, '/live/1?from=shophome'],
  [' ', {}, ''],
])('%s with %j leads to %s', (link, options, address) => expect(fromShop(link, options)).toBe(address))
