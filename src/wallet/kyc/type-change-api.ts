import { strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { walletClient } from '../base/client/wallet-client'

/** What the wallet's services call the kinds of accounts. */
export const accountTypes = { person: 1, firm: 2 }
export type AccountType = keyof typeof accountTypes

const SentCode = record({ transactionId: strict.text() })
export type SentCode = Of<typeof SentCode>

/** Sends the code that confirms another kind of account. */
export const sendTypeCode = (to: AccountType) =>
  walletClient('mobile').post(
    '/account/change-type/send-otp',
    { accountType: accountTypes[to] },
    { as: SentCode },
  )

export const changeType = (to: AccountType, otp: string, transactionId: string) =>
  walletClient('mobile', { renews: 'expired' }).post('/account/change-type/verify-otp', {
    accountType: accountTypes[to],
    otp,
    transactionId,
  })
