import { loadBottomPayment } from '@/grocery/base/payment-bar/load-bottom-payment'
import { refreshUnreadMessages } from '@/grocery/base/payment-bar/unread-messages'
import { homeMoments } from './assistant/home-moments'
import type { HomeBloc } from './home-bloc'

/** Loads the home anew with what stands around its blocks: another buyer or station has another cart, too. */
export function reloadHomePage(home: HomeBloc): Promise<void> {
  loadBottomPayment({ isForceFetchVoucher: true })
  void refreshUnreadMessages()
  homeMoments.send('reloaded')
  return home.reloadAppConfig()
}
