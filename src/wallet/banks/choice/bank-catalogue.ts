import { maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { clientIp } from '../../base/client/wallet-bridge'
import { walletClient } from '../../base/client/wallet-client'
import { walletSession } from '../../base/session/wallet-session'
import { banks } from '../bank-ids'

/** A bank whose cards or accounts can be linked, or a kind of international card. */
export const OfferedBank = record({
  id: strict.int('BankId'),
  name: maybe.text('BankName'),
  fullName: maybe.text('FullName'),
  imageUrl: maybe.text('ImageUrl'),
  /** 1 for those that most users have. */
  isPopular: maybe.int('IsPopular'),
  place: maybe.int('PriorityIdx'),
  /** Other words that it is looked for by. */
  keywords: maybe.text('BankKeyWord'),
})
export type OfferedBank = Of<typeof OfferedBank>

export async function fetchOfferedBanks() {
  const answer = await walletClient('services', { mayBeEmpty: true }).post(
    '/api/mobile/account/get-banks',
    { AccountId: walletSession.state.accountId, Amount: 0, Ip: await clientIp() },
    { as: record({ banks: strict.rows(OfferedBank, 'Data') }) },
  )
  return mapResult(answer, ({ banks = [] }) => banks)
}

/** The numbers of the banks that link accounts on pages of their own. */
export async function fetchDirectBanks() {
  const answer = await walletClient('mobile', { mayBeEmpty: true }).get('/bankLink', {
    as: record({ banks: strict.rows(record({ id: strict.int('bankId') }), 'records') }),
  })
  return mapResult(answer, ({ banks = [] }) => banks.map(({ id }) => id))
}

/** Popular banks in their order, with the international cards among them. */
export function popularBanks(all: readonly OfferedBank[]): OfferedBank[] {
  const popular = all
    .filter(({ isPopular }) => isPopular === 1)
    .sort((one, other) => (one.place ?? Number.MAX_VALUE) - (other.place ?? Number.MAX_VALUE))
  if (popular.length < 5) return [...popular, ...internationalCards]
  return popular.toSpliced(3, 0, visa).toSpliced(5, 0, mastercard).toSpliced(7, 0, jcb)
}

/** Those whose name or keywords hold a text; all of them for an empty one. */
export function searchBanks(all: readonly OfferedBank[], text: string): OfferedBank[] {
  const wanted = searched(text)
  return [...all, ...internationalCards].filter(({ name = '', keywords = '' }) =>
    [name, keywords].some((words) => searched(words).includes(wanted)),
  )
}

const searched = (text: string) => text.toLowerCase().replace(/\s/g, '')

const card = (id: number, name: string): OfferedBank => ({
  ...{ id, name, fullName: name, isPopular: 1 },
  imageUrl: `/Contents/Imgs/Bank/${name.toLowerCase()}.png`,
})
const visa = card(banks.visa, 'Visa')
const mastercard = card(banks.mastercard, 'Master')
const jcb = card(banks.jcb, 'JCB')
const internationalCards = [visa, jcb, mastercard]
