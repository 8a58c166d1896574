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

/**
 * The same for a page of the app's own, such as its login, which may lie over the module without hiding it: who touches the
 * module is back, too. Some apps tell only of who has signed in.
 */
export const answerOrReturn = <T>(answer: Promise<T>): Promise<T | undefined> =>
  answerOrSilence(answerOrTouch(answer), undefined)

/** What the app's page answers, or nothing when the buyer touches the module again and no answer has come. */
export async function answerOrTouch<T>(answer: Promise<T>): Promise<T | undefined> {
  const asked = Date.now()
  let stopTimer: (() => void) | undefined
  let stopListening = () => {}
  const touch = new Promise<undefined>((resolve) => {
    const hear = () => {
      // Until then it may be the second of two quick taps, on what the page is about to cover.
      if (Date.now() - asked > 2000) stopTimer ??= after(500, () => resolve(undefined))
    }
    globalThis.addEventListener?.('pointerdown', hear, true)
    stopListening = () => globalThis.removeEventListener?.('pointerdown', hear, true)
  })
  try {
    return await Promise.race([answer, touch])
  } finally {
    stopTimer?.()
    stopListening()
  }
}
