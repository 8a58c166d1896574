/*
 * Lists a station's accounts and the banks that can be added, and links new accounts. Each request
 * calls byPartner anew for its body. stationLinking has the same two steps as the linking for the
 * user's wallet, so linkAccount and AccountForm work with either.
 */
import { maybe, strict } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { walletClient } from '../../base/client/wallet-client'
import type { AccountLinking, AccountToAdd } from '../link/link-account'
import { BankOffer } from '../link/linking-api'
import { Account } from '../withdrawal'
import { byPartner } from './partner'

/** The accounts that the money can go to, the newest first. */
export async function fetchStationAccounts() {
  const answer = await walletClient('station', { mayBeEmpty: true }).post(
    '/api/mobile/banklink/get-banklink',
    byPartner(),
    {
      as: strict.rows(Account),
    },
  )
  // Sorts by falling bankListID, a missing one counting as 0: 3, none, 12 become 12, 3, none.
  // StationAccountsPage relies on this when it takes the first as the newest. An answer without a
  // value becomes an empty list.
  return mapResult(answer, (accounts = []) =>
    accounts.toSorted((one, other) => (other.bankListID ?? 0) - (one.bankListID ?? 0)),
  )
}

export const fetchStationBanks = () =>
  walletClient('station').post('/api/mobile/banklink/get-banks', byPartner(), { as: BankOffer })

/**
 * The account's fields come last, so they win over fields of the same name from byPartner.
 */
const bodyOf = ({ bankId, number, holder }: AccountToAdd) => ({
  ...byPartner(),
  ...{ BankID: bankId, AcctNo: number, AcctName: holder },
})

/** Links accounts to the wallet of who runs a station. */
export const stationLinking: AccountLinking = {
  async add(account) {
    const answer = await walletClient('station').post('/api/mobile/banklink/add-link-bank', bodyOf(account), {
      as: record({ message: maybe.text('errorMessage') }),
    })
    return mapResult(answer, ({ message }) => message)
  },
  // BankID has to follow the spread, as it replaces the number from bodyOf with text.
  async rename(account) {
    const answer = await walletClient('station').post(
      '/api/mobile/banklink/update-name',
      { ...bodyOf(account), BankID: String(account.bankId) },
      { as: record({ fullName: strict.text() }) },
    )
    return mapResult(answer, ({ fullName }) => fullName)
  },
}
