import type { HttpFailure, Refusal } from './client'

/** Whether a service may have done what it was asked for, although no answer tells so. */
export const mayHaveActed = (failure: HttpFailure | Refusal): boolean =>
  failure.kind === 'status' ? failure.status >= 500 : !idle.includes(failure.kind)

const idle = ['refused', 'cancelled', 'sessionOver', 'notSent']
