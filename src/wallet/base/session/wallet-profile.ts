import { strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const CashbackWallet = record({
  freezeBalance: strict.real(),
  /** What expires at `expTime`, in seconds since 1970. */
  expiredAmount: strict.real(),
  expTime: strict.real(),
  /** How many times thirty days before that the buyer is told. */
  expiredCount: strict.real('expired_count'),
  availableBalance: strict.real('available_balance'),
})

const WalletAccount = record({
  accountId: strict.int(),
  amount: strict.real(),
  freezeAmount: strict.real('freeze_amount'),
  totalAmount: strict.real('total_amount'),
  cashbackWallet: strict.one(CashbackWallet, 'cashback_wallet'),
  /** A text that holds "Đã chứng thực" once the account is verified. */
  isAuthentication: strict.text(),
  /** Holds "1" when a bank has verified it. */
  accountBankAuthentication: strict.text(),
  passportNo: strict.text(),
  kycLevel: strict.int(),
})

const WalletUser = record({
  phoneNumber: strict.text(),
  displayName: strict.text(),
  email: strict.text(),
  user: strict.one(record({ usePincode: strict.bool() })),
  walletAccount: strict.one(WalletAccount),
  /** A number; any but 0 means that the account is blocked. */
  status: strict.text(),
})

/** The wallet behind the buyer's account in the shopping app, and what is in it. */
export const WalletProfile = record({
  linked: strict.bool(),
  profile: strict.one(WalletUser),
  /** The wallet's terms are accepted. */
  isTnC: strict.bool(),
})
export type WalletProfile = Of<typeof WalletProfile>

/** What the buyer can spend: the balance and the cashback. Nothing until it is known. */
export function balanceOf(profile: WalletProfile | undefined): number | undefined {
  const { amount, cashbackWallet } = profile?.profile?.walletAccount ?? {}
  return amount === undefined ? undefined : amount + (cashbackWallet?.availableBalance ?? 0)
}
