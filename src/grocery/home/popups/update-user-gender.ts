import { whileBuyerStays } from '@/common/session/buyer'
import { amendUser } from '@/common/session/take-user'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { actionUpdateUserGender } from '@/grocery/base/core/grocery-channel'
import { groceryHeaders } from '@/grocery/base/core/grocery-headers'
import { createClient } from '@/platform/http/client'
import { isJsonObject } from '@/platform/json/json-object'

/** As the server and the host count. */
export type Gender = 1 | 2

/** Keeps how texts address the buyer, on the server, in the app and here; false when the server didn't take it. */
export async function updateUserGender(gender: Gender): Promise<boolean> {
  const answer = await marketplaceClient.post('/customer/update', { api_version: 1, gender })
  const result = answer.ok && isJsonObject(answer.value) ? answer.value.result : undefined
  if (!isJsonObject(result) || result.data === undefined || result.data === null) return false
  amendUser({ gender: String(gender), genderConfirmed: true })
  void actionUpdateUserGender(gender)
  return true
}

const marketplaceClient = createClient({
  base: groceryAddresses.OG_BAPI_URL,
  headers: groceryHeaders,
  around: whileBuyerStays,
  timeout: 10_000,
})
