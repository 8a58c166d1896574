import { whileBuyerStays } from '@/common/session/buyer'
import { createClient } from '@/platform/http/client'
import { fail, ok } from '@/platform/result/result'
import { groceryAddresses } from './grocery-addresses'
import { GroceryEnvelope, type GroceryRefusal } from './grocery-client'
import { groceryHeaders } from './grocery-headers'

/** For the services that list products: their status alone tells of success, and there may be no data. */
export const catalogueClient = createClient<GroceryRefusal>({
  base: groceryAddresses.OG_URL_V2,
  headers: groceryHeaders,
  timeout: 10_000,
  around: whileBuyerStays,
  open(answer) {
    const envelope = GroceryEnvelope.read(answer)
    const { status, code, message, data } = envelope
    return status === '1'
      ? ok(data)
      : fail({ kind: 'refused', code: String(code), message, answer, envelope })
  },
})
