/*
 * Puts together what is logged about the egg game and passes it to `logEvent`. An event is spread
 * from small pieces: who plays, which voucher it concerns, and where the player came from. The
 * pieces are functions, so user and deep link are read anew at the moment of the event. What is
 * missing is logged as 'none' or an empty text, and the field stays in the event.
 */
import type { RedeemCode } from '@/common/redeem/redeem-code'
import { deepLinkBloc } from '@/common/session/deep-link-bloc'
import { finalUser } from '@/common/session/final-user'
import { userStatusOf } from '@/common/session/user-status'
import { logEvent, shopUserId } from '@/common/tracking/digital-goods/tracking-delegate'

/* What the trackers hear of the egg game. */

export const trackLoading = () => logEvent('digital_luckyegg_loading_screen', { ...player(), ...origin() })

/** The buyer sees the game, with so many turns left. */
export const trackGameHome = (turns: number | undefined, isLoaded: boolean) =>
  logEvent('digital_luckyegg_homegame', {
    ...player(),
    user_status: statusOfPlayer(),
    status: isLoaded ? 'success' : 'fail',
    play_type: turns === 0 ? 'zeroturn' : 'play',
    ...origin(),
  })

type Action = 'voucher_usering' | 'game_rule' | 'vouchercollection' | 'share'

export const trackAction = (action: Action, voucher?: RedeemCode) =>
  logEvent('digital_luckyegg_action', {
    ...player(),
    param_value: action,
    ...codeOf(voucher),
    ...origin(),
  })

export const trackResult = (isWin: boolean, voucher?: RedeemCode) =>
  logEvent('digital_luckyegg_resultscreen', {
    ...player(),
    status: isWin ? 'success' : 'fail',
    ...codeOf(voucher),
    ...origin(),
  })

const player = () => ({ userid: shopUserId() ?? '' })

/**
 * `||` and not `??`: an empty code or type counts as missing too, so a voucher with couponCode ''
 * is logged as 'none'.
 */
const codeOf = (voucher?: RedeemCode) => ({
  coupon_code: voucher?.couponCode || 'none',
  coupon_type: voucher?.type || 'none',
})

function origin() {
  const { ref, source_block_id } = deepLinkBloc.state.queryParams
  return { source: ref || 'none', source_block_id: source_block_id || 'none' }
}

function statusOfPlayer(): string {
  const { userStatus, merchantUser } = finalUser.state.user
  // Login is asked about first; only a merchant user whose status is 'Valid' gets 'playnow'.
  if (userStatus === 'NotLoggedIn') return 'login'
  return userStatusOf(merchantUser) === 'Valid' ? 'playnow' : 'phone_authentication'
}
