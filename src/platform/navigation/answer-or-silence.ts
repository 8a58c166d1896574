import type { Unsubscribe } from '../state/signal'
import { after } from '../time/timer'
import { rootNavigator } from './navigator'
import type { Route } from './route'
import { appInFront } from './use-route'

/**
 * What an application answers to which the buyer has gone from a page, or nothing when they have been back for a while
 * and no answer has come. Who still has something of the payment's above the page isn't back.
 */
export async function answerOrSilence<T>(
  answer: Promise<T>,
  page: Route | undefined,
  /** They may be back already: the module was loaded anew since they went. */
  { mayBeBack = false } = {},
): Promise<T | undefined> {
  const isCovered = () => page !== undefined && rootNavigator.isOpen(page) && !rootNavigator.isTop(page)
  let stopTimer = () => {}
  let stops: readonly Unsubscribe[] = []
  const silence = new Promise<undefined>((resolve) => {
    const listen = () => {
      stopTimer()
      if (appInFront.state && !isCovered()) stopTimer = after(PATIENCE, () => resolve(undefined))
    }
    let wasCovered = isCovered()
    const look = () => {
      if (isCovered() !== wasCovered) listen()
      wasCovered = isCovered()
    }
    stops = [appInFront.subscribe(listen), rootNavigator.subscribe(look)]
    if (mayBeBack) listen()
  })
  try {
    return await Promise.race([answer, silence])
  } finally {
    stopTimer()
    for (const stop of stops) stop()
  }
}

/** An answer usually comes with the buyer. */
const PATIENCE = 4000
