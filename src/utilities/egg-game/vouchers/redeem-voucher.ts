import type { RedeemCode } from '@/common/redeem/redeem-code'
import { router } from '@/platform/navigation/router'
import { homeAt } from '../../base/frame/addresses'
import { backTo } from '../../base/frame/back-to'
import { eggSounds } from '../game-files'
import { trackAction } from '../track-game'

/** Leads out of the game to where a voucher counts; the utilities take those that name no place. */
export function redeemVoucher(voucher: RedeemCode): void {
  trackAction('voucher_usering', voucher)
  eggSounds.pause()
  const { link = '' } = voucher
  if (!link || homeAt(link) === 'tien-ich') void backTo('tien-ich')
  else router.showDelay(link)
}
