/*
 * Checks the count of wrong codes per phone number on a fake clock, so ten minutes pass at once.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { countWrongCode, forgetWrongCodes, lockOf } from './code-lock'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/**
 * The map of counts outlives a test, so each test counts on its own number.
 */
const [phone, another] = ['0901234567', '0912345678']

test('the third wrong code locks this phone number for ten minutes', () => {
  expect([countWrongCode(phone), countWrongCode(phone)]).toEqual([undefined, undefined])
  expect(countWrongCode(phone)?.error).toMatch('hãy thử lại sau 10 phút')
  expect([lockOf(phone).lockedUntil, lockOf(another)]).toEqual([Date.now() + 600_000, {}])
  vi.advanceTimersByTime(600_000)
  expect(lockOf(phone)).toEqual({})
})

test('a right code between them counts', () => {
  countWrongCode(another)
  countWrongCode(another)
  // Otherwise the next wrong code would be the third.
  forgetWrongCodes(another)
  expect(countWrongCode(another)).toBeUndefined()
})
