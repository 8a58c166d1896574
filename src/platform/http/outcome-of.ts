import type { HttpFailure, Refusal } from './client'

/**
 * What came of a request that has failed. `refused`: the service has said no. `notSent`: nothing was done, and the same may
 * be asked again, as when the phone is offline. `unknown`: the service may have done what it was asked for.
 */
export type Outcome = 'refused' | 'notSent' | 'unknown'

export function outcomeOf(failure: HttpFailure | Pick<Refusal, 'kind'>): Outcome {
  switch (failure.kind) {
    case 'refused':
      return 'refused'
    case 'status':
      return failure.status >= 500 ? 'unknown' : 'refused'
    case 'unreachable':
      return failure.hasLeft === false ? 'notSent' : 'unknown'
    case 'cancelled':
    case 'sessionOver':
    case 'notSent':
      return 'notSent'
    default:
      return 'unknown'
  }
}

/** Whether a service may have done what it was asked for, although no answer tells so. */
export const mayHaveActed = (failure: HttpFailure | Pick<Refusal, 'kind'>): boolean =>
  outcomeOf(failure) === 'unknown'
