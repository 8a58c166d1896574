/*
 * Declares the events of the wallet, from its view and balance to recharging and its stations, for
 * Firebase alone. All have a fixed name and fixed parameters except the top-up's, which takes both
 * from its caller, builds the event on the spot and sends it at once.
 */
import { type EventParameters, event } from './event'
import { digits, text } from './parameters'
import { toFirebase } from './sinks'

export const trackWalletView = event('og_wallet_view', toFirebase({ source_page_id: text }))
export const trackWalletViewAction = event('og_wallet_view_action', toFirebase({ action: text }))
export const trackWalletShowBalance = event('og_wallet_show_balance', toFirebase({ action: text }))

export const trackWalletHomeRechargeView = event('og_wallet_home_recharge_view', toFirebase({}))
export const trackWalletHomeRechargeSubmit = event(
  'og_wallet_home_recharge_submit',
  toFirebase({
    // A missing amount is sent as 0 instead of being left out. The optional argument also lets
    // callers omit `rechargeAmount`, while the three texts are required.
    recharge_amount: (amount?: number) => amount ?? 0,
    comment: text,
    phone_number: text,
    status: text,
  }),
)

/**
 * The distance is expected as finished text; only `position` is converted here.
 */
const station = { station_distance: text, station_code: text, position: digits }
export const trackWalletStationInit = event(
  'og_wallet_station_init',
  toFirebase({ location_permission: text }),
)
export const trackWalletStationImpression = event('og_wallet_station_impression', toFirebase(station))
export const trackWalletStationAction = event(
  'og_wallet_station_action',
  toFirebase({ ...station, action: text }),
)

/** An event that the top-up names itself. */
export const trackWalletTopup = (name: string, params: EventParameters): void =>
  event(name, toFirebase(params))()
