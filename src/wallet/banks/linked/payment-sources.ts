/*
 * Fetches the sources that can pay and picks the partners' wallets out of them. `partnerWallets`
 * reduces the rows to at most one for each partner, and `nameOfPartner` gives the text to show for
 * it. The list page uses the reduced rows, while the lookup after a lost unlinking answer searches
 * the full ones.
 */
import { maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { clientIp } from '../../base/client/wallet-bridge'
import { walletClient } from '../../base/client/wallet-client'
import { walletSession } from '../../base/session/wallet-session'
import { partners } from '../bank-ids'

/** A bank or a partner's wallet that can pay, linked or not. */
export const PaymentSource = record({
  /** 3 for banks. */
  method: strict.int('PaymentMethod'),
  bankId: strict.int('BankId'),
  isLinked: strict.int('IsLinked'),
  isWallet: strict.int('IsWallet'),
  name: maybe.text('WalletName'),
  imageUrl: maybe.text('WalletImageUrl'),
  oneClickId: strict.int('CardOneClickId'),
  walletId: strict.int('WalletID'),
})
export type PaymentSource = Of<typeof PaymentSource>

export async function fetchPaymentSources() {
  const answer = await walletClient('services', { mayBeEmpty: true }).post(
    '/api/mobile/link/get-token-v2',
    { AccountId: walletSession.state.accountId, Amount: 0, Ip: await clientIp() },
    { as: record({ sources: strict.rows(PaymentSource, 'CardOneClicks') }) },
  )
  // An answer without the rows counts as no sources, so callers get an array on success.
  return mapResult(answer, ({ sources = [] }) => sources)
}

/** The partners' wallets, each once, in their usual order. */
export function partnerWallets(sources: readonly PaymentSource[]): PaymentSource[] {
  // Going through `order` instead of the rows fixes the sequence and drops wallets that it doesn't
  // name. Of two rows for one partner, the first unlinked and the second linked, the linked one is
  // kept; if neither is linked, the first is. Without a row, `[]` adds nothing.
  return order.flatMap((id) => {
    const known = sources.filter(({ isWallet, walletId }) => isWallet === 1 && walletId === id)
    return known.find(({ isLinked }) => isLinked === 1) ?? known[0] ?? []
  })
}

const order = [
  partners.momo,
  partners.zaloPay,
  partners.wendle,
  partners.viettelMoney,
  partners.smartPay,
  partners.vnptMoney,
]

/**
 * The names below win over the service's own. `vnptMoney` has no entry there, so it shows the name
 * from its row.
 */
export const nameOfPartner = ({ walletId, name }: PaymentSource): string => names.get(walletId) ?? name ?? ''

const names = new Map<number | undefined, string>([
  [partners.momo, 'MoMo e-Wallet'],
  [partners.smartPay, 'SmartPay'],
  [partners.viettelMoney, 'Viettel Money'],
  [partners.zaloPay, 'Ví ZaloPay'],
  [partners.wendle, 'Ví Wendle'],
])
