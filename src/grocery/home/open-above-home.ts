/*
 * Opens the cart, a survey or a red envelope over a home that is already loading. The cart goes
 * its own way without being waited for, while the survey or envelope comes only when the home was
 * opened without popups. If no envelope opens, the home's flag is lowered again; that starts
 * nothing by itself, because `HomeBloc` reads the flag when it is about to start popups.
 */
import { updateQuantities } from '@/grocery/base/cart/update-quantity'
import { startFeatures } from '@/grocery/base/core/start-features'
import { type ArgumentsOf, openPage } from '@/grocery/base/grocery-pages'
import { homeServices } from '@/grocery/base/home/home-services'
import { onPopupShown } from '@/grocery/base/home/popup-order'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import type { HomeBloc } from './home-bloc'
import { showSurvey } from './survey/show-survey'

type HomeArguments = ArgumentsOf<'ogHomeV2'>

/** Opens what the home was only the way to: the cart, a survey, a red envelope. */
export async function openAboveHome(home: HomeBloc, args: HomeArguments): Promise<void> {
  if (args.isOpenCart) void openCart(args)
  if (!home.isWithoutPopups) return
  // A survey wins when the arguments ask for both.
  if (!args.isOpenSurvey) await openEnvelope(home, args)
  else if (await showSurvey({ isOpenSurvey: true })) onPopupShown()
}

/** Puts the link's products into the cart first. */
async function openCart(args: HomeArguments): Promise<void> {
  // Empty pieces are dropped: "12,,7" gives 12 and 7, and an absent list gives none, which opens
  // the cart as it is.
  const ids = (args.productIds ?? '').split(',').filter((id) => id !== '')
  if (ids.length === 0) return void openPage('CartPage', { sourcePageId: 'og_home' })
  const answer = await updateQuantities(ids.map((id) => ({ id, hash: '', quantity: 1 })))
  // The cart opens even if the update failed, then without the toast and without
  // `autoPopIfEmptyCart`.
  void openPage('CartPage', {
    sourcePageId: 'og_home',
    ...(answer.ok && { toastMessage: answer.value.toastMessage, autoPopIfEmptyCart: false }),
  })
}

async function openEnvelope(home: HomeBloc, { parameters = {} }: HomeArguments): Promise<void> {
  await startFeatures()
  // These two are taken out; the remaining parameters go on to the envelope.
  const { open_envelope, is_from_deeplink, ...wanted } = parameters
  const isOpened = await homeServices.state.openRedEnvelope?.({
    parameters: wanted,
    onButton: ({ action, deepLink }) => {
      if (action === 'open-cart') void openPage('CartPage', { sourcePageId: 'og_home' })
      if (action === 'go-to-deep-link') void goToUrl(deepLink)
    },
  })
  // Without an envelope the popups may come after all.
  if (!isOpened) home.isWithoutPopups = false
}
