import { groceryStatusClient, wholeGroceryClient } from '@/grocery/base/core/grocery-client'
import { rows } from '@/grocery/base/goods/product-fields'
import { segment } from '@/platform/http/address'
import { bool, one } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { ok } from '@/platform/result/result'
import { AccountInfo, inResults } from '../online-api'

const PhoneBook = record({
  phoneBook: rows(AccountInfo, 'phone_book'),
  buyers: rows(AccountInfo),
})

/** Those whose wallets were topped up before, and who were kept. */
export async function getListStationPhoneBook() {
  const answer = await groceryStatusClient.get('/grelby-wallet/station-phone-book', {
    as: inResults(PhoneBook),
  })
  if (!answer.ok) return answer
  const { phoneBook, buyers } = answer.value
  return ok(phoneBook.length > 0 ? phoneBook : buyers)
}

/** Says whether the number is gone from the phone book. */
export async function removeStationPhoneBook(phone: string): Promise<boolean> {
  const answer = await wholeGroceryClient.put(
    `/grelby-wallet/remove-buyer-phone/${segment(phone)}`,
    undefined,
    {
      as: record({ data: one(record({ results: bool() })) }),
    },
  )
  return answer.ok && answer.value.data.results
}
