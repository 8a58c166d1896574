import { Signal } from '@/platform/state/signal'

/** The wallet was opened anew: nothing of the last visit is left. */
export const launched = new Signal()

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
