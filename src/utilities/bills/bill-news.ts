import { Signal } from '@/platform/state/signal'

/*
 * The homes of several kinds and the saved bills live beside one another: what happens in one of them concerns the
 * others.
 */

/** There is an order for a customer's bills: who still offers them to be paid lets go of them. */
export const billOrdered = new Signal<{ kind: string | undefined; customerId: string | undefined }>()

/** The server may have another list of saved bills by now. */
export const savedBillsChanged = new Signal()
