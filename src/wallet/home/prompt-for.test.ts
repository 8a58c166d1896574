/*
 * Checks which single prompt an account gets, and that the order of the prompts holds when several
 * things are lacking.
 */
import { expect, test } from 'vitest'
import { AccountInfo } from '../base/session/account-info'
import { promptFor } from './prompt-for'

/**
 * Lacks nothing, so a case names only what differs: `{ isAuthentication: 2 }` keeps the linked
 * bank and so yields 'verify', while adding `isBankLink: false` turns it into 'linkBank'.
 */
const person = { accountType: 1, isAuthentication: 1, isBankLink: true, kycLevel: 4, statusEkycC06: 1 }

test.each([
  ['nothing', {}, undefined],
  ['a new look at the identity card', { statusEkycC06: 0 }, 'checkIdentity'],
  ['verification, once a bank is linked', { isAuthentication: 2 }, 'verify'],
  ['a bank first', { isAuthentication: 2, isBankLink: false }, 'linkBank'],
  ['a firm is verified without a bank', { accountType: 2, isAuthentication: 2, isBankLink: false }, 'verify'],
  ['a bank while the verification is looked at', { isAuthentication: 0, isBankLink: false }, 'linkBank'],
] as const)('the home asks for %s', (_, difference, prompt) => {
  expect(promptFor(AccountInfo.read({ moreInfo: { ...person, ...difference } }))).toBe(prompt)
})

test('of an account that nobody knows yet, nothing is asked', () => {
  expect(promptFor(AccountInfo.read({}))).toBeUndefined()
})
