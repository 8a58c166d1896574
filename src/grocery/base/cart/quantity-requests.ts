import { buyerChanged } from '@/common/session/buyer'
import { readInt } from '@/platform/json/readers'
import { appInFront } from '@/platform/navigation/use-route'
import { type Debounced, debounced } from '@/platform/time/debounce'
import { selectedRegionId } from '../core/chosen-station'
import { groceryClient } from '../core/grocery-client'
import { isActiveNewBuyerPromotion, selectedNewBuyerProduct } from '../goods/new-buyer-promotion'
import type { UpdatedQuantityProduct } from '../goods/updated-quantity-product'
import { CartMulti, UpdatedLine } from './updated-line'

/*
 * All quantities on their way to the server, from every page of the wing: those that wait for the buyer's next tap, those
 * that were sent and aren't answered yet, and those that couldn't reach it.
 */

type Answer = Awaited<ReturnType<typeof postQuantity>>

/** The last one of each product, until it is answered. */
const underWay = new Map<string, Promise<unknown>>()

/** What the server couldn't be told: it hears of it before anything else is asked about the cart. */
const unsent = new Map<string, AddMultiProductData>()

/** The product that the buyer is tapping. */
let pause: { productId: string; isOver: Promise<void>; restart: Debounced<[]> } | undefined

/**
 * Sends a product's quantity when the buyer has paused for 300 ms, taps another product or leaves. Answers nothing when
 * a later quantity of the product took its place.
 */
export function sendQuantity(
  product: UpdatedQuantityProduct,
  urlParams: string,
): Promise<Answer | undefined> {
  const { id, hash, quantityInCart: quantity } = product
  const before = underWay.get(id)
  const isLast = () => underWay.get(id) === answer
  const send = async () => {
    await pauseAfter(id)
    // The last quantity has to arrive last. A module that is being closed can't wait for that.
    if (appInFront.state) await Promise.allSettled([before])
    const sent = isLast() ? await postQuantity(product, urlParams) : undefined
    if (!sent || !isLast()) return undefined
    if (!sent.ok && isUnheard(sent.failure)) unsent.set(id, { id, hash, quantity })
    else unsent.delete(id)
    return sent
  }
  const answer: Promise<Answer | undefined> = send().finally(() => {
    if (isLast()) underWay.delete(id)
  })
  underWay.set(id, answer)
  return answer
}

/** The server couldn't be reached. As a quantity replaces the one before, it can be sent again. */
export const isUnheard = ({ kind }: { kind: string }): boolean => kind === 'unreachable' || kind === 'timeout'

/** Sends what still waits for the next tap. */
export const sendWaitingQuantity = (): void => pause?.restart.flush()

buyerChanged.listen(() => {
  // What still waits was tapped by the last buyer: it doesn't go into the next one's cart.
  underWay.clear()
  unsent.clear()
  sendWaitingQuantity()
})

/** Completes when the server has heard of every quantity that was tapped until now; false when it can't be reached. */
export async function allQuantitiesSent(): Promise<boolean> {
  sendWaitingQuantity()
  await Promise.allSettled(underWay.values())
  if (unsent.size > 0) await postQuantities([...unsent.values()])
  return unsent.size === 0
}

export const unsentQuantities = (): readonly AddMultiProductData[] => [...unsent.values()]

export interface AddMultiProductData {
  readonly id: string
  readonly hash: string
  readonly quantity: number
}

/** Whether the server is still to hear of a quantity, or to answer it. */
export const isUnderWay = (productId: string): boolean => underWay.has(productId) || unsent.has(productId)

/** Sends several quantities with one request, after all that came before. */
export async function sendQuantities(items: readonly AddMultiProductData[]) {
  await allQuantitiesSent()
  return postQuantities(items)
}

function postQuantities(items: readonly AddMultiProductData[]) {
  const body = { region: readInt(selectedRegionId()), items: items.map(itemOf) }
  const answer = groceryClient.post('/cart/multi', body, { as: CartMulti })
  const isOver = answer.then((sent) => {
    for (const { id } of items) {
      if (underWay.get(id) === isOver) underWay.delete(id)
      if (sent.ok || !isUnheard(sent.failure)) unsent.delete(id)
    }
  })
  for (const { id } of items) underWay.set(id, isOver)
  return isOver.then(() => answer)
}

function postQuantity({ id, hash, quantityInCart, sourceInfo }: UpdatedQuantityProduct, urlParams: string) {
  const item = {
    ...itemOf({ id, hash, quantity: quantityInCart }),
    ...(sourceInfo && { tracking_source: sourceInfo }),
    ...(urlParams && { url_params: urlParams }),
  }
  return groceryClient.post('/cart', { item }, { as: UpdatedLine, keepalive: true })
}

const itemOf = ({ id, hash, quantity }: AddMultiProductData) => ({
  hash,
  product_id: id,
  quantity,
  ...(isActiveNewBuyerPromotion() &&
    id !== '' &&
    selectedNewBuyerProduct() === id && { is_apply_priority_promotion: true }),
})

/** Completes when no tap on the product has followed for a while. A tap on another product ends the wait at once. */
function pauseAfter(productId: string): Promise<void> {
  if (pause?.productId !== productId) {
    sendWaitingQuantity()
    let end = () => {}
    const isOver = new Promise<void>((resolve) => {
      end = resolve
    })
    const restart = debounced(() => {
      pause = undefined
      end()
    }, 300)
    pause = { productId, isOver, restart }
  }
  pause.restart()
  return pause.isOver
}
