import { expect, test } from 'vitest'
import { faultsIn, missingIn } from './settings.js'

test('settings have names and kinds that the module reads', () => {
  const known = {
    pictures: 'https://pictures.example.com',
    ownDomains: ['example.com'],
    'addresses.grocery': 'https://grocery.example.com/',
    'addresses.grocery.staging': 'https://grocery.staging.example.com/',
    'keys.googleMaps': 'key',
    'care.app': 'station',
    errorReportUrl: 'https://reports.example.com/shop',
    'channel /root': '/shop/root',
    'packages/zv_resource/icon16_home.png': 'https://pictures.example.com/home.png',
  }
  expect(faultsIn(known)).toEqual([])
})

test.each([
  ['addresses.grocey', ''],
  ['addresses.grocery.stage', ''],
  ['pictures.staging', ''],
  ['channel /rot', ''],
  ['ownDomains', 'example.com'],
  ['ownDomains', ['https://example.com/']],
  ['addresses.grocery', 'grocery.example.com'],
  ['pictures', { home: '' }],
  ['errorReportUrl', 'reports.example.com'],
  ['care.app', 'stations'],
])('%s: %o is refused', (name, value) => {
  expect(faultsIn({ [name]: value })).toEqual([expect.stringContaining(name)])
})

test('a release misses what has only a stand-in, until one serves buyers', () => {
  const needed = ['addresses.grocery', 'googlePay.environment']
  expect(missingIn({})).toEqual(expect.arrayContaining(needed))
  const given = missingIn({
    'addresses.grocery.production': 'https://g.example.com',
    'googlePay.environment': 'PRODUCTION',
  })
  for (const name of [...needed, 'care.app', 'keys.googleMaps']) expect(given).not.toContain(name)
})
