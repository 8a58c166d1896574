import { strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { walletClient } from '../client/wallet-client'

/** A bank account or a card that is linked to the wallet. */
export const LinkedBank = record({
  bankAccountName: strict.text(),
  bankAccountNo: strict.text(),
  bankID: strict.int(),
  /** The number of this link. */
  bankListID: strict.int(),
  bankName: strict.text(),
  /** 1 for an account, 2 for a debit card, 3 for a credit card, 4 for a card of a bank in the country. */
  card: strict.int(),
  imageUrl: strict.text(),
  status: strict.int(),
  /** "Chờ xác Thực" while it waits to be verified. */
  type: strict.text(),
})
export type LinkedBank = Of<typeof LinkedBank>

const purposes = { withdraw: 1, all: 4, topup: 6 }

export async function fetchLinkedBanks(purpose: keyof typeof purposes) {
  const answer = await walletClient('mobile').get('/payment/list/link-bank', {
    query: { type: purposes[purpose] },
    as: record({ records: strict.list(LinkedBank) }),
  })
  return mapResult(answer, ({ records = [] }) => records)
}
