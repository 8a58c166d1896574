import type { Category } from '../../base/catalogue/category'
import type { Provider } from '../../base/price-list/price-list'
import type { Offer } from '../offers'

/** Credit or data for a number, or cards. */
export interface TelcoOrder {
  category: Category
  provider: Provider
  offer: Offer
  phone: string
  receiverName: string
  /** Of cards. */
  quantity?: number
  /** The buyer came by a link to pay at once. */
  isQuick?: boolean
}

export const isOfCards = ({ id }: Category): boolean => id === 'scratch-card' || id === 'data-card'

/** Requests name an operator by its key, and nobody else. */
export const providerKey = ({ id }: Provider): string => (operators.has(id) ? id : '')

const operators: ReadonlySet<string> = new Set([
  'gmobile',
  'mobifone',
  'vietnamobile',
  'viettel',
  'vinaphone',
])

/** The word of a service's home in addresses. */
export const pathOf = ({ id = '' }: Category): string => paths.get(id) ?? 'nap-tien'

const paths = new Map([
  ['topup', 'nap-tien'],
  ['topup-data', 'nap-data'],
  ['scratch-card', 'the-cao'],
  ['data-card', 'the-du-lieu'],
])
