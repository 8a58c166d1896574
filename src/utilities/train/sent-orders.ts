import type { TrainLeg, TrainOrder } from './train-order'

/** How many orders were sent for held seats and not refused, by the way there, which all copies of an order share. */
const sent = new WeakMap<TrainLeg, number>()

/** Whether the held seats may have been bought: they aren't given back, and another order may be one too many. */
export const mayBeBought = ({ departure }: Pick<TrainOrder, 'departure'>): boolean =>
  (sent.get(departure) ?? 0) > 0

/** Notes that an order is being sent. Answers what to do once it is certain that there is none. */
export function noteOrder({ departure }: TrainOrder): () => void {
  const change = (by: number) => sent.set(departure, (sent.get(departure) ?? 0) + by)
  change(1)
  return () => change(-1)
}
