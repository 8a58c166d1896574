import type { Company } from './pay-later-api'

/** The limits that an employer's staff can choose from, and the one that is proposed; `present` is that of an account. */
export function limitsOf({ defaultLimit, maxLimit }: Company, present?: number) {
  const min = Math.trunc(defaultLimit ?? 50_000)
  const max = Math.max(min, Math.trunc(maxLimit ?? 2_000_000))
  const proposed = Math.trunc(present ?? defaultLimit ?? 1_000_000)
  const step = steps.find((size) => (max - min) % size === 0) ?? 1
  return { min, max, step, proposed: Math.min(Math.max(proposed, min), max) }
}

/** The largest that reaches both ends. */
const steps = [100_000, 50_000, 10_000, 1000]
