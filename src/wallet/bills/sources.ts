import { maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { decimalText } from '@/platform/json/text-form'
import { mapResult } from '@/platform/result/result'
import { walletClient } from '../base/client/wallet-client'
import { walletDeviceInfo } from '../base/client/wallet-device'

const LinkedCard = record({
  id: strict.text(),
  bankId: strict.int(),
  bankName: maybe.text(),
  /** Most of it hidden. */
  cardNumber: maybe.text(),
  logo: maybe.text(),
  isLinked: strict.int(),
})
export type LinkedCard = Of<typeof LinkedCard>

const Group = record({ cards: strict.rows(LinkedCard) })

/** What pays. A card or an account comes whole, so that nothing of another one is left. */
export type BillSource =
  { type: 'wallet' } | { type: 'bankAccount'; card: LinkedCard } | { type: 'creditCard'; card: LinkedCard }

/** The linked cards and accounts that can pay an amount. */
export async function fetchSources(amount: number) {
  const answer = await walletClient('goods').get('/payment/checkouts/methods', {
    query: { amount: decimalText(amount), type: 'group' },
    headers: { deviceinfo: await walletDeviceInfo() },
    as: record({
      methods: strict.one(
        record({ cards: strict.one(Group, 'token'), accounts: strict.one(Group, 'atm_linked') }),
        'online_payment',
      ),
    }),
  })
  return mapResult(answer, ({ methods }): readonly BillSource[] => [
    ...usable(methods?.accounts?.cards).map((card) => ({ type: 'bankAccount', card }) as const),
    ...usable(methods?.cards?.cards).map((card) => ({ type: 'creditCard', card }) as const),
  ])
}

const usable = (cards: readonly LinkedCard[] = []) =>
  cards.filter(({ id, isLinked }) => id && id !== '0' && isLinked === 1)
