import { channel } from '@/platform/host/host'
import { isSecondTap, leaveBy } from '@/platform/host/native-methods'
import { isJsonObject, type JsonObject } from '@/platform/json/json-object'
import { mayOpen } from '@/platform/navigation/address'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { setting } from '@/platform/settings/setting'

/* What the marketplace checkout asks of the app. An app that lacks a call disturbs nobody: the page stays. */

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** First: takes the checkout away. */
    '/channel/checkout actionCloseScreen'(): void
    '/channel/checkout actionShowDeepLink'(argument: [{ deeplink: string }]): void
    /** First: takes the checkout away and opens a link: the marketplace, an order, a product. */
    '/channel/checkout actionShowDeepLinkAndClose'(argument: [{ deeplink: string }]): void
    /** Shows a payment page, and answers when it has been closed. */
    '/channel/checkout actionOpenWebViewCheckout'(argument: [{ url: string }]): JsonObject
    /** The buyer sees what became of an order. */
    '/channel/checkout actionCheckoutSuccess'(): void
    /** Lets the buyer send a link to others. */
    '/channel/checkout actionShare'(argument: [{ shareUrl: string }]): JsonObject
    '/channel/checkout actionShowInsuranceInfo'(argument: [{ title: string; insurance_type: number }]): void
  }
}

export const checkoutChannel = channel('/channel/checkout')

export async function closeCheckout(): Promise<void> {
  hideKeyboard()
  await leaveBy(() => checkoutChannel.call('actionCloseScreen'))
}

export async function showLink(link: string): Promise<void> {
  if (mayOpen(link) && !isSecondTap(link))
    await checkoutChannel.call('actionShowDeepLink', [{ deeplink: link }])
}

/** Leaves the checkout for another place in the app. A link that nothing may open leads nowhere. */
export async function leaveFor(link: string): Promise<void> {
  if (!mayOpen(link)) return
  hideKeyboard()
  await leaveBy(() => checkoutChannel.call('actionShowDeepLinkAndClose', [{ deeplink: link }]))
}

export const leaveForHome = () => leaveFor(setting('checkout.homeLink', 'https://zorvo.example/'))

/** Shows a page over the checkout; what it was closed with is empty when there is nothing to tell. */
export async function showWebPage(url: string): Promise<JsonObject> {
  if (!mayOpen(url)) return {}
  const answer = await checkoutChannel.call('actionOpenWebViewCheckout', [{ url }])
  return answer.ok && isJsonObject(answer.value) ? answer.value : {}
}

/** Tells the app that the buyer sees what became of an order. */
export const announceResult = () => void checkoutChannel.call('actionCheckoutSuccess')

export async function shareLink(shareUrl: string): Promise<void> {
  if (mayOpen(shareUrl)) await checkoutChannel.call('actionShare', [{ shareUrl }])
}

/** Where buyers find what they have ordered. */
export const leaveForOrders = () => leaveFor(setting('checkout.ordersLink', 'sales/order/history'))
