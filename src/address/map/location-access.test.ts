/*
 * Runs detectLocation against a faked phone, one row per set of answers, and checks the outcome
 * and how often `onRequest` was called.
 */
import { expect, test, vi } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import { detectLocation } from './location-access'

const position = { latitude: 21, longitude: 105 }
/**
 * Stands for a call that breaks, which must end as 'failed' and not as 'refused'.
 */
const broken = () => {
  throw new Error('no')
}
const allowed = { isLocationServiceEnabled: true, checkPermission: 2, getCurrentPosition: position }

test.each([
  ['allowed', allowed, 'found', 0],
  ['switched off', { ...allowed, isLocationServiceEnabled: false }, 'refused', 0],
  ['allowed when asked', { ...allowed, checkPermission: 0, requestPermission: 3 }, 'found', 1],
  ['refused when asked', { ...allowed, checkPermission: 0, requestPermission: 0 }, 'refused', 1],
  ['refused for ever when asked', { ...allowed, checkPermission: 0, requestPermission: 1 }, 'refused', 1],
  ['refused for ever before', { ...allowed, checkPermission: 1 }, 'refused', 0],
  ['without an answer on the permission', { ...allowed, checkPermission: broken }, 'failed', 0],
  ['without a position', { ...allowed, getCurrentPosition: broken }, 'failed', 0],
])('a phone whose location is %s', async (_, answers, kind, asked) => {
  fakeHost({ '/geolocator': answers })
  const onRequest = vi.fn()
  expect(await detectLocation({ onRequest })).toMatchObject({ kind })
  // Tells equal outcomes apart: a refusal known beforehand expects 0 calls, a refusal given when
  // asked expects 1.
  expect(onRequest).toHaveBeenCalledTimes(asked)
})
