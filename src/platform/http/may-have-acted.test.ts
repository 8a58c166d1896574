import { expect, test } from 'vitest'
import { mayHaveActed } from './may-have-acted'

test.each([
  [{ kind: 'timeout' }, true],
  [{ kind: 'unreachable' }, true],
  [{ kind: 'unreachable', hasLeft: false }, false],
  [{ kind: 'status', status: 502, answer: '' }, true],
  [{ kind: 'status', status: 422, answer: '' }, false],
  [{ kind: 'refused', code: '', message: '', answer: {} }, false],
  [{ kind: 'cancelled' }, false],
] as const)('after %o, the service may have acted: %s', (failure, expected) =>
  expect(mayHaveActed(failure)).toBe(expected),
)
