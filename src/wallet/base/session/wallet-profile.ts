import { maybe } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const CashbackWallet = record({
  freezeBalance: maybe.real(),
  /** What expires at `expTime`, in seconds since 1970. */
  expiredAmount: maybe.real(),
  expTime: maybe.real(),
  /** How many times thirty days before that the buyer is told. */
  expiredCount: maybe.real('expired_count'),
  availableBalance: maybe.real('available_balance'),
})

const WalletAccount = record({
  accountId: maybe.int(),
  amount: maybe.real(),
  freezeAmount: maybe.real('freeze_amount'),
  cashbackWallet: maybe.one(CashbackWallet, 'cashback_wallet'),
})

const WalletUser = record({
  phoneNumber: maybe.text(),
  displayName: maybe.text(),
  email: maybe.text(),
  user: maybe.one(record({ usePincode: maybe.bool() })),
  walletAccount: maybe.one(WalletAccount),
})

/** The wallet behind the buyer's account in the shopping app, and what is in it. */
export const WalletProfile = record({
  linked: maybe.bool(),
  profile: maybe.one(WalletUser),
  /** The wallet's terms are accepted. */
  isTnC: maybe.bool(),
})
export type WalletProfile = Of<typeof WalletProfile>

/** What the buyer can spend: the balance and the cashback. Nothing until it is known. */
export function balanceOf(profile: WalletProfile | undefined): number | undefined {
  const { amount, cashbackWallet } = profile?.profile?.walletAccount ?? {}
  return amount === undefined ? undefined : amount + (cashbackWallet?.availableBalance ?? 0)
}
