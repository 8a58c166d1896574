/*
 * Checks, one condition at a time, when a link leads to the saved bills instead of a form.
 */
import { expect, test } from 'vitest'
import type { FinalUser } from '@/common/session/final-user'
import { LinkedTirselProfile } from '@/common/session/tirsel-profile'
import { opensSavedBills } from './opens-saved-bills'

/**
 * Just electricity has been paid for here, twice.
 */
const wallet = LinkedTirselProfile.read({ statistics: { totalElectricBillOrder: 2 } })
const linked: FinalUser = { userStatus: 'Linked', wallet }

// Cable TV has no count at all and so is treated as zero, while home-bill passes even without a
// login.
test.each<[boolean, string, string, FinalUser]>([
  [true, 'electric-bill', '', linked],
  [false, 'cabletv-bill', '', linked],
  [false, 'electric-bill', '', { userStatus: 'NotLinked', wallet }],
  [false, 'electric-bill', 'direction=to-bill-detail', linked],
  [false, 'electric-bill', 'mkh=PD1', linked],
  [true, 'home-bill', '', { userStatus: 'NotLoggedIn' }],
])('that saved bills are shown is %s for %s with "%s"', (isShown, kind, query, user) => {
  expect(opensSavedBills(new URL(`https://zorvo.example/?${query}`), kind, user)).toBe(isShown)
})
