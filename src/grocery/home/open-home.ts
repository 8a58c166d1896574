import { forgetBuyer } from '@/common/session/buyer'
import { login } from '@/grocery/base/core/buyer'
import { selectedRegionId } from '@/grocery/base/core/chosen-station'
import { actionLogOut, isUserTokenExpire } from '@/grocery/base/core/grocery-channel'
import { genderTitle } from '@/grocery/base/core/grocery-shared'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import type { HomeBloc, HomeOpening } from './home-bloc'

type HomeArguments = ArgumentsOf<'ogHomeV2'>

/** What the arguments mean for the home's state. */
export function openingOf(args: HomeArguments): HomeOpening {
  const { sourcePageId = '', urlParams = '', target, isOpenSurvey = false } = args
  return {
    sourcePageId,
    urlParams,
    isTargetHomeFeed: target === 'home_feed',
    isWithoutPopups: isOpenSurvey || args.openEnvelope === '1',
    warning: warningOf(args),
  }
}

/** Loads the home, and begins what else it was opened for. */
export async function openHome(home: HomeBloc, args: HomeArguments): Promise<void> {
  void home.getConfigs(args.previousStationCode)
  void renewExpiredLogin()
  const isOpenCart = !!args.isOpenCart && !isForOtherRegion(args)
  if (!isOpenCart && !home.isWithoutPopups) return
  const { openAboveHome } = await import('./open-above-home')
  await openAboveHome(home, { ...args, isOpenCart })
}

/** Products of another region stay out of the cart, and the buyer is warned. */
const isForOtherRegion = ({ isOpenCart, productIds, regionId = '' }: HomeArguments) =>
  !!isOpenCart && !!productIds && regionId !== selectedRegionId()

function warningOf(args: HomeArguments): string {
  const warning = `Tiếc quá, các sản phẩm này không bán tại khu vực của ${genderTitle()}`
  if (isForOtherRegion(args)) return warning
  return args.isShowDifferenceRegionSnackBar ? `${warning}.` : ''
}

/** A login that the host no longer takes ends, and the buyer may sign in again. */
async function renewExpiredLogin(): Promise<void> {
  if (!(await isUserTokenExpire())) return
  await actionLogOut()
  // Their things wait for the new login.
  forgetBuyer()
  // A new login loads the home once more by itself.
  await login()
}
