import { expect, test } from 'vitest'
import { shareAddress } from './share-address'
import { placeAt } from './use-page-scroll'

test.each([
  [0, undefined, { opacity: 0, isFar: false }],
  [150 / 350, undefined, { opacity: 0.5, isFar: false }],
  [300 / 350, undefined, { opacity: 1, isFar: false }],
  [300.5 / 350, undefined, { opacity: 1, isFar: true }],
  // A banner of 250 pixels below a bar of 74.
  [88 / 350, 176, { opacity: 0.5, isFar: false }],
  // One that is taller than the whole way.
  [1, 450, { opacity: 1, isFar: true }],
  // A banner that the bar covers.
  [0, -20, { opacity: 1, isFar: false }],
])('with %d of the first block gone, the bar and the way back follow', (gone, bannerEnd, place) => {
  const { opacity, isFar } = placeAt(gone, bannerEnd)
  expect(opacity).toBeCloseTo(place.opacity)
  expect(isFar).toBe(place.isFar)
})

test('a page is shared as the site writes it, with the buyer’s station', () => {
  expect(shareAddress('https://Host.example/Su-Kien/Abc?Utm=X#top', 'Q1')).toBe(
    'http://host.example/su-kien/abc?utm=x&station=Q1',
  )
})
