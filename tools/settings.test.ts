import { expect, test } from 'vitest'
import { unknownSettings } from './settings.js'

test('only names that the module reads are settings', () => {
  const known = [
    'pictures',
    'addresses.grocery',
    'addresses.grocery.staging',
    'keys.googleMaps',
    'channel /root',
    'packages/zv_resource/icon16_home.png',
  ]
  const misspelt = ['addresses.grocey', 'addresses.grocery.stage', 'pictures.staging', 'channel /rot']
  expect(unknownSettings([...known, ...misspelt])).toEqual(misspelt)
})
