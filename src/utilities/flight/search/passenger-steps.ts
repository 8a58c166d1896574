import { isValidCount, type PassengerCount } from '../flight-search'

/**
 * The passengers after one more or one less; the same ones where airlines don't take that. With fewer adults, children
 * and babies for whom there is none stay behind.
 */
export function withStep(count: PassengerCount, type: keyof PassengerCount, step: 1 | -1): PassengerCount {
  const next = { ...count }
  next[type] += step
  next.child = Math.min(next.child, 4 * next.adult)
  next.infant = Math.min(next.infant, next.adult)
  return isValidCount(next) ? next : count
}
