import { maybe, or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { clientIp } from '../client/wallet-bridge'
import { walletClient } from '../client/wallet-client'
import { walletSession } from '../session/wallet-session'

/** A bank account or a card that is linked to the wallet. */
export const LinkedBank = record({
  bankAccountName: strict.text(),
  bankAccountNo: maybe.text(),
  bankID: strict.int(),
  /** The number of this link. */
  bankListID: strict.int(),
  bankName: maybe.text(),
  /** 1 for an account, 2 for a debit card, 3 for a credit card, 4 for a card of a bank in the country. */
  card: strict.int(),
  imageUrl: maybe.text(),
  /** 1 marks international cards among debit and credit cards; 3 an account that is in use. */
  status: strict.int(),
  /** "Chờ xác Thực" while it waits to be verified. */
  type: strict.text(),
})
export type LinkedBank = Of<typeof LinkedBank>

const purposes = { withdraw: 1, all: 4, topup: 6 }

export async function fetchLinkedBanks(purpose: keyof typeof purposes) {
  const answer = await walletClient('mobile', { mayBeEmpty: true }).get('/payment/list/link-bank', {
    query: { type: purposes[purpose] },
    as: record({ records: strict.rows(LinkedBank) }),
  })
  return mapResult(answer, ({ records = [] }) => records)
}

/** Where the wallet's money can go. */
export const WithdrawableBank = record({
  bankAccountName: strict.text('BankAccountName'),
  bankAccountNo: maybe.text('BankAccountNo'),
  bankID: strict.int('BankID'),
  bankListID: strict.int('BankListID'),
  bankName: maybe.text('BankName'),
  card: strict.int('Card'),
  imageUrl: maybe.text('ImageUrl'),
  status: strict.int('Status'),
  type: strict.text('Type'),
  isWorkingDay: or(strict.bool('IsWorkingDay'), true),
  /** When the money will be there, or why none can go. */
  userMessage: maybe.text('UserMessage'),
  allowWithdraw: or(strict.bool('AllowWithdraw'), true),
})
export type WithdrawableBank = Of<typeof WithdrawableBank>

/** Banks that pay out at once come first, those that don't today last. */
export async function fetchWithdrawableBanks() {
  const answer = await walletClient('services', { mayBeEmpty: true }).post(
    '/api/mobile/account/GetListBankWithdrawable',
    { AccountId: walletSession.state.accountId, Ip: await clientIp() },
    { as: record({ records: strict.rows(WithdrawableBank) }) },
  )
  return mapResult(answer, ({ records = [] }) =>
    records.filter(({ card }) => card !== undefined).sort((one, other) => placeOf(one) - placeOf(other)),
  )
}

function placeOf({ allowWithdraw, isWorkingDay, card }: WithdrawableBank): number {
  if (allowWithdraw && isWorkingDay && card === 1) return 0
  return allowWithdraw || isWorkingDay ? 1 : 2
}
