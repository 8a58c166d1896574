import { loadBottomPayment } from '@/grocery/shared/payment-bar/load-bottom-payment'
import { refreshUnreadMessages } from '@/grocery/shared/payment-bar/unread-messages'
import { homeServices } from './home-services'
import type { HomeV2Bloc } from './home-v2-bloc'

/** Loads the home anew with what stands around its blocks: another buyer or station has another cart, too. */
export function reloadHomePage(home: HomeV2Bloc): Promise<void> {
  loadBottomPayment({ isForceFetchVoucher: true })
  void refreshUnreadMessages()
  homeServices.state.assistant?.refresh()
  return home.reloadAppConfig()
}
