/*
 * Reads the real sources through contract(), so renaming a call or type named here fails the test.
 */
import { expect, test } from 'vitest'
import { contract } from './contract.js'

test('prints what other files add to the contract, with the types that are named there', () => {
  // Splitting at the capital headings drops them; the skipped first piece is the line with the
  // number.
  const [, first = '', routes = '', asked = '', told = '', types = ''] = contract().split(/\n\n[A-Z ]+\n\n/)
  expect(first).toContain('/native actionCloseScreen')
  expect(routes).toMatch(/'online_grocery\*': Common &[\s\S]*interface SignedInUser/)
  expect(asked).toMatch(/^\/permissions\n {2}check\(argument: \[\{ permission: DevicePermission }]\)/m)
  expect(told).toMatch(/^\/root\n {2}onReset\(/m)
  expect(types).toContain("type DevicePermission = 'calendar'")
})
