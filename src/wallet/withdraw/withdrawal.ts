import { maybe } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { LinkedBank } from '../base/linked-banks/linked-banks'

/** A linked account that money can be withdrawn to. */
export const Account = record({
  ...LinkedBank.fields,
  /** When the money will be there. */
  userMessage: maybe.text(),
})
export type Account = Of<typeof Account>

export interface Withdrawal {
  account: Account
  amount: number
}

/** Whether the bank takes the money directly: such withdrawals go by another service. */
export const isDirect = ({ card }: Account): boolean => card === 1

/** Directly linked accounts come first. */
export const inListOrder = (accounts: readonly Account[]): readonly Account[] =>
  accounts.toSorted((one, other) => (other.card ?? 0) - (one.card ?? 0))

/** The account that was linked last. */
export const newestOf = (accounts: readonly Account[]): Account | undefined =>
  accounts.toSorted((one, other) => (other.bankListID ?? 0) - (one.bankListID ?? 0))[0]
