import { Topic } from './topic'

/**
 * What the grocery's pages tell each other. Messages about quantities and the cart carry product records and are
 * declared with the cart.
 */
export const pubSub = {
  /** The home, and what shows the same data, loads anew: after a login, another station, an order. */
  reloadHome: new Topic<{ isPreventShowStationPopup?: boolean; reloadCart?: boolean }>(),
  homeFocusGained: new Topic(),
  homeFocusLost: new Topic(),
  /** A page has signed the buyer in. */
  syncDataAfterLoggedIn: new Topic(),
  syncDataAfterLogout: new Topic(),

  reloadCart: new Topic(),
  /** The reward was changed in the checkout. */
  reloadReward: new Topic(),
  reloadOrderList: new Topic(),
  reloadAvatar: new Topic<{ avatar: string }>(),
  /** The balance may have changed: a top-up, a check-in, a redeemed code. */
  refreshGrelbyWalletBalance: new Topic(),

  refreshEconomyPackList: new Topic(),
  refreshPurchasedEconomyPackList: new Topic(),
  /** A voucher was saved on an event page. */
  syncVoucherCampaign: new Topic(),
  luckyMoneyPopupClosed: new Topic(),
}
