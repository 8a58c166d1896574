import { maybe, strict } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { fail, ok } from '@/platform/result/result'
import type { NewCard } from '../base/card-check/link-card'
import { clientIp } from '../base/client/wallet-bridge'
import { walletClient } from '../base/client/wallet-client'
import type { LinkedBank } from '../base/linked-banks/linked-banks'
import { walletSession } from '../base/session/wallet-session'

/** Money that comes into the wallet from a linked bank or card. */
export interface Topup {
  source: LinkedBank
  amount: number
}

/** What a top-up costs both sides together. */
export async function fetchTopupFee({ source, amount }: Topup) {
  const answer = await walletClient('mobile').get('/payment/topup/fee', {
    query: { amount, payTypeTopupId: isInternational(source) ? 3 : 2 },
    as: record({
      fee: strict.one(
        record({ ofTirsel: strict.real('fee_TIRSEL'), ofUser: strict.real('fee_USER') }),
        'records',
      ),
    }),
  })
  if (!answer.ok) return answer
  const { fee } = answer.value
  return fee ? ok((fee.ofTirsel ?? 0) + (fee.ofUser ?? 0)) : fail({ kind: 'empty' } as const)
}

/** Such cards are charged through a gateway, with the code on their back. */
export const isInternational = ({ card }: LinkedBank): boolean => card === 3

/** Cards of banks in the country are charged on a page of the national switch. */
export const isLocal = ({ card }: LinkedBank): boolean => card === 4

/** Any card, whose number is typed when it is to pay. */
export const unlinkedCards: readonly LinkedBank[] = [
  { bankListID: 0, card: 4, bankName: 'Thẻ chưa liên kết' },
  { bankListID: -1, card: 3, status: 1, bankName: 'Thẻ chưa liên kết' },
]

export const isUnlinked = ({ bankListID = 0 }: LinkedBank): boolean => bankListID <= 0

/** Asks for the page on which a card of a bank in the country is charged. */
export async function startCardTopup({ source, amount }: Topup) {
  const isLinked = !isUnlinked(source)
  return walletClient('services').post(
    `/api/mobile/topup/napas/set-transaction${isLinked ? '-topup-linkbank' : ''}`,
    {
      AccountId: walletSession.state.accountId,
      Amount: amount,
      ClientIP: await clientIp(),
      ClientPlatform: 'mobileapp',
      isLinked,
      ...(isLinked && { CardOneClickId: source.bankListID }),
    },
    { as: record({ transactionId: maybe.text('TransactionId'), page: maybe.text('FormData') }) },
  )
}

/** Charges an international card that isn't linked. Its bank may want to ask the holder, on the page that comes with it. */
export const chargeNewCard = ({ holder, number, month, year, code }: NewCard, amount: number) =>
  walletClient('mobile', { renews: 'expired' }).post(
    '/payment/topup/cybersource',
    {
      cardYear: year,
      cardMonth: month,
      cardNumber: number,
      bankID: number.startsWith('4') ? 70 : number.startsWith('35') ? 72 : 71,
      amount,
      cvn: code,
      cardHolderName: holder,
    },
    { as: ChargedCard },
  )

export const ChargedCard = record({ transactionId: maybe.text(), page: maybe.text('html') })

/** Lets a linked bank pay. Some do so at once, most want to hear from the user first. */
export const startTopup = ({ source, amount }: Topup) =>
  walletClient('mobileV2').post(
    '/bankLink/init-topup',
    {
      amount,
      bankID: source.bankID,
      cardName: source.bankAccountName,
      cardNumber: source.bankAccountNo,
      cardOneClickID: source.bankListID,
    },
    { as: StartedTopup },
  )

export const StartedTopup = record({
  /** How the bank wants it to be confirmed, a number. */
  confirmationType: maybe.text(),
  transactionId: maybe.text(),
  bankTransactionId: maybe.text(),
  /** The bank's page, or a link into its application. */
  redirectUrl: maybe.text('redirectURL'),
  /** Holds "9999" once the money has come, "739" when the bank took too long. */
  state: maybe.text('IsCompleted'),
  message: maybe.text(),
})

interface Proof {
  transactionId: string
  bankTransactionId: string | undefined
  confirmationType: string | undefined
  otp: string
}

/** Moves the money, as the user has confirmed it. */
export const finishTopup = ({ source, amount }: Topup, { confirmationType = '1', ...proof }: Proof) =>
  walletClient('mobile', { renews: 'expired' }).post('/bankLink/finish-topup', {
    amount,
    bankID: source.bankID,
    confirmationType: Number(confirmationType),
    ...proof,
  })

/** Sends another code for a top-up that was started. */
export const sendTopupCode = ({ source }: Topup, transactionId: string) =>
  walletClient('mobile').post('/otps/send', {
    trans_id: transactionId,
    trans_type_id: 2,
    bank_id: source.bankID,
    payment_channel_id: 1,
  })
