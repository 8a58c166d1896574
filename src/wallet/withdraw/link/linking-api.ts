/*
 * Fetches the banks that can be added and links accounts to the user's wallet. The records say how
 * answers are read, and the types are derived from them. Adding and renaming both go through send,
 * which turns a refusal inside a successful answer into a failure, so that linkAccount can act on
 * its code.
 */
import { maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { fail, mapResult, type Result } from '@/platform/result/result'
import type { WalletFailure } from '../../base/client/open-answer'
import { byUser, walletClient } from '../../base/client/wallet-client'
import { byAccount } from '../withdraw-api'
import type { AccountLinking, AccountToAdd } from './link-account'

/** A bank to whose accounts money can be withdrawn. */
export const BankToAdd = record({
  id: strict.int('bankId'),
  name: maybe.text('bankName'),
  fullName: maybe.text(),
  imageUrl: maybe.text(),
  keywords: maybe.text('bankKeyWord'),
})
export type BankToAdd = Of<typeof BankToAdd>

/**
 * The spread has to come first, so that the two fields after it win. The result has the same shape
 * as BankToAdd, which lets the search and the tiles treat both lists alike.
 */
const DirectBank = record({
  ...BankToAdd.fields,
  name: maybe.text(),
  keywords: maybe.text('code'),
})

export const BankOffer = record({
  byNumber: strict.rows(BankToAdd, 'AtmBank'),
  /** Those that link accounts on their own pages; money can also come from there. */
  direct: strict.rows(DirectBank, 'bankLinks'),
})
export type BankOffer = Of<typeof BankOffer>

export const fetchBanksToAdd = () =>
  walletClient('open').post('/api/mobile/banklink/get-banks', byAccount(), { headers: byUser, as: BankOffer })

/**
 * Serves both calls: adding reads the message from it, renaming the full name.
 */
const Added = record({
  message: maybe.text('errorMessage'),
  code: strict.int('statusCode'),
  fullName: strict.text(),
})
type Added = Of<typeof Added>

/**
 * BankID comes separately from the account because the two calls send it in different forms, one
 * as a number and the other as text.
 */
async function send(
  path: string,
  account: AccountToAdd,
  BankID: unknown,
): Promise<Result<Added, WalletFailure>> {
  const { AccountId, Timestamp } = byAccount()
  const answer = await walletClient('open').post(
    `/api/mobile/banklink/${path}`,
    { AccountId, BankID, AcctNo: account.number, AcctName: account.holder, Timestamp },
    { headers: byUser, as: Added },
  )
  if (!answer.ok) return answer
  // A missing code counts as 200. With 10001 inside, the answer becomes a failure with the code
  // "10001", as text because linkAccount compares it with text.
  const { code = 200, message = '' } = answer.value
  // The call went well; whether the link did stands inside.
  return code === 200 ? answer : fail({ kind: 'refused', code: String(code), message, answer: answer.value })
}

/** Links accounts to the user's own wallet. */
export const walletLinking: AccountLinking = {
  add: async (account) =>
    mapResult(await send('add-link-bank', account, account.bankId), ({ message }) => message),
  // Sends the bank's id as text, 12 as "12", unlike add.
  rename: async (account) =>
    mapResult(await send('update-name', account, String(account.bankId)), ({ fullName }) => fullName),
}
