import { bool, maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const CashbackWallet = record({
  balance: maybe.real(),
  freezeBalance: maybe.real(),
  expiredAmount: maybe.real(),
  expTime: maybe.int(),
})

const WalletAccount = record({
  /** The number of the wallet account, which events carry. */
  accountId: maybe.int(),
  accountType: maybe.int(),
  amount: maybe.real(),
  freezeAmount: maybe.real('freeze_amount'),
  totalAmount: maybe.real('total_amount'),
  limitAmount: maybe.real('limit_amount'),
  cashbackWallet: strict.one(CashbackWallet, 'cashback_wallet'),
  confirmationName: maybe.text(),
  type: maybe.text(),
  isAuthentication: maybe.text(),
})

/** The holder of an e-wallet account. */
export const TirselProfile = record({
  id: maybe.text('_id'),
  phoneNumber: maybe.text(),
  displayName: maybe.text(),
  email: maybe.text(),
  walletAccount: strict.one(WalletAccount),
  status: maybe.text(),
  message: maybe.text(),
  /** The mobile operator that the buyer tops up most. */
  defaultTelco: maybe.text(),
  paymentMethod: maybe.text(),
  bankId: maybe.int(),
  oneClickId: maybe.text(),
})
export type TirselProfile = Of<typeof TirselProfile>

const Statistics = record({
  totalElectricBillOrder: maybe.int(),
  totalInternetBillOrder: maybe.int(),
  totalWaterBillOrder: maybe.int(),
  totalFinanceBillOrder: maybe.int(),
})

/** The e-wallet that belongs to the buyer's marketplace account. */
export const LinkedTirselProfile = record({
  linked: strict.bool(),
  unlinkable: strict.bool(),
  showPromotionPopup: strict.bool(),
  profile: strict.one(TirselProfile),
  statistics: strict.one(Statistics),
})
export type LinkedTirselProfile = Of<typeof LinkedTirselProfile>

/** The answer that brings the buyer's tokens for the e-wallet. Only one that denies an error is good. */
export const RestSuperTirselToken = record({
  error: { ...bool(), read: (value) => (value === undefined || value === null ? true : bool().read(value)) },
  message: maybe.text(),
  isLinked: bool(),
  /** The merchant's token. */
  token: maybe.text(),
  userToken: maybe.text(),
  refreshToken: maybe.text(),
})
export type RestSuperTirselToken = Of<typeof RestSuperTirselToken>
