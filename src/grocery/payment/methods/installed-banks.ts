import { groceryChannel } from '@/grocery/base/core/grocery-channel'
import type { BankEntity } from '@/grocery/base/orders/payment-records'
import { readList, readText } from '@/platform/json/readers'
import { after } from '@/platform/time/timer'

/** The banks whose application is on the phone, and the chosen one. None when the host doesn't tell within 2 seconds. */
export async function installedBanks(banks: readonly BankEntity[]): Promise<readonly BankEntity[]> {
  const asked = groceryChannel.call('actionCheckAppInstalled', [
    { list_scheme: banks.map(({ andrPackid }) => andrPackid) },
  ])
  const answer = await Promise.race([
    asked,
    new Promise<undefined>((resolve) => after(2000, () => resolve(undefined))),
  ])
  if (!answer?.ok) return []
  const installed = readList(answer.value).map(readText)
  return banks.filter(({ isSelected, andrPackid }) => isSelected || installed.includes(andrPackid))
}
