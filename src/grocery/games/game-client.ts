import { whileBuyerStays } from '@/common/session/buyer'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { GroceryEnvelope } from '@/grocery/base/core/grocery-client'
import { groceryHeaders } from '@/grocery/base/core/grocery-headers'
import { createClient } from '@/platform/http/client'
import { fail, ok } from '@/platform/result/result'

/** The client of games whose answers count as successful by their status alone, with data or without. */
export const gameClient = createClient({
  base: groceryAddresses.OG_URL,
  headers: groceryHeaders,
  timeout: 10_000,
  around: whileBuyerStays,
  open(answer) {
    const { status, data } = GroceryEnvelope.read(answer)
    return status === '1' ? ok(data) : fail({ kind: 'refused' } as const)
  },
})
