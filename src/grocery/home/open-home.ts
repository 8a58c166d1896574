import { session } from '@/common/session/session'
import { initProductsSelected } from '@/grocery/cart/saved-cart'
import { updateQuantities } from '@/grocery/cart/update-quantity'
import { login } from '@/grocery/core/buyer'
import { goToUrl } from '@/grocery/core/links/go-to-url'
import { actionLogOut, isUserTokenExpire } from '@/grocery/core/og-channel-manager'
import { selectedRegionId } from '@/grocery/core/og-manager'
import { goToPage } from '@/grocery/core/og-router'
import { genderTitle } from '@/grocery/core/og-shared'
import type { ArgumentsOf } from '@/grocery/core/page-types'
import { startFeatures } from '@/grocery/core/start-features'
import { homeServices } from './home-services'
import type { HomeOpening, HomeV2Bloc } from './home-v2-bloc'
import { onPopupShown } from './popups/home-popup-manager'
import { reloadHomePage } from './reload-home-page'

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
export async function openHome(home: HomeV2Bloc, args: HomeArguments): Promise<void> {
  void home.getConfigs(args.previousStationCode)
  void renewExpiredLogin(home)
  if (args.isOpenCart) void openCart(args)
  if (!home.isWithoutPopups) return
  await startFeatures()
  if (args.isOpenSurvey) {
    if (await homeServices.state.showSurvey?.({ isOpenSurvey: true })) onPopupShown()
  } else await openEnvelope(home, args)
}

const isForOtherRegion = ({ isOpenCart, productIds, regionId = '' }: HomeArguments) =>
  !!isOpenCart && !!productIds && regionId !== selectedRegionId()

function warningOf(args: HomeArguments): string {
  const warning = `Tiếc quá, các sản phẩm này không bán tại khu vực của ${genderTitle()}`
  if (isForOtherRegion(args)) return warning
  return args.isShowDifferenceRegionSnackBar ? `${warning}.` : ''
}

/** Puts the link's products into the cart first. Those of another region stay out, and the buyer is warned. */
async function openCart(args: HomeArguments): Promise<void> {
  if (isForOtherRegion(args)) return
  const ids = (args.productIds ?? '').split(',').filter((id) => id !== '')
  if (ids.length === 0) return void goToPage('CartPage', { sourcePageId: 'og_home' })
  const answer = await updateQuantities(ids.map((id) => ({ id, hash: '', quantity: 1 })))
  void goToPage('CartPage', {
    sourcePageId: 'og_home',
    ...(answer.ok && { toastMessage: answer.value.toastMessage, autoPopIfEmptyCart: false }),
  })
}

async function openEnvelope(home: HomeV2Bloc, { parameters = {} }: HomeArguments): Promise<void> {
  const { open_envelope, is_from_deeplink, ...wanted } = parameters
  const isOpened = await homeServices.state.openRedEnvelope?.({
    parameters: wanted,
    onButton: ({ action, deepLink }) => {
      if (action === 'open-cart') void goToPage('CartPage', { sourcePageId: 'og_home' })
      if (action === 'go-to-deep-link') void goToUrl(deepLink)
    },
  })
  // Without an envelope the popups may come after all.
  if (!isOpened) home.isWithoutPopups = false
}

/** A login that the host no longer takes ends, and the buyer may sign in again. */
async function renewExpiredLogin(home: HomeV2Bloc): Promise<void> {
  if (!(await isUserTokenExpire())) return
  await actionLogOut()
  session.user.update(undefined)
  initProductsSelected()
  void reloadHomePage(home)
  // A new login loads the home once more by itself.
  await login()
}
