import { DateTime } from '@/platform/format/date-time'
import { maybe } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { fail, mapResult, ok, type Result } from '@/platform/result/result'
import type { WalletFailure } from '../../../base/client/open-answer'
import { walletClient } from '../../../base/client/wallet-client'
import type { Terms } from '../../../base/results/confirm-money'
import type { MoneyStatus } from '../../../base/results/money-end'
import { statusOfInquiry, untilKnown } from '../../end/fetch-report'
import { byPartner, partner, refreshPartner } from '../partner'
import type { WithdrawalRequest } from './withdrawal-request'

/** What it costs. An answer that doesn't tell that is no answer. */
export async function fetchRequestTerms({
  account,
  amount,
}: WithdrawalRequest): Promise<Result<Terms, WalletFailure>> {
  const answer = await walletClient('station').post(
    '/api/mobile/withdraw/get-fee',
    { ...byPartner(), BankID: account.bankID ?? 0, BankListID: null, Amount: amount, CardType: null },
    { as: record({ amountFee: maybe.real(), isFreeCharge: maybe.bool() }) },
  )
  if (!answer.ok) return answer
  const fee = answer.value.amountFee ?? (answer.value.isFreeCharge ? 0 : undefined)
  return fee === undefined ? fail({ kind: 'empty' }) : ok({ fee: Math.trunc(fee) })
}

/** Sets a request up. Nothing is asked of the bank before it is confirmed. */
export async function createRequest({ account, amount }: WithdrawalRequest) {
  const answer = await walletClient('station').post(
    '/api/mobile/withdraw/create',
    {
      ...byPartner(),
      BankID: account.bankID ?? 0,
      Mobile: partner.state.phone ?? '',
      BankListID: account.bankListID ?? 0,
      Amount: amount,
      Environment: null,
      CardType: null,
    },
    { as: record({ payWithdrawID: maybe.int(), confirmationType: maybe.int() }) },
  )
  return mapResult(answer, ({ payWithdrawID, confirmationType }) => ({
    id: String(payWithdrawID ?? ''),
    needsCode: confirmationType !== -1,
  }))
}

/** Sends the code once more; the first goes out with the request. */
export const resendRequestCode = (id: string) => {
  const { AccountId: accountId, Timestamp } = byPartner()
  return walletClient('station').post('/api/mobile/withdraw/resend-otp', {
    accountId,
    PayWithdrawID: Number(id),
    Timestamp,
  })
}

/** Moves the money. */
export const confirmRequest = ({ account }: WithdrawalRequest, id: string, VerifyCode: string) =>
  walletClient('station', { renews: 'expired' }).post('/api/mobile/withdraw/confirm', {
    ...byPartner(),
    BankID: account.bankID ?? null,
    BankListID: account.bankListID ?? null,
    PayWithdrawID: Number(id),
    VerifyCode,
  })

export interface RequestReport {
  status: MoneyStatus
  message: string
  /** When the service got it, by `Date.now()`. */
  at: number
}

/** Asks how a request stands that was confirmed at a moment. */
export async function fetchRequestReport(
  id: string,
  at: number,
): Promise<Result<RequestReport, WalletFailure>> {
  await untilKnown(at)
  // After a reload, nobody knows yet whose request it was.
  if (partner.state.accountId === undefined) await refreshPartner()
  const answer = await walletClient('station').post(
    '/api/mobile/withdraw/inquiry',
    { ...byPartner(), PayWithdrawID: Number(id) },
    {
      as: record({
        message: maybe.text('errorMessage'),
        type: maybe.text('statusType'),
        createdDate: maybe.text(),
      }),
    },
  )
  return mapResult(answer, ({ message = '', type, createdDate }) => ({
    status: statusOfInquiry(type),
    message,
    at: DateTime.read(createdDate, 'MM/dd/yyyy HH:mm:ss')?.valueOf() ?? at,
  }))
}
