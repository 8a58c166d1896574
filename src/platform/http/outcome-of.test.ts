/*
 * Runs outcomeOf over a table of failures: 502 and 422 lie on either side of its limit at 500, and
 * an unreachable request needs an explicit hasLeft of false to count as notSent.
 */
import { expect, test } from 'vitest'
import { outcomeOf } from './outcome-of'

test.each([
  [{ kind: 'timeout' }, 'unknown'],
  [{ kind: 'unreachable' }, 'unknown'],
  [{ kind: 'unreachable', hasLeft: false }, 'notSent'],
  [{ kind: 'status', status: 502, answer: '' }, 'unknown'],
  [{ kind: 'status', status: 422, answer: '' }, 'refused'],
  [{ kind: 'refused', code: '', message: '', answer: {} }, 'refused'],
  [{ kind: 'cancelled' }, 'notSent'],
] as const)('what came of a request after %o: %s', (failure, expected) =>
  expect(outcomeOf(failure)).toBe(expected),
)
