import { strict } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { fail, ok } from '@/platform/result/result'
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

/** Any card of a bank in the country. Its number is typed on a page of the national switch. */
export const unlinkedCard: LinkedBank = { bankListID: 0, card: 4, bankName: 'Thẻ chưa liên kết' }

export const isUnlinked = ({ bankListID }: LinkedBank): boolean => bankListID === unlinkedCard.bankListID

/** Asks for the page on which such a card is charged. */
export const startCardTopup = async (amount: number) =>
  walletClient('services').post(
    '/api/mobile/topup/napas/set-transaction',
    {
      AccountId: walletSession.state.accountId,
      Amount: amount,
      ClientIP: await clientIp(),
      ClientPlatform: 'mobileapp',
      isLinked: false,
    },
    { as: record({ transactionId: strict.text('TransactionId'), page: strict.text('FormData') }) },
  )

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

const StartedTopup = record({
  /** How the bank wants it to be confirmed, a number. */
  confirmationType: strict.text(),
  transactionId: strict.text(),
  bankTransactionId: strict.text(),
  /** The bank's page, or a link into its application. */
  redirectUrl: strict.text('redirectURL'),
  /** Holds "9999" once the money has come, "739" when the bank took too long. */
  state: strict.text('IsCompleted'),
  message: strict.text(),
})

interface Proof {
  transactionId: string
  bankTransactionId?: string
  confirmationType?: string
  otp: string
}

/** Moves the money, as the user has confirmed it. */
export const finishTopup = ({ source, amount }: Topup, { confirmationType = '1', ...proof }: Proof) =>
  walletClient('mobile', { renews: false }).post('/bankLink/finish-topup', {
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
