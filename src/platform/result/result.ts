/** What an operation answers that can be expected to fail. Faults of our own throw instead. */
export type Result<T, F = never> = Ok<T> | Fail<F>

export interface Ok<T> {
  readonly ok: true
  readonly value: T
}

export interface Fail<F> {
  readonly ok: false
  readonly failure: F
}

export function ok<T>(value: T): Ok<T> {
  return { ok: true, value }
}

export function fail<F>(failure: F): Fail<F> {
  return { ok: false, failure }
}

/** The same result with another value; a failure passes through. */
export function mapResult<T, U, F>(result: Result<T, F>, change: (value: T) => U): Result<U, F> {
  return result.ok ? ok(change(result.value)) : result
}
