import { session } from '@/common/session/session'
import { trackingFirebaseEvent } from '@/common/tracking/tracking-manager'

/* What buyers do at the wheels. Each wheel's analytics have their own events and parameters. */

/** At the sale's wheel all events but the dialogs' tell the turns left, once a wheel is open that knows them. */
export function trackSale(event: string, parameters: Readonly<Record<string, unknown>> = {}): void {
  const turns = played.turns?.()
  trackingFirebaseEvent(event, {
    user_id: session.user.state?.userId ?? null,
    ...parameters,
    ...(turns !== undefined && turns >= 0 && { turn: turns }),
  })
}

/** A button of the sale's wheel: "back", "cart", "share", "play_now" … */
export const trackSaleButton = (name: string) => trackSale('lucky_sale_button', { button_name: name })

/** A dialog of the sale's wheel: "next_wheel", "out_of_turn" or "voucher"; others have no name and tell nothing. */
export const trackSaleDialog = (name: string) => (action: 'view' | 'click' | 'close') => {
  const user_id = session.user.state?.userId ?? null
  if (name) trackingFirebaseEvent('lucky_sale_modal', { user_id, modal_name: name, action })
}

export const trackMissions = (event: string, parameters: Readonly<Record<string, unknown>> = {}): void =>
  trackingFirebaseEvent(event, { user_id: session.user.state?.userId ?? '', ...parameters })

/** For the events that tell where a buyer has the missions' wheel from. */
export const communityShare = () => ({ source_community_share: played.isShared ? 'facebook' : null })

/** What the events tell of the game that is open. */
export const played: {
  turns?: (() => number | undefined) | undefined
  /** Whether the link to the missions' wheel was shared in the community. */
  isShared: boolean
} = { isShared: false }
