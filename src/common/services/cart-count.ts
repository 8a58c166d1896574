import { useEffect } from 'react'
import { ofBuyer, whileBuyerStays } from '@/common/session/buyer'
import { mainChannel } from '@/common/session/main-channel'
import { session } from '@/common/session/session'
import { inPassing } from '@/platform/host/host'
import { createClient } from '@/platform/http/client'
import { maybe, one } from '@/platform/json/fields'
import { parseWhole, readText } from '@/platform/json/readers'
import { record } from '@/platform/json/record'
import { useLifecycle } from '@/platform/navigation/use-route'
import { Cubit } from '@/platform/state/cubit'
import { useBloc } from '@/platform/state/use-bloc'
import { Domain } from './domain'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** How many goods lie in the cart of somebody who isn't signed in. */
    '/channel/main getCartTotal'(argument: [object]): number | string
  }
}

/** How many goods lie in the marketplace's cart. The last count stays when a new one can't be had. */
class CartCount extends Cubit<number> {
  #requests = 0

  async refresh(): Promise<void> {
    const request = ++this.#requests
    const count = await fetchCount()
    if (count !== undefined && request === this.#requests) this.update(count)
  }
}

export const cartCount = ofBuyer(new CartCount(0))

/** The count for a page's app bar, asked for anew whenever the buyer comes to the page. */
export function useCartCount(): number {
  useEffect(() => void cartCount.refresh(), [])
  useLifecycle({ onResume: () => void cartCount.refresh() })
  return useBloc(cartCount)
}

async function fetchCount(): Promise<number | undefined> {
  const token = session.user.state?.accessToken ?? ''
  if (token.length < 2) {
    const answer = await mainChannel.call('getCartTotal', [{}], inPassing)
    return answer.ok ? parseWhole(readText(answer.value)) : undefined
  }
  const answer = await client.get('mob/checkout/cart/total', {
    as: CartTotal,
    headers: { Authorization: token },
  })
  return answer.ok ? answer.value.data.total : undefined
}

const client = createClient({ base: Domain.MAPI_URL, timeout: 30_000, around: whileBuyerStays })

const CartTotal = record({ data: one(record({ total: maybe.int('cart_total') })) })
