/*
 * Checks which address a service gets in an environment, above all where one environment borrows
 * the address of another.
 */
import { afterEach, expect, test } from 'vitest'
import { setFlavor } from '@/platform/settings/environment'
import { Domain } from './domain'

// The flavor is shared by the whole module, so it must not leak into the next case.
afterEach(() => setFlavor('production'))

// "Test" with a capital doesn't match "test" and gets the address without an environment.
test.each([
  ['Test', 'API_URL', 'https://api.zorvo.example/'],
  ['test', 'API_URL', 'https://test.zorvo.example/'],
  ['pilot', 'SHOP_API_URL', 'https://shop-api.pilot.zorvo.example/'],
  ['staging', 'SHOP_API_URL', 'https://api.staging.zorvo.example/'],
  ['pilot', 'OAUTH_URL', 'https://oauth.staging.zorvo.example/'],
  ['pilot', 'TIRSEL_SERVICES_URL', 'https://services.test.tirsel.example/'],
  ['staging', 'TIRSEL_ID_URL', 'https://id.pilot.tirsel.example/'],
  ['pilot', 'OG_SITE_URL', 'https://grocery.zorvo.example'],
] as const)('in %s, %s is %s', (environment, name, address) => {
  setFlavor(environment)
  expect(Domain[name]()).toBe(address)
})
