import { groceryChannel } from '@/grocery/base/core/grocery-channel'
import type { BankEntity } from '@/grocery/base/orders/payment-records'
import { readList, readText } from '@/platform/json/readers'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** Which of these packages are on the phone. */
    '/channel/og actionCheckAppInstalled'(argument: [{ list_scheme: string[] }]): string[]
  }
}

/** The banks whose application is on the phone, and the chosen one. None when the host doesn't tell within 2 seconds. */
export async function installedBanks(banks: readonly BankEntity[]): Promise<readonly BankEntity[]> {
  const packages = { list_scheme: banks.map(({ andrPackid }) => andrPackid) }
  const answer = await groceryChannel.call('actionCheckAppInstalled', [packages], { timeLimit: 2000 })
  if (!answer.ok) return []
  const installed = readList(answer.value).map(readText)
  return banks.filter(({ isSelected, andrPackid }) => isSelected || installed.includes(andrPackid))
}
