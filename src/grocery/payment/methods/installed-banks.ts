import type { BankEntity } from '@/grocery/checkout/data/payment-records'
import { channel } from '@/platform/host/host'
import { readList, readText } from '@/platform/json/readers'
import { setting } from '@/platform/settings/setting'
import { after } from '@/platform/time/timer'

const ogChannel = channel(setting('channels.grocery', '/channel/og'))

/** The banks whose application is on the phone, and the chosen one. None when the host doesn't tell within 2 seconds. */
export async function installedBanks(banks: readonly BankEntity[]): Promise<readonly BankEntity[]> {
  const asked = ogChannel.call('actionCheckAppInstalled', [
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
