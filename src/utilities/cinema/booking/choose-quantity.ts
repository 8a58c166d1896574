import { ok } from '@/platform/result/result'
import type { Fetched } from '@/platform/state/fetched'

interface Counted {
  quantity: number
}

/** At most so many tickets in one order, and so many of each snack. */
export const limit = 10

/** One more or less of what stands at a place of the list. */
export function step<T extends Counted>(items: Fetched<readonly T[]>, place: number, by: 1 | -1): void {
  items.update((state) =>
    state.answer?.ok
      ? { ...state, answer: ok(state.answer.value.map((item, at) => (at === place ? more(item, by) : item))) }
      : state,
  )
}

const more = <T extends Counted>(item: T, by: number): T => ({ ...item, quantity: item.quantity + by })
