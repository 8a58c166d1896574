/*
 * Checks that a host which can't open the e-wallet yields a result with code 0, which doesn't
 * count as paid.
 */
import { expect, test } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import { openTirsel } from './open-tirsel'
import { isAiaResultSuccess } from './tirsel-result'

test('an e-wallet that can’t be opened tells of no payment', async () => {
  fakeHost({})
  const result = await openTirsel({ merchant_token: 'm' })
  expect(result.code).toBe(0)
  expect(isAiaResultSuccess(result)).toBe(false)
})
