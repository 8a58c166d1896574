/*
 * Asks the grocery data service for a tooltip and folds a failed request, a tooltip that is
 * switched off and an empty description into one `undefined`.
 */
import { groceryDataClient } from '@/grocery/base/core/grocery-client'
import { bool, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const WalletTooltip = record({ title: text(), description: text(), isShow: bool('is_show') })
export type WalletTooltip = Of<typeof WalletTooltip>

/** What the home is to say about the wallet, if anything. */
export async function fetchWalletTooltip(): Promise<WalletTooltip | undefined> {
  const answer = await groceryDataClient.get('/grelby-wallet/tooltip-info', { as: WalletTooltip })
  // An empty title doesn't hold the tooltip back.
  return answer.ok && answer.value.isShow && answer.value.description ? answer.value : undefined
}
