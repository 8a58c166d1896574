import { afterEach, expect, test, vi } from 'vitest'
import { baseAddress, setFlavor } from './environment'

const settings: Record<string, string> = {
  cart: 'https://cart.firm.example',
  'cart.staging': 'https://cart.stage.example',
  site: 'https://site.firm.example/',
  shop: 'https://{env}shop.firm.example',
}
vi.mock('./setting', () => ({ setting: (name: string, builtIn: string) => settings[name] ?? builtIn }))
afterEach(() => setFlavor('production'))

test.each([
  ['production', 'https://cart.firm.example', 'https://old.example', 'https://old.example'],
  ['staging', 'https://cart.stage.example', 'https://old.staging.example', 'https://old.staging.example'],
  ['pilot', 'https://cart.firm.example', 'https://old.pilot.example', 'https://old.test.example'],
  ['Test', 'https://cart.firm.example', 'https://old.example', 'https://old.example'],
])('in %s, the firm’s own addresses hold before the built-in ones', (environment, cart, old, shared) => {
  const addresses = [
    baseAddress('cart', 'https://{env}cart.example'),
    baseAddress('old', 'https://old.{env}example'),
    baseAddress('old', 'https://old.{env}example', { pilot: 'test' }),
  ]
  setFlavor(environment)
  expect(addresses.map((address) => address())).toEqual([cart, old, shared])
})

test('an address of the firm’s ends as the built-in one does', () => {
  expect(baseAddress('cart', 'https://{env}cart.example/')()).toBe('https://cart.firm.example/')
  expect(baseAddress('site', 'https://{env}site.example')()).toBe('https://site.firm.example')
})

test('an address of the firm’s may name the environment as the built-in one does', () => {
  const shop = baseAddress('shop', 'https://{env}shop.example')
  expect(shop()).toBe('https://shop.firm.example')
  setFlavor('staging')
  expect(shop()).toBe('https://staging.shop.firm.example')
})
