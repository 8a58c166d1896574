import { buyerChanged } from '@/common/session/buyer'
import { Signal } from '@/platform/state/signal'

/** The wallet was opened anew, or its buyer has left: nothing of the last visit is left. */
export const launched = new Signal()
buyerChanged.listen(() => launched.send())

let visits = 0
launched.listen(() => void visits++)

/** Tells later whether this is still the same visit: what was begun in another is none of its business. */
export function thisLaunch(): () => boolean {
  const own = visits
  return () => own === visits
}

/**
 * A holder that lives for one visit to the wallet, as the session and each flow's form do: it goes back to its first
 * state when the wallet is opened anew. Nothing of it is saved.
 *
 *     export const transferForm = ofLaunch(new Cubit<TransferForm>({}))
 */
export function ofLaunch<H extends { state: unknown; update(state: never): void }>(holder: H): H {
  const first = holder.state as never
  launched.listen(() => holder.update(first))
  return holder
}
