import { mainChannel } from '@/common/session/main-channel'
import { leaveBy } from '@/platform/host/native-methods'
import { segment } from '@/platform/http/address'
import { mayOpen } from '@/platform/navigation/address'
import { answerOrSilence } from '@/platform/navigation/answer-or-silence'
import { rootNavigator } from '@/platform/navigation/navigator'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { setting } from '@/platform/settings/setting'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** First: takes the module away and opens a link. */
    '/channel/main actionShowDeepLinkAndClose'(argument: [{ deeplink: string }]): void
  }
}

/** Waits until the buyer is back from what a call to the app shows. Some apps never answer such a call. */
export const untilBack = <T>(call: Promise<T>): Promise<T | undefined> =>
  answerOrSilence(call, rootNavigator.top)

/** Opens a link above the module. One that nothing may open leads nowhere. */
export async function showLink(deeplink: string): Promise<void> {
  if (mayOpen(deeplink)) await untilBack(mainChannel.call('actionShowDeepLink', [{ deeplink }]))
}

/** Leaves the module for another place in the app. */
export async function leaveFor(deeplink: string): Promise<void> {
  if (!mayOpen(deeplink)) return
  hideKeyboard()
  await untilBack(leaveBy(() => mainChannel.call('actionShowDeepLinkAndClose', [{ deeplink }])))
}

/** Where the wing leads to in the app. */
export const careLinks = {
  claim: (id: number) => `${sites.returns()}/tra-hang-hoan-tien/dang-xu-ly/${segment(id)}`,
  groceryOrder: (number: string) =>
    `${sites.grocery()}/grelby/thong-tin-don-hang?order_number=${encodeURIComponent(number)}`,
  shopOrder: (number: string) => `${sites.profile()}/chi-tiet-don-hang/${segment(number)}`,
  /** Offers an order's products for the grocery's cart. */
  groceryRepurchase: (orderNumber: string) =>
    `${sites.grocery()}/grelby/repurchase?order_number=${encodeURIComponent(orderNumber)}`,
  groceryHome: () => `${sites.grocery()}/grelby`,
  groceryWallet: () => `${sites.grocery()}/grelby/vi-grelby`,
  /** The form by which buyers write to customer care. */
  helpForm: () => `${sites.help()}/hc/vi/requests/new?sr=buyer&page=form&is_app=1`,
  /** The same for a grocery claim, from a pickup station. */
  groceryClaimForm: (orderNumber: string) =>
    `${sites.help()}/hc/vi/requests/new?sr=buyer&page=form&cat=grelby&is_app=1&is_claim=1&order_number=${encodeURIComponent(orderNumber)}`,
}

const sites = {
  returns: () => setting('care.returnsSite', 'https://zorvo.example'),
  grocery: () => setting('care.grocerySite', 'https://zorvo.example'),
  profile: () => setting('care.profileSite', 'https://profile.zorvo.example'),
  help: () => setting('care.helpSite', 'https://help.zorvo.example'),
}
