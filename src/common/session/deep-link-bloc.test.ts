/*
 * Checks that an entry's parameters are decoded, empty ones included, and outlast a later entry
 * without an address, and which addresses count as a quick payment.
 */
import { expect, test } from 'vitest'
import { DeepLinkBloc, isQuickPayment, isQuickPaymentFromProfile } from './deep-link-bloc'

test('keeps the parameters of the last entry that had an address', () => {
  const bloc = new DeepLinkBloc()
  const queryParams = { orderRef: 'tết 2', ref: '' }
  bloc.init('https://zorvo.example/tien-ich/nap-tien?orderRef=t%E1%BA%BFt+2&ref=')
  expect(bloc.state).toMatchObject({ id: 'Done', queryParams })
  bloc.init()
  expect(bloc.state).toEqual({ id: 'Done', originUri: undefined, queryParams })
})

// An empty navigation is still a quick payment but not one from the profile, and ttn has to be
// exactly "true" in lower case.
test.each([
  ['https://zorvo.example/tien-ich?ttn=true&navigation=profile', true, true],
  ['tien-ich?ttn=true&navigation=', true, false],
  ['tien-ich?ttn=TRUE&navigation=profile', false, false],
  ['https://', false, false],
])('quick payment: %s', (address, isQuick, isFromProfile) => {
  expect([isQuickPayment(address), isQuickPaymentFromProfile(address)]).toEqual([isQuick, isFromProfile])
})
