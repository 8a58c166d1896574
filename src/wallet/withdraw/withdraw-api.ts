import { maybe, strict } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { fail, mapResult, ok, type Result } from '@/platform/result/result'
import type { WalletFailure } from '../base/client/open-answer'
import { byUser, walletClient } from '../base/client/wallet-client'
import type { Terms } from '../base/results/confirm-money'
import { walletSession } from '../base/session/wallet-session'
import { Account, isDirect, type Withdrawal } from './withdrawal'

/** Who asks, and when, in seconds. */
export const byAccount = () => ({
  AccountId: walletSession.state.accountId ?? 0,
  Timestamp: Math.floor(Date.now() / 1000),
})

export async function fetchAccounts() {
  const answer = await walletClient('open', { mayBeEmpty: true }).post(
    '/api/mobile/banklink/get-banklink',
    byAccount(),
    {
      headers: byUser,
      as: strict.rows(Account),
    },
  )
  return mapResult(answer, (accounts = []) => accounts)
}

/** How many withdrawals more cost nothing. */
export async function fetchFreeWithdrawals() {
  const answer = await walletClient('mobile').get('/bankLink/free-withdraws', {
    as: record({ count: strict.int() }),
  })
  return mapResult(answer, ({ count = 0 }) => count)
}

export interface WithdrawalTerms extends Terms {
  /** What leaves the wallet. */
  total: number
}

/** What it costs. An answer that doesn't tell that is no answer. */
export async function fetchWithdrawalTerms({
  account,
  amount,
}: Withdrawal): Promise<Result<WithdrawalTerms, WalletFailure>> {
  const answer = await walletClient('open').post(
    '/api/mobile/withdraw/get-withdraw-fee',
    {
      ...byAccount(),
      BankID: account.bankID ?? 0,
      BankListID: account.bankListID,
      Amount: amount,
      CardType: account.card ?? 0,
    },
    {
      headers: byUser,
      as: record({ amountFee: maybe.real(), amountTotal: maybe.real(), isFreeCharge: maybe.bool() }),
    },
  )
  if (!answer.ok) return answer
  const { amountFee, amountTotal, isFreeCharge } = answer.value
  const fee = amountFee ?? (isFreeCharge ? 0 : undefined)
  return fee === undefined ? fail({ kind: 'empty' }) : ok({ fee, total: amountTotal ?? amount + fee })
}

/** A withdrawal that is set up. No money moves before it is confirmed. */
interface Started {
  id: string
  /** How it is to be confirmed: see `kinds` in confirm-withdrawal.ts. */
  kind: number
}

export async function startWithdrawal(withdrawal: Withdrawal): Promise<Result<Started, WalletFailure>> {
  const { account, amount } = withdrawal
  if (isDirect(account)) {
    const answer = await walletClient('mobileV3').post('/bankLink/init-withdraw', directBody(withdrawal), {
      as: record({ transactionId: maybe.text(), confirmationType: maybe.text() }),
    })
    return mapResult(answer, ({ transactionId = '', confirmationType }) => ({
      id: transactionId,
      kind: Number(confirmationType),
    }))
  }
  const answer = await walletClient('open').post(
    '/api/mobile/withdraw/set',
    {
      ...byAccount(),
      BankID: account.bankID,
      Mobile: null,
      BankListID: account.bankListID,
      Amount: amount,
      Environment: 'TirselPWD2',
      CardType: account.card,
    },
    { headers: byUser, as: record({ payWithdrawID: maybe.int(), confirmationType: maybe.int() }) },
  )
  return mapResult(answer, ({ payWithdrawID, confirmationType = 0 }) => ({
    id: String(payWithdrawID ?? ''),
    kind: confirmationType,
  }))
}

const directBody = ({ account: { bankID, bankListID }, amount }: Withdrawal) => ({
  amount,
  bankID,
  cardOneClickID: bankListID,
  description: '',
})

/** Sends the code that confirms a withdrawal to a directly linked bank; for others the service does so by itself. */
export const sendWithdrawalCode = ({ account }: Withdrawal, id: string) =>
  walletClient('mobile').post('/otps/send', {
    trans_id: id,
    trans_type_id: 6,
    bank_id: account.bankID,
    payment_channel_id: 1,
  })

export interface Proof {
  /** 3 stands for the password that the user signs in with. */
  confirmationType: number
  otp: string | null
  password: string | null
}

/** Moves the money to a directly linked bank. */
export function finishDirectWithdrawal(withdrawal: Withdrawal, id: string, proof: Proof) {
  const { description: _, ...body } = directBody(withdrawal)
  return walletClient('mobileV3', { renews: 'expired' }).post('/bankLink/finish-withdraw', {
    ...body,
    ...proof,
    payWithdrawID: id,
  })
}

/** Moves the money to any other account. */
export const finishWithdrawal = ({ account }: Withdrawal, id: string, VerifyCode: string) =>
  walletClient('open', { renews: 'expired' }).post(
    '/api/mobile/withdraw/confirm',
    {
      ...byAccount(),
      BankID: account.bankID,
      BankListID: account.bankListID,
      PayWithdrawID: Number(id),
      VerifyCode,
    },
    { headers: byUser },
  )
