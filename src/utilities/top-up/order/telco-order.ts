import { Signal } from '@/platform/state/signal'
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

/** A number that has got its credit: where it still stands it isn't wanted any more. */
export const credited = new Signal<string>()

export const isOfCards = ({ id }: Pick<Category, 'id'>): boolean =>
  id === 'scratch-card' || id === 'data-card'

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
export const pathOf = ({ id = '' }: Pick<Category, 'id'>): string => paths.get(id) ?? 'nap-tien'

interface Ordered {
  category: Pick<Category, 'id'>
  provider: string | undefined
  product: string | undefined
  price: number | undefined
  /** Of cards. */
  quantity?: number | undefined
  phone?: string | undefined
}

/** A service's home that is filled in with an order; without a phone, for another number. */
export function homeWith({ category, provider = '', product = '', price, quantity, phone = '' }: Ordered) {
  const query = new URLSearchParams({
    ...{ ncc: provider, sp: product, gia: price === undefined ? '' : String(Math.trunc(price)) },
    ...(isOfCards(category) ? { sl: String(quantity ?? 1) } : { sdt: phone }),
  })
  return `tien-ich/${pathOf(category)}?${query}`
}

const paths = new Map([
  ['topup', 'nap-tien'],
  ['topup-data', 'nap-data'],
  ['scratch-card', 'the-cao'],
  ['data-card', 'the-du-lieu'],
])
