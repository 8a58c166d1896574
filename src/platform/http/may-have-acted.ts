import type { HttpFailure, Refusal } from './client'

/** Whether a service may have done what it was asked for, although no answer tells so. */
export function mayHaveActed(failure: HttpFailure | Refusal): boolean {
  if (failure.kind === 'status') return failure.status >= 500
  if (failure.kind === 'unreachable') return failure.hasLeft !== false
  return !idle.includes(failure.kind)
}

const idle = ['refused', 'cancelled', 'sessionOver', 'notSent']
