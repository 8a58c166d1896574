import { whileBuyerStays } from '@/common/session/buyer'
import { createClient, type HttpFailure } from '@/platform/http/client'
import { fail, ok } from '@/platform/result/result'
import { groceryAddresses } from '../core/grocery-addresses'
import { GroceryEnvelope, type GroceryRefusal } from '../core/grocery-client'
import { groceryHeaders } from '../core/grocery-headers'

/**
 * The client of the checkout's services. Their code doesn't tell whether there is an answer: what the server has against
 * an order stands in the data. A "no" without any is a refusal, and so is a "yes".
 */
export const checkoutClient = createClient<GroceryRefusal>({
  base: groceryAddresses.OG_URL,
  headers: groceryHeaders,
  timeout: 10_000,
  around: whileBuyerStays,
  open(answer) {
    const envelope = GroceryEnvelope.read(answer)
    if (Object.keys(envelope.data).length > 0) return ok(envelope.data)
    const { code, message } = envelope
    return fail({ kind: 'refused', code: String(code), message, answer, envelope })
  },
})

export type CheckoutFailure = HttpFailure | GroceryRefusal
