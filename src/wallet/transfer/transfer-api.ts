import { maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { fail, mapResult, ok } from '@/platform/result/result'
import { walletClient } from '../base/client/wallet-client'
import { LimitRow } from '../base/limits/limits'
import { walletSession } from '../base/session/wallet-session'

const RecentTransfer = record({ fullName: maybe.text(), receiverMobile: strict.text() })
export type RecentTransfer = Of<typeof RecentTransfer>

/** To whom the buyer sent money lately, the last one first. */
export async function fetchRecentTransfers() {
  const answer = await walletClient('mobile', { mayBeEmpty: true }).get('/tranfer/recent', {
    as: record({ records: strict.rows(RecentTransfer) }),
  })
  return mapResult(answer, ({ records = [] }) => records)
}

/** Which of these phone numbers have a wallet. The service takes at most 500 at once. */
export async function checkPhones(phones: readonly string[]) {
  const answer = await walletClient('mobile').post(
    '/tranfer/phones',
    { phones },
    {
      as: record({
        records: strict.rows(record({ isExists: strict.bool(), mobile: strict.text() })),
      }),
    },
  )
  return mapResult(answer, ({ records = [] }) => records)
}

/** The account behind a phone number, and what it may receive. */
export const FoundAccount = record({
  account: strict.one(
    record({ accountID: strict.int(), name: maybe.text(), status: strict.int() }),
    'records',
  ),
  limitation: strict.one(
    record({
      accountType: strict.int('account_type'),
      totalAmount: strict.real('current_wallet_total_amount'),
      rows: strict.list(LimitRow, 'kyc_results'),
    }),
  ),
})
export type FoundAccount = Of<typeof FoundAccount>

export const findAccount = (phone: string) =>
  walletClient('mobile').get('/tranfer/user', { query: { key: phone }, as: FoundAccount })

/** What a transfer costs both sides together. */
export async function fetchTransferFee(amount: number) {
  const answer = await walletClient('mobile').get('/tranfer/fee', {
    query: {
      amount,
      pay_tranfer_type: 1,
      data: JSON.stringify({ account_id: walletSession.state.accountId ?? 0 }),
    },
    as: record({ record: strict.one(record({ feeReceiver: strict.int(), feeSender: strict.real() })) }),
  })
  if (!answer.ok) return answer
  const { record: fee } = answer.value
  return fee ? ok((fee.feeReceiver ?? 0) + (fee.feeSender ?? 0)) : fail({ kind: 'empty' } as const)
}

export interface Transfer {
  receiverId: number
  amount: number
  message: string
}

/** Sets a transfer up. No money moves before it is confirmed. */
export async function startTransfer({ receiverId, amount, message }: Transfer) {
  const answer = await walletClient('mobile').post(
    '/payment/tranfer',
    { toAccountID: receiverId, amount: String(amount), description: message },
    { as: StartedTransfer },
  )
  return mapResult(answer, ({ transferRequestId, cashTransferId = transferRequestId, kind }) => ({
    id: cashTransferId,
    /** How it is to be confirmed: 1 by a code, 2 by the password for transactions, 3 by the one to sign in with. */
    kind: Number(kind ?? 1),
  }))
}

const StartedTransfer = record({
  transferRequestId: maybe.text('transferRequestID'),
  cashTransferId: maybe.text('cash_transfer_id'),
  kind: maybe.text('confirmation_type'),
})

/** Sends the code that confirms a transfer. */
export const sendTransferCode = (id: string) =>
  walletClient('mobile').post('/otps/send', {
    trans_id: id,
    trans_type_id: 3,
    bank_id: null,
    payment_channel_id: 1,
  })

/** Moves the money. */
export const confirmTransfer = (receiverId: number, id: string, proof: string) =>
  walletClient('mobile', { renews: 'expired' }).post('/tranfer/confirm', {
    to_account_id: String(receiverId),
    cash_transfer_id: id,
    verify_code: proof,
  })
