import { removeAccents } from '@/platform/format/search-text'
import { maybe, or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { walletClient } from '../../base/client/wallet-client'
import { isFirm } from '../../base/session/account-info'
import { walletSession } from '../../base/session/wallet-session'
import { banks } from '../bank-ids'

const AtmBank = record({
  id: or(strict.int(), 0),
  name: or(strict.text(), ''),
  imageUrl: maybe.text('imagePath'),
})
export type AtmBank = Of<typeof AtmBank>

const City = record({ id: or(strict.int(), 0), name: or(strict.text(), '') })
export type City = Of<typeof City>

/** The local bank is offered apart from the others. */
export const isLocal = ({ id }: AtmBank): boolean => id === 114

export async function fetchAtmBanks() {
  const answer = await walletClient('mobile').get('/bankLink/atm/banks', {
    as: record({ records: strict.rows(AtmBank) }),
  })
  return mapResult(answer, ({ records = [] }) => records)
}

/** The two largest come first. */
export async function fetchCities() {
  const answer = await walletClient('mobile').get('/payment/list/provinces', {
    as: record({ records: strict.rows(City) }),
  })
  return mapResult(answer, ({ records = [] }) =>
    records.toSorted(
      (one, other) => placeOf(one) - placeOf(other) || one.name.localeCompare(other.name, 'vi'),
    ),
  )
}

const placeOf = ({ name }: City): number => {
  const place = ['ho chi minh', 'ha noi'].indexOf(removeAccents(name).toLowerCase())
  return place < 0 ? 2 : place
}

/** How many digits a bank's account numbers have, at least and at most. */
export const accountLength = (bankId: number): readonly [number, number] => lengths.get(bankId) ?? [1, 20]

const lengths = new Map<number, readonly [number, number]>([
  [banks.mbBank, [4, 13]],
  [banks.bidv, [14, 14]],
  [banks.tpBank, [11, 11]],
])

export interface AccountToLink {
  bank: AtmBank
  city: City | undefined
  number: string
  holder: string
}

const Added = record({
  /** 0 and 5: linked; 3: a wrong number; 4 and 6: the account bears another name. */
  code: strict.int(),
  message: strict.text(),
  /** The name that it bears. */
  holder: strict.text('user_name'),
})

/** Gives the wallet the name that its user's account bears. */
export const renameWallet = (name: string) =>
  walletClient('mobile').post(
    '/account/update_info',
    isFirm(walletSession.state.account) ? { business_name: name } : { display_name: name },
  )

export const addAccount = ({ bank, city, number, holder }: AccountToLink) =>
  walletClient('mobile').post(
    '/payment/add/link-bank-new',
    { bankID: bank.id, districtID: city?.id, bankAccountName: holder, bankAccountNumber: number },
    { as: Added },
  )
