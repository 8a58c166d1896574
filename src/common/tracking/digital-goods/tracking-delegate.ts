import { ofBuyer } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import { Cubit } from '@/platform/state/cubit'
import {
  trackingEvent,
  trackingFirebaseEvent,
  trackingNetCoreEvent,
  trackingScreen,
} from '../tracking-manager'

/* What the trackers of all utilities services send their events with. */

export type EventParameters = Readonly<Record<string, unknown>>

/** The buyer's account in the linked wallet; whoever loads the wallet's profile keeps it here. */
export const walletAccountId = ofBuyer(new Cubit<string | number | undefined>(undefined))

export const shopUserId = (): unknown => session.user.state?.userId || undefined

/** An analytics event with the buyer's wallet account. */
export function logEvent(name: string, params: EventParameters): void {
  logFirebaseEvent(name, { ...params, tirselid: walletAccountId.state })
}

/** An analytics event. The platform takes no absent values and no long texts. */
export function logFirebaseEvent(name: string, params: EventParameters): void {
  trackingFirebaseEvent(name, Object.fromEntries(Object.entries(params).map(cleaned)))
}

export function logNetCoreEvent(name: string, params: EventParameters): void {
  trackingNetCoreEvent(name, params)
}

export function logScreen(): void {
  trackingScreen('BilvoHome')
}

export function logOldEvent(): void {
  trackingEvent({ groupName: 'BilvoGroup', sourceName: 'category_item', actionName: 'touch', label: '' })
}

function cleaned([name, value]: [string, unknown]): [string, unknown] {
  if (typeof value === 'string' && value.length > 100) return [name, value.slice(0, 99)]
  return [name, value ?? 'none']
}
