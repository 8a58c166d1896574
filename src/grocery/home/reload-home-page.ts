import { homeServices } from '@/grocery/base/home/home-services'
import { loadBottomPayment } from '@/grocery/base/payment-bar/load-bottom-payment'
import { refreshUnreadMessages } from '@/grocery/base/payment-bar/unread-messages'
import type { HomeBloc } from './home-bloc'

/** Loads the home anew with what stands around its blocks: another buyer or station has another cart, too. */
export function reloadHomePage(home: HomeBloc): Promise<void> {
  loadBottomPayment({ isForceFetchVoucher: true })
  void refreshUnreadMessages()
  homeServices.state.assistant?.refresh()
  return home.reloadAppConfig()
}
