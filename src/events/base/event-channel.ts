import { mainChannel } from '@/common/session/main-channel'
import { channel } from '@/platform/host/host'
import type { JsonObject } from '@/platform/json/json-object'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** Opens the app's checkout with what is to be bought. */
    '/channel/main actionGoToCheckout'(argument: [JsonObject]): void
    /** Puts a product into the cart. */
    '/native actionAddToCart'(argument: [{ productId: number }]): unknown
  }
}

/** Answers whether the app could open its checkout. */
export async function goToCheckout(purchase: JsonObject): Promise<boolean> {
  return (await mainChannel.call('actionGoToCheckout', [purchase])).ok
}

/** Buys one product at once. */
export const buyProduct = (productHash: string, shopId: string): Promise<boolean> =>
  goToCheckout({ product_hash: productHash, shop_id: shopId, is_new_buyer: true })

/** Answers whether the app could put the product into the cart. */
export async function addToCart(productId: number): Promise<boolean> {
  return (await channel('/native').call('actionAddToCart', [{ productId }])).ok
}
